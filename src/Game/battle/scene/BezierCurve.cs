using System.Numerics;
using Engine;

namespace Game;

/// <summary>Ways that bend towards some points between their ends.</summary>
public sealed class BezierCurve
{
    public static BezierCurve Instance { get; } = new();

    /// <summary>The point at a share of the way from the first to the last of the samples.</summary>
    public Vector3 PathAlgorithm(float progress, IReadOnlyList<Vector3>? samples)
    {
        if (samples is null)
            Log.Error("path sample is null!");
        if (samples is not { Count: > 0 })
            return Vector3.Zero;
        Span<Vector3> way = [.. samples];
        for (var last = way.Length - 1; last > 0; last--)
        {
            for (var i = 0; i < last; i++)
                way[i] = Vector3.Lerp(way[i], way[i + 1], progress);
        }

        return way[0];
    }
}
