using System.Numerics;

namespace Desktop;

/// <summary>Keeps pictures and letters together in few textures, so that a whole window is few calls.</summary>
internal sealed class Atlas : IDisposable
{
    private const int FewPages = 3;
    private const int RestingPictures = 120;

    private readonly List<AtlasPage> pages = [];
    private long picture;

    /// <summary>The page that plain colours are drawn from when nothing else is in use.</summary>
    public AtlasPage First => pages.Count > 0 ? pages[0] : AddPage();

    /// <summary>The middle of the white corner that every page has.</summary>
    public static Vector2 White => new(3f / AtlasPage.Size);

    public void BeginPicture() => picture++;

    public AtlasSpot Store(Pixels pixels)
    {
        foreach (var page in pages)
        {
            if (page.TryStore(pixels, out var x, out var y))
                return Spot(page, x, y, pixels);
        }

        // Rather than grow for ever, empty the page that was not needed for the longest time.
        var oldest = pages.Count < FewPages ? null : pages.MinBy(static p => p.LastUse);
        if (oldest is not null && picture - oldest.LastUse > RestingPictures)
            oldest.Clear();
        else
            oldest = AddPage();
        return oldest.TryStore(pixels, out var left, out var top)
            ? Spot(oldest, left, top, pixels)
            : throw new ArgumentException($"A picture of {pixels.Width} × {pixels.Height} pixels is too large for the atlas.");
    }

    /// <summary>Keeps the page of a spot from being emptied now.</summary>
    public void Use(in AtlasSpot spot) => spot.Page!.LastUse = picture;

    public void Dispose()
    {
        foreach (var page in pages)
            page.Dispose();
    }

    private static AtlasSpot Spot(AtlasPage page, int x, int y, Pixels pixels) => new(
        page.Texture, new Vector2(x, y) / AtlasPage.Size, new Vector2(pixels.Width, pixels.Height) / AtlasPage.Size, page, page.Round);

    private AtlasPage AddPage()
    {
        var page = new AtlasPage { LastUse = picture };
        pages.Add(page);
        return page;
    }
}
