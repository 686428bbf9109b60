using System.Text.RegularExpressions;
using Engine;

namespace Content;

/// <summary>
/// The paths that one rule covers, such as "Icon/{kind}_{quality}". A word in braces names a set, whose rows stand in
/// its place and bring their values along; "{id:*}" takes any text without a slash.
/// </summary>
public sealed partial class PathPattern
{
    private readonly Regex whole;
    private readonly List<(string Name, IReadOnlyList<Node>? Rows)> places = [];
    private readonly string text;

    public PathPattern(string text, Node at, IReadOnlyDictionary<string, IReadOnlyList<Node>> sets)
    {
        this.text = text;
        var expression = Place().Replace(Regex.Escape(text).Replace("}", "\\}"), match =>
        {
            var name = match.Groups[1].Value;
            var isFree = match.Groups[2].Success;
            IReadOnlyList<Node>? rows = null;
            if (!isFree && !sets.TryGetValue(name, out rows))
                throw at.Error($"there is no set \"{name}\"");
            places.Add((name, rows));
            return isFree ? "([^/]+)" : $"({string.Join('|', rows!.Select(r => Regex.Escape(r.Name)).OrderByDescending(r => r.Length))})";
        });
        whole = new Regex($"^{expression}$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
    }

    /// <summary>Reads the values for one path.</summary>
    /// <returns>None when the pattern does not cover it.</returns>
    public Dictionary<string, string>? Match(string path)
    {
        var match = whole.Match(path);
        if (!match.Success)
            return null;
        var values = new Dictionary<string, string>();
        for (var i = 0; i < places.Count; i++)
        {
            var (name, rows) = places[i];
            var word = match.Groups[i + 1].Value;
            var row = rows?.First(r => r.Name.Equals(word, StringComparison.OrdinalIgnoreCase));
            values[name] = row?.Name ?? word;
            foreach (var (key, value) in row?.Attributes ?? [])
                values.TryAdd(key, value);
        }

        return values;
    }

    /// <summary>All paths that can be named; none when a place takes any text.</summary>
    public IEnumerable<string> All()
    {
        IEnumerable<string> paths = [text];
        foreach (var (name, rows) in places)
            paths = paths.SelectMany(p => (rows ?? []).Select(r => p.Replace($"{{{name}}}", r.Name)));
        return paths;
    }

    [GeneratedRegex(@"\\\{(\w+)(:\\\*)?\\\}")]
    private static partial Regex Place();
}
