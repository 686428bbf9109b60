namespace Engine;

/// <summary>A component that is seen by the cameras whose mask holds its object's layer.</summary>
public abstract class Renderer : Component
{
    private Look? ownLook;

    /// <summary>The look that all copies of a template share.</summary>
    public Look SharedLook { get; set; } = new();

    /// <summary>This renderer's own copy, made when first asked for: changing it changes nobody else.</summary>
    public Look Look
    {
        get => ownLook ??= SharedLook.Copy();
        set => ownLook = value;
    }

    /// <summary>The look to draw with.</summary>
    public Look DrawnLook => ownLook ?? SharedLook;

    /// <summary>Below 1, what is behind it shines through, whatever its look is.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Higher numbers are drawn later among see-through surfaces.</summary>
    public int SortingOrder { get; set; }

    protected internal override void OnEnable() => Runtime.Single<Scenery>().Add(this);

    protected internal override void OnDisable() => Runtime.Single<Scenery>().Remove(this);
}
