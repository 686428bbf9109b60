using System.Numerics;

namespace Engine;

/// <summary>The ground in even cells: which are free to walk on, how high they lie and which hang together.</summary>
internal sealed class WalkGrid
{
    private const int MostCells = 250_000;
    private const float WalkerRadius = 0.3f;
    private const float WalkerHeight = 1.8f;

    /// <summary>What is lower can be stepped over.</summary>
    private const float Step = 0.2f;

    private readonly Vector2 corner;
    private readonly float[] heights;
    private readonly short[] blocks;
    private readonly int[] regions;
    private readonly Stack<int> toVisit = new();
    private bool areRegionsKnown;

    public WalkGrid(List<GroundCollider> grounds)
    {
        var from = new Vector2(float.MaxValue);
        var to = new Vector2(float.MinValue);
        foreach (var ground in grounds)
        {
            var (low, high) = ground.Extent();
            (from, to) = (Vector2.Min(from, low), Vector2.Max(to, high));
        }

        corner = from;
        var size = to - from;
        CellSize = MathF.Max(0.5f, MathF.Sqrt(size.X * size.Y / MostCells));
        Columns = (int)MathF.Ceiling(size.X / CellSize);
        Rows = (int)MathF.Ceiling(size.Y / CellSize);
        heights = new float[Columns * Rows];
        blocks = new short[Columns * Rows];
        regions = new int[Columns * Rows];
        for (var cell = 0; cell < heights.Length; cell++)
        {
            var middle = Middle(cell);
            heights[cell] = float.NaN;
            foreach (var ground in grounds)
            {
                if (ground.HeightAt(middle.X, middle.Z) is { } height && !(height <= heights[cell]))
                    heights[cell] = height;
            }
        }
    }

    public int Columns { get; }

    public int Rows { get; }

    public int CellCount => heights.Length;

    public float CellSize { get; }

    public bool IsFree(int cell) => blocks[cell] == 0 && !float.IsNaN(heights[cell]);

    /// <summary>The number of the connected area that a free cell belongs to.</summary>
    public int RegionOf(int cell)
    {
        if (!areRegionsKnown)
            FindRegions();
        return regions[cell];
    }

    public Vector3 Middle(int cell) => new(
        corner.X + (cell % Columns + 0.5f) * CellSize,
        float.IsNaN(heights[cell]) ? 0 : heights[cell],
        corner.Y + (cell / Columns + 0.5f) * CellSize);

    /// <summary>The cell that holds a place, or the outermost one next to it.</summary>
    public int CellAt(Vector3 place)
    {
        var (column, row) = Indexes(place);
        return (int)Math.Clamp(row, 0, Rows - 1) * Columns + (int)Math.Clamp(column, 0, Columns - 1);
    }

    /// <summary>The place in a free cell that is nearest to a point and that a walker can reach.</summary>
    public Vector3 Nearest(int cell, Vector3 point)
    {
        var middle = Middle(cell);
        var (column, row) = Indexes(point);
        var isWide = IsWide(cell);
        if (isWide && (int)MathF.Floor(column) == cell % Columns && (int)MathF.Floor(row) == cell / Columns)
            return point with { Y = middle.Y };

        // Only the middle is sure to be clear of the walls next door.
        var half = CellSize * (isWide ? 0.499f : 0.2f);
        return new Vector3(
            Math.Clamp(point.X, middle.X - half, middle.X + half), middle.Y,
            Math.Clamp(point.Z, middle.Z - half, middle.Z + half));
    }

    /// <summary>Blocks all cells in which a walker would touch the shape, and notes them down.</summary>
    public void Block(Collider shape, List<int> cells)
    {
        var reach = shape.Reach + WalkerRadius + CellSize;
        var first = CellAt(shape.Middle - new Vector3(reach, 0, reach));
        var last = CellAt(shape.Middle + new Vector3(reach, 0, reach));
        var clearance = WalkerRadius + CellSize / 4;
        for (var row = first / Columns; row <= last / Columns; row++)
        {
            for (var column = first % Columns; column <= last % Columns; column++)
            {
                var cell = row * Columns + column;
                if (float.IsNaN(heights[cell]))
                    continue;
                var onLine = Middle(cell);
                var nearest = shape.NearestToLine(ref onLine, heights[cell] + Step, heights[cell] + WalkerHeight);
                if (Vector3.DistanceSquared(nearest, onLine) >= clearance * clearance ||
                    nearest.Y < heights[cell] + Step - 0.01f)
                    continue;
                blocks[cell]++;
                cells.Add(cell);
            }
        }

        areRegionsKnown = false;
    }

