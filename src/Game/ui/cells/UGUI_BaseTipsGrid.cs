/*
 * Writes icon, quality frames, stars and life into the parts that a cell has. AttachBase sets the
 * first three together through setters that can also be called singly, most of them open to
 * overriding. Stars are drawn in one of two ways: copied from templates into mStarsGrid or,
 * without that grid, as one strip whose width follows the number. ClearBase empties the cell and
 * turns the star row off, and ReActive turns icon and row on again.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What the cells of items, skills, equipment and players share. A template may leave out any part.</summary>
public class UGUI_BaseTipsGrid : Component
{
    /// <summary>
    /// The row is filled up to this many places, with holes after the stars.
    /// </summary>
    private const int MostStars = 6;
    private const int StarWidth = 91;
    private const int StarHeight = 95;

    /// <summary>The folder of the icons.</summary>
    public string ResourceDirectory = "Icon";
    public Image? mIcon;
    public Image? mPointImage;
    public Image? mQualityImage;
    public Image? QualityImage;
    public Image? mQualificationImage;
    public Layout? mStarsGrid;

    /// <summary>One star of the row or, without a row, the strip of them.</summary>
    public SceneObject? mStartTemplete;
    public SceneObject? mStartHoleTemplete;
    public Label? mLifeText;
    public Image? mLifeSlider;
    public Image? mSelect;
    public Image? mEffect;

    public void AttachBase(string iconName, int quality, int starsNum)
    {
        SetIcon(iconName);
        SetQuality(quality);
        SetDividedQuality(quality);
        SetStar(starsNum);
    }

    public virtual void SetQuality(int quality) => mQualityImage.Show($"Icon/box_quality_{quality}");

    /// <summary>
    /// A quality without a border name gives a null path instead of a folder with nothing after it.
    /// </summary>
    public virtual void SetDividedQuality(int quality) => QualityImage.Show(
        Card.GetPropsQualityBorderNamePrefixWithoutPoint(quality) is { } name ? $"{Global.QualityBorderResourceDirectoryPrefix}/{name}" : null);

    public virtual void SetIcon(string resDir, string stringName)
    {
        mIcon.SetActive(true);
        mIcon.Show($"{resDir}/{stringName}");
    }

    /// <summary>
    /// Ends in the overload with a folder, so overriding that one changes both.
    /// </summary>
    public virtual void SetIcon(string springName) => SetIcon(ResourceDirectory, springName);

    /// <summary>Shows one to six stars; any other number leaves the row empty.</summary>
    public void SetStar(int starsNum)
    {
        if (mStartTemplete is null)
            return;
        if (mStarsGrid is null)
        {
            mStartTemplete.SetActive(true);
            // Three stars make the strip 273 wide and 95 high.
            if (mStartTemplete.Get<Rect>() is { } strip)
                strip.Size = new(starsNum * StarWidth, StarHeight);
            return;
        }

        // Comes before the range check, so that 0 or 7 empties the row too, and a repeated call
        // doesn't add to the old stars.
        UIManager.Instance.ClearNoActiveChildElment(mStarsGrid);
        if (starsNum is < 1 or > MostStars)
            return;
        mStarsGrid.SetActive(true);
        for (var i = 0; i < MostStars; i++)
        {
            // Four stars give places 0 to 3 a star and places 4 and 5 a hole; without a hole
            // template those two are left out.
            if ((i < starsNum ? mStartTemplete : mStartHoleTemplete) is { } star)
                UIManager.Instance.AddChildElementByTemplete(star, $"{i}");
        }
    }

    public void SetLife(int curLife, int maxLife)
    {
        // A maximum of zero or less counts as no life, which avoids dividing by zero. The cast
        // keeps the fraction that whole-number division would drop.
        var share = maxLife > 0 ? (float)curLife / maxLife : 0;
        mLifeText.SetActive(true);
        // Cuts the fraction off: 2 of 3 reads 66%, and 1 of 200 reads 0%.
        mLifeText.Show($"{(int)(share * 100)}%");
        mLifeSlider.SetActive(true);
        mLifeSlider?.FillAmount = share;
    }

    public void ClearBase()
    {
        foreach (var image in new[] { mIcon, mPointImage, mQualityImage, QualityImage })
            image.Show((string?)null);
        UIManager.Instance.ClearNoActiveChildElment(mStarsGrid);
        // SetStar turns the row on again for one to six stars.
        mStarsGrid.SetActive(false);
    }

    public void ReActive()
    {
        mIcon.SetActive(true);
        mStarsGrid.SetActive(true);
    }

    /// <summary>For cells that tell more while they are pressed.</summary>
    protected virtual void ShowTips()
    {
    }

    protected override void OnCreate()
    {
        // The templates are patterns to copy and mustn't show as stars themselves. Without a grid,
        // SetStar turns this one on again as the strip.
        mStartTemplete?.SetActive(false);
        mStartHoleTemplete?.SetActive(false);
    }
}
