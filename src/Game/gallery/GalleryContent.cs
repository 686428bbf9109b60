using System.IO.Compression;
using Engine;

namespace Game;

/// <summary>The readable content files as the build packed them.</summary>
public sealed class GalleryContent
{
    private readonly Dictionary<string, Dictionary<string, string>> packages = [];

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

    public string? Read(string path) =>
        path.Split('/', 2) is [var package, var rest] ? Package(package).GetValueOrDefault(rest.ToLowerInvariant()) : null;

    /// <summary>The files of a package below a folder, without folder and ending.</summary>
    public IEnumerable<string> List(string package, string below) => Package(package).Keys
        .Where(f => f.StartsWith(below, StringComparison.Ordinal))
        .Select(f => Path.ChangeExtension(f[below.Length..], null));

    private Dictionary<string, string> Package(string name)
    {
        if (packages.TryGetValue(name, out var files))
            return files;
        packages[name] = files = [];
        var file = Path.Combine(Folder, name + ".pack");
        if (!File.Exists(file))
            return files;
        using var zip = ZipFile.OpenRead(file);
        foreach (var entry in zip.Entries)
        {
            using var reader = new StreamReader(entry.Open());
            files[entry.FullName] = reader.ReadToEnd();
        }

        return files;
    }
}
