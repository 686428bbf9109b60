using System.Numerics;

namespace Game;

/// <summary>Ways that bend towards some points between their ends.</summary>
public static class BezierCurve
{
    /// <summary>The point at a share of the way from the first to the last of the points.</summary>
    public static Vector3 PathAlgorithm(float progress, params ReadOnlySpan<Vector3> points)
    {
        Span<Vector3> way = [.. points];
        for (var last = way.Length - 1; last > 0; last--)
        {
            for (var i = 0; i < last; i++)
                way[i] = Vector3.Lerp(way[i], way[i + 1], progress);
        }

        return way[0];
    }
}
