using System.Numerics;
using Engine;

namespace Game;

/// <summary>The way of something thrown: it goes up and comes down, may bend to the side, and gets faster or slower evenly.</summary>
/// <param name="speed">Units a second at the start.</param>
/// <param name="endSpeed">Units a second at the end.</param>
/// <param name="height">Of the middle over the straight line.</param>
/// <param name="bend">Of the middle beside the straight line.</param>
internal sealed class Arc(Vector3 start, Vector3 end, float speed, float endSpeed, float height, float bend = 0)
{
    private readonly Vector3 direction = (end - start).Unit();
    private readonly float duration = MathF.Max(0.01f, 2 * Vector3.Distance(start, end) / MathF.Max(0.01f, speed + endSpeed));
    private float flown;

    /// <summary>Goes on for some seconds.</summary>
    /// <param name="goal">May have moved since the start.</param>
    /// <returns>None on arrival. What never reaches its goal comes down some time, too.</returns>
    public Vector3? Next(Vector3 goal, float seconds)
    {
        flown += seconds;
        var place = At(flown);
        var left = goal - place;
        return left.X * direction.X <= 0 && left.Z * direction.Z <= 0 || flown > 2 * duration ? null : place;
    }

    private Vector3 At(float time)
    {
        var share = time / duration;
        var way = speed * time - (speed - endSpeed) * time * time / (2 * duration);
        var rise = MathF.Max(0, 4 * share * (1 - share));
        return start + direction * way + (Vector3.UnitY * height + new Vector3(-direction.Z, 0, direction.X).Unit() * bend) * rise;
    }
}
