/*
 * Gathers corners and triangles shape by shape and packs them into a Mesh. A caller notes
 * CornerCount and TriangleCount, adds a shape, then calls Close, which works on everything from
 * those numbers to the end, so one shape must be closed before the next begins. Fill comes after
 * Close and before further triangles, as it needs outward faces and takes the range up to the last
 * one. Build then drops what the filled solids hide and numbers the remaining corners anew.
 */
using System.Numerics;

namespace Engine;

/// <summary>Collects closed shapes into one mesh and gives them their normals.</summary>
internal sealed class MeshBuilder
{
    private readonly List<Vector3> positions = [];
    private readonly List<Vector3> normals = [];
    private readonly List<Color> colors = [];
    private readonly List<byte> bones = [];
    /// <summary>
    /// For each corner, the one that holds its normal: itself, or for a twin the first corner it
    /// was repeated from, which has a lower number.
    /// </summary>
    private readonly List<int> welds = [];
    private readonly List<(int A, int B, int C)> triangles = [];
    /// <summary>
    /// Kept apart from the triangles, so that Close does not turn them, Hidden does not drop them
    /// and Build can put them last.
    /// </summary>
    private readonly List<(int A, int B, int C)> marks = [];
    private readonly List<(Range Triangles, int Bone)> solids = [];

    public int CornerCount => positions.Count;

    public int TriangleCount => triangles.Count;

