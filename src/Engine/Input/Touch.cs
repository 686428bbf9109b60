using System.Numerics;

namespace Engine;

/// <summary>A finger, or the mouse with its main button held.</summary>
/// <param name="Position">In pixels, counted from the lower left corner of the drawing area.</param>
/// <param name="Moved">The way since the frame before, in pixels.</param>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Moved)
{
    /// <summary>The id of the touch that the main mouse button makes.</summary>
    public const int Mouse = 0;

    /// <summary>True in the touch's last frame, however it ended.</summary>
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}
