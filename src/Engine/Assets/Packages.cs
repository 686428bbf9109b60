using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// The packages that hold all content. A name means the same in upper and lower case; a package stays open, with
/// those that it needs, while somebody who loaded it has not released it.
/// </summary>
public sealed class Packages : IDisposable
{
    /// <summary>The ending of a package's file.</summary>
    public const string Extension = ".pack";

    private readonly Runtime runtime = Runtime.Current;
    private readonly ConcurrentDictionary<string, Package> open = [];
    private readonly Dictionary<string, PackageLoad> loading = [];
    private readonly Dictionary<string, string> errors = [];
    private readonly List<string> opened = [];
    private readonly Dictionary<Type, Func<Package, string, object?>> makers = [];
    private PackagePlaces places = new([], []);

    public Packages()
    {
        runtime.FrameBegan += Deliver;
        AddAsset((package, name) => new TemplateReader(runtime, ReadNodes).Read($"{package.Name}/{name}"));
        AddAsset((package, name) => package.Has(name) ? new PictureIndex(package) : null);
        AddAsset((package, name) => package.ReadNodes(name) is [var sky, ..] ? Sky.Read(sky) : null);
        AddAsset((package, name) => package.Load<PictureIndex>(PictureIndex.Name)?.Find(name));
        AddAsset((package, name) => (package.Read(name + ".wav") ?? package.Read(name + ".qoa")) is { } file ? AudioClip.Read(name, file) : null);
    }

    /// <summary>Those of another runtime, for the present one.</summary>
    public Packages(Packages others) : this() => places = others.places;

    /// <summary>Opens packages inside the call that loads them. Otherwise they arrive with a later frame.</summary>
    public bool LoadsAtOnce { get; set; } = true;

    /// <summary>Adds a folder with packages: files, or folders of loose files. Those added first win.</summary>
    public void AddFolder(string folder) => places = places with { Folders = [.. places.Folders, folder] };

    /// <summary>Says how a package is taken out of its file, which holds more than the package.</summary>
    /// <param name="unwrap">Gives none for a damaged file. Runs beside the game.</param>
    public void AddFrame(string package, Func<byte[], byte[]?> unwrap) =>
        places = places with { Frames = new(places.Frames) { [package.ToLowerInvariant()] = unwrap } };

    /// <summary>Says how things of one type are made from the files of a package.</summary>
    /// <param name="make">Gets the package and the name that was asked for; gives none where there is no such thing.</param>
    public void AddAsset<T>(Func<Package, string, T?> make) where T : class => makers[typeof(T)] = make;

    /// <summary>Opens a package with all that it needs, or counts one more user of it.</summary>
    public PackageLoad Load(string name)
    {
        name = name.ToLowerInvariant();
        errors.Remove(name);
        if (loading.TryGetValue(name, out var load))
        {
            load.References++;
            return load;
        }

        if (open.TryGetValue(name, out var package))
        {
            Count(package, 1);
            load = new PackageLoad(name);
            load.Finish(package, null);
            return load;
        }

        if (!IsName(name))
        {
            load = new PackageLoad(name);
            Fail(load, $"\"{name}\" is no name for a package.");
            return load;
        }

        if (LoadsAtOnce)
            return Open(name);

        // What it needs is opened along with it, even if it is open now: by then it may not be.
        var searched = places;
        load = new PackageLoad(name)
        {
            References = 1,
            Opening = Task.Run(() => PackageOpening.Of(name, searched, new HashSet<string>())),
        };
        loading.Add(name, load);
        return load;
    }

    /// <summary>Loads a package and then one thing of it.</summary>
    public AssetLoad<T> Load<T>(string package, string asset) where T : class => new(Load(package), asset);

    /// <summary>The package when it is open.</summary>
    /// <param name="error">Why the last attempt to load it failed.</param>
    public Package? Find(string name, out string? error)
    {
        name = name.ToLowerInvariant();
        error = errors.GetValueOrDefault(name);
        return open.GetValueOrDefault(name);
    }

    /// <inheritdoc cref="Find(string, out string?)"/>
    public Package? Find(string name) => Find(name, out _);

    /// <summary>Takes back one load; the last one closes the package.</summary>
    public void Release(string name)
    {
        name = name.ToLowerInvariant();
        if (loading.TryGetValue(name, out var load))
            load.References--;
        else if (open.TryGetValue(name, out var package))
            Count(package, -1);
    }

    /// <summary>
    /// One thing by its whole path, such as "ui/LoginUI". Its package is opened if need be and stays open until
    /// <see cref="ReleaseResources"/>: this is for what the game needs at any time.
    /// </summary>
    public T? Resource<T>(string path) where T : class =>
        Locate(path, out var package, out var name) ? package.Load<T>(name) : null;

    /// <summary>Closes what was opened for resources, so that newer copies are found from now on.</summary>
    public void ReleaseResources()
    {
        foreach (var name in opened)
            Release(name);
        opened.Clear();
    }

    /// <summary>The lines of a content file by its whole path without the extension, or none.</summary>
    public IReadOnlyList<Node>? ReadNodes(string path) =>
        Locate(path, out var package, out var name) ? package.ReadNodes(name) : null;

