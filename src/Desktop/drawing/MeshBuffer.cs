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
        var count = mesh.Positions.Length;
        var hasShell = count * 2 <= ushort.MaxValue;
        var packed = new Corner[hasShell ? count * 2 : count];
        for (var i = 0; i < count; i++)
            packed[i] = new Corner(mesh, i, mesh.Normals[i], 0);
        if (hasShell)
        {
            var outward = Outward(mesh);
            for (var i = 0; i < count; i++)
            {
                // Both sides of a cloth cancel each other out; each keeps its own way then.
                var way = outward[mesh.Positions[i]];
                packed[count + i] = new Corner(mesh, i, way.Length() > 0.1f ? way.Unit() : mesh.Normals[i], ShellFlag);
            }
        }

        // The shell is turned inside out, so that only its far side is seen.
        var triangles = mesh.Triangles;
        var order = new ushort[hasShell ? triangles.Length * 2 : triangles.Length];
        triangles.CopyTo(order, 0);
        for (var i = 0; hasShell && i < triangles.Length; i += 3)
        {
            order[triangles.Length + i] = (ushort)(triangles[i] + count);
            order[triangles.Length + i + 1] = (ushort)(triangles[i + 2] + count);
            order[triangles.Length + i + 2] = (ushort)(triangles[i + 1] + count);
        }

        (fillCount, wholeCount) = (triangles.Length, order.Length);
        (Middle, Reach) = Surround(mesh.Positions);

        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Corner* first = packed)
            corners = Rlgl.LoadVertexBuffer(first, packed.Length * sizeof(Corner), false);
        SetAttribute(0, 3, Rlgl.FLOAT, false, 0);
        SetAttribute(1, 3, Byte, true, 12);
        SetAttribute(2, 1, Rlgl.UNSIGNED_BYTE, false, 15);
        SetAttribute(3, 4, Rlgl.UNSIGNED_BYTE, true, 16);
        fixed (ushort* first = order)
            indices = Rlgl.LoadVertexBufferElement(first, order.Length * sizeof(ushort), false);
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

    /// <summary>Where the shell grows from each place: between all faces that meet there, or hard edges would tear it.</summary>
    private static Dictionary<Vector3, Vector3> Outward(Mesh mesh)
    {
        var sums = new Dictionary<Vector3, Vector3>(mesh.Positions.Length);
        for (var i = 0; i < mesh.Positions.Length; i++)
            sums[mesh.Positions[i]] = sums.GetValueOrDefault(mesh.Positions[i]) + mesh.Normals[i];
        return sums;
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
    private readonly struct Corner(Mesh mesh, int index, Vector3 normal, int flag)
    {
        private readonly Vector3 position = mesh.Positions[index];
        private readonly sbyte x = (sbyte)(normal.X * 127);
        private readonly sbyte y = (sbyte)(normal.Y * 127);
        private readonly sbyte z = (sbyte)(normal.Z * 127);
        private readonly byte bone = (byte)(mesh.Bones[index] + flag);
        private readonly uint color = mesh.Colors[index];
    }
}
