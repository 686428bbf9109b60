namespace Engine;

/// <summary>
/// A smooth line through points, for easings that have no name. Before the first and behind the last it is level.
/// </summary>
public sealed class Curve(params (float Time, float Value)[] points)
{
    private readonly (float Time, float Value)[] points = [.. points.OrderBy(static p => p.Time)];

    /// <summary>The value at a time.</summary>
    public float At(float time)
    {
        if (points.Length == 0)
            return time;
        if (time <= points[0].Time)
            return points[0].Value;
        for (var i = 1; i < points.Length; i++)
        {
            if (time > points[i].Time)
                continue;
            var length = points[i].Time - points[i - 1].Time;
            var t = (time - points[i - 1].Time) / length;
            var (t2, t3) = (t * t, t * t * t);
            return (2 * t3 - 3 * t2 + 1) * points[i - 1].Value + (t3 - 2 * t2 + t) * length * SlopeAt(i - 1) +
                (3 * t2 - 2 * t3) * points[i].Value + (t3 - t2) * length * SlopeAt(i);
        }

        return points[^1].Value;
    }

    private float SlopeAt(int index)
    {
        var before = points[Math.Max(0, index - 1)];
        var after = points[Math.Min(points.Length - 1, index + 1)];
        return (after.Value - before.Value) / MathF.Max(1e-5f, after.Time - before.Time);
    }
}
