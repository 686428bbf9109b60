namespace Engine;

/// <summary>How a picture covers its rectangle.</summary>
public enum ImageKind
{
    /// <summary>Stretched, but for the borders of a picture that has some.</summary>
    Stretched,

    /// <summary>Repeated in its own size from the upper left corner on.</summary>
    Tiled,

    /// <summary>Stretched, and shown up to the fill amount.</summary>
    Filled,
}
