namespace Engine;

/// <summary>The files of a package by their lower-case paths, wherever they lie.</summary>
internal abstract class PackageFiles : IDisposable
{
    public abstract IEnumerable<string> Paths { get; }

    /// <summary>The contents of a file, or none. Any thread may ask.</summary>
    public abstract byte[]? Read(string path);

    public virtual void Dispose()
    {
    }

    /// <summary>Opens a package from the first folder that has it.</summary>
    /// <returns>None when no folder has it.</returns>
    public static PackageFiles? Open(IReadOnlyList<string> folders, string name)
    {
        foreach (var folder in folders)
        {
            var path = Path.Combine(folder, name);
            foreach (var file in (ReadOnlySpan<string>)[path, path + Packages.Extension])
            {
                if (File.Exists(file))
                    return new ZippedFiles(file);
            }

            if (Directory.Exists(path))
                return new LooseFiles(path);
            if (FindPart(folder, name) is { } part)
                return part;
        }

        return null;
    }

    /// <summary>A package such as "map/map012" may also be a part of the package "map".</summary>
    private static PartOfFiles? FindPart(string folder, string name)
    {
        var slash = name.LastIndexOf('/');
        if (slash < 0 || Open([folder], name[..slash]) is not { } whole)
            return null;
        var part = new PartOfFiles(whole, name[(slash + 1)..]);
        if (part.Paths.Any())
            return part;
        part.Dispose();
        return null;
    }
}
