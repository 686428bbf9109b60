using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>A mesh on the graphics card, followed by the shell that draws its outline.</summary>
internal sealed unsafe class MeshBuffer : IDisposable
{
    public const int MostBones = 64;

    private const int Byte = 0x1400;
    private const int ShellFlag = 128;

    /// <summary>Wide meshes are drawn in squares of that many metres, and only those in view.</summary>
    private const float PatchSize = 4;

    /// <summary>Farther away, wide meshes have no outlines: the haze leaves little of them.</summary>
    private const float OutlineSight = 22;

    /// <summary>Farther away, what only lies on a wide mesh isn't drawn: shadows, blades and pebbles.</summary>
    private const float MarkSight = 32;

    /// <summary>How far the widest outline reaches beyond a mesh.</summary>
    private const float OutlineReach = 0.2f;

    private readonly uint array;
    private readonly uint corners;
    private readonly uint indices;
    private readonly Patch[] fills;
    private readonly Patch[] shells;
    private readonly int length;

    public MeshBuffer(Mesh mesh)
    {
        (Middle, var half) = Surround(mesh.Positions);
        Reach = half.Length();
        Land = Land.Of(mesh);
        var packed = new List<Corner>(mesh.Positions.Length * 2);
        for (var i = 0; i < mesh.Positions.Length; i++)
            packed.Add(new Corner(mesh, i, mesh.Normals[i]));

        // Nothing flat has an outline.
        var shell = mesh.MarkCount * 3 == mesh.Triangles.Length || Land is not null ? null : new Shell(mesh);
        if (packed.Count + shell?.Corners.Count > ushort.MaxValue)
            shell = null;
        if (shell is not null)
        {
            foreach (var (corner, way) in shell.Corners)
                packed.Add(new Corner(mesh, corner, way / Shell.Longest, ShellFlag));
        }

        var order = new List<ushort>(mesh.Triangles.Length * 2);
        var squares = Split(mesh, Reach).ToArray();
        fills = Array.ConvertAll(squares, square => Add(square, square.Triangles, 0));

        // The shell is turned inside out, so that only its far side is seen.
        shells = shell is null ? [] : Array.ConvertAll(squares, square => Add(
            square, Enumerable.Reverse(square.Triangles).Select(corner => (ushort)(mesh.Positions.Length + shell.Places[corner])), OutlineReach));
        length = order.Count;

        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Corner* first = CollectionsMarshal.AsSpan(packed))
            corners = Rlgl.LoadVertexBuffer(first, packed.Count * sizeof(Corner), false);
        SetAttribute(0, 3, Rlgl.FLOAT, false, 0);
        SetAttribute(1, 3, Byte, true, 12);
        SetAttribute(2, 1, Rlgl.UNSIGNED_BYTE, false, 15);
        SetAttribute(3, 4, Rlgl.UNSIGNED_BYTE, true, 16);
        fixed (ushort* first = CollectionsMarshal.AsSpan(order))
            indices = Rlgl.LoadVertexBufferElement(first, order.Count * sizeof(ushort), false);
        Rlgl.DisableVertexArray();

