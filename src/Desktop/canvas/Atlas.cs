using System.Numerics;

namespace Desktop;

/// <summary>
/// Keeps pictures or letters together in few textures, so that a whole window is few calls. What is in use moves
/// together now and then, and the rest goes: what is shown at one time decides about the memory, not what was ever shown.
/// </summary>
/// <typeparam name="T">A pixel: four bytes, or one where only the cover counts.</typeparam>
internal sealed unsafe class Atlas<T> : IDisposable where T : unmanaged
{
    /// <summary>What is larger, such as a background, has a texture of its own.</summary>
    private const int LargestShared = AtlasPage<T>.Size / 2;

    private const int RestingPictures = 120;
    private const int PicturesBetweenSweeps = 60;

    /// <summary>How much of a page can be filled before it becomes hard to find room.</summary>
    private const float Fullness = 0.6f;

    private readonly List<AtlasPage<T>> pages = [];
    private readonly List<AtlasEntry> large = [];
    private T[] framed = [];
    private long picture;

    /// <summary>What plain colours are drawn with when nothing else is in use.</summary>
    public AtlasSpot White => (pages.Count > 0 ? pages[0] : AddPage()).White;

    /// <summary>Between two pictures, when nothing that is to be drawn has its place yet.</summary>
    /// <returns>True when other things may lie where those of the last picture did.</returns>
    public bool BeginPicture()
    {
        if (++picture % PicturesBetweenSweeps != 0)
            return false;
        for (var i = large.Count - 1; i >= 0; i--)
        {
            if (!IsInUse(large[i]))
                Remove(large[i]);
        }

        return Gather();
    }

    /// <param name="pixels">Row by row from the top.</param>
    /// <param name="isOpaque">Whether nothing shines through any of them.</param>
    public AtlasEntry Store(int width, int height, ReadOnlySpan<T> pixels, bool isOpaque = false)
    {
        var entry = new AtlasEntry(width, height, isOpaque) { LastUse = picture };
        if (Math.Max(width, height) > LargestShared)
        {
            fixed (T* first = pixels)
                entry.Spot = new AtlasSpot(AtlasPage<T>.Load(first, width, height), Vector2.Zero, Vector2.One, IsOpaque: isOpaque);
            large.Add(entry);
        }
        else
        {
            Frame(entry, pixels);
            StoreFramed(entry);
        }

        return entry;
    }

    /// <summary>Where something lies, which then stays there until the picture is drawn.</summary>
    public AtlasSpot Use(AtlasEntry entry)
    {
        entry.LastUse = picture;
        return entry.Spot;
    }

    public void Dispose()
    {
        foreach (var page in pages)
            page.Dispose();
        while (large.Count > 0)
            Remove(large[^1]);
    }

    private bool IsInUse(AtlasEntry entry) => picture - entry.LastUse <= RestingPictures;

    /// <summary>Where a picture's pixels lie with their frame on their way to a page.</summary>
    private Span<T> RoomFor(AtlasEntry entry)
    {
        var size = (entry.Width + 2 * AtlasPage<T>.Gap) * (entry.Height + 2 * AtlasPage<T>.Gap);
        if (framed.Length < size)
            framed = new T[size];
        return framed.AsSpan(0, size);
    }

    /// <summary>Repeats the outermost pixels around a picture, so that smoothing finds no strangers there.</summary>
    private void Frame(AtlasEntry entry, ReadOnlySpan<T> pixels)
    {
        const int gap = AtlasPage<T>.Gap;
        var room = RoomFor(entry);
        var width = entry.Width + 2 * gap;
        for (var y = 0; y < entry.Height + 2 * gap; y++)
        {
            var from = pixels.Slice(Math.Clamp(y - gap, 0, entry.Height - 1) * entry.Width, entry.Width);
            var to = room.Slice(y * width, width);
            from.CopyTo(to[gap..]);
            to[..gap].Fill(from[0]);
            to[^gap..].Fill(from[^1]);
        }
    }

    private void StoreFramed(AtlasEntry entry)
    {
        foreach (var page in pages)
        {
            if (page.TryStore(entry, framed))
                return;
        }

        AddPage().TryStore(entry, framed);
    }

    /// <summary>
    /// Gives up the page that wastes most, once all together waste a whole one. What was in use there moves; the rest of
    /// a page can't be filled again.
    /// </summary>
    /// <returns>False where none was given up.</returns>
    private bool Gather()
    {
        var wasted = pages.ConvertAll(page =>
            MathF.Max(0, page.Filled - page.Entries.Where(IsInUse).Sum(static t => (t.Width + 2f) * (t.Height + 2)) / Fullness));
        if (wasted.Sum() < AtlasPage<T>.Size * AtlasPage<T>.Size)
            return false;
        var worst = pages[wasted.IndexOf(wasted.Max())];
        var kept = worst.Entries.FindAll(IsInUse);
        kept.Sort(static (a, b) => b.Height - a.Height);
        var pixels = kept.Count > 0 ? worst.Read() : null;
        pages.Remove(worst);
        worst.Dispose();
        foreach (var entry in kept)
        {
            Cut(pixels, entry);
            StoreFramed(entry);
        }

        Raylib_cs.Raylib.MemFree(pixels);
        return true;
    }

    /// <summary>Takes a picture with its frame out of a page.</summary>
    private void Cut(T* page, AtlasEntry entry)
    {
        var room = RoomFor(entry);
        var width = entry.Width + 2 * AtlasPage<T>.Gap;
        var corner = page + (entry.Corner.Y - AtlasPage<T>.Gap) * AtlasPage<T>.Size + entry.Corner.X - AtlasPage<T>.Gap;
        for (; room.Length > 0; room = room[width..], corner += AtlasPage<T>.Size)
            new ReadOnlySpan<T>(corner, width).CopyTo(room);
    }

    private void Remove(AtlasEntry entry)
    {
        large.Remove(entry);
        Raylib_cs.Rlgl.UnloadTexture(entry.Spot.Texture);
        entry.Spot = default;
    }

    private AtlasPage<T> AddPage()
    {
        var page = new AtlasPage<T>();
        pages.Add(page);
        return page;
    }
}
