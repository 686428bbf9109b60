using Raylib_cs;

namespace Desktop;

/// <summary>A texture that many small pictures share, packed in shelves.</summary>
internal sealed unsafe class AtlasPage : IDisposable
{
    public const int Size = 2048;

    private const int Gap = 1;
    private const int WhiteSize = 4;

    private readonly List<Shelf> shelves = [];
    private int top;

    public AtlasPage()
    {
        Texture = Rlgl.LoadTexture(null, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        Clear();
    }

    public uint Texture { get; }

    /// <summary>Counts how often the page was emptied: what was stored before is gone.</summary>
    public int Round { get; private set; }

    /// <summary>The last picture that needed something of this page.</summary>
    public long LastUse { get; set; }

    /// <summary>Forgets everything but a white corner, which plain colours are drawn with.</summary>
    public void Clear()
    {
        shelves.Clear();
        top = 0;
        Round++;
        TryStore(Pixels.White(WhiteSize), out _, out _);
    }

    /// <summary>Stores pixels where there is room, their edges repeated once around them.</summary>
    public bool TryStore(Pixels pixels, out int x, out int y)
    {
        var (width, height) = (pixels.Width + 2 * Gap, pixels.Height + 2 * Gap);
        if (!TryPlace(width, height, out x, out y))
            return false;
        var framed = pixels.Framed(Gap);
        fixed (uint* first = framed.Values)
            Rlgl.UpdateTexture(Texture, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, first);
        x += Gap;
        y += Gap;
        return true;
    }

    public void Dispose() => Rlgl.UnloadTexture(Texture);

    private bool TryPlace(int width, int height, out int x, out int y)
    {
        foreach (var shelf in shelves)
        {
            // A shelf much higher than the picture would waste its room.
            if (shelf.Height < height || shelf.Height > height + height / 3 + 4 || Size - shelf.Filled < width)
                continue;
            (x, y) = (shelf.Filled, shelf.Y);
            shelf.Filled += width;
            return true;
        }

        (x, y) = (0, top);
        if (Size - top < height || width > Size)
            return false;
        shelves.Add(new Shelf(top, height) { Filled = width });
        top += height;
        return true;
    }

    private sealed class Shelf(int y, int height)
    {
        public int Y => y;
        public int Height => height;
        public int Filled { get; set; }
    }
}
