namespace Engine;

/// <summary>Where packages are looked for, as it was when a load began: loads run beside the game.</summary>
/// <param name="Folders">The first one that has a sound copy of a package wins.</param>
/// <param name="Frames">By package name: what takes the package out of a file that holds more than that.</param>
internal sealed record PackagePlaces(string[] Folders, Dictionary<string, Func<byte[], byte[]?>> Frames)
{
    /// <summary>Opens a package from the first folder that has a sound copy.</summary>
    /// <returns>None when no folder has it.</returns>
    /// <exception cref="InvalidDataException">All copies are damaged.</exception>
    public PackageFiles? Open(string name)
    {
        InvalidDataException? damage = null;
        foreach (var folder in Folders)
        {
            try
            {
                if (Open(folder, name) is { } files)
                    return files;
            }
            catch (InvalidDataException e)
            {
                Log.Error($"The package {name} in {folder} is passed over: {e.Message}");
                damage ??= e;
            }
        }

        return damage is null ? null : throw damage;
    }

    private PackageFiles? Open(string folder, string name)
    {
        var path = Path.Combine(folder, name);
        foreach (var file in (ReadOnlySpan<string>)[path, path + Packages.Extension])
        {
            if (File.Exists(file))
                return OpenFile(file, name);
        }

        return Directory.Exists(path) ? new LooseFiles(path) : FindPart(folder, name);
    }

    private ZippedFiles OpenFile(string file, string name)
    {
        // Whoever brings a newer copy may put it in this one's place meanwhile.
        if (!Frames.TryGetValue(name, out var unwrap))
            return new ZippedFiles(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete));
        return unwrap(File.ReadAllBytes(file)) is { } package
            ? new ZippedFiles(new MemoryStream(package))
            : throw new InvalidDataException($"{file} is damaged.");
    }

    /// <summary>A package such as "map/map012" may also be a part of the package "map".</summary>
    private PartOfFiles? FindPart(string folder, string name)
    {
        var slash = name.LastIndexOf('/');
        if (slash < 0 || Open(folder, name[..slash]) is not { } whole)
            return null;
        var part = new PartOfFiles(whole, name[(slash + 1)..]);
        if (part.Paths.Any())
            return part;
        part.Dispose();
        return null;
    }
}
