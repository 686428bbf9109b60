using System.Numerics;
using Engine;

namespace Game;

/// <summary>Shows its child only while this place is within a scroll view, or nearly.</summary>
public sealed class ScrollElement : Component
{
    private const float marginOfError = 20;

    public ScrollView? mRect;
    public SceneObject? mChild;

    /// <summary>Looks at the heights; otherwise at the widths.</summary>
    public bool bUseY = true;

    protected override void OnCreate() => Check();

    protected override void OnFrame() => Check();

    private void Check()
    {
        if (mRect?.Get<Rect>() is not { } view || Get<Rect>() is not { } self)
            return;
        var low = view.PointFromCanvas(self.PointToCanvas(new Vector2(self.Area.X, self.Area.Y)));
        var high = view.PointFromCanvas(self.PointToCanvas(new Vector2(self.Area.Right, self.Area.Top)));
        mChild?.SetActive(bUseY
            ? high.Y + marginOfError > view.Area.Y && low.Y - marginOfError < view.Area.Top
            : high.X + marginOfError > view.Area.X && low.X - marginOfError < view.Area.Right);
    }
}
