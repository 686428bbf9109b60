namespace Engine;

/// <summary>What happened to a touch since the frame before.</summary>
public enum TouchPhase
{
    Began,
    Moved,
    Resting,
    Ended,

    /// <summary>Taken away, by a loss of focus for example: whatever it held is let go without an effect.</summary>
    Cancelled,
}