        Patch Add((bool IsMark, ushort[] Triangles) square, IEnumerable<ushort> corners, float room)
        {
            var (middle, half) = Surround([.. square.Triangles.Select(corner => mesh.Positions[corner])]);
            var patch = new Patch(middle, half + new Vector3(room), order.Count, square.Triangles.Length, room > 0 ? OutlineSight : square.IsMark ? MarkSight : float.MaxValue);
            order.AddRange(corners);
            return patch;
        }
    }

    /// <summary>The middle of a ball around the resting mesh.</summary>
    public Vector3 Middle { get; }

    /// <summary>The radius of that ball.</summary>
    public float Reach { get; }

    /// <summary>None for all that is no ground.</summary>
    public Land? Land { get; }

    /// <summary>Draws what is in view.</summary>
    /// <param name="pose">Where the mesh stands; figures are in view as a whole.</param>
    /// <returns>The number of triangles.</returns>
    public int Draw(bool withOutline, in View view, in Pose pose)
    {
        Rlgl.EnableVertexArray(array);
        if (fills.Length == 1)
            return Draw(0, withOutline ? length : fills[0].Count);
        var frustum = new Frustum(view, pose);
        return Draw(fills, frustum) + (withOutline ? Draw(shells, frustum) : 0);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(indices);
    }

    private static int Draw(Patch[] patches, in Frustum frustum)
    {
        var (count, start, end) = (0, 0, 0);
        foreach (ref readonly var patch in patches.AsSpan())
        {
            if (!frustum.Holds(patch.Middle, patch.Half) || !frustum.IsWithin(patch.Farthest, patch.Middle, patch.Half))
                continue;

            // A little that can't be seen costs less than another call.
            if (patch.Start - end > Fence.WeightOfCall * 3)
            {
                count += Draw(start, end);
                start = patch.Start;
            }

            end = patch.Start + patch.Count;
        }

        return count + Draw(start, end);
    }

    private static int Draw(int start, int end)
    {
        var triangles = (end - start) / 3;
        for (int count; start < end; start += count)
        {
            count = Math.Min(end - start, Fence.TrianglesPerPart * 3);
            Rlgl.DrawVertexArrayElements(start, count, null);
            Fence.Note(count / 3);
        }

        return triangles;
    }

    /// <summary>The triangles, row by row of the squares that they lie in, and then what only lies on them. A figure stays whole.</summary>
    private static IEnumerable<(bool IsMark, ushort[] Triangles)> Split(Mesh mesh, float reach)
    {
        if (reach < PatchSize * 4 || mesh.Bones.Any(static bone => bone != 0))
            return [(false, mesh.Triangles)];
        var firstMark = mesh.Triangles.Length / 3 - mesh.MarkCount;
        return mesh.Triangles.Chunk(3)
            .Select((triangle, index) => (Triangle: triangle, IsMark: index >= firstMark))
            .GroupBy(part =>
            {
                var triangle = part.Triangle;
                var middle = (mesh.Positions[triangle[0]] + mesh.Positions[triangle[1]] + mesh.Positions[triangle[2]]) / 3 / PatchSize;
                return (part.IsMark, Row: MathF.Floor(middle.Z), Column: MathF.Floor(middle.X));
            })
            .OrderBy(static patch => patch.Key)
            .Select(static patch => (patch.Key.IsMark, patch.SelectMany(static part => part.Triangle).ToArray()));
    }

    private static void SetAttribute(uint place, int parts, int type, bool normalized, int offset)
    {
        Rlgl.SetVertexAttribute(place, parts, type, normalized, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(place);
    }

    /// <summary>The middle of a box around all, and the way from there to its upper corner.</summary>
    private static (Vector3 Middle, Vector3 Half) Surround(Vector3[] positions)
    {
        if (positions.Length == 0)
            return default;
        var (low, high) = (positions[0], positions[0]);
        foreach (var position in positions)
            (low, high) = (Vector3.Min(low, position), Vector3.Max(high, position));
        return ((low + high) / 2, (high - low) / 2);
    }

    /// <summary>Some triangles and the box around them.</summary>
    /// <param name="Farthest">From where on they aren't seen.</param>
    private readonly record struct Patch(Vector3 Middle, Vector3 Half, int Start, int Count, float Farthest);

    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    private readonly struct Corner(Mesh mesh, int index, Vector3 normal, int flag = 0)
    {
        private readonly Vector3 position = mesh.Positions[index];
        private readonly sbyte x = (sbyte)(normal.X * 127);
        private readonly sbyte y = (sbyte)(normal.Y * 127);
        private readonly sbyte z = (sbyte)(normal.Z * 127);
        private readonly byte bone = (byte)(mesh.Bones[index] + flag);
        private readonly uint color = mesh.Colors[index];
    }
}
