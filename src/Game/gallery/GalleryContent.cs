using Engine;

namespace Game;

/// <summary>The readable content files as the build packed them.</summary>
public sealed class GalleryContent
{
    private readonly Dictionary<string, PackageFiles?> packages = [];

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
        path.Split('/', 2) is [var package, var rest] ? Package(package)?.ReadText(rest.ToLowerInvariant()) : null;

    /// <summary>The files of a package below a folder, without folder and ending.</summary>
    public IEnumerable<string> List(string package, string below) => (Package(package)?.Paths ?? [])
        .Where(f => f.StartsWith(below, StringComparison.Ordinal))
        .Select(f => Path.ChangeExtension(f[below.Length..], null));

    private PackageFiles? Package(string name) =>
        packages.TryGetValue(name, out var known) ? known : packages[name] = PackageFiles.Open(Folder, name);
}
