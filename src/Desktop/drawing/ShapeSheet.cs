using System.Numerics;
using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>The outlines that effects and shadows are made of, side by side in one texture.</summary>
internal sealed unsafe class ShapeSheet : IDisposable
{
    private const int Size = 128;
    private const int Columns = 4;

    private readonly Vector2[] corners = new Vector2[EffectShapes.Count];
    private readonly Vector2 extent;

    public ShapeSheet()
    {
        var rows = (EffectShapes.Count + Columns - 1) / Columns;
        var (width, height) = (Columns * Size, rows * Size);
        var pixels = new uint[width * height];
        Parallel.For(0, EffectShapes.Count, shape =>
        {
            var (left, top) = (shape % Columns * Size, shape / Columns * Size);
            corners[shape] = new Vector2(left + 1, top + 1) / new Vector2(width, height);
            for (var y = 0; y < Size; y++)
            {
                for (var x = 0; x < Size; x++)
                {
                    var cover = EffectShapes.Cover((EffectShape)shape, (x - 0.5f) / (Size - 2), (y - 0.5f) / (Size - 2));
                    pixels[(top + y) * width + left + x] = (uint)(Math.Clamp(cover, 0, 1) * 255 + 0.5f) * 0x01010101u;
                }
            }
        });
        extent = new Vector2(Size - 2) / new Vector2(width, height);
        fixed (uint* first = pixels)
            Texture = Rlgl.LoadTexture(first, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    public uint Texture { get; }

    /// <summary>The place in the texture of a shape's point, from 0 to 1 each way.</summary>
    public Vector2 At(EffectShape shape, float u, float v) => corners[(int)shape] + extent * new Vector2(u, v);

    public void Dispose() => Rlgl.UnloadTexture(Texture);
}
