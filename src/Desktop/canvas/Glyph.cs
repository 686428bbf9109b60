using System.Numerics;

namespace Desktop;

/// <summary>A letter in the atlas; an empty one, such as a space, has nothing to draw.</summary>
/// <param name="Corner">From its place on the base line to the upper left corner, in pixels; y grows downwards.</param>
/// <param name="Size">In pixels.</param>
internal readonly record struct Glyph(AtlasEntry? Place, Vector2 Corner, Vector2 Size)
{
    public bool IsEmpty => Place is null;
}
