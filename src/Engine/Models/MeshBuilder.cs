using System.Numerics;

namespace Engine;

/// <summary>Collects closed shapes into one mesh and gives them their normals.</summary>
internal sealed class MeshBuilder
{
    private readonly List<Vector3> positions = [];
    private readonly List<Vector3> normals = [];
    private readonly List<Color> colors = [];
    private readonly List<byte> bones = [];
    private readonly List<int> welds = [];
    private readonly List<(int A, int B, int C)> triangles = [];

    public int CornerCount => positions.Count;

    public int TriangleCount => triangles.Count;

    public Vector3 this[int corner] => positions[corner];

    public int Corner(Vector3 position, int bone, Color color)
    {
        positions.Add(position);
        normals.Add(Vector3.Zero);
        colors.Add(color);
        bones.Add((byte)bone);
        welds.Add(positions.Count - 1);
        return positions.Count - 1;
    }

    /// <summary>Repeats a corner in another colour; both keep one normal, so that no edge shows in the light.</summary>
    public int Twin(int corner, Color color)
    {
        if (colors[corner] == color)
            return corner;
        var twin = Corner(positions[corner], bones[corner], color);
        welds[twin] = welds[corner];
        return twin;
    }

    public void Triangle(int a, int b, int c)
    {
        if (a != b && b != c && c != a)
            triangles.Add((a, b, c));
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>
    /// Ends a closed shape: turns its triangles outwards, whichever way round they were given, and smooths it.
    /// </summary>
    public void Close(int firstCorner, int firstTriangle)
    {
        var volume = 0f;
        var origin = firstCorner < positions.Count ? positions[firstCorner] : Vector3.Zero;
        for (var i = firstTriangle; i < triangles.Count; i++)
        {
            var (a, b, c) = triangles[i];
            volume += Vector3.Dot(positions[a] - origin, Vector3.Cross(positions[c] - origin, positions[b] - origin));
        }

        if (volume < 0)
            Flip(firstTriangle);
        Smooth(firstCorner, firstTriangle);
    }

    /// <summary>Ends an open patch that is seen from one side only.</summary>
    public void Face(int firstCorner, int firstTriangle, Vector3 direction)
    {
        var sum = Vector3.Zero;
        for (var i = firstTriangle; i < triangles.Count; i++)
            sum += Outward(triangles[i]);
        if (Vector3.Dot(sum, direction) < 0)
            Flip(firstTriangle);
        Smooth(firstCorner, firstTriangle);
    }

    /// <summary>Finds where a ray first meets the triangles of a range that face it.</summary>
    public bool Strike(Vector3 from, Vector3 direction, Range range, out Vector3 point, out Vector3 normal, out int bone)
    {
        point = normal = default;
        bone = 0;
        var nearest = float.MaxValue;
        var (start, length) = range.GetOffsetAndLength(triangles.Count);
        for (var i = start; i < start + length; i++)
        {
            var (a, b, c) = triangles[i];
            var ab = positions[b] - positions[a];
            var ac = positions[c] - positions[a];
            var p = Vector3.Cross(direction, ac);
            var size = Vector3.Dot(ab, p);
            if (MathF.Abs(size) < 1e-10f)
                continue;
            var offset = from - positions[a];
            var u = Vector3.Dot(offset, p) / size;
            var q = Vector3.Cross(offset, ab);
            var v = Vector3.Dot(direction, q) / size;
            var distance = Vector3.Dot(ac, q) / size;
            if (u < -1e-4f || v < -1e-4f || u + v > 1.0001f || distance >= nearest
                || Vector3.Dot(Outward(triangles[i]), direction) >= 0)
                continue;
            nearest = distance;
            point = from + direction * distance;
            normal = Vector3.Normalize(normals[a] * (1 - u - v) + normals[b] * u + normals[c] * v);
            bone = bones[a];
        }

        return nearest < float.MaxValue;
    }

    /// <summary>Makes the mesh; what stands low is a little darker, as if the ground took some of its light.</summary>
    public Mesh Build(float height)
    {
        var packed = new uint[positions.Count];
        for (var i = 0; i < packed.Length; i++)
        {
            var light = 0.8f + 0.2f * Math.Clamp(positions[i].Y / MathF.Max(height, 0.01f) * 1.6f, 0, 1);
            packed[i] = Pack(colors[i], light);
        }

        return new Mesh
        {
            Positions = [.. positions],
            Normals = [.. normals],
            Colors = packed,
            Bones = [.. bones],
            Triangles = [.. triangles.SelectMany(t => new[] { (ushort)t.A, (ushort)t.B, (ushort)t.C })],
        };
    }

    private static uint Pack(Color color, float light) =>
        Part(color.R * light) | Part(color.G * light) << 8 | Part(color.B * light) << 16 | Part(color.A) << 24;

    private static uint Part(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    private Vector3 Outward((int A, int B, int C) t) =>
        Vector3.Cross(positions[t.C] - positions[t.A], positions[t.B] - positions[t.A]);

    private void Flip(int firstTriangle)
    {
        for (var i = firstTriangle; i < triangles.Count; i++)
            triangles[i] = (triangles[i].A, triangles[i].C, triangles[i].B);
    }

    private void Smooth(int firstCorner, int firstTriangle)
    {
        for (var i = firstTriangle; i < triangles.Count; i++)
        {
            var outward = Outward(triangles[i]);
            normals[welds[triangles[i].A]] += outward;
            normals[welds[triangles[i].B]] += outward;
            normals[welds[triangles[i].C]] += outward;
        }

        for (var i = firstCorner; i < positions.Count; i++)
        {
            if (welds[i] == i)
                normals[i] = normals[i].LengthSquared() > 1e-20f ? Vector3.Normalize(normals[i]) : Vector3.UnitY;
            else
                normals[i] = normals[welds[i]];
        }
    }
}
