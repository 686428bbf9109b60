using System.Collections.Concurrent;
using Engine;

namespace Desktop;

/// <summary>
/// Brings the game's pictures to the graphics card. They are unpacked beside the game, each in the size in which it is
/// shown, or a little larger; until then, a picture is drawn from another size or not at all.
/// </summary>
internal sealed class PictureShelf(Atlas atlas)
{
    private const int MostHalvings = 6;

    private readonly Dictionary<string, Entry> entries = [];
    private readonly ConcurrentQueue<(Entry Entry, Pixels[] Sizes)> unpacked = new();
    private Pictures? source;
    private float detail = 1;

    /// <summary>True while pictures that were asked for are on their way.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>Takes in what was unpacked meanwhile.</summary>
    /// <param name="pictures">Where to find the files from now on.</param>
    /// <param name="share">Less than 1 takes smaller pictures than the screen could show.</param>
    public void BeginPicture(Pictures pictures, float share)
    {
        detail = share;
        source = pictures;
        while (unpacked.TryDequeue(out var done))
            done.Entry.Sizes = done.Sizes;
        IsBusy = false;
    }

    /// <summary>Finds a picture.</summary>
    /// <param name="height">How many pixels high the whole picture is shown.</param>
    /// <returns>An invalid spot while it is not there.</returns>
    public AtlasSpot Find(Picture picture, float height)
    {
        // What was missing may be there with another source.
        if (!entries.TryGetValue(picture.Path, out var entry) || entry is { Sizes.Length: 0 } && entry.Source != source)
        {
            entries[picture.Path] = entry = new Entry(source!);
            Task.Run(() => Unpack(picture.Path, entry));
        }

        if (entry.Sizes is not { } sizes)
        {
            IsBusy = true;
            return default;
        }

        if (sizes.Length == 0)
            return default;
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
