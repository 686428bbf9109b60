namespace Desktop;

/// <summary>Something that an <see cref="Atlas{T}"/> keeps. It may be moved between two pictures, or have to go.</summary>
internal sealed class AtlasEntry(int width, int height, bool isOpaque = false)
{
    public int Width => width;

    public int Height => height;

    public bool IsOpaque => isOpaque;

    /// <summary>True until the atlas needed the room for others.</summary>
    public bool IsThere => Spot.IsValid;

    /// <summary>Where it lies now; ask the atlas, which then knows that it is in use.</summary>
    internal AtlasSpot Spot { get; set; }

    /// <summary>The upper left corner in pixels of the page.</summary>
    internal (int X, int Y) Corner { get; set; }

    internal long LastUse { get; set; }
}
