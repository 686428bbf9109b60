using Engine;

namespace Game;

/// <summary>Shows each of some objects only while it is within a scroll view, along the way that the view scrolls.</summary>
public sealed class ScrollPoint : Component
{
    public ScrollView scroll = null!;
    public SceneObject[] targetPoints = [];

    protected override void OnCreate() => Check();

    protected override void OnFrame() => Check();

    private void Check()
    {
        var view = scroll.Get<Rect>()!;
        foreach (var target in targetPoints)
        {
            var point = view.PointFromCanvas(new(target.Position.X, target.Position.Y));
            target.SetActive(
                scroll.IsVertical && point.Y > view.Area.Y && point.Y < view.Area.Top ||
                scroll.IsHorizontal && point.X > view.Area.X && point.X < view.Area.Right);
        }
    }
}
