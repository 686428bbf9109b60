using System.Numerics;

namespace Engine;

internal sealed partial class ShapeMaker
{
    /// <summary>What lies low is drawn darker, as if the ground took its light. The ground itself is not.</summary>
    private const float OwnLight = 1.25f;

    /// <summary>
    /// A painted landscape. Its strokes lie over each other in their order: ways along a path of x and z, or spots
    /// where that has one point. With "rise" the land climbs below the stroke.
    /// </summary>
    private void MakeGround(Node node)
    {
        var bone = Bone(node.Name, node, isLeft);
        var size = node.Vector2("size", new Vector2(10));
        var step = node.Float("step", 1.5f);
        var color = palette.Find(node.Text("color", "leaf"), node);
        var marks = palette.Word("marks") is { } asked ? ReadMarks(asked, node) : ReadMarks(node) ?? (color.G > color.R ? GroundMarks.Blades : GroundMarks.Pebbles);
        var strokes = node.Children.ConvertAll(ReadStroke);
        var marksOf = new Dictionary<Color, GroundMarks> { [color] = marks };
        foreach (var stroke in strokes)
        {
            if (stroke.Color is { } paint)
                marksOf[paint] = stroke.Marks ?? (Family(paint) == Family(color) ? marks : Family(paint));
        }

        var (columns, rows) = ((int)MathF.Ceiling(size.X / step) + 1, (int)MathF.Ceiling(size.Y / step) + 1);
        var places = new Spot[columns * rows];
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                var isEdge = column == 0 || row == 0 || column == columns - 1 || row == rows - 1;
                var stray = isEdge ? Vector2.Zero : (new Vector2(Chance(column, row), Chance(row, column + 91)) - new Vector2(0.5f)) * step * 0.7f;
                var at = new Vector2(column / (columns - 1f) - 0.5f, row / (rows - 1f) - 0.5f) * size + stray;
                var height = Height(at);
                var slope = new Vector3(Height(at - Vector2.UnitX) - Height(at + Vector2.UnitX), 2, Height(at - Vector2.UnitY) - Height(at + Vector2.UnitY));
                var place = Place(bone, new Vector3(at.X, height, at.Y));
                var up = (Place(bone, new Vector3(at.X, height, at.Y) + slope) - place).Unit();
                places[row * columns + column] = new Spot(at, place, up);
            }
        }

        var made = new Dictionary<(Vector2 At, int Paint), int>();
        var paints = new List<Color>();
        var pieces = new List<(List<Spot> Spots, Color Color)>();
        var next = new List<(List<Spot> Spots, Color Color)>();
        for (var row = 1; row < rows; row++)
        {
            for (var column = 1; column < columns; column++)
            {
                var near = (row - 1) * columns + column;
                var far = near + columns;
                Piece(places[near - 1], places[near], places[far]);
                Piece(places[near - 1], places[far], places[far - 1]);
            }
        }

        void Piece(Spot a, Spot b, Spot c)
        {
            pieces.Clear();
            pieces.Add(([a, b, c], color));
            foreach (var stroke in strokes)
            {
                if (stroke.Color is not { } own || !stroke.Reaches(a.At, step * 2))
                    continue;
                next.Clear();
                foreach (var (spots, under) in pieces)
                {
                    var inner = spots;
                    var bands = Math.Clamp((int)(stroke.Soft / 1.6f), 1, 3);
                    for (var band = 1; band <= bands && inner.Count > 2; band++)
                    {
                        var bound = (band - (bands + 1) / 2f) / bands * Math.Min(stroke.Soft, 4) * 0.8f;
                        var (within, without) = Cut(inner, spot => stroke.Width / 2 - stroke.DistanceTo(spot.At) - bound + Wave(spot.At) * Math.Min(stroke.Width * 0.12f, 0.5f));
                        if (without.Count > 2)
                            next.Add((without, Color.Between(under, own, (band - 1f) / bands)));
                        inner = within;
                    }

                    // A mere breath of another colour, such as a ripple in sand, would look like torn paper.
                    if (inner.Count > 2)
                        next.Add((inner, stroke.Width < 1.5f && stroke.Soft > stroke.Width ? Color.Between(under, own, 0.4f) : own));
                }

                (pieces, next) = (next, pieces);
            }

            foreach (var (spots, paint) in pieces)
            {
                var number = paints.IndexOf(paint);
                if (number < 0)
                {
                    number = paints.Count;
                    paints.Add(paint);
                }

                if (Mark(spots, paint) is { } mark)
                {
                    Ring(spots, number, mark);
                    var tone = Chance((int)(spots[0].At.X * 31), (int)(spots[0].At.Y * 17)) > 0.4f ? 0.9f : 1.08f;
                    var shade = new Color(paint.R * tone, paint.G * tone, paint.B * tone);
                    var other = paints.IndexOf(shade);
                    if (other < 0)
                    {
                        other = paints.Count;
                        paints.Add(shade);
                    }

                    for (var i = 2; i < mark.Count; i++)
                        mesh.Triangle(Corner(mark[0], other), Corner(mark[i - 1], other), Corner(mark[i], other));
                    continue;
                }

                for (var i = 2; i < spots.Count; i++)
                    mesh.Triangle(Corner(spots[0], number), Corner(spots[i - 1], number), Corner(spots[i], number));
            }
        }

        // A blade or a pebble, flat on the ground.
        List<Spot>? Mark(List<Spot> spots, Color paint)
        {
            var middle = spots[0];
            for (var i = 1; i < spots.Count; i++)
                middle = Spot.Between(middle, spots[i], 1f / (i + 1));
            var (x, z) = ((int)MathF.Floor(middle.At.X * 13), (int)MathF.Floor(middle.At.Y * 13));
            var (across, along) = size.X > size.Y ? (middle.At.Y, middle.At.X) : (middle.At.X, middle.At.Y);
            if (Chance(x, z) > 0.45f || MathF.Abs(across) > 26 || MathF.Abs(along) > 45)
                return null;
            Vector2[] shape = [];
            switch (marksOf.GetValueOrDefault(paint, GroundMarks.None))
            {
                case GroundMarks.None:
                    return null;
                case GroundMarks.Blades:
                    shape = [new(-0.05f, -0.14f), new(0.05f, -0.15f), new(0.03f + 0.1f * (Chance(z, x) - 0.5f), 0.2f)];
                    break;
                case GroundMarks.Glints:
                    shape = [new(-0.3f, 0), new(0, -0.03f), new(0.3f, 0), new(0, 0.03f)];
                    break;
                case GroundMarks.Leaves:
                    shape = [new(-0.14f, 0), new(0, -0.07f), new(0.16f, 0.03f), new(0.01f, 0.07f)];
                    break;
                case GroundMarks.Shells:
                    shape = [new(-0.09f, 0.03f), new(-0.03f, -0.07f), new(0.03f, -0.07f), new(0.09f, 0.03f), new(0, 0.08f)];
                    break;
                case GroundMarks.Pebbles:
                    shape = [new(-0.13f, 0), new(-0.05f, -0.08f), new(0.08f, -0.07f), new(0.14f, 0.01f), new(0.04f, 0.08f)];
                    break;
            }

            var scale = 0.7f + Chance(x + 5, z) * 0.8f;
            var (a, b, c) = (spots[0], spots[1], spots[2]);
            var made = new List<Spot>();
            foreach (var corner in shape)
            {
                var at = middle.At + corner * scale;
                for (var i = 0; i < spots.Count; i++)
                {
                    var edge = spots[(i + 1) % spots.Count].At - spots[i].At;
                    var side = at - spots[i].At;
                    var turn = (b.At - a.At).X * (c.At - a.At).Y - (b.At - a.At).Y * (c.At - a.At).X;
                    if ((edge.X * side.Y - edge.Y * side.X) * MathF.Sign(turn) < 0.03f * edge.Length())
                        return null;
                }

                made.Add(On(a, b, c, at));
            }

            return made;
        }

        static Spot On(Spot a, Spot b, Spot c, Vector2 at)
        {
            var (ab, ac, ap) = (b.At - a.At, c.At - a.At, at - a.At);
            var whole = ab.X * ac.Y - ab.Y * ac.X;
            var (v, w) = ((ap.X * ac.Y - ap.Y * ac.X) / whole, (ab.X * ap.Y - ab.Y * ap.X) / whole);
            return new Spot(at, a.Place + (b.Place - a.Place) * v + (c.Place - a.Place) * w, (a.Up + (b.Up - a.Up) * v + (c.Up - a.Up) * w).Unit());
        }

        // What lies around a mark.
        void Ring(List<Spot> outer, int number, List<Spot> inner)
        {
            var middle = inner.Aggregate(Vector2.Zero, static (sum, s) => sum + s.At) / inner.Count;
            List<Spot> Sorted(List<Spot> spots) => [.. spots.OrderBy(s => MathF.Atan2(s.At.Y - middle.Y, s.At.X - middle.X))];
            var (o, n) = (Sorted(outer), Sorted(inner));
            static float Turn(Spot a, Spot b, Spot c) => (b.At.X - a.At.X) * (c.At.Y - a.At.Y) - (b.At.Y - a.At.Y) * (c.At.X - a.At.X);
            bool Faces(int side, int corner) => Turn(n[side % n.Count], n[(side + 1) % n.Count], o[corner % o.Count]) < 0;

            // Around the mark: first all of its sides that a corner faces, then the next corner.
            var first = Enumerable.Range(1, n.Count).First(i => Faces(i, 0) && !Faces(i - 1, 0));
            var (at, on) = (0, first);
            while (at < o.Count || on < first + n.Count)
            {
                if (on < first + n.Count && Faces(on, at))
                {
                    Add(n[on % n.Count], o[at % o.Count], n[(on + 1) % n.Count]);
                    on++;
                }
                else if (at < o.Count)
                {
                    Add(o[at % o.Count], o[(at + 1) % o.Count], n[on % n.Count]);
                    at++;
                }
                else
                {
                    break;
                }
            }

            void Add(Spot a, Spot b, Spot c)
            {
                var turn = (b.At.X - a.At.X) * (c.At.Y - a.At.Y) - (b.At.Y - a.At.Y) * (c.At.X - a.At.X);
                var whole = (outer[1].At.X - outer[0].At.X) * (outer[2].At.Y - outer[0].At.Y) - (outer[1].At.Y - outer[0].At.Y) * (outer[2].At.X - outer[0].At.X);
                if (turn * whole >= 0)
                    mesh.Triangle(Corner(a, number), Corner(b, number), Corner(c, number));
                else
                    mesh.Triangle(Corner(a, number), Corner(c, number), Corner(b, number));
            }
        }

        int Corner(Spot spot, int paint)
        {
            if (!made.TryGetValue((spot.At, paint), out var corner))
            {
                var light = OwnLight;
                corner = mesh.Corner(new MeshBuilder.Surface(spot.Place, spot.Up, bone), new Color(paints[paint].R * light, paints[paint].G * light, paints[paint].B * light));
                made[(spot.At, paint)] = corner;
            }

            return corner;
        }

        float Height(Vector2 point) => Paint(point).Height;

        (float Height, Color Color) Paint(Vector2 point)
        {
            var (height, paint) = (0f, color);
            foreach (var stroke in strokes)
            {
                var share = Math.Clamp((stroke.Width / 2 - stroke.DistanceTo(point)) / stroke.Soft + 0.5f, 0, 1);
                share *= share * (3 - 2 * share);
                height += stroke.Rise * share;
                if (stroke.Color is { } own)
                    paint = Color.Between(paint, own, share);
            }

            return (height, paint);
        }
    }

    /// <summary>What a colour is likely to be.</summary>
    private static GroundMarks Family(Color color)
    {
        var (least, most) = (MathF.Min(color.R, MathF.Min(color.G, color.B)), MathF.Max(color.R, MathF.Max(color.G, color.B)));
        if (color.B >= most && least < most * 0.65f)
            return GroundMarks.Glints;
        return color.G >= most ? GroundMarks.Blades : GroundMarks.Pebbles;
    }

    private static GroundMarks? ReadMarks(Node node) => node["marks"] is { } word ? ReadMarks(word, node) : null;

    private static GroundMarks ReadMarks(string word, Node asker) => Enum.TryParse<GroundMarks>(word, ignoreCase: true, out var marks) && !char.IsDigit(word[0])
        ? marks
        : throw asker.Error($"no ground has \"{word}\" as its marks");

    private Stroke ReadStroke(Node node)
    {
        if (node.Kind != "stroke")
            throw node.Error($"ground is painted in strokes, not in \"{node.Kind}\"");
        Check(node);
        var path = node.Text("path").Split('/').Select(p => p.Split(',') is [var x, var z] && TryNumber(x, out var right) && TryNumber(z, out var ahead)
            ? new Vector2(right, ahead)
            : throw node.Error($"\"{p}\" is no point of the ground")).ToArray();
        return new Stroke(
            path, node.Float("width", 4), Math.Max(node.Float("soft", 2), 0.01f), node.Float("rise"),
            node["color"] is { } color ? palette.Find(color, node) : null, ReadMarks(node));
    }

    /// <summary>Splits a piece of ground where a value changes its sign; the first part is where it is above 0.</summary>
    private static (List<Spot> Within, List<Spot> Without) Cut(List<Spot> spots, Func<Spot, float> value)
    {
        var (within, without) = (new List<Spot>(), new List<Spot>());
        var values = spots.ConvertAll(s => value(s));
        if (values.TrueForAll(v => v >= 0))
            return (spots, without);
        if (values.TrueForAll(v => v < 0))
            return (within, spots);
        if (values.Where((v, i) => v >= 0 != values[(i + 1) % values.Count] >= 0).Count() > 2)
            return values.Sum() >= 0 ? (spots, without) : (within, spots);
        for (var i = 0; i < spots.Count; i++)
        {
            var (here, there) = (values[i], values[(i + 1) % spots.Count]);
            (here >= 0 ? within : without).Add(spots[i]);
            if (here >= 0 == there >= 0)
                continue;

            // The same from both sides of an edge, or the ground would have cracks.
            var between = here >= 0
                ? Spot.Between(spots[i], spots[(i + 1) % spots.Count], here / (here - there))
                : Spot.Between(spots[(i + 1) % spots.Count], spots[i], there / (there - here));
            within.Add(between);
            without.Add(between);
        }

        return (within, without);
    }

    /// <summary>From -1 to 1, slowly changing from place to place.</summary>
    private static float Wave(Vector2 at)
    {
        var cell = at / 1.7f;
        var (x, z) = ((int)MathF.Floor(cell.X), (int)MathF.Floor(cell.Y));
        var (right, ahead) = (cell.X - x, cell.Y - z);
        var near = Chance(x, z) + (Chance(x + 1, z) - Chance(x, z)) * right;
        var far = Chance(x, z + 1) + (Chance(x + 1, z + 1) - Chance(x, z + 1)) * right;
        return (near + (far - near) * ahead) * 2 - 1;
    }

    private readonly record struct Spot(Vector2 At, Vector3 Place, Vector3 Up)
    {
        public static Spot Between(in Spot a, in Spot b, float share) =>
            new(Vector2.Lerp(a.At, b.At, share), Vector3.Lerp(a.Place, b.Place, share), Vector3.Lerp(a.Up, b.Up, share).Unit());
    }

    /// <summary>From 0 to 1, always the same for a place.</summary>
    private static float Chance(int x, int z)
    {
        var bits = (uint)(x * 374761393 + z * 668265263);
        bits = (bits ^ bits >> 13) * 1274126177;
        return (bits >> 8 & 0xffff) / 65535f;
    }

    private sealed record Stroke(Vector2[] Path, float Width, float Soft, float Rise, Color? Color, GroundMarks? Marks)
    {
        private readonly Vector2 low = Path.Aggregate(Vector2.Min) - new Vector2(Width / 2 + Soft + 1);
        private readonly Vector2 high = Path.Aggregate(Vector2.Max) + new Vector2(Width / 2 + Soft + 1);

        public bool Reaches(Vector2 point, float room) =>
            point.X > low.X - room && point.Y > low.Y - room && point.X < high.X + room && point.Y < high.Y + room;

        public float DistanceTo(Vector2 point)
        {
            var nearest = Vector2.Distance(point, Path[0]);
            for (var i = 1; i < Path.Length; i++)
            {
                var way = Path[i] - Path[i - 1];
                var share = Math.Clamp(Vector2.Dot(point - Path[i - 1], way) / Math.Max(way.LengthSquared(), 1e-6f), 0, 1);
                nearest = Math.Min(nearest, Vector2.Distance(point, Path[i - 1] + way * share));
            }

            return nearest;
        }
    }
}
