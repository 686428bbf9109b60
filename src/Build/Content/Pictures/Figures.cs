using System.Collections.Concurrent;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>Portraits of the game's own figures, for heads and half-body pictures.</summary>
public sealed class Figures(string contentFolder)
{
    private const float HeadTurn = 20;

    private readonly Lock reading = new();
    private readonly ModelReader reader = ModelReader.From(contentFolder);
    private readonly ConcurrentDictionary<string, Lazy<SKImage>> painted = [];
    private readonly Lazy<string> shared = new(() => MadeFiles.Digest(string.Concat(
        Directory.EnumerateFiles(Path.Combine(contentFolder, "rigs"), "*", SearchOption.AllDirectories)
            .Concat(Directory.EnumerateFiles(Path.Combine(contentFolder, "models", "parts")))
            .Append(Path.Combine(contentFolder, "models", "colors.txt"))
            .Order(StringComparer.Ordinal).Select(File.ReadAllText))));

    /// <summary>Changes when a figure may look different.</summary>
    public string Digest(string model)
    {
        var file = Path.Combine(contentFolder, "models", model + ".txt");
        return File.Exists(file) ? shared.Value + MadeFiles.Digest(File.ReadAllBytes(file)) : "";
    }

    /// <summary>Puts a figure together, such as "heroes/Axe".</summary>
    public Model Read(string name)
    {
        try
        {
            lock (reading)
                return reader.Read(name);
        }
        catch (ContentException mistake)
        {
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
        var view = layer.Bool("head") ? Head(model) : new PortraitView(
            layer.Float("around", -24), layer.Float("down", 3),
            model.Height * layer.Float("height", 0.62f), model.Height * layer.Float("span", 1.12f));
        var clip = model.Clips.GetValueOrDefault(layer.Text("clip"));
        var pixels = PortraitPainter.Paint(model, clip, layer.Float("time") * (clip?.Length ?? 0), view, width, height);
        return SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
    }

    /// <summary>Looks at the head with whatever it wears, and at a little of the shoulders.</summary>
    private static PortraitView Head(Model model)
    {
        var bone = -1;
        for (var i = 0; i < model.Bones.Count; i++)
        {
            if (model.Bones[i].Name == "head")
                bone = i;
        }

        var corners = model.Mesh.Positions.Where((_, i) => model.Mesh.Bones[i] == bone).ToList();
        if (corners.Count == 0)
            return PortraitView.Head(model);
        var (low, high) = (corners.Min(c => c.Y), corners.Max(c => c.Y));
        var span = MathF.Max((high - low) * 1.22f, (corners.Max(c => c.X) - corners.Min(c => c.X)) * 0.92f);

        // A tall hat is cut off before the face grows small.
        span = MathF.Min(span, model.Height * 0.58f);

        // Beasts carry their heads far ahead, which lies aside in a view from beside the front, and have long snouts.
        var (back, front) = (corners.Min(c => c.Z), corners.Max(c => c.Z));
        var ahead = (back + front) / 2;
        if (ahead > model.Height * 0.25f)
            span = MathF.Max(high - low, front - back) * 1.15f;
        return new PortraitView(-HeadTurn, 2, MathF.Min((low + high) / 2 - span * 0.05f, low + span * 0.4f), span)
        {
            Aside = -ahead * MathF.Sin(HeadTurn * MathF.PI / 180),
        };
    }
}
