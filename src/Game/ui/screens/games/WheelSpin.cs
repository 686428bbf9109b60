namespace Game;

/// <summary>How the pointer of the wheel turns, from the start until it rests in the sector that was drawn.</summary>
/// <param name="start">The pointer's angle before, in degrees, counted as the screen's: it turns towards smaller ones.</param>
public sealed class WheelSpin(float start)
{
    public const int Sectors = 8;
    public const int SectorAngle = 360 / Sectors;

    private const float maxAngleSpeed = 720;
    private const float totalAccelerationTime = 0.5f;

    /// <summary>How far before a sector's upper edge the pointer rests.</summary>
    private const float Margin = 15;

    private readonly float begin = start;
    private float time;
    private int? sector;
    private (float Time, float Angle, float Way)? slowDown;

    /// <summary>From 0 to below 360.</summary>
    public float Angle { get; private set; } = start;

    public bool IsOver => slowDown is { } end && time >= end.Time + TimeOf(end.Way);

    /// <summary>Where the pointer rests in a sector, from 1.</summary>
    public static float RestIn(int sector) => UpperEdgeOf(sector) - Margin;

    /// <summary>The angle at which a sector ends; whatever is no sector counts as the last.</summary>
    public static float UpperEdgeOf(int sector) => SectorAngle * (sector is >= 1 and <= Sectors ? sector : Sectors);

    /// <summary>Lets the pointer come to rest there, once it has its full speed.</summary>
    public void StopAt(int drawn) => sector ??= drawn;

    public void Advance(float seconds)
    {
        time += seconds;
        if (slowDown is null && sector is { } drawn && time >= totalAccelerationTime)
        {
            var angle = AngleAt(time);
            var edge = UpperEdgeOf(drawn);
            slowDown = (time, angle, (angle >= edge ? angle - edge : 360 - edge + angle) + 360 + Margin);
        }

        Angle = slowDown is { } end ? Wrap(end.Angle - WayOf(time - end.Time, end.Way)) : AngleAt(time);
    }

    private static float TimeOf(float way) => 2 * way / maxAngleSpeed;

    /// <summary>The part of a way that is done while the pointer gets slower all the time.</summary>
    private static float WayOf(float passed, float way)
    {
        var t = MathF.Min(passed, TimeOf(way));
        return maxAngleSpeed * (t - t * t / (2 * TimeOf(way)));
    }

    private static float Wrap(float angle) => (angle % 360 + 360) % 360;

    private float AngleAt(float t)
    {
        const float full = totalAccelerationTime;
        var u = MathF.Min(t, full);
        return Wrap(begin - maxAngleSpeed * (u * u / full - u * u * u / (3 * full * full) + MathF.Max(0, t - full)));
    }
}
