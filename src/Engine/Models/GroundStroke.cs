using System.Numerics;

namespace Engine;

/// <summary>A way or a spot on a painted ground.</summary>
/// <param name="Path">Its middle, on the plane.</param>
/// <param name="Soft">Over how many metres it ends.</param>
/// <param name="Rise">How much the land climbs below it.</param>
/// <param name="Color">None for what only raises the land.</param>
internal sealed record GroundStroke(Vector2[] Path, float Width, float Soft, float Rise, Color? Color, GroundMarks Marks)
{
    private const int PartLength = 8;

    /// <summary>Balls around a few steps of the path each: most of a long road lies far from any place.</summary>
    private readonly (Vector2 Middle, float Reach)[] parts = [.. Enumerable.Range(0, (Math.Max(Path.Length - 1, 1) + PartLength - 1) / PartLength).Select(part =>
    {
        var points = Path.AsSpan(part * PartLength, Math.Min(PartLength + 1, Path.Length - part * PartLength));
        var (low, high) = (points[0], points[0]);
        foreach (var point in points)
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        return ((low + high) / 2, Vector2.Distance(low, high) / 2);
    })];

    private int nearestPart;

    /// <summary>What is cut with a knife has one edge; what fades does so in two or three steps.</summary>
    public int Steps { get; } = Math.Clamp((int)(Soft / 1.6f), 1, 3);

    /// <summary>How deep within the stroke a step begins.</summary>
    public float Edge(int step) => (step - (Steps - 1) / 2f) / Steps * Math.Min(Soft, 4) * 0.8f;

    /// <summary>How much of what lies below a step is covered.</summary>
    public float Cover(int step) =>
        Width < 1.5f && Soft > Width ? 0.4f : (step + 1f) / Steps; // Strong ripples in sand look like torn paper.

    /// <summary>How far a place lies within the stroke; below 0 outside.</summary>
    public float Depth(Vector2 place) => Width / 2 - DistanceTo(place) + (Soft < 1.2f ? 0 : Sway(place) * Math.Min(Width * 0.1f, 0.35f));

    /// <summary>Whether anything of it may lie within a distance of a place.</summary>
    public bool Reaches(Vector2 place, float distance) => DistanceTo(place) < Width / 2 + Soft + distance + 0.4f;

    /// <summary>How much the land has climbed at a place.</summary>
    public float Height(Vector2 place)
    {
        if (Rise == 0)
            return 0;
        var share = Math.Clamp((Width / 2 - DistanceTo(place)) / Soft + 0.5f, 0, 1);
        return Rise * share * share * (3 - 2 * share);
    }

    /// <summary>Rounds the corners of a way, as feet do.</summary>
    public static Vector2[] Round(Vector2[] path)
    {
        for (var pass = 0; pass < 2 && path.Length > 2; pass++)
        {
            var round = new List<Vector2> { path[0] };
            for (var i = 1; i < path.Length - 1; i++)
            {
                // Where it is as good as straight, nothing is gained.
                var (from, to) = (path[i] - path[i - 1], path[i + 1] - path[i]);
                if (Vector2.Dot(from, to) > 0.98f * from.Length() * to.Length())
                    round.Add(path[i]);
                else
                    round.AddRange([path[i] - from / 4, path[i] + to / 4]);
            }

            path = [.. round, path[^1]];
        }

        return path;
    }

    private float DistanceTo(Vector2 place)
    {
        // Who asks goes on nearby, so the part that was nearest lets most others be left out.
        var first = nearestPart;
        var nearest = DistanceTo(place, first);
        for (var part = 0; part < parts.Length; part++)
        {
            if (part == first || Vector2.Distance(place, parts[part].Middle) - parts[part].Reach >= nearest)
                continue;
            var distance = DistanceTo(place, part);
            if (distance < nearest)
                (nearest, nearestPart) = (distance, part);
        }

        return nearest;
    }

    private float DistanceTo(Vector2 place, int part)
    {
        var last = Math.Min((part + 1) * PartLength, Path.Length - 1);
        var nearest = Vector2.DistanceSquared(place, Path[last]);
        for (var i = part * PartLength; i < last; i++)
        {
            var (from, way) = (place - Path[i], Path[i + 1] - Path[i]);
            var share = Math.Clamp(Vector2.Dot(from, way) / MathF.Max(way.LengthSquared(), 1e-6f), 0, 1);
            nearest = MathF.Min(nearest, (from - way * share).LengthSquared());
        }

        return MathF.Sqrt(nearest);
    }

    /// <summary>From -1 to 1: nothing that grows or is trodden has a ruler's edge.</summary>
    private static float Sway(Vector2 at) => (MathF.Sin(at.X * 0.83f + at.Y * 0.31f) + MathF.Sin(at.Y * 0.71f - at.X * 0.47f + 2)) / 2;
}
