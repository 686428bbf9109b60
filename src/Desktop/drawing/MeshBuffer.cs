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
    private const float PatchSize = 8;

    private readonly uint array;
    private readonly uint corners;
    private readonly uint indices;
    private readonly List<Patch> patches = [];

    public MeshBuffer(Mesh mesh)
    {
        (Middle, Reach) = Surround(mesh.Positions);
        var packed = new List<Corner>(mesh.Positions.Length * 2);
        for (var i = 0; i < mesh.Positions.Length; i++)
            packed.Add(new Corner(mesh, i, mesh.Normals[i]));
        var shell = new Shell(mesh);
        var hasShell = packed.Count + shell.Corners.Count <= ushort.MaxValue;
        if (hasShell)
        {
            foreach (var (corner, way) in shell.Corners)
                packed.Add(new Corner(mesh, corner, way / Shell.Longest, ShellFlag));
        }

        var order = new List<ushort>(mesh.Triangles.Length * 2);
        foreach (var triangles in Split(mesh, Reach))
        {
            var start = order.Count;
            order.AddRange(triangles);

            // The shell is turned inside out, so that only its far side is seen.
            for (var i = 0; hasShell && i < triangles.Length; i += 3)
            {
                foreach (var corner in (ReadOnlySpan<int>)[triangles[i], triangles[i + 2], triangles[i + 1]])
                    order.Add((ushort)(mesh.Positions.Length + shell.Places[corner]));
            }

            var (middle, reach) = Surround([.. triangles.Select(corner => mesh.Positions[corner])]);
            patches.Add(new Patch(middle, reach, start, triangles.Length, order.Count - start));
        }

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
    }

    /// <summary>The middle of a ball around the resting mesh.</summary>
    public Vector3 Middle { get; }

    /// <summary>The radius of that ball.</summary>
    public float Reach { get; }

    /// <summary>Draws what is in view.</summary>
    /// <param name="pose">Where the mesh stands; figures are in view as a whole.</param>
    /// <returns>The number of triangles.</returns>
    public int Draw(bool withOutline, in View view, in Pose pose)
    {
        Rlgl.EnableVertexArray(array);
        var (count, start, end) = (0, 0, 0);
        foreach (var patch in patches)
        {
            if (patches.Count > 1 && !view.Holds(pose, patch.Middle, patch.Reach))
                continue;
            if (patch.Start != end)
            {
                Draw(start, end);
                start = patch.Start;
            }

            end = patch.Start + (withOutline ? patch.WholeCount : patch.FillCount);
            count += end - patch.Start;
        }

        Draw(start, end);
        return count / 3;
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(indices);
    }

    private static void Draw(int start, int end)
    {
        for (int count; start < end; start += count)
        {
            count = Math.Min(end - start, Fence.TrianglesPerPart * 3);
            Rlgl.DrawVertexArrayElements(start, count, null);
            Fence.Note(count / 3);
        }
    }

    /// <summary>The triangles, row by row of the squares that they lie in. A figure stays whole.</summary>
    private static IEnumerable<ushort[]> Split(Mesh mesh, float reach)
    {
        if (reach < PatchSize * 2 || mesh.Bones.Any(static bone => bone != 0))
            return [mesh.Triangles];
        return mesh.Triangles.Chunk(3)
            .GroupBy(triangle =>
            {
                var middle = (mesh.Positions[triangle[0]] + mesh.Positions[triangle[1]] + mesh.Positions[triangle[2]]) / 3 / PatchSize;
                return (Row: MathF.Floor(middle.Z), Column: MathF.Floor(middle.X));
            })
            .OrderBy(static patch => patch.Key)
            .Select(static patch => patch.SelectMany(static triangle => triangle).ToArray());
    }

    private static void SetAttribute(uint place, int parts, int type, bool normalized, int offset)
    {
        Rlgl.SetVertexAttribute(place, parts, type, normalized, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(place);
    }

    private static (Vector3 Middle, float Reach) Surround(Vector3[] positions)
    {
        if (positions.Length == 0)
            return default;
        var (low, high) = (positions[0], positions[0]);
        foreach (var position in positions)
            (low, high) = (Vector3.Min(low, position), Vector3.Max(high, position));
        return ((low + high) / 2, Vector3.Distance(low, high) / 2);
    }

    /// <summary>A part of the mesh: its triangles, then those of its shell.</summary>
    private readonly record struct Patch(Vector3 Middle, float Reach, int Start, int FillCount, int WholeCount);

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
