using System.Numerics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <param name="Point">The place in the texture.</param>
/// <param name="Color">Red, green, blue and opacity from the lowest byte up; the colours multiplied by the opacity.</param>
/// <param name="Grey">1 takes the colour away; <see cref="IsLetter"/> for a texture that only tells the cover.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct QuadCorner(Vector3 Position, Vector2 Point, uint Color, float Grey)
{
    public const float IsLetter = -1;
}
