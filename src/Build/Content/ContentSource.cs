using Engine;

namespace Content;

/// <summary>The content folder: its readable files are read once, for the checks as for the packages.</summary>
public sealed class ContentSource
{
    private readonly Dictionary<string, List<Node>> nodes;

    public ContentSource(string folder, Mistakes mistakes)
    {
        Folder = Path.GetFullPath(folder);
        Files = [.. Directory.EnumerateFiles(Folder, "*", SearchOption.AllDirectories)
            .Select(f => Path.GetRelativePath(Folder, f).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)];
        nodes = Files.Where(f => f.EndsWith(".txt", StringComparison.Ordinal)).AsParallel().Select(path =>
        {
            List<Node> read = [];
            mistakes.Try(() => read = NodeReader.Read(File.ReadAllText(FullPath(path)), FullPath(path)));
            return (path, read);
        }).ToDictionary(f => f.path, f => f.read);
    }

    public string Folder { get; }

    /// <summary>All files, relative to the folder, with forward slashes.</summary>
    public IReadOnlyList<string> Files { get; }

    public bool Has(string file) => File.Exists(FullPath(file));

    public string FullPath(string file) => Path.Combine(Folder, file);

    /// <summary>The nodes of all readable files in a folder and below it, file by file.</summary>
    public IEnumerable<Node> Below(string folder) => Files
        .Where(f => f.StartsWith(folder + "/", StringComparison.Ordinal) && nodes.ContainsKey(f))
        .SelectMany(f => nodes[f]);
}
