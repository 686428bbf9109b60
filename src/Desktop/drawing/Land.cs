using System.Numerics;
using Engine;

namespace Desktop;

/// <summary>Land without holes. Who looks down on it sees nothing of the sky, and whoever draws may spare it.</summary>
internal sealed class Land
{
    /// <summary>What lies between land and sky may be drawn in vain, if it is that narrow.</summary>
    private const float Strip = 0.02f;

    private readonly Mesh mesh;
    private readonly Vector3 low;
    private readonly Vector3 high;

    private Land(Mesh mesh, Vector3 low, Vector3 high) => (this.mesh, this.low, this.high) = (mesh, low, high);

    /// <summary>None where the mesh is anything else.</summary>
    public static Land? Of(Mesh mesh)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var corner in mesh.Triangles.AsSpan(..^(mesh.MarkCount * 3)))
            (low, high) = (Vector3.Min(low, mesh.Positions[corner]), Vector3.Max(high, mesh.Positions[corner]));

        // From above, triangles that are turned alike and as large as their room together leave none of it free.
        var (turned, whole) = (0.0, 0.0);
        for (var i = 0; i < mesh.Triangles.Length - mesh.MarkCount * 3; i += 3)
        {
            var corner = mesh.Positions[mesh.Triangles[i]];
            var area = Vector3.Cross(mesh.Positions[mesh.Triangles[i + 1]] - corner, mesh.Positions[mesh.Triangles[i + 2]] - corner).Y / 2;
            turned += area;
            whole += Math.Abs(area);
        }

        var room = (high.X - low.X) * (high.Z - low.Z);
        return room > 0 && Math.Abs(whole / room - 1) < 0.001 && Math.Abs(turned) > whole * 0.999 ? new Land(mesh, low, high) : null;
    }

    /// <summary>How far up the land covers a view from above: 1 where it reaches beyond all its edges, −1 where none of it is sure.</summary>
    public float Fill(in View view, in Pose pose)
    {
        var eye = Vector3.Transform(view.Eye.Position - pose.Position, Quaternion.Conjugate(pose.Rotation)) / pose.Scale;
        if (!IsWithin(eye) || !Reaches(eye, view, pose, -1) || IsInHill(eye))
            return -1;
        if (Reaches(eye, view, pose, 1))
            return 1;
        var (filled, open) = (-1f, 1f);
        while (open - filled > Strip)
        {
            var middle = (filled + open) / 2;
            (filled, open) = Reaches(eye, view, pose, middle) ? (middle, open) : (filled, middle);
        }

        return filled;
    }

    /// <summary>Whether land covers both ends of a level line across the view.</summary>
    private bool Reaches(Vector3 eye, in View view, in Pose pose, float height)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Where a line of sight has come down to the lowest place, it has met the land.
            var way = Vector3.Transform(view.Way(new Vector2(side, height)), Quaternion.Conjugate(pose.Rotation)) / pose.Scale;
            var depth = (low.Y - eye.Y) / way.Y;
            if (way.Y >= 0 || depth > view.Far || !IsWithin(eye + way * depth))
                return false;
        }

        return true;
    }

    /// <summary>Whether land may lie above a point.</summary>
    private bool IsInHill(Vector3 point)
    {
        for (var i = 0; point.Y <= high.Y && i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Positions[mesh.Triangles[i]], mesh.Positions[mesh.Triangles[i + 1]], mesh.Positions[mesh.Triangles[i + 2]]);
            var (from, to) = (Vector3.Min(Vector3.Min(a, b), c), Vector3.Max(Vector3.Max(a, b), c));
            if (point.Y <= to.Y && point.X >= from.X && point.X <= to.X && point.Z >= from.Z && point.Z <= to.Z)
                return true;
        }

        return false;
    }

    private bool IsWithin(Vector3 point) => point.X >= low.X && point.X <= high.X && point.Z >= low.Z && point.Z <= high.Z;
}
