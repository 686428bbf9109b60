using System.Globalization;
using System.IO.Compression;
using System.Text;
using Engine;

namespace Game;

/// <summary>The content as the build packed it. Any thread may read it.</summary>
public sealed class GalleryContent : IPictureSource
{
    private readonly string folder;
    private readonly Dictionary<string, Dictionary<string, ZipArchiveEntry>> packages = [];
    private readonly Lazy<Dictionary<string, Picture>> pictures;

    public GalleryContent(string folder)
    {
        this.folder = folder;
        Models = new ModelReader(Read);
        pictures = new(() => NodeReader.Read(Read("pictures/pictures.txt") ?? "", "pictures/pictures.txt")
            .ToDictionary(static n => n.Name, static n => ReadPicture(n), StringComparer.OrdinalIgnoreCase));
    }

    /// <summary>The content beside the running program.</summary>
    public static GalleryContent Here { get; } = new(Path.Combine(AppContext.BaseDirectory, "content"));

    public ModelReader Models { get; }

    /// <summary>How every figure of a battle goes from one movement to the next.</summary>
    public AnimatorGraph UnitGraph => AnimatorGraph.Read(ReadNodes("animators/unit.graph")![0]);

    public Picture? FindPicture(string path) => pictures.Value.GetValueOrDefault(path);

    public byte[]? ReadBytes(string path)
    {
        lock (packages)
        {
            if (path.Split('/', 2) is not [var package, var rest] || !Package(package).TryGetValue(rest.ToLowerInvariant(), out var entry))
                return null;
            using var stream = entry.Open();
            var bytes = new byte[entry.Length];
            stream.ReadExactly(bytes);
            return bytes;
        }
    }

    public string? Read(string path) => ReadBytes(path) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    public IReadOnlyList<Node>? ReadNodes(string path) => Read(path) is { } text ? NodeReader.Read(text, path) : null;

    /// <summary>The files of a package below a folder, without folder and ending.</summary>
    public IEnumerable<string> List(string package, string below = "")
    {
        lock (packages)
        {
            return [.. Package(package).Keys
                .Where(f => f.StartsWith(below, StringComparison.Ordinal))
                .Select(f => Path.ChangeExtension(f[below.Length..], null))];
        }
    }

    private static Picture ReadPicture(Node line)
    {
        var size = line.Vector2("size");
        var border = line["border"]?.Split(',').Select(static n => float.Parse(n, CultureInfo.InvariantCulture)).ToArray();
        return new Picture(
            line.Name, (int)size.X, (int)size.Y, border is [var left, var bottom, var right, var top] ? (left, bottom, right, top) : default);
    }

    private Dictionary<string, ZipArchiveEntry> Package(string name)
    {
        if (packages.TryGetValue(name, out var files))
            return files;
        var file = Path.Combine(folder, name + ".pack");
        return packages[name] = File.Exists(file) ? ZipFile.OpenRead(file).Entries.ToDictionary(static e => e.FullName) : [];
    }
}
