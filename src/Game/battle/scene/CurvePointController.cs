using System.Numerics;
using Engine;

namespace Game;

/// <summary>Smooth ways that lead through all of their points.</summary>
public sealed class CurvePointController : Component
{
    /// <summary>Points of the way at even distances, without its first and with its last.</summary>
    /// <param name="path">At least two points; a way that ends where it began is closed.</param>
    /// <param name="pointSize">How many for each point of the path.</param>
    public static List<Vector3> PointList(IReadOnlyList<Vector3> path, int pointSize)
    {
        var controls = PathControlPointGenerator(path);
        var count = pointSize * path.Count;
        return [.. Enumerable.Range(1, count).Select(i => Interp(controls, (float)i / count))];
    }

    /// <summary>The path with a point before its first and one behind its last, which give the way its direction there.</summary>
    public static List<Vector3> PathControlPointGenerator(IReadOnlyList<Vector3> path)
    {
        var isClosed = Vector3.DistanceSquared(path[0], path[^1]) < 1e-10f;
        return [isClosed ? path[^2] : 2 * path[0] - path[1], .. path, isClosed ? path[1] : 2 * path[^1] - path[^2]];
    }

    /// <summary>The point at a share of the way.</summary>
    /// <param name="pts">As <see cref="PathControlPointGenerator"/> gives them.</param>
    public static Vector3 Interp(IReadOnlyList<Vector3> pts, float t)
    {
        var sections = pts.Count - 3;
        var section = Math.Min((int)(t * sections), sections - 1);
        var u = t * sections - section;
        var (a, b, c, d) = (pts[section], pts[section + 1], pts[section + 2], pts[section + 3]);
        return 0.5f * ((-a + 3 * b - 3 * c + d) * (u * u * u) + (2 * a - 5 * b + 4 * c - d) * (u * u) + (-a + c) * u + 2 * b);
    }
}
