using System.Numerics;

namespace Engine;

/// <summary>
/// Cuts a painted ground into pieces of one colour: large ones where it is even, small ones along bent edges and on
/// slopes. Whoever cuts an edge writes it down, and the pieces on both of its sides take over all that was cut there:
/// so there are no cracks, however different their sizes are.
/// </summary>
/// <param name="color">None leaves nothing but the strokes.</param>
internal sealed class GroundMaker(Color? color, GroundMarks marks, IReadOnlyList<GroundStroke> strokes)
{
    /// <summary>The sides of the largest and of the smallest squares.</summary>
    private const float Largest = 8;
    private const float Smallest = 0.45f;

    /// <summary>How far an edge may lie from its true line, and the land from its true height.</summary>
    private const float Slack = 0.07f;
    private const float HeightSlack = 0.2f;

    /// <summary>Beside the way that players take, both may be more with each metre.</summary>
    private const float Ease = 0.15f;
    private const float NearWay = 12;

    /// <summary>What lies that near to an edge lies on it.</summary>
    private const float Touch = 0.02f;

    private readonly GroundStroke[] hills = [.. strokes.Where(static s => s.Rise != 0)];
    private readonly List<Spot> spots = [];
    private readonly Dictionary<(int, int), int> cuts = [];
    private readonly List<(List<int> Corners, int Paint)> pieces = [];
    private readonly List<Paint> paints = [];
    private readonly Dictionary<Paint, int> numbers = [];
    private bool isWide;

    public IReadOnlyList<Spot> Spots => spots;

    /// <summary>The colours and marks that triangles name by their numbers.</summary>
    public IReadOnlyList<Paint> Paints => paints;

    /// <summary>Makes a ground that lies around the middle.</summary>
    public List<Triangle> Make(Vector2 size)
    {
        isWide = size.X > size.Y;
        var (columns, rows) = ((int)MathF.Ceiling(size.X / Largest), (int)MathF.Ceiling(size.Y / Largest));
        var corners = new int[columns + 1, rows + 1];
        for (var column = 0; column <= columns; column++)
        {
            for (var row = 0; row <= rows; row++)
                corners[column, row] = Add(new Vector2((float)column / columns - 0.5f, (float)row / rows - 0.5f) * size);
        }

        var squares = new List<(int[] Corners, GroundStroke[] Near)>();
        for (var column = 0; column < columns; column++)
        {
            for (var row = 0; row < rows; row++)
                Divide([corners[column, row], corners[column + 1, row], corners[column + 1, row + 1], corners[column, row + 1]], [.. strokes], squares);
        }

        foreach (var (square, near) in squares)
            Cover([.. square], near, default, 0, null);
        var triangles = new List<Triangle>();
        foreach (var (outline, paint) in pieces)
            Split(WithCuts(outline), paint, triangles);
        new GroundThinner(spots, triangles).Thin(at => (Slack * EaseAt(at), HeightSlack * EaseAt(at)));
        return triangles;
    }

    /// <summary>What points away from the ground at a place.</summary>
    public Vector3 Up(Vector2 at) => hills.Length == 0 ? Vector3.UnitY : new Vector3(
        Height(at - Vector2.UnitX) - Height(at + Vector2.UnitX), 2, Height(at - Vector2.UnitY) - Height(at + Vector2.UnitY)).Unit();

    /// <summary>Halves a square until all edges in it are as good as straight, and the land as good as even.</summary>
    private void Divide(int[] square, GroundStroke[] near, List<(int[] Corners, GroundStroke[] Near)> squares)
    {
        var (low, high) = (spots[square[0]].At, spots[square[2]].At);
        var middle = (low + high) / 2;
        var reach = Vector2.Distance(low, high) / 2;
        near = Array.FindAll(near, s => s.Reaches(middle, reach));
        if (high.X - low.X < Smallest * 2 || !IsBent(square, middle, reach, near))
        {
            squares.Add((square, near));
            return;
        }

        var center = Add(middle);
        var sides = new int[4];
        for (var i = 0; i < 4; i++)
        {
            var (from, to) = (square[i], square[(i + 1) % 4]);
            if (!cuts.TryGetValue(Key(from, to), out sides[i]))
                cuts[Key(from, to)] = sides[i] = Add((spots[from].At + spots[to].At) / 2);
        }

        Divide([square[0], sides[0], center, sides[3]], near, squares);
        Divide([sides[0], square[1], sides[1], center], near, squares);
        Divide([center, sides[1], square[2], sides[2]], near, squares);
        Divide([sides[3], center, sides[2], square[3]], near, squares);
    }

