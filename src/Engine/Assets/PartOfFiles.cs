namespace Engine;

/// <summary>
/// What belongs to one name within a larger package: the folder of that name and the files of that name beside it.
/// </summary>
internal sealed class PartOfFiles(PackageFiles whole, string name) : PackageFiles
{
    private readonly Dictionary<string, string> paths = whole.Paths
        .Where(p => p.StartsWith(name + "/", StringComparison.Ordinal) || p.StartsWith(name + ".", StringComparison.Ordinal))
        .ToDictionary(p => p[name.Length] == '/' ? p[(name.Length + 1)..] : p);

    public override IEnumerable<string> Paths => paths.Keys;

    public override byte[]? Read(string path) => paths.TryGetValue(path, out var original) ? whole.Read(original) : null;

    public override void Dispose() => whole.Dispose();
}
