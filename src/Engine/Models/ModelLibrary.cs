using System.Collections.Concurrent;

namespace Engine;

/// <summary>Models by name. Any thread may ask, so that games side by side can share a library.</summary>
/// <param name="read">Gives the text of a file below "models/" or "rigs/", or none where there is no such file.</param>
public sealed class ModelLibrary(Func<string, string?> read)
{
    private readonly ModelReader reader = new(read);
    private readonly ConcurrentDictionary<string, Model> known = [];

    /// <summary>The models of the packages.</summary>
    public ModelLibrary() : this(Runtime.Current.Single<Packages>().ReadText)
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
}
