/*
 * Switches a building's sign between open and closed: setClickState shows or hides the dot, has
 * UIManager tint the images and sets the name's colour.
 */
using Engine;

namespace Game;

/// <summary>The sign of a building in the city, grey while the building can't be entered.</summary>
public sealed class BuildName : Component
{
    private static readonly Color grey = new(0.745f, 0.745f, 0.745f);

    public Label mBuildName = null!;
    public Image mDot = null!;
    public Image[] mAllImages = [];

    /// <summary>
    /// Read from the label in OnCreate, so setClickState(true) can restore the label's colour only
    /// after that.
    /// </summary>
    private Color firstColor;

    public string OpenName { get; set; } = "";

    public BulidNameType NameType { get; set; }

    public void setClickState(bool canClick)
    {
        mDot.SetActive(canClick);
        foreach (var image in mAllImages)
        {
            if (canClick)
                UIManager.Instance.ReductionImageColor(image);
            else
                UIManager.Instance.FadeImageColor(image);
        }

        mBuildName.Color = canClick ? firstColor : grey;
    }

    protected override void OnCreate() => firstColor = mBuildName.Color;
}
