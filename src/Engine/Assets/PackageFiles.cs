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
}
