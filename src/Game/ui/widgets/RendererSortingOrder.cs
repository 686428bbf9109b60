using Engine;

namespace Game;

/// <summary>Draws its object before or behind a canvas, wherever it is in the tree.</summary>
public sealed class RendererSortingOrder : Component
{
    public Canvas? targetCanvas;

    /// <summary>How far above that canvas; below it when less than 0.</summary>
    public int orderPlus;

    /// <summary>False for models and effects of the scene.</summary>
    public bool isUI = true;

    /// <summary>Takes its place now, for whoever has moved the canvas.</summary>
    public void Apply() => Apply(targetCanvas, withInactive: true);

    internal void Apply(Canvas? canvas, bool withInactive)
    {
        if (!canvas.Exists())
            return;
        var order = Math.Max(0, canvas.SortingOrder ?? 0) + orderPlus;
        if (isUI)
        {
            this.GetOrAdd<Canvas>().SortingOrder = order;
            return;
        }

        foreach (var renderer in Object.GetInChildren<Renderer>(withInactive))
            renderer.SortingOrder = order;
    }

    protected override void OnEnable() => Apply();

    protected override void OnStart() => Apply();
}
