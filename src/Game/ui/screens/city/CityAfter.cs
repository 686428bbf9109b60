namespace Game;

/// <summary>What becomes of the city's screen once the window that one of its buttons asked for is open.</summary>
internal enum CityAfter
{
    /// <summary>The window lies over it.</summary>
    Stays,

    /// <summary>It closes; what was opened from it stays.</summary>
    Closes,

    /// <summary>It closes with all that was opened from it.</summary>
    ClosesWithWindows,
}
