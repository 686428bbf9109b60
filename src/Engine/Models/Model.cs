namespace Engine;

/// <summary>The shape of a thing in the scene: made once from its description and shared by all that look like it.</summary>
public sealed class Model
{
    public required string Name { get; init; }

    public required Mesh Mesh { get; init; }

    /// <summary>Empty for what never bends.</summary>
    public IReadOnlyList<Bone> Bones { get; init; } = [];

    /// <summary>The clips by name, for models that move.</summary>
    public IReadOnlyDictionary<string, Clip> Clips { get; init; } = new Dictionary<string, Clip>();
}
