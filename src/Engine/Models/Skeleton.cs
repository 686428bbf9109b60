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

    /// <summary>The places that may touch the ground, each relative to its bone.</summary>
    public IReadOnlyList<(int Bone, Vector3 At)> Touches { get; init; } = [];

    /// <summary>How much larger the figure is than its rig.</summary>
    public float Unit { get; }

    /// <summary>Looks a bone up; a name without its side, such as "arm", belongs to a pair.</summary>
    public bool TryFind(string name, out int bone) => indexes.TryGetValue(name, out bone);

    public bool IsPair(string name) => indexes.ContainsKey(name + "R");

    /// <summary>The bones that something is held with.</summary>
    public IEnumerable<int> Items => Enumerable.Range(0, Bones.Count).Where(i => Bones[i].Name.StartsWith("item", StringComparison.Ordinal));

    /// <summary>Some bones with all that carry them, parents first.</summary>
    public int[] Above(int[] bones)
    {
        var all = new SortedSet<int>();
        foreach (var bone in bones)
        {
            for (var at = bone; at >= 0 && all.Add(at); at = Bones[at].Parent)
            {
            }
        }

        return [.. all];
    }

    /// <summary>From a bone's surroundings into the model's, at rest.</summary>
    public Vector3 Place(int bone, Vector3 local) => rest.Length == 0
        ? local * Unit
        : rest[bone].Position + Vector3.Transform(local * sizes[bone], rest[bone].Rotation);

    /// <summary>How much the shapes on a bone are stretched.</summary>
    public Vector3 Size(int bone) => sizes[bone];

    /// <summary>How a bone is turned at rest, as seen in the model's surroundings.</summary>
    public Quaternion Turn(int bone) => rest.Length == 0 ? Quaternion.Identity : rest[bone].Rotation;
}
