using System.Numerics;

namespace Engine;

/// <summary>What an object shows on its canvas. An object has one graphic; more need more objects.</summary>
public abstract class Graphic : Component
{
    /// <summary>Multiplies what is drawn.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The material by name, such as <see cref="Looks.Grey"/>; none for the plain one.</summary>
    public string? Look { get; set; }

    /// <summary>False lets the pointer through to what lies behind.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>The object's rectangle.</summary>
    public Rect Rect => Object.Rect!;

    /// <summary>What a button or toggle adds to show its state.</summary>
    internal Color StateTint { get; set; } = Color.White;

    /// <summary>What a button shows in its state in place of the usual picture.</summary>
    internal Picture? StatePicture { get; set; }

    /// <summary>What a disabled button is drawn with.</summary>
    internal string? StateLook { get; set; }

    /// <summary>True when it may draw beyond its rectangle.</summary>
    internal virtual bool ReachesOut => false;

    /// <summary>Everything that is drawn lies in here, in the units of the rectangle.</summary>
    internal virtual Area Bounds => Rect.Area;

    /// <summary>Where something is to be seen, in the units of the rectangle.</summary>
    internal virtual Area Ink => Rect.Area;

    /// <summary>The look to draw with.</summary>
    protected string? DrawnLook => StateLook ?? Look;

    /// <summary>Draws the graphic. It may read everything and change nothing that others see.</summary>
    /// <param name="placement">From the rectangle's units to the canvas.</param>
    /// <param name="tint">The colour with all that fades the object.</param>
    protected internal abstract void Paint(IPainter painter, in Matrix3x2 placement, Color tint);

    internal override void OnAttach() => Rect.Of(Object).Graphic = this;
}
