using System.Collections.Concurrent;
using System.Text;

namespace Engine;

/// <summary>Models by name. Any thread may ask, so that games side by side can share a library.</summary>
/// <param name="read">Gives the text of a file below "models/" or "rigs/", or none where there is no such file.</param>
public sealed class ModelLibrary(Func<string, string?> read)
{
    private readonly ModelReader reader = new(read);
    private readonly ConcurrentDictionary<string, Model> known = [];
    private readonly HashSet<string> readAhead = [];

    /// <summary>The models of the packages.</summary>
    public ModelLibrary() : this(ReadPackages(Runtime.Current))
    {
    }

    /// <summary>The model of a name such as "heroes/Axe"; none where nothing describes it.</summary>
    /// <exception cref="ContentException">Its description holds a mistake.</exception>
    public Model? Find(string name)
    {
        if (known.TryGetValue(name, out var model))
            return model;
        lock (reader)
            return read($"models/{name}.txt") is null ? null : known[name] = reader.Read(name);
    }

    /// <summary>
    /// Makes the models of a template, such as "heroes/Axe", beside the game. That takes longer than all else of it, and whoever loads it later
    /// has them at once.
    /// </summary>
    public void ReadAhead(string path)
    {
        if (!readAhead.Add(path) || new TemplateText(Runtime.Current.Single<Packages>().ReadNodes).Find(path, []) is not { } tree)
            return;
        List<string> names = [];
        AddNames(tree, names);

        // A mistake is told to whoever needs the model.
        Task.Run(() => names.ForEach(name => Find(name)));
    }

    private static void AddNames(Node line, List<string> names)
    {
        if (line.Kind is "model" or "piece")
            names.Add(line.Name);
        foreach (var child in line.Children)
            AddNames(child, names);
    }

    /// <summary>Only the game's own thread may open packages; what others ask for comes from those that are open.</summary>
    private static Func<string, string?> ReadPackages(Runtime runtime)
    {
        var packages = runtime.Single<Packages>();
        return path => runtime.IsCurrent ? packages.ReadText(path) : packages.ReadFile(path) is { } text ? Encoding.UTF8.GetString(text) : null;
    }
}
