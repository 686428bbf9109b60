namespace Engine;

/// <summary>The models of the packages by name.</summary>
public sealed class ModelLibrary
{
    private readonly ModelReader reader = new(Runtime.Current.Single<Packages>().ReadText);

    /// <summary>The model of a name such as "heroes/Axe"; none where no package describes it.</summary>
    /// <exception cref="ContentException">Its description holds a mistake.</exception>
    public Model? Find(string name) =>
        Runtime.Current.Single<Packages>().ReadText($"models/{name}.txt") is null ? null : reader.Read(name);
}
