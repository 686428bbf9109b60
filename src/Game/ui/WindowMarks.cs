namespace Game;

/// <summary>How the window manager treats a window.</summary>
[Flags]
public enum WindowMarks
{
    None = 0,

    /// <summary>Closing only hides it, so that it opens again as it was.</summary>
    Kept = 1,

    /// <summary>Fills the screen: the city behind it is not drawn.</summary>
    HidesCity = 2,

    /// <summary>Closed when the player goes back to the main screen.</summary>
    ClosedOnWayBack = 4,

    /// <summary>Closed when another hero or equipment window opens.</summary>
    ClosedByHeroes = 8,

    /// <summary>Other windows don't open above it on its account.</summary>
    Unsorted = 16,

    /// <summary>Opened from the main screen and closed when that opens another one.</summary>
    OfCity = 32,

    /// <summary>Lies under all others: Escape finds nothing to close there and asks whether to leave the game.</summary>
    Outermost = 64,

    /// <summary>Its way out leads to the city, or to its home, wherever the player came from.</summary>
    NextToCity = 128,

    /// <summary>Nobody is led back to it, but to what lies below.</summary>
    Passing = 256,

    /// <summary>Stays on the way to another map: what it shows goes on, and whoever opened it closes it.</summary>
    Lasting = 512,
}
