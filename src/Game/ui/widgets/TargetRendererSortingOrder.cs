using Engine;

namespace Game;

/// <summary>Draws several objects before or behind one canvas.</summary>
public sealed class TargetRendererSortingOrder : Component
{
    public Canvas? targetCanvas;
    public List<RendererSortingOrder> targets = [];

    private bool isExecuted;

    public void SetSortingOrder()
    {
        isExecuted = true;
        foreach (var target in targets)
            target.Apply(targetCanvas, withInactive: false);
    }

    protected override void OnStart()
    {
        if (!isExecuted)
            SetSortingOrder();
    }

    protected override void OnEnable()
    {
        // The canvas may get its own place only after this.
        if (isExecuted)
            SetSortingOrder();
    }
}
