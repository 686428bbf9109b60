/*
 * Find first tries the straight line, then runs an A* search over the cells and drops the corners
 * that a straight walk can skip. The arrays are sized for one grid and reused between searches, so
 * an instance serves one grid and one search at a time.
 */
using System.Numerics;

namespace Engine;

/// <summary>Finds the shortest way over a grid and straightens it.</summary>
internal sealed class PathSearch(WalkGrid grid)
{
    private static readonly (int Column, int Row, float Length)[] neighbours =
    [
        (1, 0, 1), (-1, 0, 1), (0, 1, 1), (0, -1, 1),
        (1, 1, 1.41421f), (1, -1, 1.41421f), (-1, 1, 1.41421f), (-1, -1, 1.41421f),
    ];

    private readonly PriorityQueue<int, float> open = new();
    private readonly int[] cameFrom = new int[grid.CellCount];
    private readonly float[] lengths = new float[grid.CellCount];
    /// <summary>
    /// The round in which a cell was last reached. Entries of lengths and cameFrom count only where
    /// this equals the current round, which saves clearing them.
    /// </summary>
    private readonly int[] rounds = new int[grid.CellCount];
    private readonly List<Vector3> way = [];
    private int round;

    /// <summary>Adds the corners after the start, up to and with the goal.</summary>
    public bool Find(Vector3 start, Vector3 goal, List<Vector3> corners)
    {
        if (grid.IsOpen(start, goal))
        {
            corners.Add(goal);
            return true;
        }

        var from = grid.CellAt(start);
        var to = grid.CellAt(goal);
        if (!Search(from, to))
            return false;
        way.Clear();
        way.Add(goal);
        // Walks back from the goal, which is added as the exact point rather than its cell's
        // middle.
        for (var cell = cameFrom[to]; cell != from; cell = cameFrom[cell])
            way.Add(grid.Middle(cell));
        way.Reverse();

        var corner = start;
        for (var i = 0; i < way.Count - 1; i++)
        {
            // A point is kept only when the one after it cannot be reached straight from the last
            // corner.
            if (grid.IsOpen(corner, way[i + 1]))
                continue;
            corner = way[i];
            corners.Add(corner);
        }

        corners.Add(goal);
        return true;
    }

    private bool Search(int from, int to)
    {
        if (from == to)
        {
            cameFrom[to] = from;
            return true;
        }

        round++;
        open.Clear();
        open.Enqueue(from, 0);
        (rounds[from], lengths[from]) = (round, 0);
        while (open.TryDequeue(out var cell, out _))
        {
            if (cell == to)
                return true;
            foreach (var (column, row, step) in neighbours)
            {
                if (!grid.CanStep(cell, column, row, out var next))
                    continue;
                var length = lengths[cell] + step;
                // The small margin keeps rounding differences from queueing a cell again. A real
                // improvement queues it twice, since entries are not updated in place.
                if (rounds[next] == round && lengths[next] <= length + 1e-4f)
                    continue;
                (rounds[next], lengths[next], cameFrom[next]) = (round, length, cell);
                open.Enqueue(next, length + Estimate(next, to));
            }
        }

        return false;
    }

    private float Estimate(int from, int to)
    {
        var x = MathF.Abs(from % grid.Columns - to % grid.Columns);
        var z = MathF.Abs(from / grid.Columns - to / grid.Columns);
        // The length over open ground with diagonal steps: 3 across and 1 down gives 3.41421.
        return MathF.Max(x, z) + 0.41421f * MathF.Min(x, z);
    }
}
