using System.IO.Compression;
using Engine;

namespace Game;

/// <summary>The readable content files as the build packed them.</summary>
public sealed class GalleryContent
{
    private readonly Dictionary<string, Dictionary<string, ZipArchiveEntry>> packages = [];

    public GalleryContent(string folder)
    {
        Folder = folder;
        Models = new ModelReader(Read);
    }

    /// <summary>The content beside the running program.</summary>
    public static GalleryContent Here => new(Path.Combine(AppContext.BaseDirectory, "content"));

    public string Folder { get; }

    public ModelReader Models { get; }

    /// <summary>How every figure of a battle goes from one movement to the next.</summary>
    public AnimatorGraph UnitGraph => AnimatorGraph.Read(NodeReader.Read(Read("animators/unit.graph") ?? "", "animators/unit.graph")[0]);

    public string? Read(string path)
    {
        if (path.Split('/', 2) is not [var package, var rest] || !Package(package).TryGetValue(rest.ToLowerInvariant(), out var file))
            return null;
        using var reader = new StreamReader(file.Open());
        return reader.ReadToEnd();
    }

    /// <summary>The files of a package below a folder, without folder and ending.</summary>
    public IEnumerable<string> List(string package, string below) => Package(package).Keys
        .Where(f => f.StartsWith(below, StringComparison.Ordinal))
        .Select(f => Path.ChangeExtension(f[below.Length..], null));

    private Dictionary<string, ZipArchiveEntry> Package(string name)
    {
        if (packages.TryGetValue(name, out var files))
            return files;
        var file = Path.Combine(Folder, name + ".pack");
        return packages[name] = File.Exists(file) ? ZipFile.OpenRead(file).Entries.ToDictionary(static e => e.FullName) : [];
    }
}
