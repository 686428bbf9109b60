using System.Text;

namespace Engine;

/// <summary>The files of a package by their lower-case paths, wherever they lie.</summary>
public abstract class PackageFiles : IDisposable
{
    private protected PackageFiles()
    {
    }

    public abstract IEnumerable<string> Paths { get; }

    /// <summary>The contents of a file, or none. Any thread may ask.</summary>
    public abstract byte[]? Read(string path);

    /// <inheritdoc cref="Read"/>
    public string? ReadText(string path)
    {
        if (Read(path) is not { } bytes)
            return null;
        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    /// <summary>Opens a package of a folder for tools that only read. The game itself asks <see cref="Packages"/>.</summary>
    /// <returns>None when the folder has no such package.</returns>
    public static PackageFiles? Open(string folder, string name) => new PackagePlaces([folder], []).Open(name);

    public virtual void Dispose()
    {
    }
}
