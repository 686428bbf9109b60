using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>A texture that many small pictures share, packed in shelves.</summary>
internal sealed unsafe class AtlasPage<T> : IDisposable where T : unmanaged
{
    public const int Size = 1024;
    public const int Gap = 1;

    private const int WhiteSize = 4;

    private static readonly PixelFormat format = sizeof(T) == 1 ? PixelFormat.UncompressedGrayscale : PixelFormat.UncompressedR8G8B8A8;

    private readonly List<Shelf> shelves = [];
    private readonly uint texture;
    private int top;

    public AtlasPage()
    {
        texture = Load(null, Size, Size);
        Span<T> white = stackalloc T[(WhiteSize + 2 * Gap) * (WhiteSize + 2 * Gap)];
        MemoryMarshal.AsBytes(white).Fill(byte.MaxValue);
        TryStore(new AtlasEntry(WhiteSize, WhiteSize), white);
        Entries.Clear();
    }

    /// <summary>The white corner that every page has: a plain colour then never breaks a batch.</summary>
    public AtlasSpot White => new(texture, default, default, HasWhite: true, IsOpaque: true);

    public List<AtlasEntry> Entries { get; } = [];

    /// <summary>The pixels that took anybody in, whether they are still there or not.</summary>
    public int Filled => top * Size;

    /// <summary>Makes a texture that is smoothed and ends at its edges.</summary>
    public static uint Load(T* pixels, int width, int height)
    {
        var texture = Rlgl.LoadTexture(pixels, width, height, format, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return texture;
    }

    /// <summary>Stores pixels where there is room.</summary>
    /// <param name="framed">With the edges repeated around them.</param>
    public bool TryStore(AtlasEntry entry, ReadOnlySpan<T> framed)
    {
        var (width, height) = (entry.Width + 2 * Gap, entry.Height + 2 * Gap);
        if (!TryPlace(width, height, out var x, out var y))
            return false;
        fixed (T* first = framed)
            Rlgl.UpdateTexture(texture, x, y, width, height, format, first);
        entry.Corner = (x + Gap, y + Gap);
        entry.Spot = new AtlasSpot(
            texture, new Vector2(x + Gap, y + Gap) / Size, new Vector2(entry.Width, entry.Height) / Size, HasWhite: true, entry.IsOpaque);
        Entries.Add(entry);
        return true;
    }

    /// <summary>Reads back the whole page, row by row. The library's <c>MemFree</c> ends it.</summary>
    public T* Read() => (T*)Rlgl.ReadTexturePixels(texture, Size, Size, format);

    public void Dispose()
    {
        foreach (var entry in Entries)
            entry.Spot = default;
        Rlgl.UnloadTexture(texture);
    }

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
