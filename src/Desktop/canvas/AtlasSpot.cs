using System.Numerics;

namespace Desktop;

/// <summary>Where a picture lies on the graphics card.</summary>
/// <param name="Start">The upper left corner in the texture, from 0 to 1.</param>
/// <param name="Size">In shares of the texture.</param>
/// <param name="Page">The page of the atlas that holds it; none for a picture with a texture of its own.</param>
internal readonly record struct AtlasSpot(uint Texture, Vector2 Start, Vector2 Size, AtlasPage? Page = null, int Round = 0)
{
    public bool IsValid => Texture != 0 && (Page is null || Page.Round == Round);
}
