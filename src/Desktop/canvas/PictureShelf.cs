using System.Collections.Concurrent;
using Engine;

namespace Desktop;

/// <summary>
/// Brings the game's pictures to the graphics card. They are unpacked beside the game, each in the size in which it is
/// shown, or a little larger; until then, a picture is drawn from another size or not at all.
/// </summary>
internal sealed class PictureShelf
{
    private const int MostHalvings = 6;

    private readonly Atlas atlas;
    private readonly InUse<string, Entry> entries;
    private readonly ConcurrentQueue<(Entry Entry, Pixels[] Sizes)> unpacked = new();
    private Pictures? source;
    private float detail = 1;

    public PictureShelf(Atlas atlas)
    {
        this.atlas = atlas;
        entries = new InUse<string, Entry>(path =>
        {
            var entry = new Entry(source!);
            Task.Run(() => Unpack(path, entry));
            return entry;
        });
    }

    /// <summary>Takes in what was unpacked meanwhile.</summary>
    /// <param name="pictures">Where to find the files from now on.</param>
    /// <param name="share">Less than 1 takes smaller pictures than the screen could show.</param>
    public void BeginPicture(Pictures pictures, float share)
    {
        detail = share;
        source = pictures;
        while (unpacked.TryDequeue(out var done))
            done.Entry.Sizes = done.Sizes;
        entries.BeginPicture();
    }

    /// <summary>Finds a picture.</summary>
    /// <param name="height">How many pixels high the whole picture is shown.</param>
    /// <returns>An invalid spot while it is not there.</returns>
    public AtlasSpot Find(Picture picture, float height)
    {
        var entry = entries[picture.Path];
        if (entry.Sizes is not { } sizes)
            return default;
        if (sizes.Length == 0)
        {
            // What was missing may be there with another source.
            if (entry.Source != source)
                entries.Remove(picture.Path);
            return default;
        }

        var halvings = 0;
        while (halvings < sizes.Length - 1 && sizes[halvings + 1].Height >= height * detail * 0.95f)
            halvings++;
        ref var spot = ref entry.Spots[halvings];
        if (!spot.IsValid)
            spot = atlas.Store(sizes[halvings]);
        atlas.Use(spot);
        return spot;
    }

    private void Unpack(string path, Entry entry)
    {
        var sizes = new List<Pixels>();
        if (entry.Source.ReadFile(path) is { } file && Pixels.Read(file) is { } pixels)
        {
            while (pixels.Width > AtlasPage.Size - 2 || pixels.Height > AtlasPage.Size - 2)
                pixels = pixels.Halved();
            sizes.Add(pixels);
            while (sizes.Count < MostHalvings && Math.Min(pixels.Width, pixels.Height) > 8)
                sizes.Add(pixels = pixels.Halved());
        }
        else
        {
            Log.Warning($"There is no picture {path}.");
        }

        unpacked.Enqueue((entry, [.. sizes]));
    }

    private sealed class Entry(Pictures source)
    {
        public Pictures Source => source;

        public Pixels[]? Sizes { get; set; }

        public AtlasSpot[] Spots { get; } = new AtlasSpot[MostHalvings];
    }
}
