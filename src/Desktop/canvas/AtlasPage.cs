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
        var white = new T[WhiteSize * WhiteSize];
        MemoryMarshal.AsBytes(white.AsSpan()).Fill(byte.MaxValue);
        TryStore(new Tenant(WhiteSize, WhiteSize), new Bitmap<T>(WhiteSize, WhiteSize, white));
        Tenants.Clear();
    }

    /// <summary>The white corner that every page has: a plain colour then never breaks a batch.</summary>
    public AtlasSpot White => new(texture, default, default, HasWhite: true);

    public List<Tenant> Tenants { get; } = [];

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

    /// <summary>Stores pixels where there is room, their edges repeated once around them.</summary>
    public bool TryStore(Tenant tenant, Bitmap<T> pixels)
    {
        var (width, height) = (pixels.Width + 2 * Gap, pixels.Height + 2 * Gap);
        if (!TryPlace(width, height, out var x, out var y))
            return false;
        fixed (T* first = pixels.Framed(Gap).Values)
            Rlgl.UpdateTexture(texture, x, y, width, height, format, first);
        tenant.Corner = (x + Gap, y + Gap);
        tenant.Spot = new AtlasSpot(
            texture, new Vector2(x + Gap, y + Gap) / Size, new Vector2(pixels.Width, pixels.Height) / Size, HasWhite: true);
        Tenants.Add(tenant);
        return true;
    }

    /// <summary>Reads back what was stored.</summary>
    public List<(Tenant Tenant, Bitmap<T> Pixels)> Read(Predicate<Tenant> isWanted)
    {
        var all = (T*)Rlgl.ReadTexturePixels(texture, Size, Size, format);
        var found = new List<(Tenant, Bitmap<T>)>();
        foreach (var tenant in Tenants)
        {
            if (!isWanted(tenant))
                continue;
            var values = new T[tenant.Width * tenant.Height];
            for (var y = 0; y < tenant.Height; y++)
            {
                new ReadOnlySpan<T>(all + (tenant.Corner.Y + y) * Size + tenant.Corner.X, tenant.Width)
                    .CopyTo(values.AsSpan(y * tenant.Width));
            }

            found.Add((tenant, new Bitmap<T>(tenant.Width, tenant.Height, values)));
        }

        Raylib.MemFree(all);
        return found;
    }

    public void Dispose()
    {
        foreach (var tenant in Tenants)
            tenant.Spot = default;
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
