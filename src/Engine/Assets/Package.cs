namespace Engine;

/// <summary>An open package: its files and what was made from them.</summary>
public sealed class Package
{
    /// <summary>Where a package names those that it needs: <c>needs pictures effect</c>.</summary>
    internal const string AboutFile = "package.txt";

    private readonly Packages owner;
    private readonly PackageFiles files;
    private readonly HashSet<string> names;
    private readonly Dictionary<(Type Type, string Name), object> assets = [];

    internal Package(Packages owner, string name, PackageFiles files, IReadOnlyList<string> needs)
    {
        this.owner = owner;
        this.files = files;
        Name = name;
        Needs = needs;
        names = [.. files.Paths.Select(WithoutExtension)];
    }

    public string Name { get; }

    /// <summary>The packages that are kept open with this one.</summary>
    public IReadOnlyList<string> Needs { get; }

    /// <summary>The paths of all files, in lower case and with forward slashes.</summary>
    public IEnumerable<string> Files => files.Paths;

    internal int References { get; set; }

    /// <summary>True when there is a file of that name, whatever its extension.</summary>
    public bool Has(string name) => names.Contains(name.ToLowerInvariant());

    /// <summary>The contents of a file, given with its extension, or none. Any thread may ask.</summary>
    public byte[]? Read(string path) => files.Read(path.ToLowerInvariant());

    /// <inheritdoc cref="Read"/>
    public string? ReadText(string path) => files.ReadText(path.ToLowerInvariant());

    /// <summary>The lines of a content file, given without its extension, or none.</summary>
    public IReadOnlyList<Node>? ReadNodes(string name) =>
        ReadText(name + ".txt") is { } text ? NodeReader.Read(text, $"{Name}/{name}.txt") : null;

    /// <summary>What a file of this package stands for, such as a template. It is made once and then shared.</summary>
    /// <returns>None when there is no such thing or it is broken, which the log then tells.</returns>
    public T? Load<T>(string name) where T : class
    {
        var key = (typeof(T), name.ToLowerInvariant());
        if (assets.TryGetValue(key, out var known))
            return (T)known;
        if (owner.Make<T>(this, name) is not { } asset)
            return null;
        assets.Add(key, asset);
        return asset;
    }

    internal static IReadOnlyList<string> NeedsOf(PackageFiles files, string name) =>
        files.ReadText(AboutFile) is { } about
            ? [.. NodeReader.Read(about, $"{name}/{AboutFile}").Where(static n => n.Kind == "needs").SelectMany(static n => n.Values).Select(static n => n.ToLowerInvariant())]
            : [];

    internal void Close()
    {
        assets.Clear();
        files.Dispose();
    }

    private static string WithoutExtension(string path) =>
        path.LastIndexOf('.') is var dot && dot > path.LastIndexOf('/') ? path[..dot] : path;
}
