using System.Numerics;

namespace Engine;

/// <summary>
/// The bones of one figure in its own proportions. A bone's size stretches the shapes on it and the way to its
/// children, but not the children themselves: a broad chest moves the arms outwards and leaves them slim.
/// </summary>
internal sealed class Skeleton
{
    public static readonly Skeleton None = new([], [], [], 1);

    private readonly Pose[] rest;
    private readonly Vector3[] sizes;
    private readonly Dictionary<string, int> indexes = [];

    public Skeleton(IReadOnlyList<Bone> bones, Pose[] rest, Vector3[] sizes, float unit)
    {
        Bones = bones;
        this.rest = rest;
        this.sizes = sizes;
        Unit = unit;
        for (var i = 0; i < bones.Count; i++)
            indexes[bones[i].Name] = i;
    }

    public IReadOnlyList<Bone> Bones { get; }

    /// <summary>How much larger the figure is than its rig.</summary>
    public float Unit { get; }

    /// <summary>Looks a bone up; a name without its side, such as "arm", belongs to a pair.</summary>
    public bool TryFind(string name, out int bone) => indexes.TryGetValue(name, out bone);

    public bool IsPair(string name) => indexes.ContainsKey(name + "R");

    /// <summary>From a bone's surroundings into the model's, at rest.</summary>
    public Vector3 Place(int bone, Vector3 local) => rest.Length == 0
        ? local * Unit
        : rest[bone].Position + Vector3.Transform(local * sizes[bone], rest[bone].Rotation);

    /// <summary>How a bone is turned at rest, as seen in the model's surroundings.</summary>
    public Quaternion Turn(int bone) => rest.Length == 0 ? Quaternion.Identity : rest[bone].Rotation;
}
