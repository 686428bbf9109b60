namespace Engine;

/// <summary>The side of a rectangle that its content keeps to.</summary>
public enum HorizontalAlignment
{
    Left,
    Center,
    Right,
}