    private bool IsBent(int[] square, Vector2 middle, float reach, GroundStroke[] near)
    {
        var ease = EaseAt(middle);
        if (Array.Exists(near, static s => s.Rise != 0) && Bends(Height, HeightSlack * ease))
            return true;
        foreach (var stroke in near)
        {
            // The smaller ones could lie between all places that are looked at.
            var isSmall = stroke.Width < reach;
            if (stroke.Rise != 0 && isSmall)
                return true;
            if (stroke.Color is null)
                continue;
            var depth = stroke.Depth(middle);
            for (var step = 0; step < stroke.Steps; step++)
            {
                if (MathF.Abs(depth - stroke.Edge(step)) < reach + Slack)
                {
                    if (isSmall || Bends(stroke.Depth, Slack * ease))
                        return true;
                    break;
                }
            }
        }

        return false;

        // Whether something between the corners isn't what they let expect.
        bool Bends(Func<Vector2, float> value, float slack)
        {
            var (a, b, c, d) = (spots[square[0]].At, spots[square[1]].At, spots[square[2]].At, spots[square[3]].At);
            var (atA, atB, atC, atD) = (value(a), value(b), value(c), value(d));
            return IsOff(middle, (atA + atB + atC + atD) / 4) || IsOff((a + b) / 2, (atA + atB) / 2) || IsOff((b + c) / 2, (atB + atC) / 2)
                || IsOff((c + d) / 2, (atC + atD) / 2) || IsOff((d + a) / 2, (atD + atA) / 2);

            bool IsOff(Vector2 at, float expected) => MathF.Abs(value(at) - expected) > slack;
        }
    }

    private float EaseAt(Vector2 at) => 1 + Math.Max(MathF.Abs(isWide ? at.Y : at.X) - NearWay, 0) * Ease;

    /// <summary>Cuts a piece along the strokes, from the uppermost down to one that covers all below it.</summary>
    /// <param name="above">The colour that it has so far, and how much of one that is.</param>
    private void Cover(List<int> corners, ReadOnlySpan<GroundStroke> near, Color above, float cover, GroundMarks? marksAbove)
    {
        for (; near.Length > 0 && cover < 0.99f; near = near[..^1])
        {
            var stroke = near[^1];
            if (stroke.Color is not { } own)
                continue;
            corners = WithCuts(corners);
            if (corners.TrueForAll(c => stroke.Depth(spots[c].At) <= stroke.Edge(0) + Touch))
                continue;
            var inner = corners;
            var parts = new List<List<int>>();
            for (var step = 0; step < stroke.Steps && inner.Count > 2; step++)
            {
                if (Cut(inner, stroke, stroke.Edge(step)) is not var (within, without))
                {
                    // The edge comes back: each part of the piece has it once.
                    var middle = AddMiddle(corners);
                    for (var i = 0; i < corners.Count; i++)
                        Cover([middle, corners[i], corners[(i + 1) % corners.Count]], near, above, cover, marksAbove);
                    return;
                }

                parts.Add(without);
                inner = within;
            }

            parts.Add(inner);
            for (var part = 0; part < parts.Count; part++)
            {
                var share = part == 0 ? 0 : stroke.Cover(part - 1) * (1 - cover);
                if (parts[part].Count > 2)
                    Cover(parts[part], near[..^1], Mix(above, own, share), cover + share, marksAbove ?? (share >= 0.5f ? stroke.Marks : null));
            }

            return;
        }

        if (color is null && cover < 0.5f)
            return;
        var paint = new Paint(color is { } below ? Mix(above, below, 1 - cover) : Mix(default, above, 1 / cover), marksAbove ?? marks);
        if (!numbers.TryGetValue(paint, out var number))
        {
            numbers[paint] = number = paints.Count;
            paints.Add(paint);
        }

        pieces.Add((corners, number));
    }

    private static Color Mix(Color above, Color below, float share) =>
        new(above.R + below.R * share, above.G + below.G * share, above.B + below.B * share);

