using System.Numerics;

namespace Desktop;

/// <summary>Where a picture lies on the graphics card while this picture of the game is drawn.</summary>
/// <param name="Start">The upper left corner in the texture, from 0 to 1.</param>
/// <param name="Size">In shares of the texture; none is the white that plain colours are drawn with.</param>
/// <param name="HasWhite">Whether the texture has white in its corner.</param>
/// <param name="IsOpaque">Nothing shines through it.</param>
internal readonly record struct AtlasSpot(uint Texture, Vector2 Start, Vector2 Size, bool HasWhite = false, bool IsOpaque = false)
{
    public bool IsValid => Texture != 0;
}
