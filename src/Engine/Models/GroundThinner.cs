using System.Numerics;

namespace Engine;

/// <summary>
/// Takes corners out of a painted ground that nobody would miss: within one colour where the land is even, and along
/// edges that are as good as straight. What is left has neither holes nor overlaps, as before.
/// </summary>
internal sealed class GroundThinner
{
    private const int Passes = 4;

    /// <summary>Light and haze are known at corners only, so these must not lie too far from each other.</summary>
    private const float LongestSide = 11;

    /// <summary>How narrow triangles may get.</summary>
    private const float Narrowest = 0.012f;

    private readonly IReadOnlyList<GroundMaker.Spot> spots;
    private readonly List<GroundMaker.Triangle> triangles;
    private readonly List<int>[] around;

    /// <summary>How far the ground has moved away from a corner already, as a share of what is allowed.</summary>
    private readonly float[] moved;

    /// <summary>Corners around which nothing has changed since they were looked at.</summary>
    private readonly bool[] isSettled;

    // What lies around the corner that is looked at: each triangle's other two corners, and those that edges lead to.
    private readonly List<(int From, int To, int Paint)> ring = [];
    private readonly List<int> edges = [];

    public GroundThinner(IReadOnlyList<GroundMaker.Spot> spots, List<GroundMaker.Triangle> triangles)
    {
        (this.spots, this.triangles) = (spots, triangles);
        moved = new float[spots.Count];
        isSettled = new bool[spots.Count];
        around = new List<int>[spots.Count];
        for (var i = 0; i < around.Length; i++)
            around[i] = new List<int>(8);
        for (var i = 0; i < triangles.Count; i++)
        {
            around[triangles[i].A].Add(i);
            around[triangles[i].B].Add(i);
            around[triangles[i].C].Add(i);
        }
    }

    /// <param name="slack">How far edges and land may move at a place.</param>
    public void Thin(Func<Vector2, (float Edge, float Height)> slack)
    {
        for (var pass = 0; pass < Passes; pass++)
        {
            var count = 0;
            for (var spot = 0; spot < around.Length; spot++)
            {
                if (isSettled[spot] || around[spot].Count == 0)
                    continue;
                isSettled[spot] = true;
                count += TakeOut(spot, slack(spots[spot].At)) ? 1 : 0;
            }

            if (count < spots.Count / 100)
                break;
        }

        triangles.RemoveAll(static t => t.A == t.B);
    }

    private bool TakeOut(int spot, (float Edge, float Height) slack)
    {
        var isRim = Look(spot);
        if (edges.Count is not (0 or 2))
            return false;
        var change = moved[spot];
        if (edges.Count == 2)
        {
            var (from, to) = (spots[edges[0]].At, spots[edges[1]].At);
            change += MathF.Abs(Area(from, to, spots[spot].At)) / Vector2.Distance(from, to) / (isRim ? 1e-3f : slack.Edge);
        }

        if (change > 1)
            return false;
        var (best, target, bestChange) = (Narrowest, -1, change);
        if (edges.Count == 2)
        {
            Try(edges[0]);
            Try(edges[1]);
        }
        else
        {
            foreach (var (from, _, _) in ring)
                Try(from);
        }

        if (target < 0)
            return false;
        foreach (var index in around[spot])
        {
            var triangle = triangles[index];
            if (triangle.A == target || triangle.B == target || triangle.C == target)
            {
                foreach (var corner in (ReadOnlySpan<int>)[triangle.A, triangle.B, triangle.C])
                {
                    if (corner != spot)
                        around[corner].Remove(index);
                }

                triangles[index] = default;
                continue;
            }

            triangles[index] = triangle.A == spot ? triangle with { A = target } : triangle.B == spot ? triangle with { B = target } : triangle with { C = target };
            around[target].Add(index);
        }

        foreach (var (from, to, _) in ring)
        {
            (moved[from], moved[to]) = (MathF.Max(moved[from], bestChange), MathF.Max(moved[to], bestChange));
            isSettled[from] = isSettled[to] = false;
        }

        around[spot].Clear();
        return true;

        // Whether all around can hold on to another corner instead.
        void Try(int other)
        {
            var (worst, changeHere) = (float.MaxValue, change);
            var at = spots[other].At;
            foreach (var (from, to, _) in ring)
            {
                if (from == other || to == other)
                    continue;
                var (a, b) = (spots[from].At, spots[to].At);
                var area = Area(at, a, b);
                var longest = MathF.Max(Vector2.DistanceSquared(a, b), MathF.Max(Vector2.DistanceSquared(at, a), Vector2.DistanceSquared(at, b)));
                if (area <= best * longest || longest > LongestSide * LongestSide)
                    return;
                worst = MathF.Min(worst, area / longest);

                // The new triangle that covers the corner tells how high the land is there from now on.
                var here = spots[spot].At;
                var (first, second, third) = (Area(here, a, b), Area(here, b, at), Area(here, at, a));
                if (first < 0 || second < 0 || third < 0)
                    continue;
                var height = (first * spots[other].Height + second * spots[from].Height + third * spots[to].Height) / area;
                changeHere = MathF.Max(changeHere, moved[spot] + MathF.Abs(height - spots[spot].Height) / slack.Height);
            }

            if (changeHere <= 1 && worst < float.MaxValue)
                (best, target, bestChange) = (worst, other, changeHere);
        }
    }

    /// <summary>Finds what lies around a corner.</summary>
    /// <returns>True on the rim of the whole ground.</returns>
    private bool Look(int spot)
    {
        ring.Clear();
        edges.Clear();
        foreach (var index in around[spot])
        {
            var (a, b, c, paint) = triangles[index];
            ring.Add(a == spot ? (b, c, paint) : b == spot ? (c, a, paint) : (a, b, paint));
        }

        var isRim = false;
        foreach (var (from, to, paint) in ring)
        {
            var (paintBefore, hasNext) = (-1, false);
            foreach (var other in ring)
            {
                if (other.To == from)
                    paintBefore = other.Paint;
                hasNext |= other.From == to;
            }

            if (paintBefore != paint)
                edges.Add(from);
            isRim |= paintBefore < 0;
            if (!hasNext)
                edges.Add(to);
        }

        return isRim;
    }

    private static float Area(Vector2 a, Vector2 b, Vector2 c) => Vector2.Cross(b - a, c - a);
}
