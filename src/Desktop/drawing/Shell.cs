using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>
/// The skin around a mesh whose far side is seen as its outline. Faces that meet share its corners, or hard edges would
/// tear it; that also leaves far fewer of them than the mesh has.
/// </summary>
internal sealed class Shell
{
    /// <summary>The longest way of a corner, as a multiple of the outline's width.</summary>
    public const float Longest = 2;

    private const float Flat = 0.01f;

    public Shell(Mesh mesh)
    {
        var ways = Ways(mesh);
        var known = new Dictionary<(Vector3 Position, byte Bone, Vector3 Way), int>();
        Places = new int[mesh.Positions.Length];
        for (var i = 0; i < Places.Length; i++)
        {
            // Both sides of a cloth cancel each other out; each keeps its own way then.
            var way = ways[mesh.Positions[i]];
            if (way == Vector3.Zero)
                way = mesh.Normals[i];
            var key = (mesh.Positions[i], mesh.Bones[i], way);
            if (!known.TryGetValue(key, out Places[i]))
            {
                known[key] = Places[i] = Corners.Count;
                Corners.Add((i, way));
            }
        }
    }

    /// <summary>A corner of the mesh in the same place, and where the shell grows from there for a width of 1.</summary>
    public List<(int Corner, Vector3 Way)> Corners { get; } = [];

    /// <summary>For each corner of the mesh, the place of the shell's in that list.</summary>
    public int[] Places { get; }

    private static Dictionary<Vector3, Vector3> Ways(Mesh mesh)
    {
        var sums = new Dictionary<Vector3, Vector3>(mesh.Positions.Length);
        for (var i = 0; i < mesh.Positions.Length; i++)
            sums[mesh.Positions[i]] = sums.GetValueOrDefault(mesh.Positions[i]) + mesh.Normals[i];
        var ways = sums.ToDictionary(static s => s.Key, static s => s.Value.Length() > 0.1f ? s.Value.Unit() : Vector3.Zero);

        // Every face moves outwards by the whole width, so the corner between them goes further.
        var shares = new Dictionary<Vector3, float>(sums.Count);
        var lowest = float.MaxValue;
        for (var i = 0; i < mesh.Positions.Length; i++)
        {
            var position = mesh.Positions[i];
            var share = Vector3.Dot(mesh.Normals[i], ways[position]);
            shares[position] = MathF.Min(share, shares.GetValueOrDefault(position, 1));
            lowest = MathF.Min(lowest, position.Y);
        }

        foreach (var (position, share) in shares)
        {
            var way = ways[position] / Math.Clamp(share, 0.57f, 1);

            // What stands on the ground would hide its lower line in it: there the shell spreads over the ground.
            if (way.Y < 0 && (position.Y < lowest + Flat || MathF.Abs(position.Y) < Flat) && way with { Y = 0 } is var level && level.Length() > 0.3f)
                way = Vector3.Clamp(level * 1.5f, new Vector3(-Longest), new Vector3(Longest)) with { Y = 0.25f };
            ways[position] = way;
        }

        return ways;
    }
}
