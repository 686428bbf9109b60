/*
 * Fills, places and times one tip box that cells share. Both ShowTipsBox methods first claim the
 * box through Begin, which refuses while another claim stands, then fill it through Show, which
 * ends by placing it. CloseTipsBox gives up the claim and either hides the box or, after a short
 * press, leaves it open with its cell kept in clicked. OnFrame ends what no release ends: a claim
 * whose cell stopped running, and a box left open for reading.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Tells more of an item beside the cell that the player holds. It serves one cell at a time. After a mere click it stays
/// for a moment, so that it can be read.
/// </summary>
public sealed class UGUI_BaseItemTipsBox : Component
{
    /// <summary>
    /// Both times are in seconds and both count from shownAt, the moment of opening. A press let go
    /// after 0.3 seconds therefore leaves the box open for about 1.7 seconds more, not for 2.
    /// </summary>
    private const double Click = 0.4;
    private const double ReadingTime = 2;

    private static readonly Vector2 offsetFromCell = new(100, 105);

    // How far the box reaches from its place; what hangs below follows from its height.
    private const float ReachLeft = 155;
    private const float ReachRight = 300;
    private const float ReachUp = 95;

    private Rect mTipsTransform = null!;
    private Rect mBackgroundRectTransform = null!;
    private Image mBorderUpTextureImage = null!;
    private Image mRewardInfoIconImage = null!;
    private Image mFragmentImage = null!;
    private Image mQualification = null!;
    private Label mItemNameLabel = null!;
    private Label mItemOwnCountLabel = null!;
    private Label mItemDescriptionLabel = null!;
    private SceneObject mWindowsObj = null!;
    /// <summary>
    /// The cell that holds the box now. At most one of this and clicked is set, since Begin clears
    /// clicked and CloseTipsBox clears this before it sets clicked.
    /// </summary>
    private Component? mCurrentOpenTipsBoxScript;
    private Component? clicked;
    private double shownAt;
    private float mbgInitHeigth;

    public void ShowTipsBox(Component theOpenTipsBoxScript, ItemTemplate it, Vector3 theShowPosition)
    {
        if (!Begin(theOpenTipsBoxScript))
            return;
        mFragmentImage.SetActive(ItemLook.IsPiece(it));
        mQualification.SetActive(it.ItemType == Item.Type.T_Fragment);
        if (it.ItemType == Item.Type.T_Fragment)
            mQualification.Show($"Icon/qualification_{it.Quality}", isNativeSize: true);
        mItemOwnCountLabel.Text = $"Owned {ClientData.BagData.GetStuffNumInBag(it.ItemType, it.ID)}";
        Show(ItemLook.IconOf(it), it.Quality, it.Name, ItemLook.DescriptionOf(it), theShowPosition);
    }

    /// <summary>Names a reward, and tells more where there is more to tell.</summary>
    public void ShowTipsBox(Component theOpenTipsBoxScript, Reward reward, Vector3 theShowPosition)
    {
        // Items must branch off before Begin is called here. The other overload calls Begin itself
        // and would be refused if this one had already claimed the box.
        if (reward is IReward item)
        {
            ShowTipsBox(theOpenTipsBoxScript, ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID), theShowPosition);
            return;
        }

        if (!Begin(theOpenTipsBoxScript))
            return;
        // The box is reused, so marks and the owned count of an item shown earlier have to be
        // cleared.
        mFragmentImage.SetActive(false);
        mQualification.SetActive(false);
        mItemOwnCountLabel.Text = "";
        var look = RewardLook.Of(reward);
        Show(look.Icon, look.Quality, look.Name, look.Description, theShowPosition);
    }

    /// <summary>Closes the box for the cell that it was opened for.</summary>
    public void CloseTipsBox(Component theOpenTipsBoxScript)
    {
        if (mCurrentOpenTipsBoxScript != theOpenTipsBoxScript)
            return;
        mCurrentOpenTipsBoxScript = null;
        // A cell that no longer runs gets no reading time; its box is hidden at once.
        if (theOpenTipsBoxScript.IsRunning && Clock.RealTime - shownAt < Click)
            clicked = theOpenTipsBoxScript;
        else
            Hide();
    }

    /// <summary>
    /// What remains is the height of everything around the text, to which Place adds each new text.
    /// A background of 200 with a text of 40 gives 160, so a text of 100 later makes the box 260
    /// high.
    /// </summary>
    protected override void OnCreate() => mbgInitHeigth = mBackgroundRectTransform.Height - mItemDescriptionLabel.PreferredHeight;

    protected override void OnFrame()
    {
        // The owner passes the identity check in CloseTipsBox and, as it isn't running, goes
        // straight to Hide.
        if (mCurrentOpenTipsBoxScript is { IsRunning: false } owner)
            CloseTipsBox(owner);
        else if (clicked is { } cell && (!cell.IsRunning || Clock.RealTime - shownAt > ReadingTime))
            Hide();
    }

    private void Hide()
    {
        clicked = null;
        Object.SetActive(false);
        Object.GetInParents<UIBase>()?.CloseSelf();
    }

    private bool Begin(Component owner)
    {
        // A holder keeps the box even against a second call of its own. A box left open after a
        // click has no holder, so a new press takes it over.
        if (mCurrentOpenTipsBoxScript.Exists())
            return false;
        (mCurrentOpenTipsBoxScript, clicked, shownAt) = (owner, null, Clock.RealTime);
        Object.SetActive(true);
        var tween = TweenScale.Begin(mWindowsObj, 0.2f, Vector3.One);
        (tween.from, tween.Easing) = (new Vector3(0.6f, 0.6f, 1), Easing.Out);
        // Comes after from is set, so that the window starts at 0.6 of its size and grows from
        // there.
        tween.ResetToBeginning();
        return true;
    }

    private void Show(string? icon, int quality, string name, string description, Vector3 position)
    {
        mRewardInfoIconImage.Show(icon, isNativeSize: true);
        mBorderUpTextureImage.Show(ItemLook.FrameOf(quality));
        mItemNameLabel.Text = Card.GetContentForOneColorWithPropsQuality(quality, name);
        mItemDescriptionLabel.Text = Card.GetContentForOneColorWithPropsQuality(quality, description);
        // Has to come last, because the place depends on the height of the description set just
        // above.
        Place(position);
    }

    /// <summary>Puts the box beside the cell, as far as it stays on the screen.</summary>
    private void Place(Vector3 cell)
    {
        var textHeight = mItemDescriptionLabel.PreferredHeight;
        mBackgroundRectTransform.Height = mbgInitHeigth + textHeight;
        // The cell's position is written through the object and read back through the rect, whose
        // coordinates are the ones compared with the canvas size below.
        mTipsTransform.Object.Position = cell;
        var place = mTipsTransform.Position + offsetFromCell + new Vector2(0, textHeight);
        var reachDown = mBackgroundRectTransform.Height - ReachUp;
        // With a background of 400, reachDown is 305; on a canvas 640 high, Y stays between 305
        // and 545. For a box taller than the canvas, MathF.Max lifts the upper limit to reachDown,
        // since Math.Clamp throws when the lower limit exceeds the upper.
        mTipsTransform.Position = new Vector2(
            Math.Clamp(place.X, ReachLeft, Screen.CanvasWidth - ReachRight),
            Math.Clamp(place.Y, reachDown, MathF.Max(reachDown, Screen.CanvasHeight - ReachUp)));
    }
}
