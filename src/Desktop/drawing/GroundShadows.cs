using System.Numerics;
using Raylib_cs;

namespace Desktop;

/// <summary>Soft round shadows that make figures stand on the ground.</summary>
internal sealed unsafe class GroundShadows : IDisposable
{
    private const int Size = 64;

    private readonly QuadBatch quads = new();
    private readonly uint disc;

    public GroundShadows()
    {
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            var away = Vector2.Distance(new Vector2(i % Size + 0.5f, i / Size + 0.5f), new Vector2(Size / 2f)) / (Size / 2f);
            var dark = Math.Clamp((1 - away) * 1.8f, 0, 1);
            pixels.AsSpan(i * 4, 4).Fill((byte)(dark * dark * (3 - 2 * dark) * 255));
        }

        fixed (byte* first = pixels)
            disc = Rlgl.LoadTexture(first, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(disc, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(disc, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
    }

    public void Add(Vector3 feet, float radius, float strength)
    {
        var color = (uint)(Math.Clamp(strength, 0, 1) * 0.42f * 255) << 24 | (uint)(strength * 14) << 16;
        var corners = quads.Add(disc);
        var place = feet + new Vector3(0, 0.02f, 0);
        corners[0] = new QuadCorner(place + new Vector3(-radius, 0, -radius), new Vector2(0, 0), color, 0);
        corners[1] = new QuadCorner(place + new Vector3(-radius, 0, radius), new Vector2(0, 1), color, 0);
        corners[2] = new QuadCorner(place + new Vector3(radius, 0, radius), new Vector2(1, 1), color, 0);
        corners[3] = new QuadCorner(place + new Vector3(radius, 0, -radius), new Vector2(1, 0), color, 0);
    }

    public void Draw(in View view)
    {
        Rlgl.DisableBackfaceCulling();
        quads.Draw(view.Matrix);
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        quads.Dispose();
        Rlgl.UnloadTexture(disc);
    }
}
