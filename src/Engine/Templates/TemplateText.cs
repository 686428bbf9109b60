/*
 * Delivers the tree of a template file as one self-contained Node. Find picks the tree and gathers
 * the styles in reach; Complete then rebuilds it line by line, fills in styles and replaces "use"
 * lines through Include, which calls Find for the other file. The chain of paths being read is
 * passed along to stop files that include themselves.
 */
namespace Engine;

/// <summary>
/// Finds the lines of templates, with the trees that they include in place and the styles that they name filled in.
/// </summary>
/// <param name="read">Gives the lines of the file of a path, or none where there is no such file.</param>
internal sealed class TemplateText(Func<string, IReadOnlyList<Node>?> read)
{
    /// <summary>
    /// A missing sheet is stored as an empty list, so its path isn't read again either.
    /// </summary>
    private readonly Dictionary<string, IReadOnlyList<Node>> styleSheets = [];

    /// <summary>The one tree of a file.</summary>
    public Node? Find(string path, ICollection<ContentException> mistakes) => Find(path, mistakes, []);

    private Node? Find(string path, ICollection<ContentException> mistakes, string[] around)
    {
        if (read(path) is not { } lines)
            return null;
        var trees = lines.Where(static l => l.Kind != "style").ToList();
        foreach (var surplus in trees.Skip(1))
            mistakes.Add(surplus.Error("a template file holds one tree"));
        if (trees.Count == 0)
            return null;
        var styles = lines.Where(static l => l.Kind == "style").ToList();
        // For "ui/mail/Row" this adds "ui/mail/styles", then "ui/styles". The first style of a
        // name wins, so the file's own go before those of nearer folders, and these before outer
        // ones.
        for (var end = path.LastIndexOf('/'); end > 0; end = path.LastIndexOf('/', end - 1))
            styles.AddRange(StyleSheet(path[..end] + "/styles"));
        return Complete(trees[0], styles, mistakes, [.. around, path]);
    }

    private IReadOnlyList<Node> StyleSheet(string path)
    {
        if (!styleSheets.TryGetValue(path, out var lines))
            styleSheets.Add(path, lines = read(path) ?? []);
        return lines;
    }

    private Node? Complete(Node line, List<Node> styles, ICollection<ContentException> mistakes, string[] around)
    {
        var node = line.Kind == "use" ? Include(line, mistakes, around) : line.WithoutChildren();
        if (node is null)
            return null;
        var applied = 0;
        // A style may name another. The count ends a circle: with 2 styles there are at most 3
        // rounds.
        for (var name = node["style"]; name is not null && applied <= styles.Count; applied++)
        {
            var style = styles.Find(s => s.Name == name);
            if (style is null)
                mistakes.Add(line.Error($"there is no style \"{name}\""));
            else
                node.AddMissing(style);
            name = style?["style"];
        }

        foreach (var child in line.Children)
        {
            if (Complete(child, styles, mistakes, around) is { } complete)
                node.Children.Add(complete);
        }

        return node;
    }

    private Node? Include(Node line, ICollection<ContentException> mistakes, string[] around)
    {
        // Only files around this one count, so a template may be included twice side by side.
        var isInside = around.Contains(line.Name, StringComparer.OrdinalIgnoreCase);
        var shared = isInside ? null : Find(line.Name, mistakes, around);
        if (shared is null)
            mistakes.Add(line.Error(isInside ? $"{line.Name} includes itself" : $"there is no template \"{line.Name}\""));
        return shared?.Including(line);
    }
}
