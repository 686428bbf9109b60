/*
 * Reads figures and maps as models, paints portraits of them and digests the texts behind them.
 * Paint looks in a cache by name, size and attributes, and PaintOnce fills it: read the model,
 * choose the view, paint, soften the edges. Models are read one at a time, while painting may run
 * side by side.
 */
using System.Collections.Concurrent;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>Portraits of the game's own figures, for heads and half-body pictures.</summary>
public sealed class Figures(string contentFolder)
{
    /// <summary>
    /// Guards the one reader, which maps use as well.
    /// </summary>
    private readonly Lock reading = new();
    private readonly ModelReader reader = ModelReader.From(contentFolder);
    /// <summary>
    /// Threads that ask at once may each make a Lazy, but only the stored one runs, so a portrait
    /// is painted once. A failure is kept too and thrown again.
    /// </summary>
    private readonly ConcurrentDictionary<string, Lazy<SKImage>> painted = [];
    /// <summary>
    /// Rigs, parts and colours count for every figure. They are read on first use and sorted by
    /// path, so the order of listing doesn't matter.
    /// </summary>
    private readonly Lazy<string> shared = new(() => MadeFiles.Digest(string.Concat(
        Directory.EnumerateFiles(Path.Combine(contentFolder, "rigs"), "*", SearchOption.AllDirectories)
            .Concat(Directory.EnumerateFiles(Path.Combine(contentFolder, "models", "parts")))
            .Append(Path.Combine(contentFolder, "models", "colors.txt"))
            .Order(StringComparer.Ordinal).Select(File.ReadAllText))));

    /// <summary>Changes when a figure may look different, be it by a model that it holds.</summary>
    public string Digest(string model)
    {
        var texts = new Dictionary<string, string>();
        Add(model);
        // Empty if the model has no file or an empty one, since nothing further is followed then.
        return texts.Values.All(static text => text == "") ? "" : shared.Value + MadeFiles.Digest(string.Concat(texts.Values));

        void Add(string name)
        {
            // "heroes/Axe" lies below "models", while a map's name already starts with its folder.
            var file = Path.Combine(contentFolder, MapModels.Has(name) ? "" : "models", $"{name}.txt");
            // Adding the name also marks it as visited, so models that hold each other don't go
            // round forever. A name without a file ends here, which is why both readings of a line
            // below can be tried.
            if (!texts.TryAdd(name, File.Exists(file) ? File.ReadAllText(file) : "") || texts[name] == "")
                return;
            foreach (var line in NodeReader.Read(texts[name], file).SelectMany(static node => node.Children))
            {
                // As in "piece maps/ford" and in "scenery house".
                Add(line.Name);
                Add($"{line.Kind}/{line.Name}");
            }
        }
    }

    /// <summary>Puts a figure together, such as "heroes/Axe", or a map, such as "map/map002".</summary>
    public Model Read(string name)
    {
        try
        {
            lock (reading)
                return MapModels.Has(name) ? new MapModels(contentFolder, reader).Read(name) : reader.Read(name);
        }
        catch (ContentException mistake)
        {
            // Makes the file's path start at the content folder, keeping reason and line.
            throw new ContentException(mistake.Reason, Path.Combine(contentFolder, mistake.File), mistake.Line);
        }
    }

    /// <summary>Several pictures may show the same portrait, which is slow to paint.</summary>
    public SKImage Paint(Node layer, int width, int height) => painted.GetOrAdd(
        $"{layer.Name} {width} {height} {string.Join(' ', layer.Attributes.Where(a => a.Key is not ("at" or "inset")))}",
        _ => new Lazy<SKImage>(() => PaintOnce(layer, width, height))).Value;

    private SKImage PaintOnce(Node layer, int width, int height)
    {
        var model = Read(layer.Name);
        // Height and span are shares of the model's height, so the defaults suit small and large
        // figures alike.
        var view = layer.Bool("head") ? PortraitView.Head(model) : new PortraitView(
            layer.Float("around", -24), layer.Float("down", 3),
            model.Height * layer.Float("height", 0.62f), model.Height * layer.Float("span", 1.12f));
        var clip = model.Clips.GetValueOrDefault(layer.Text("clip"));
        // Time is a share of the clip: 0.5 in a clip of length 2 gives 1. Without a clip it is 0.
        var time = layer.Float("time") * (clip?.Length ?? 0);
        if (layer.Bool("hat"))
            view = view.WithHat(model, clip, time);
        if (layer.Bool("weapon"))
            view = view.WithWeapon(model, clip, time, (float)width / height);
        var pixels = PortraitPainter.Paint(model, clip, time, view, width, height, MapModels.Has(layer.Name) ? 0 : PortraitPainter.Outline);
        Soften(pixels, width, height, (int)(layer.Float("soft") * width));
        // Alpha is stored apart from colour here, so softening could change it alone.
        return SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
    }

    /// <summary>Lets a figure fade towards the edges that cut it off.</summary>
    private static void Soften(byte[] pixels, int width, int height, int margin)
    {
        // Only an edge that the figure touches counts as cut. This must be found before the loop
        // starts to clear those pixels.
        var (isCutLeft, isCutRight) = (Column(0), Column(width - 1));
        var (isCutAbove, isCutBelow) = (Row(0), Row(height - 1));
        for (var i = 0; i < width * height; i++)
        {
            var (x, y) = (i % width, i / width);
            // The distance to the nearest cut edge, at most the margin. With a margin of 10, a
            // pixel 3 from the edge keeps 3/10 of its alpha and one on the edge none. A margin of
            // 0 changes nothing.
            var inside = Math.Min(
                Math.Min(isCutLeft ? x : margin, isCutRight ? width - 1 - x : margin),
                Math.Min(isCutAbove ? y : margin, isCutBelow ? height - 1 - y : margin));
            if (inside < margin)
                pixels[i * 4 + 3] = (byte)(pixels[i * 4 + 3] * inside / margin);
        }

        bool Column(int x) => Enumerable.Range(0, height).Any(y => pixels[(y * width + x) * 4 + 3] > 0);
        bool Row(int y) => Enumerable.Range(0, width).Any(x => pixels[(y * width + x) * 4 + 3] > 0);
    }
}
