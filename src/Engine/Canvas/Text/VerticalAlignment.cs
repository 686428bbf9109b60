namespace Engine;

/// <summary>The height of a rectangle at which its content stands.</summary>
public enum VerticalAlignment
{
    Top,
    Middle,
    Bottom,
}
