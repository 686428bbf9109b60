using Engine;
using SkiaSharp;

namespace Content;

/// <summary>How the pictures of a family of paths are drawn.</summary>
public sealed class PictureRule
{
    private readonly PathPattern pattern;
    private readonly List<(string Name, IReadOnlyList<Node> Rows)> varied;
    private readonly List<(string Name, IReadOnlyList<Node> Rows)> joined;

    public PictureRule(Node node, IReadOnlyDictionary<string, IReadOnlyList<Node>> sets)
    {
        Node = node;
        pattern = new PathPattern(node.Name, node, sets);
        if (Node["package"] is { } package && !node.Name.StartsWith(package + "/", StringComparison.Ordinal))
            throw node.Error($"this path does not begin with its package \"{package}\"");
        varied = Sets("vary");
        joined = Sets("with");
        var size = node.Vector2("size");
        Size = size.X > 0 && size.Y > 0 ? new SKSize(size.X, size.Y) : throw node.Error("a picture needs a size");
        Border = node.Floats("border") switch
        {
            [] => default,
            [var all] => (all, all, all, all),
            [var sides, var ends] => (sides, ends, sides, ends),
            [var left, var bottom, var right, var top] => (left, bottom, right, top),
            _ => throw node.Error("border takes one, two or four numbers"),
        };

        List<(string, IReadOnlyList<Node>)> Sets(string key) =>
        [
            .. node.Text(key).Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(name => sets.TryGetValue(name, out var rows) ? (name, rows) : throw node.Error($"there is no set \"{name}\"")),
        ];
    }

    public Node Node { get; }

    /// <summary>The package that holds the pictures. One other than "pictures" begins their paths.</summary>
    public string Package => Node.Text("package", "pictures");

    /// <summary>The path of a picture within its package.</summary>
    public string Within(string path) =>
        (Node.Has("package") ? path[(Package.Length + 1)..] : path).ToLowerInvariant();

    /// <summary>In canvas units.</summary>
    public SKSize Size { get; }

    /// <summary>Pixels a canvas unit: two, so that pictures stay sharp in a large window, and fewer for what is soft and wide.</summary>
    public float Detail => Node.Float("detail", 2);

    /// <summary>What keeps its size when the picture is stretched, in canvas units.</summary>
    public (float Left, float Bottom, float Right, float Top) Border { get; }

    /// <summary>The paths that are drawn whether something asks for them or not.</summary>
    /// <param name="exists">Tells whether a file of the content is there; a path may need one.</param>
    public IEnumerable<string> Always(Func<string, bool> exists)
    {
        if (Node.Kind != "picture")
            return [];
        return Node["needs"] is { } file
            ? pattern.All().Where(path => exists(PictureBook.Fill(file, pattern.Match(path)!, Node)))
            : pattern.All();
    }

    /// <summary>
    /// Reads the values for one path: those of its own places, of the sets that "vary" deals out by the path, and of
    /// the rows that a value names in the sets of "with". What was named first holds.
    /// </summary>
    /// <returns>None when the rule does not cover it.</returns>
    public Dictionary<string, string>? Match(string path)
    {
        if (pattern.Match(path) is not { } values)
            return null;
        Add(Node);
        var number = Scatter(path);
        foreach (var (_, rows) in varied)
        {
            Add(rows[(int)(number % (uint)rows.Count)]);
            number /= (uint)rows.Count;
        }

        foreach (var (name, rows) in joined)
            Add(rows.FirstOrDefault(r => r.Name == values.GetValueOrDefault(name)) ?? throw Node.Error($"{path} names no row of \"{name}\""));
        return values;

        void Add(Node row)
        {
            foreach (var (key, value) in row.Attributes)
                values.TryAdd(key, value);
        }
    }

    /// <summary>A number that neighbouring names don't share, the same on every machine.</summary>
    private static uint Scatter(string path)
    {
        var number = 2166136261;
        foreach (var letter in path.ToLowerInvariant())
            number = (number ^ letter) * 16777619;
        return number ^ number >> 15;
    }
}
