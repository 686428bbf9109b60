using System.Numerics;

namespace Engine;

/// <summary>The shadow that a thing without joints throws on the ground: flat, and nowhere twice as dark.</summary>
public sealed class GroundShadow
{
    /// <summary>What is lower than that throws none.</summary>
    private const float Least = 0.55f;

    /// <summary>How far a metre of height reaches.</summary>
    public static readonly Vector2 Reach = new(0.62f, 0.34f);

    private readonly List<(Vector2 Low, Vector2 High, List<Vector2> Outline)> bodies = [];
    private readonly List<List<Vector2>> pieces = [];

    /// <summary>Adds a bulging body that stands on even ground.</summary>
    public void Add(IEnumerable<Vector3> corners)
    {
        var all = corners.ToList();
        if (all.Count == 0 || all.Max(static c => c.Y) < Least)
            return;
        var outline = Surround(all.ConvertAll(static c => new Vector2(c.X, c.Z) + Reach * MathF.Max(c.Y, 0)));
        var (low, high) = (outline.Aggregate(Vector2.Min), outline.Aggregate(Vector2.Max));
        if (outline.Count < 3 || (high.X - low.X) * (high.Y - low.Y) < 0.15f)
            return;
        List<List<Vector2>> left = [outline];
        foreach (var other in bodies)
        {
            if (other.Low.X < high.X && other.High.X > low.X && other.Low.Y < high.Y && other.High.Y > low.Y)
                left = [.. left.SelectMany(piece => Outside(piece, other.Outline))];
        }

        bodies.Add((low, high, outline));
        pieces.AddRange(left);
    }

    /// <summary>None where nothing throws one.</summary>
    public Mesh? Build()
    {
        var corners = new List<Vector3>();
        var triangles = new List<ushort>();
        foreach (var piece in pieces)
        {
            if (corners.Count + piece.Count > ushort.MaxValue)
                break;
            for (var i = 2; i < piece.Count; i++)
                triangles.AddRange([(ushort)corners.Count, (ushort)(corners.Count + i - 1), (ushort)(corners.Count + i)]);
            corners.AddRange(piece.ConvertAll(static p => new Vector3(p.X, 0, p.Y)));
        }

        return triangles.Count == 0 ? null : new Mesh
        {
            Positions = [.. corners],
            Normals = [.. corners.ConvertAll(static _ => Vector3.UnitY)],
            Colors = [.. corners.ConvertAll(static _ => uint.MaxValue)],
            Bones = new byte[corners.Count],
            Triangles = [.. triangles],
        };
    }

    /// <summary>The tightest line around points.</summary>
    private static List<Vector2> Surround(List<Vector2> points)
    {
        points.Sort(static (a, b) => a.X == b.X ? a.Y.CompareTo(b.Y) : a.X.CompareTo(b.X));
        var line = new List<Vector2>();
        for (var pass = 0; pass < 2; pass++)
        {
            var first = line.Count;
            foreach (var point in points)
            {
                while (line.Count > first + 1 && Side(line[^2], line[^1], point) <= 0.02f)
                    line.RemoveAt(line.Count - 1);
                line.Add(point);
            }

            line.RemoveAt(line.Count - 1);
            points.Reverse();
        }

        return line;
    }

    /// <summary>What of a piece lies outside an outline, in pieces that bulge as well.</summary>
    private static IEnumerable<List<Vector2>> Outside(List<Vector2> piece, List<Vector2> outline)
    {
        for (var i = 0; i < outline.Count && piece.Count > 2; i++)
        {
            var (from, to) = (outline[i], outline[(i + 1) % outline.Count]);
            var (within, without) = (new List<Vector2>(), new List<Vector2>());
            for (var k = 0; k < piece.Count; k++)
            {
                var (here, there) = (piece[k], piece[(k + 1) % piece.Count]);
                var (side, next) = (Side(from, to, here), Side(from, to, there));
                (side >= 0 ? within : without).Add(here);
                if (side >= 0 == next >= 0)
                    continue;
                var between = Vector2.Lerp(here, there, side / (side - next));
                within.Add(between);
                without.Add(between);
            }

            if (without.Count > 2)
                yield return without;
            piece = within;
        }
    }

    private static float Side(Vector2 from, Vector2 to, Vector2 point) =>
        (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
}
