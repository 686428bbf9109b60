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

    private readonly uint array;
    private readonly uint corners;
    private readonly uint indices;
    private readonly int fillCount;
    private readonly int wholeCount;

    public MeshBuffer(Mesh mesh)
    {
        var triangles = mesh.Triangles;
        (Middle, Reach) = Surround(mesh.Positions);
        var packed = new List<Corner>(mesh.Positions.Length * 2);
        for (var i = 0; i < mesh.Positions.Length; i++)
            packed.Add(new Corner(mesh, i, mesh.Normals[i]));
        var order = new List<ushort>(triangles.Length * 2);
        order.AddRange(triangles);
        var shell = new Shell(mesh);
        if (packed.Count + shell.Corners.Count <= ushort.MaxValue)
        {
            foreach (var (corner, way) in shell.Corners)
                packed.Add(new Corner(mesh, corner, way / Shell.Longest, ShellFlag));

            // The shell is turned inside out, so that only its far side is seen.
            for (var i = 0; i < triangles.Length; i += 3)
            {
                foreach (var corner in (ReadOnlySpan<int>)[triangles[i], triangles[i + 2], triangles[i + 1]])
                    order.Add((ushort)(mesh.Positions.Length + shell.Places[corner]));
            }
        }

        (fillCount, wholeCount) = (triangles.Length, order.Count);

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

    public int TriangleCount => fillCount / 3;

    public void Draw(bool withOutline)
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, withOutline ? wholeCount : fillCount, null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(indices);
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