    /// <summary>
    /// The lists grow together and share one index. The bone must lie within 0 to 255 to fit its
    /// byte, and the normal starts at zero because Smooth adds to it.
    /// </summary>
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
        // Copies the weld rather than the corner's number, so a twin of a twin still points
        // straight at the first.
        welds[twin] = welds[corner];
        return twin;
    }

    public void Triangle(int a, int b, int c)
    {
        // Triangles with a repeated corner have no area and are left out, so a Quad whose last two
        // corners are the same adds just one.
        if (a != b && b != c && c != a)
            triangles.Add((a, b, c));
    }

    /// <summary>A triangle that only lies on others.</summary>
    public void Mark(int a, int b, int c) => marks.Add((a, b, c));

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
        // Adds up six times the signed volume between the origin and each triangle; below zero
        // means the faces look inwards. Any origin would do for a closed shape, but one of its own
        // corners keeps the numbers small.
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

    /// <summary>Marks a bulging shape on one bone. What lies inside it, and moves with it, is never seen and left out.</summary>
    public void Fill(int firstTriangle, int bone) => solids.Add((firstTriangle..triangles.Count, bone));

    /// <summary>A corner that takes its normal from what it lies on.</summary>
    public int Corner(in Surface at, Color color)
    {
        var corner = Corner(at.Position, at.Bone, color);
        normals[corner] = at.Normal;
        return corner;
    }

    /// <summary>The three corners of a triangle made before.</summary>
    public (Surface A, Surface B, Surface C) TriangleAt(int index)
    {
        // The normals are finished only once the shape has been closed.
        var (a, b, c) = triangles[index];
        return (At(a), At(b), At(c));

        Surface At(int corner) => new(positions[corner], normals[corner], bones[corner]);
    }

    /// <summary>Makes the mesh; what stands low is a little darker, as if the ground took some of its light.</summary>
    public Mesh Build(float height)
    {
        var hidden = Hidden();
        // Holds each kept corner's new number plus one, so that 0 can mean not kept yet.
        var places = new int[positions.Count];
        var kept = new List<int>();
        var corners = new List<ushort>(triangles.Count * 3);
        for (var i = 0; i < triangles.Count; i++)
        {
            if (hidden[i])
                continue;
            corners.Add(Keep(triangles[i].A));
            corners.Add(Keep(triangles[i].B));
            corners.Add(Keep(triangles[i].C));
        }

        foreach (var (a, b, c) in marks)
            corners.AddRange([Keep(a), Keep(b), Keep(c)]);

        // Light rises from 0.8 at the ground to 1 at 0.625 of the height: with a height of 2, a
        // corner at 0.5 gets 0.8 + 0.2 * 0.4 = 0.88. The height must be above zero.
        return new Mesh
        {
            Positions = [.. kept.Select(c => positions[c])],
            Normals = [.. kept.Select(c => normals[c])],
            Colors = [.. kept.Select(c => Pack(colors[c], 0.8f + 0.2f * Math.Clamp(positions[c].Y / height * 1.6f, 0, 1)))],
            Bones = [.. kept.Select(c => bones[c])],
            Triangles = [.. corners],
            MarkCount = marks.Count,
        };

        ushort Keep(int corner)
        {
            if (places[corner] == 0)
            {
                kept.Add(corner);
                places[corner] = kept.Count;
            }

            // Throws on overflow instead of letting a corner number beyond 65535 wrap round to a
            // wrong corner.
            return checked((ushort)(places[corner] - 1));
        }
    }

    private bool[] Hidden()
    {
        var hidden = new bool[triangles.Count];
        foreach (var (range, bone) in solids)
        {
            var (start, length) = range.GetOffsetAndLength(triangles.Count);
            // An empty range leaves low above high, so that no corner passes the box test and
            // nothing is hidden.
            var (low, high) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
            for (var i = start; i < start + length; i++)
            {
                low = Vector3.Min(low, Vector3.Min(positions[triangles[i].A], Vector3.Min(positions[triangles[i].B], positions[triangles[i].C])));
                high = Vector3.Max(high, Vector3.Max(positions[triangles[i].A], Vector3.Max(positions[triangles[i].B], positions[triangles[i].C])));
            }

            var planes = triangles.GetRange(start, length).ConvertAll(t => new Plane(Outward(t).Unit(), Vector3.Dot(Outward(t).Unit(), positions[t.A])));
            for (var i = 0; i < triangles.Count; i++)
            {
                var (a, b, c) = triangles[i];
                // With a bulging solid, three corners inside mean the whole triangle is inside.
                // All must be on the solid's bone, or they could move out of it.
                if (!hidden[i] && (i < start || i >= start + length) && bones[a] == bone && bones[b] == bone && bones[c] == bone)
                    hidden[i] = IsInside(a) && IsInside(b) && IsInside(c);
            }

            bool IsInside(int corner)
            {
                // Most of a large model lies far from the solid.
                if (Vector3.Clamp(positions[corner], low, high) != positions[corner])
                    return false;
                foreach (var plane in planes)
                {
                    // A corner counts as inside only if it lies deeper than the margin behind
                    // every plane, so faces that touch the solid's skin stay.
                    if (Vector3.Dot(plane.Normal, positions[corner]) > plane.D - 1e-4f)
                        return false;
                }

                return true;
            }
        }

        return hidden;
    }

    /// <summary>
    /// Light dims the colour but not the opacity. Opaque red in full light gives 0xFF0000FF.
    /// </summary>
    private static uint Pack(Color color, float light) =>
        Part(color.R * light) | Part(color.G * light) << 8 | Part(color.B * light) << 16 | Part(color.A) << 24;

    /// <summary>
    /// Adding a half rounds to the nearest step: 0.5 gives 128.
    /// </summary>
    private static uint Part(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    /// <summary>
    /// Points out of the face, with twice its area as length. A (0,0,0), B (1,0,0), C (0,0,1) gives
    /// (0,1,0).
    /// </summary>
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
            // Left at its full length, so that large triangles weigh more in the shared normal.
            var outward = Outward(triangles[i]);
            normals[welds[triangles[i].A]] += outward;
            normals[welds[triangles[i].B]] += outward;
            normals[welds[triangles[i].C]] += outward;
        }

        for (var i = firstCorner; i < positions.Count; i++)
        {
            // First corners come before their twins, so one pass upwards can finish a normal and
            // then copy it. Where the sum is next to nothing, straight up stands in, as
            // normalizing it would give no usable direction.
            if (welds[i] == i)
                normals[i] = normals[i].LengthSquared() > 1e-20f ? Vector3.Normalize(normals[i]) : Vector3.UnitY;
            else
                normals[i] = normals[welds[i]];
        }
    }

    /// <summary>A place on the skin.</summary>
    public readonly record struct Surface(Vector3 Position, Vector3 Normal, int Bone);
}
