using Engine;

namespace Game;

/// <summary>A floor of the tower. Its object is named by the floor's number.</summary>
public sealed class UGUI_EndlessTowerPointElementUI : Component
{
    public Rect mBgRect = null!;

    /// <summary>The way on to the next floor.</summary>
    public Rect mLineRect = null!;
    public Image flag = null!;
    public Label floor = null!;

    public void SetFloorText(string text) => floor.Text = text;

    public void SetFlag(bool isReached)
    {
        if (isReached)
            UIManager.Instance.ReductionImageColor(flag);
        else
            UIManager.Instance.FadeImageColor(flag);
    }

    public void setLeft(bool bLeft)
    {
        LadderSide.Place(mBgRect, mLineRect, bLeft, new(134, 55));
        floor.Rect.Position = mBgRect.Position;
    }
}
