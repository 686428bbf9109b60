using System.Numerics;
using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>The outlines that effects and shadows are made of, side by side in one texture.</summary>
internal sealed unsafe class ShapeSheet : IDisposable
{
    private const int Size = 128;
    private const int Columns = 4;
    private const int Width = Columns * Size;

    private static readonly int height = (EffectShapes.Count + Columns - 1) / Columns * Size;

    private static readonly Vector2 extent = new Vector2(Size - 2) / new Vector2(Width, height);

    // The first pictures of a game have none of them, so nobody waits for their pixels.
    private Task<uint[]>? pixels = Task.Run(Paint);
    private uint texture;

    public uint Texture
    {
        get
        {
            if (pixels is not null)
                (texture, pixels) = (Load(pixels.Result), null);
            return texture;
        }
    }

    /// <summary>The place in the texture of a shape's point, from 0 to 1 each way.</summary>
    public Vector2 At(EffectShape shape, float u, float v) =>
        new Vector2((int)shape % Columns * Size + 1, (int)shape / Columns * Size + 1) / new Vector2(Width, height) + extent * new Vector2(u, v);

    public void Dispose()
    {
        if (texture != 0)
            Rlgl.UnloadTexture(texture);
    }

    private static uint[] Paint()
    {
        var pixels = new uint[Width * height];
        Parallel.For(0, EffectShapes.Count, shape =>
        {
            var (left, top) = (shape % Columns * Size, shape / Columns * Size);
            for (var y = 0; y < Size; y++)
            {
                for (var x = 0; x < Size; x++)
                {
                    var cover = EffectShapes.Cover((EffectShape)shape, (x - 0.5f) / (Size - 2), (y - 0.5f) / (Size - 2));
                    pixels[(top + y) * Width + left + x] = (uint)(Math.Clamp(cover, 0, 1) * 255 + 0.5f) * 0x01010101u;
                }
            }
        });
        return pixels;
    }

    private static uint Load(uint[] pixels)
    {
        fixed (uint* first = pixels)
        {
            var texture = Rlgl.LoadTexture(first, Width, height, PixelFormat.UncompressedR8G8B8A8, 1);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            return texture;
        }
    }
}
