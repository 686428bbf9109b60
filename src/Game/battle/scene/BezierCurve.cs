using System.Numerics;
using Engine;

namespace Game;

/// <summary>Ways that bend towards some points between their ends.</summary>
public sealed class BezierCurve
{
    /// <summary>Of the points that bend a flight.</summary>
    private const float Height = 300;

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

    /// <summary>Lets something on the screen fly to a place, each time in another bow.</summary>
    public IEnumerator<Wait?> Fly(SceneObject thing, Vector3 destination, float seconds)
    {
        var (clock, random) = (Runtime.Current.Clock, Runtime.Current.Random);
        var start = thing.Position;
        Vector3[] way = [start, .. Enumerable.Range(0, 2).Select(_ => Vector3.Lerp(start, destination, random.NextSingle()) + new Vector3(0, Height * random.NextSingle(), 0)), destination];
        for (var progress = 0f; progress < 1 && thing.Exists();)
        {
            progress = MathF.Min(1, progress + clock.Delta / seconds);
            thing.Position = PathAlgorithm(progress, way);
            yield return null;
        }
    }
}
