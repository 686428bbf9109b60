using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// One line of a content file with the lines indented below it. All readable content of the house is written so:
/// <code>
/// window MailUI size=1280,720
///   # a remark
///   text title "New mail" bind=mTitle style=heading
///   button close on=onClose
/// </code>
/// The first word is the kind. Words without "=" follow as plain values; the others are attributes. Blanks and
/// "#" inside a value need quotes.
/// </summary>
public sealed class Node(string kind, string file, int line)
{
    private readonly List<(string Key, string Value)> attributes = [];
    private ulong readAttributes;

    public string Kind { get; } = kind;

    public string File { get; } = file;

    public int Line { get; } = line;

    /// <summary>The plain words after the kind.</summary>
    public List<string> Values { get; } = [];

    public List<Node> Children { get; } = [];

    /// <summary>The attributes in the order in which they were written.</summary>
    public IReadOnlyList<(string Key, string Value)> Attributes => attributes;

    /// <summary>The first plain word, which most kinds read as a name.</summary>
    public string Name => Values.Count > 0 ? Values[0] : "";

    public string? this[string key]
    {
        get
        {
            for (var i = 0; i < attributes.Count; i++)
            {
                if (attributes[i].Key != key)
                    continue;
                readAttributes |= 1ul << i;
                return attributes[i].Value;
            }

            return null;
        }
    }

    /// <summary>The attributes that nobody asked for by name: most often they are misspelt.</summary>
    internal IEnumerable<string> Unread =>
        attributes.Where((_, i) => (readAttributes & 1ul << i) == 0).Select(static a => a.Key);

    public bool Has(string key) => this[key] is not null;

    public string Text(string key, string otherwise = "") => this[key] ?? otherwise;

    public int Int(string key, int otherwise = 0) => this[key] is { } text ? ParseInt(key, text) : otherwise;

    public float Float(string key, float otherwise = 0) => this[key] is { } text ? ParseFloat(key, text) : otherwise;

    public bool Bool(string key, bool otherwise = false) => this[key] switch
    {
        null => otherwise,
        "yes" => true,
        "no" => false,
        var text => throw Error($"{key} is \"{text}\", not yes or no"),
    };

    /// <summary>Numbers with commas between them.</summary>
    public float[] Floats(string key) =>
        this[key] is { } text ? [.. text.Split(',').Select(part => ParseFloat(key, part))] : [];

    public Vector2 Vector2(string key, Vector2 otherwise = default) => Floats(key) switch
    {
        [] => otherwise,
        [var both] => new Vector2(both),
        [var x, var y] => new Vector2(x, y),
        _ => throw Error($"{key} takes two numbers"),
    };

    public Vector3 Vector3(string key, Vector3 otherwise = default) => Floats(key) switch
    {
        [] => otherwise,
        [var all] => new Vector3(all),
        [var x, var y, var z] => new Vector3(x, y, z),
        _ => throw Error($"{key} takes three numbers"),
    };

    public IEnumerable<Node> All(string kind) => Children.Where(c => c.Kind == kind);

    public Node? First(string kind) => Children.Find(c => c.Kind == kind);

    /// <summary>Copies this line without its children, with every value passed through <paramref name="rewrite"/>.</summary>
    public Node Copy(Func<string, string> rewrite)
    {
        var copy = new Node(Kind, File, Line);
        copy.Values.AddRange(Values.Select(rewrite));
        copy.attributes.AddRange(attributes.Select(a => (a.Key, rewrite(a.Value))));
        return copy;
    }

    public ContentException Error(string message) => new(message, File, Line);

    /// <summary>This line alone.</summary>
    internal Node WithoutChildren()
    {
        var copy = new Node(Kind, File, Line);
        copy.Values.AddRange(Values);
        copy.attributes.AddRange(attributes);
        return copy;
    }

    /// <summary>This tree as another line includes it, whose name, words and attributes come first.</summary>
    internal Node Including(Node use)
    {
        var copy = new Node(Kind, use.File, use.Line);
        copy.Values.AddRange(use.Values.Skip(1));
        copy.Values.AddRange(Values.Skip(copy.Values.Count));
        copy.attributes.AddRange(use.attributes);
        copy.AddMissing(this);
        copy.Children.AddRange(Children);
        return copy;
    }

    internal void AddMissing(Node from)
    {
        foreach (var (key, value) in from.attributes)
            TryAdd(key, value);
    }

    internal bool TryAdd(string key, string value)
    {
        if (attributes.Exists(a => a.Key == key))
            return false;
        attributes.Add((key, value));
        return true;
    }

    private float ParseFloat(string key, string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Error($"{key} is \"{text}\", not a number");

    private int ParseInt(string key, string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Error($"{key} is \"{text}\", not a whole number");
}
