namespace Engine;

/// <summary>
/// Gives an object and all below it a place of its own in the drawing order. Every window has one.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>The layer of the interface. A window on any other layer is neither seen nor hit.</summary>
    public const int InterfaceLayer = 5;

    /// <summary>Higher ones are drawn later, wherever they are in the tree; none draws it with what is around it.</summary>
    public int? SortingOrder { get; set; }

    /// <summary>False lets the pointer through all that is drawn on it.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>Whoever types below it goes on typing: it comes while he does something else.</summary>
    public bool LeavesKeyboard { get; set; }

    /// <summary>For a page that is open and not to be seen yet. What goes for it stays as it is until then.</summary>
    public bool IsAwaited { get; set; }

    internal override void OnAttach()
    {
        Rect.Of(Object).Canvas = this;
        if (Object.Layer == 0)
            Object.Layer = InterfaceLayer;
    }
}
