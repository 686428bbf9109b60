namespace Engine;

/// <summary>Tints the label on the same object from its top to its bottom.</summary>
public sealed class Gradient : Component
{
    public Color topColor { get; set; } = Color.White;

    public Color bottomColor { get; set; } = Color.White;
}
