/*
 * Collects the paths to draw, draws them in parallel and adds an index for each package. Run joins
 * the paths that other content asked for with those that rules always draw. Draw makes one entry
 * from the expanded layers, and Index lists sizes and borders. It has to run after other content
 * has made its requests to the book.
 */
using System.Globalization;
using System.Text;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>Draws the pictures that the rules name and those that other content asks for.</summary>
public sealed class PictureStep(PictureBook book, MadeFiles made, Mistakes mistakes)
{
    /// <summary>Each package lists its pictures here, so that no one must decode them to know their size.</summary>
    public const string IndexName = "pictures.txt";

    public List<PackEntry> Run(ContentSource source)
    {
        var paths = new Dictionary<string, PictureRule>(book.Asked, StringComparer.OrdinalIgnoreCase);
        foreach (var rule in book.Rules)
        {
            // A path already there keeps its rule, so requests come first and then earlier rules,
            // the same order of preference as in Find.
            foreach (var path in rule.Always(f => source.Read(f) is not null))
                paths.TryAdd(path, rule);
        }

        // The order of entries is not fixed. A drawing that failed left null, which OfType drops.
        var entries = paths.AsParallel().Select(p => Draw(p.Key, p.Value)).OfType<PackEntry>().ToList();
        foreach (var package in paths.GroupBy(p => p.Value.Package).ToList())
            entries.Add(Index(package.Key, package.Select(p => (p.Key, p.Value))));
        return entries;
    }

    private PackEntry? Draw(string path, PictureRule rule)
    {
        PackEntry? entry = null;
        mistakes.Try(() =>
        {
            var layers = book.Layers(rule, path);
            // Whatever changes the pixels must be part of this text, as the digest stands for the
            // drawing. The border is left out because only the index carries it.
            var digest = MadeFiles.Digest($"{Makers.Pictures} {rule.Size} {rule.Detail} {book.Describe(layers)}");
            var file = made.Get(digest, ".png", () =>
            {
                using var picture = new Artist(book).Draw(rule, layers);
                using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
                return png.ToArray();
            });
            entry = new PackEntry(rule.Package, rule.Within(path) + ".png", digest, () => File.ReadAllBytes(file));
        });
        return entry;
    }

    private static PackEntry Index(string package, IEnumerable<(string Path, PictureRule Rule)> pictures)
    {
        var text = new StringBuilder();
        // Sorting makes the text, and so its digest, independent of the order in which paths were
        // collected.
        foreach (var (path, rule) in pictures.OrderBy(p => p.Path, StringComparer.OrdinalIgnoreCase))
        {
            var (left, bottom, right, top) = rule.Border;
            text.Append(CultureInfo.InvariantCulture, $"picture \"{rule.Within(path)}\" size={rule.Size.Width},{rule.Size.Height}");
            if (left + bottom + right + top > 0)
                text.Append(CultureInfo.InvariantCulture, $" border={left},{bottom},{right},{top}");
            text.Append('\n');
        }

        var bytes = Encoding.UTF8.GetBytes(text.ToString());
        return new PackEntry(package, IndexName, MadeFiles.Digest(text.ToString()), () => bytes);
    }
}
