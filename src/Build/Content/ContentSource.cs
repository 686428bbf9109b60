using Engine;

namespace Content;

/// <summary>The content folder: its readable files are read once, for the checks as for the packages.</summary>
public sealed class ContentSource
{
    private readonly Dictionary<string, List<Node>> nodes = new(StringComparer.OrdinalIgnoreCase);

    public ContentSource(string folder, Mistakes mistakes)
    {
        Folder = Path.GetFullPath(folder);
        Files = [.. Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(Folder, f).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)];
        var texts = Files.Where(f => f.EndsWith(".txt", StringComparison.Ordinal)).AsParallel().AsOrdered().Select(path =>
        {
            List<Node> read = [];
            mistakes.Try(() => read = NodeReader.Read(File.ReadAllText(FullPath(path)), FullPath(path)));
            return (path, read);
        });
        foreach (var (path, read) in texts)
            nodes.TryAdd(path, read);
        Pictures = new PictureBook(this, mistakes);
    }

    public string Folder { get; }

    /// <summary>All files, relative to the folder, with forward slashes.</summary>
    public IReadOnlyList<string> Files { get; }

    public PictureBook Pictures { get; }

    public string FullPath(string file) => Path.Combine(Folder, file);

    /// <summary>Tells which of these files are missing. A folder that has hardly any of them isn't the game's.</summary>
    public void Need(IReadOnlyCollection<string> files, Mistakes mistakes)
    {
        List<string> missing = [.. files.Except(Files)];
        if (missing.Count < files.Count / 2)
            missing.ForEach(file => mistakes.Add(new ContentException("is missing", FullPath(file), 1)));
    }

    /// <summary>The lines of a readable file, in any case of its name, or none.</summary>
    public IReadOnlyList<Node>? Read(string file) => nodes.GetValueOrDefault(file);

    /// <summary>The nodes of all readable files in a folder and below it, file by file.</summary>
    public IEnumerable<Node> Below(string folder) => Files
        .Where(f => f.StartsWith(folder + "/", StringComparison.Ordinal) && nodes.ContainsKey(f))
        .SelectMany(f => nodes[f]);
}
