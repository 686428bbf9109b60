using System.Numerics;

namespace Engine;

/// <summary>The shape of a thing in the scene: made once from its description and shared by all that look like it.</summary>
public sealed class Model
{
    private float girth;

    public required string Name { get; init; }

    public required Mesh Mesh { get; init; }

    /// <summary>From the ground to the crown, without hats and horns, in world units.</summary>
    public float Height { get; init; }

    /// <summary>How far it reaches aside from its middle, but for blades, horns and the like, in world units.</summary>
    public float Girth => girth > 0 ? girth : girth = Mesh.Positions.Select(static place => MathF.Abs(place.X)).Order().ElementAt(Mesh.Positions.Length * 9 / 10);

    /// <summary>Empty for what never bends.</summary>
    public IReadOnlyList<Bone> Bones { get; init; } = [];

    /// <summary>The clips by name, for models that move.</summary>
    public IReadOnlyDictionary<string, Clip> Clips { get; init; } = new Dictionary<string, Clip>();

    /// <summary>Whether it is a thing rather than somebody who goes about.</summary>
    public bool StandsStill => !Clips.ContainsKey("run");

    /// <summary>Named places on the model, such as the "tip" of a blade or the "muzzle" that shots leave from.</summary>
    public IReadOnlyDictionary<string, Spot> Spots { get; init; } = new Dictionary<string, Spot>();

    /// <param name="Bone">The bone that carries the place.</param>
    /// <param name="At">Relative to that bone, in world units.</param>
    public readonly record struct Spot(int Bone, Vector3 At);
}