    /// <summary>A text by its whole path with the extension, or none.</summary>
    public string? ReadText(string path) =>
        Locate(Path.ChangeExtension(path, null), out var package, out var name) ? package.ReadText(name + Path.GetExtension(path)) : null;

    /// <summary>
    /// The contents of a file by its whole path with the extension, from the packages that are open. Unlike all else
    /// here, any thread may ask.
    /// </summary>
    public byte[]? ReadFile(string path)
    {
        for (var end = path.LastIndexOf('/'); end > 0; end = path.LastIndexOf('/', end - 1))
        {
            if (open.TryGetValue(path[..end].ToLowerInvariant(), out var package) && package.Read(path[(end + 1)..]) is { } bytes)
                return bytes;
        }

        return null;
    }

    /// <summary>The lines of all content files of a package, which is opened as a resource.</summary>
    public IEnumerable<Node> ReadAll(string package)
    {
        var name = package.ToLowerInvariant();
        return (open.GetValueOrDefault(name) ?? OpenResource(name)) is { } found
            ? found.Files.Order(StringComparer.Ordinal).SelectMany(f => NodeReader.Read(found.ReadText(f)!, $"{name}/{f}"))
            : [];
    }

    public void Dispose()
    {
        runtime.FrameBegan -= Deliver;
        foreach (var load in loading.Values)
            load.Opening!.ContinueWith(static t => t.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        foreach (var package in open.Values)
            package.Close();
    }

    internal T? Make<T>(Package package, string name) where T : class
    {
        if (!makers.TryGetValue(typeof(T), out var make))
            throw new InvalidOperationException($"Nobody said how a {typeof(T).Name} is made from a package.");
        try
        {
            return (T?)make(package, name);
        }
        catch (Exception e) when (!runtime.Options.FailFast)
        {
            Log.Error(e is TemplateException or ContentException ? e.Message : $"{package.Name}/{name}: {e}");
            return null;
        }
    }

    private static bool IsName(string name) =>
        name.Length > 0 && name.AsSpan().IndexOfAny('\\', ':', '\0') < 0 &&
        name.Split('/').All(static part => part is not ("" or "." or ".."));

    private void Deliver()
    {
        if (loading.Count == 0)
            return;
        foreach (var load in loading.Values.Where(static l => l.Opening!.IsCompleted).ToArray())
        {
            loading.Remove(load.Name);
            Finish(load, () => load.Opening!.GetAwaiter().GetResult());
        }
    }

    private void Finish(PackageLoad load, Func<PackageOpening> opening)
    {
        try
        {
            foreach (var (name, files, needs) in opening().Opened)
            {
                // Two loads that ran side by side may both have opened what both need.
                if (!open.TryAdd(name, new Package(this, name, files, needs)))
                    files.Dispose();
            }
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException or ContentException)
        {
            Fail(load, e.Message);
            return;
        }

        var package = open[load.Name];
        Count(package, load.References);
        if (package.References > 0)
            load.Finish(package, null);
        else
            load.Finish(null, $"The package {load.Name} was released before it arrived.");
    }

    private void Fail(PackageLoad load, string error)
    {
        errors[load.Name] = error;
        Log.Error(error);
        load.Finish(null, error);
    }

    private void Count(Package package, int change)
    {
        var affected = new List<Package> { package };
        for (var i = 0; i < affected.Count; i++)
            affected.AddRange([.. affected[i].Needs.Select(n => open.GetValueOrDefault(n)).OfType<Package>().Where(n => !affected.Contains(n))]);
        foreach (var one in affected)
        {
            one.References += change;
            if (one.References > 0)
                continue;
            open.TryRemove(one.Name, out _);
            one.Close();
        }
    }

    private bool Locate(string path, [NotNullWhen(true)] out Package? package, out string name)
    {
        path = path.ToLowerInvariant();
        for (var end = path.LastIndexOf('/'); end > 0; end = path.LastIndexOf('/', end - 1))
        {
            name = path[(end + 1)..];
            if (open.TryGetValue(path[..end], out package) && package.Has(name))
                return true;
        }

        for (var end = path.IndexOf('/'); end > 0; end = path.IndexOf('/', end + 1))
        {
            name = path[(end + 1)..];
            if (open.ContainsKey(path[..end]) || OpenResource(path[..end]) is not { } found)
                continue;
            package = found;
            if (package.Has(name))
                return true;
        }

        (package, name) = (null, "");
        return false;
    }

    private Package? OpenResource(string name)
    {
        if (!IsName(name) || !Array.Exists(places.Folders, f => Path.Exists(Path.Combine(f, name)) || File.Exists(Path.Combine(f, name + Extension))))
            return null;
        var package = Open(name).Package;
        if (package is not null)
            opened.Add(name);
        return package;
    }

    private PackageLoad Open(string name)
    {
        var load = new PackageLoad(name) { References = 1 };
        Finish(load, () => PackageOpening.Of(name, places, open.Keys.ToHashSet()));
        return load;
    }
}