    public void Unblock(List<int> cells)
    {
        foreach (var cell in cells)
            blocks[cell]--;
        cells.Clear();
        areRegionsKnown = false;
    }

    /// <summary>True when a walker gets from a free cell to a neighbour without cutting the corner of a blocked one.</summary>
    public bool CanStep(int cell, int columnStep, int rowStep, out int next)
    {
        next = cell;
        var column = cell % Columns + columnStep;
        var row = cell / Columns + rowStep;
        if (column < 0 || column >= Columns || row < 0 || row >= Rows)
            return false;
        next = row * Columns + column;
        return IsFree(next) && MathF.Abs(heights[next] - heights[cell]) <= 2 * CellSize &&
            (columnStep == 0 || rowStep == 0 || IsFree(cell + columnStep) && IsFree(cell + rowStep * Columns));
    }

    /// <summary>True when the straight way between two places leads over free cells only.</summary>
    public bool IsOpen(Vector3 from, Vector3 to)
    {
        var (x, z) = Indexes(from);
        var (endX, endZ) = Indexes(to);
        var (wayX, wayZ) = (endX - x, endZ - z);
        var (stepX, stepZ) = (MathF.Sign(wayX), MathF.Sign(wayZ));
        var (perX, nextX) = Crossings(x, wayX);
        var (perZ, nextZ) = Crossings(z, wayZ);
        var cell = CellAt(from);
        if (!IsFree(cell))
            return false;
        while (MathF.Min(nextX, nextZ) < 1)
        {
            // Through a corner, both neighbours must be free.
            var alongX = nextX <= nextZ + 1e-5f;
            var alongZ = nextZ <= nextX + 1e-5f;
            if (!CanStep(cell, alongX ? stepX : 0, alongZ ? stepZ : 0, out cell))
                return false;
            nextX += alongX ? perX : 0;
            nextZ += alongZ ? perZ : 0;
        }

        return true;
    }

    /// <summary>True when all cells around are free as well.</summary>
    private bool IsWide(int cell)
    {
        var (column, row) = (cell % Columns, cell / Columns);
        if (column == 0 || row == 0 || column == Columns - 1 || row == Rows - 1)
            return false;
        for (var z = -Columns; z <= Columns; z += Columns)
        {
            if (!IsFree(cell + z - 1) || !IsFree(cell + z) || !IsFree(cell + z + 1))
                return false;
        }

        return true;
    }

    /// <summary>The shares of the way between two cell borders and up to the first.</summary>
    private static (float Between, float First) Crossings(float index, float way)
    {
        if (way == 0)
            return (2, 2);
        var share = index - MathF.Floor(index);
        return (MathF.Abs(1 / way), (way > 0 ? 1 - share : share) / MathF.Abs(way));
    }

    private (float Column, float Row) Indexes(Vector3 place) =>
        ((place.X - corner.X) / CellSize, (place.Z - corner.Y) / CellSize);

    private void FindRegions()
    {
        areRegionsKnown = true;
        Array.Clear(regions);
        var region = 0;
        for (var start = 0; start < regions.Length; start++)
        {
            if (regions[start] != 0 || !IsFree(start))
                continue;
            regions[start] = ++region;
            toVisit.Push(start);
            while (toVisit.TryPop(out var cell))
            {
                Spread(cell, 1, 0);
                Spread(cell, -1, 0);
                Spread(cell, 0, 1);
                Spread(cell, 0, -1);
            }
        }

        void Spread(int cell, int columnStep, int rowStep)
        {
            if (!CanStep(cell, columnStep, rowStep, out var next) || regions[next] != 0)
                return;
            regions[next] = region;
            toVisit.Push(next);
        }
    }
}
