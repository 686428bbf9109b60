using System.Collections.Concurrent;
using System.Diagnostics;
using Engine;

namespace Desktop;

/// <summary>
/// Brings the game's pictures to the graphics card and keeps them nowhere else. They are unpacked beside the game, each
/// in the size in which it is shown, or a little larger; until then, a picture is drawn from another size or not at all.
/// </summary>
internal sealed class PictureCache
{
    /// <summary>The place of that size among those that are halved.</summary>
    public const int TwoThirds = MostHalvings;

    private const int MostHalvings = 6;
    private const int LargestSide = 2048;

    private readonly Atlas<uint> atlas;
    private readonly ExpiringCache<string, Entry> entries;
    private readonly BlockingCollection<(Entry Entry, int Size, Pixels? Pixels)> unpacked = [];
    private Pictures? source;
    private float detail = 1;
    private bool isAhead;
    private int newcomers;

    public PictureCache(Atlas<uint> atlas)
    {
        this.atlas = atlas;
        entries = new ExpiringCache<string, Entry>(_ => new Entry(source!));
    }

    /// <summary>The smallest size that still looks sharp, by how often the picture is halved.</summary>
    /// <param name="height">How many pixels high the whole picture is shown.</param>
    public static int SizeOf(Picture picture, float height)
    {
        var size = 0;
        var needed = Math.Max(8, height * 0.95f);
        while (size < MostHalvings - 1 && picture.Height >> (size + 1) >= needed)
            size++;

        // Backgrounds are drawn for a window half as large again as the usual one.
        return size == 0 && picture.Height * 2 / 3 >= needed ? TwoThirds : size;
    }

    /// <summary>Takes in what was unpacked meanwhile.</summary>
    /// <param name="pictures">Where to find the files from now on.</param>
    /// <param name="share">Less than 1 takes smaller pictures than the screen could show.</param>
    /// <param name="isAhead">Nobody sees them yet, so nobody waits for them.</param>
    public void BeginPicture(Pictures pictures, float share, bool isAhead = false)
    {
        this.isAhead = isAhead;
        detail = share;
        source = pictures;
        while (unpacked.TryTake(out var done))
            TakeIn(done);
        entries.BeginPicture();
    }

    /// <summary>Waits for pictures of which nothing can be shown yet, so that no window has its words before them.</summary>
    /// <param name="meanwhile">Is called every few milliseconds.</param>
    /// <returns>True when some have come.</returns>
    public bool AwaitNewcomers(TimeSpan longest, Action meanwhile)
    {
        var start = Stopwatch.GetTimestamp();
        var before = newcomers;
        while (newcomers > 0 && Stopwatch.GetElapsedTime(start) < longest)
        {
            if (unpacked.TryTake(out var done, millisecondsTimeout: 5))
                TakeIn(done);
            meanwhile();
        }

        return newcomers < before;
    }

    /// <summary>Finds a picture.</summary>
    /// <param name="height">How many pixels high the whole picture is shown.</param>
    /// <returns>An invalid spot while it is not there.</returns>
    public AtlasSpot Find(Picture picture, float height)
    {
        var entry = entries[picture.Path];
        if (entry.IsMissing)
        {
            // What was missing may be there with another source.
            if (entry.Source != source)
                entries.Remove(picture.Path);
            return default;
        }

        var size = SizeOf(picture, height * detail);
        if (entry.Sizes[size] is { IsThere: true } wanted)
            return atlas.Use(wanted);
        var other = Array.Find(entry.Sizes, static other => other?.IsThere == true);
        if (!entry.IsAwaited)
        {
            entry.IsAwaited = true;
            Order(entry, picture.Path, size);
        }

        // What was ordered ahead may be seen before it is there.
        if (other is null && !isAhead && !entry.IsNew)
        {
            entry.IsNew = true;
            newcomers++;
        }

        return other is null ? default : atlas.Use(other);
    }

    /// <summary>Whether a picture of which nothing can be shown yet is on its way.</summary>
    public bool IsComing(Picture picture) => entries[picture.Path].IsNew;

    // By itself, since a method that hands something to another thread leaves garbage with every call.
    private void Order(Entry entry, string path, int size) =>
        Task.Run(() => unpacked.Add((entry, size, TryUnpack(path, entry.Source, size))));

    /// <summary>Ends in any case: whoever opens a window waits for its pictures.</summary>
    private static Pixels? TryUnpack(string path, Pictures source, int size)
    {
        try
        {
            return Unpack(path, source, size);
        }
        catch (Exception e)
        {
            Log.Error($"The picture {path} can't be read: {e}");
            return null;
        }
    }

    private static Pixels? Unpack(string path, Pictures source, int size)
    {
        if (source.ReadFile(path) is not { } file || Pixels.Read(file) is not { } pixels)
        {
            Log.Warning($"There is no picture {path}.");
            return null;
        }

        var halvings = size;
        if (size == TwoThirds)
        {
            pixels.TakeTwoThirds();
            halvings = 0;
        }

        for (; halvings > 0 || Math.Max(pixels.Width, pixels.Height) > LargestSide; halvings--)
            pixels.Halve();
        return pixels;
    }

    private void TakeIn((Entry Entry, int Size, Pixels? Pixels) done)
    {
        var entry = done.Entry;
        newcomers -= entry.IsNew ? 1 : 0;
        entry.IsNew = entry.IsAwaited = false;
        using var pixels = done.Pixels;
        if (pixels is null)
            entry.IsMissing = true;
        else
            entry.Sizes[done.Size] = atlas.Store(pixels.Width, pixels.Height, pixels.Values, pixels.IsOpaque);
    }

    private sealed class Entry(Pictures source)
    {
        public Pictures Source => source;

        /// <summary>By how often they are halved, and then the one of <see cref="TwoThirds"/>.</summary>
        public AtlasEntry?[] Sizes { get; } = new AtlasEntry?[MostHalvings + 1];

        public bool IsMissing { get; set; }

        public bool IsAwaited { get; set; }

        /// <summary>Awaited while there is nothing to show in its place.</summary>
        public bool IsNew { get; set; }
    }
}
