namespace Engine;

/// <summary>Models by name.</summary>
/// <param name="find">Gives the model of a name, or none where there is no such model.</param>
public sealed class ModelLibrary(Func<string, Model?> find)
{
    /// <summary>The models of the packages.</summary>
    public ModelLibrary() : this(ReadFrom(Runtime.Current.Single<Packages>().ReadText))
    {
    }

    /// <summary>The model of a name such as "heroes/Axe"; none where nothing describes it.</summary>
    /// <exception cref="ContentException">Its description holds a mistake.</exception>
    public Model? Find(string name) => find(name);

    /// <param name="read">Gives the text of a file below "models/" or "rigs/", or none where there is no such file.</param>
    public static Func<string, Model?> ReadFrom(Func<string, string?> read)
    {
        var reader = new ModelReader(read);
        return name => read($"models/{name}.txt") is null ? null : reader.Read(name);
    }
}
