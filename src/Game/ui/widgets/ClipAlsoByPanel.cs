using System.Numerics;
using Engine;

namespace Game;

/// <summary>Cuts off what is below its object also where another area ends, wherever in the tree that is.</summary>
public sealed class ClipAlsoByPanel : Component
{
    public ClipArea? panelConsider;

    /// <summary>Is told, as "ClipChanged", the middle and the size of what is shown.</summary>
    public SceneObject? clipChangeReciver;

    private Area orgClipRange;

    private ClipArea selfPanel => this.GetOrAdd<ClipArea>();

    /// <summary>Shows so much, from the pivot downwards.</summary>
    public void SetClipHeight(float val) => orgClipRange = orgClipRange with { Y = -val, Height = val };

    protected override void OnCreate() => orgClipRange = selfPanel.Shown;

    protected override void OnFrame()
    {
        if (panelConsider.OrNone() is not { } other)
            return;
        var (own, view) = (Get<Rect>()!, other.Get<Rect>()!);
        var low = own.PointFromCanvas(view.PointToCanvas(new Vector2(other.Shown.X, other.Shown.Y)));
        var high = own.PointFromCanvas(view.PointToCanvas(new Vector2(other.Shown.Right, other.Shown.Top)));
        var common = orgClipRange.Common(new Area(low.X, low.Y, high.X - low.X, high.Y - low.Y));
        common = common with { Width = MathF.Max(1, common.Width), Height = MathF.Max(1, common.Height) };
        if (common == selfPanel.Shown)
            return;
        selfPanel.Shown = common;
        clipChangeReciver?.Send("ClipChanged", new Vector4(common.Center, common.Width, common.Height));
    }
}
