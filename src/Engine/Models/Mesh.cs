using System.Numerics;

namespace Engine;

/// <summary>Triangles with one colour and one bone a corner; counter-clockwise seen from outside.</summary>
public sealed class Mesh
{
    public required Vector3[] Positions { get; init; }

    public required Vector3[] Normals { get; init; }

    /// <summary>Red, green, blue and opacity from the lowest byte up.</summary>
    public required uint[] Colors { get; init; }

    /// <summary>The bone that moves each corner; all 0 for a mesh without a rig.</summary>
    public required byte[] Bones { get; init; }

    public required ushort[] Triangles { get; init; }

    /// <summary>How many triangles, the last ones, only lie on others.</summary>
    public int MarkCount { get; init; }
}
