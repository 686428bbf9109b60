namespace Engine;

/// <summary>A folder that stands for a package: in tests and while content is made.</summary>
internal sealed class LooseFiles(string folder) : PackageFiles
{
    private readonly Dictionary<string, string> files = Directory
        .EnumerateFiles(folder, "*", SearchOption.AllDirectories)
        .Order(StringComparer.Ordinal)
        .DistinctBy(f => NameOf(folder, f))
        .ToDictionary(f => NameOf(folder, f));

    public override IEnumerable<string> Paths => files.Keys;

    public override byte[]? Read(string path) => files.TryGetValue(path, out var file) ? File.ReadAllBytes(file) : null;

    private static string NameOf(string folder, string file) =>
        Path.GetRelativePath(folder, file).Replace('\\', '/').ToLowerInvariant();
}