    /// <summary>Splits a piece along an edge of a stroke. None where that goes through it more than once.</summary>
    private (List<int> Within, List<int> Without)? Cut(List<int> piece, GroundStroke stroke, float edge)
    {
        var sides = piece.ConvertAll(c => stroke.Depth(spots[c].At) - edge is var depth && MathF.Abs(depth) < Touch ? 0 : depth);
        if (sides.TrueForAll(static s => s >= 0))
            return (piece, []);
        if (sides.TrueForAll(static s => s <= 0))
            return ([], piece);
        if (CountTurns(sides) > 2)
            return null;
        var (within, without) = (new List<int>(), new List<int>());
        for (var i = 0; i < piece.Count; i++)
        {
            var (here, there) = (sides[i], sides[(i + 1) % piece.Count]);
            if (here >= 0)
                within.Add(piece[i]);
            if (here <= 0)
                without.Add(piece[i]);
            if (here * there >= 0)
                continue;
            var (from, to) = (spots[piece[i]], spots[piece[(i + 1) % piece.Count]]);
            var share = here / (here - there);
            var off = stroke.Depth(Vector2.Lerp(from.At, to.At, share)) - edge;

            // Once more from there, for between two places a depth doesn't grow evenly.
            share = off * here > 0 ? share + (1 - share) * off / (off - there) : share * here / (here - off);
            var between = spots.Count;
            spots.Add(new Spot(Vector2.Lerp(from.At, to.At, share), from.Height + (to.Height - from.Height) * share));
            cuts[Key(piece[i], piece[(i + 1) % piece.Count])] = between;
            within.Add(between);
            without.Add(between);
        }

        return (within, without);
    }

    /// <summary>How often an edge goes in or out. Of corners on it, only the one remains 0 at which it does.</summary>
    private static int CountTurns(List<float> sides)
    {
        var turns = 0;
        var first = sides.FindIndex(static s => s != 0);
        var last = sides[first];
        for (var i = 1; i <= sides.Count; i++)
        {
            var here = (first + i) % sides.Count;
            if (sides[here] == 0)
            {
                var next = here;
                while (sides[next] == 0)
                    next = (next + 1) % sides.Count;
                if (sides[next] * last < 0)
                {
                    turns++;
                    last = sides[next];
                    continue;
                }

                sides[here] = last;
            }
            else if (sides[here] * last < 0)
            {
                turns++;
            }

            last = sides[here];
        }

        return turns;
    }

    /// <summary>The corners of a piece and all that its edges were cut at since.</summary>
    private List<int> WithCuts(List<int> corners)
    {
        var all = new List<int>(corners.Count + 2);
        for (var i = 0; i < corners.Count; i++)
        {
            all.Add(corners[i]);
            AddCuts(corners[i], corners[(i + 1) % corners.Count]);
        }

        return all;

        void AddCuts(int from, int to)
        {
            if (!cuts.TryGetValue(Key(from, to), out var between))
                return;
            AddCuts(from, between);
            all.Add(between);
            AddCuts(between, to);
        }
    }

    /// <summary>Makes triangles of a piece, as few as possible and none of them flat.</summary>
    private void Split(List<int> corners, int paint, List<Triangle> triangles)
    {
        for (var first = 0; first < corners.Count; first++)
        {
            var isFlat = false;
            for (var i = 1; i < corners.Count - 1 && !isFlat; i++)
                isFlat = IsFlat(At(first), At(first + i), At(first + i + 1));
            if (isFlat)
                continue;
            for (var i = 1; i < corners.Count - 1; i++)
                triangles.Add(new Triangle(At(first), At(first + i), At(first + i + 1), paint));
            return;
        }

        var middle = AddMiddle(corners);
        for (var i = 0; i < corners.Count; i++)
            triangles.Add(new Triangle(middle, At(i), At(i + 1), paint));

        int At(int corner) => corners[corner % corners.Count];
    }

    private static (int, int) Key(int from, int to) => from < to ? (from, to) : (to, from);

    private bool IsFlat(int a, int b, int c) => Vector2.Cross(spots[b].At - spots[a].At, spots[c].At - spots[a].At) < 1e-4f;

    private int Add(Vector2 at)
    {
        spots.Add(new Spot(at, Height(at)));
        return spots.Count - 1;
    }

    private int AddMiddle(List<int> corners)
    {
        var sum = corners.Aggregate((At: Vector2.Zero, Height: 0f), (sum, c) => (sum.At + spots[c].At, sum.Height + spots[c].Height));
        spots.Add(new Spot(sum.At / corners.Count, sum.Height / corners.Count));
        return spots.Count - 1;
    }

    private float Height(Vector2 at)
    {
        var height = 0f;
        foreach (var hill in hills)
            height += hill.Height(at);
        return height;
    }

    public readonly record struct Spot(Vector2 At, float Height);

    public readonly record struct Paint(Color Color, GroundMarks Marks);

    /// <param name="Paint">One of the paints.</param>
    public readonly record struct Triangle(int A, int B, int C, int Paint);
}
