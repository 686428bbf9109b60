namespace Engine;

/// <summary>Where a filled image begins and how it grows.</summary>
public enum FillWay
{
    Right,
    Left,
    Up,
    Down,

    /// <summary>Around the centre, from the top.</summary>
    Clockwise,

    /// <inheritdoc cref="Clockwise"/>
    Counterclockwise,
}
