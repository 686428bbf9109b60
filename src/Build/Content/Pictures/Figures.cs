using System.Collections.Concurrent;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>Portraits of the game's own figures, for heads and half-body pictures.</summary>
public sealed class Figures(string contentFolder)
{
    private readonly Lock reading = new();
    private readonly ModelReader reader = ModelReader.From(contentFolder);
    private readonly ConcurrentDictionary<string, Lazy<SKImage>> painted = [];
    private readonly Lazy<string> shared = new(() => Digest(
        contentFolder, f => f.StartsWith("rigs/", StringComparison.Ordinal) || f.StartsWith("models/", StringComparison.Ordinal) && !f.StartsWith("models/heroes/", StringComparison.Ordinal)));

    /// <summary>Changes when a figure may look different.</summary>
    public string Digest(string model) => shared.Value + Digest(contentFolder, f => f == $"models/{model}.txt");

    /// <summary>Several pictures may show the same portrait, which is slow to paint.</summary>
    public SKImage Paint(Node layer, int width, int height) => painted.GetOrAdd(
        $"{layer.Name} {width} {height} {string.Join(' ', layer.Attributes.Where(a => a.Key is not ("at" or "inset")))}",
        _ => new Lazy<SKImage>(() => PaintOnce(layer, width, height))).Value;

    private SKImage PaintOnce(Node layer, int width, int height)
    {
        Model model;
        lock (reading)
            model = reader.Read(layer.Name);
        var view = new PortraitView(
            layer.Float("around", -24), layer.Float("down", 3),
            model.Height * layer.Float("height", 0.86f), model.Height * layer.Float("span", 0.52f))
        {
            Aside = model.Height * layer.Float("aside"),
        };
        var clip = model.Clips.GetValueOrDefault(layer.Text("clip", "stand"));
        var pixels = PortraitPainter.Paint(model, clip, layer.Float("time") * (clip?.Length ?? 0), view, width, height);
        return SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
    }

    private static string Digest(string folder, Func<string, bool> isWanted) => MadeFiles.Digest(string.Concat(
        Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories)
            .Select(f => (Full: f, Name: Path.GetRelativePath(folder, f).Replace('\\', '/')))
            .Where(f => isWanted(f.Name)).OrderBy(f => f.Name, StringComparer.Ordinal).Select(f => File.ReadAllText(f.Full))));
}
