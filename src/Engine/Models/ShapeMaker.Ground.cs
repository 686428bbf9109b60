/*
 * Builds a painted landscape from a ground node and its strokes, and scatters small flat marks
 * over it. MakeGround reads the strokes in order, lets GroundMaker turn them into painted
 * triangles and walks these once: each adds its corners to the mesh, compares its edges with those
 * of earlier triangles to hang tufts where grass meets something else, and gets marks of its own.
 * Reading must go from top to bottom, because a stroke can reuse a path that one before it has
 * named. Chance derives the scatter from positions and indices, not from a random source.
 */
using System.Numerics;

namespace Engine;

internal sealed partial class ShapeMaker
{
    /// <summary>What lies low is drawn darker, as if the ground took its light. The ground itself is not.</summary>
    private const float OwnLight = 1.25f;

    /// <summary>Marks lie that far above the ground, on squares of that many metres.</summary>
    private const float MarkLift = 0.006f;
    private const float MarkRoom = 1.5f;
    /// <summary>
    /// Tufts of a fringe follow each other at 0.5 to 1.5 times this, so 0.8 to 2.4 metres apart.
    /// </summary>
    private const float FringeRoom = 1.6f;

    /// <summary>Nobody comes near enough to land beyond that to see what lies on it.</summary>
    private static readonly Vector2 marked = new(24, 56);

    /// <summary>
    /// Outlines around a mark's middle, before scaling. Marks are drawn as fans from the first
    /// point, so shapes should stay convex. Blades must stay triangles, as a fringe draws just
    /// three points of each. Kinds without an entry leave the ground bare.
    /// </summary>
    private static readonly Dictionary<GroundMarks, Vector2[][]> markShapes = new()
    {
        [GroundMarks.Blades] =
        [
            [new(-0.03f, -0.02f), new(0.03f, -0.02f), new(0.01f, 0.26f)],
            [new(-0.1f, 0), new(-0.05f, -0.02f), new(-0.15f, 0.17f)],
            [new(0.05f, -0.02f), new(0.1f, 0), new(0.17f, 0.15f)],
        ],
        [GroundMarks.Pebbles] = [[new(-0.14f, 0), new(-0.05f, -0.07f), new(0.09f, -0.06f), new(0.14f, 0.02f), new(0.03f, 0.07f)]],
        [GroundMarks.Leaves] = [[new(-0.15f, -0.02f), new(0.02f, -0.07f), new(0.17f, 0.04f), new(0, 0.07f)]],
        [GroundMarks.Shells] = [[new(-0.02f, -0.06f), new(0.02f, -0.06f), new(0.09f, 0.03f), new(0, 0.08f), new(-0.09f, 0.03f)]],
        [GroundMarks.Glints] = [[new(-0.5f, 0), new(0, -0.04f), new(0.4f, 0), new(0, 0.04f)]],
    };

    /// <summary>
    /// A painted landscape. Its strokes lie over each other in their order: ways along a path of x and z, or spots
    /// where that has one point. With "rise" the land climbs below the stroke.
    /// </summary>
    private void MakeGround(Node node)
    {
        var bone = Bone(node.Name, node, isLeft);
        var size = node.Vector2("size", new Vector2(10));
        Color? color = node["color"] == "none" ? null : palette.Find(node.Text("color", "leaf"), node);
        // The palette's word wins over the node's. Null means that neither asked, which ground
        // without a colour passes on so that its strokes can choose by their own colour.
        var asked = palette.Word("marks") is { } word ? ReadMarks(word, node) : ReadMarks(node);
        var marks = asked ?? (color?.G > color?.R ? GroundMarks.Blades : GroundMarks.Pebbles);
        var ways = new Dictionary<string, Vector2[]>();
        var maker = new GroundMaker(color, marks, node.Children.ConvertAll(line => ReadStroke(line, ways, color, color is null ? asked : marks)));
        // Triangles share a corner where both spot and colour agree. Where two colours meet, the
        // spot gets a corner for each, so the border stays sharp.
        var corners = new Dictionary<(int Spot, Color Color), int>();
        var edges = new Dictionary<(int From, int To), GroundMaker.Paint>();
        foreach (var (a, b, c, number) in maker.Make(size))
        {
            var paint = maker.Paints[number];
            AddFringe(a, b, paint);
            AddFringe(b, c, paint);
            AddFringe(c, a, paint);
            mesh.Triangle(Corner(a, paint.Color), Corner(b, paint.Color), Corner(c, paint.Color));
            AddMarks(maker.Spots[a], maker.Spots[b], maker.Spots[c], paint);
        }

        int Corner(int spot, Color paint)
        {
            if (!corners.TryGetValue((spot, paint), out var corner))
                corners[(spot, paint)] = corner = Place(maker.Spots[spot].At, maker.Spots[spot].Height, paint);
            return corner;
        }

        int Place(Vector2 at, float height, Color paint)
        {
            var point = new Vector3(at.X, height, at.Y);
            var place = this.Place(bone, point);
            // Taken as the difference of two placed points, so that the direction turns with the
            // bone but leaves out its position.
            var up = (this.Place(bone, point + maker.Up(at)) - place).Unit();
            return mesh.Corner(new MeshBuilder.Surface(place, up, bone), new Color(paint.R * OwnLight, paint.G * OwnLight, paint.B * OwnLight));
        }

        // Grass hangs over the edge of whatever lies beside it.
        void AddFringe(int from, int to, GroundMaker.Paint paint)
        {
            // Neighbours wound alike run along their shared edge in opposite directions: the first
            // stores it, the second finds it reversed and takes it out. Edges at the rim of the
            // land find no partner and get no fringe.
            if (!edges.Remove((to, from), out var other))
            {
                edges[(from, to)] = paint;
                return;
            }

            if (paint.Marks == GroundMarks.Blades == (other.Marks == GroundMarks.Blades))
                return;
            // From here on, edge and paint are those of the grassy triangle; only so does the
            // perpendicular below point away from the grass.
            if (paint.Marks != GroundMarks.Blades)
                (from, to, paint) = (to, from, other);
            var (start, end) = (maker.Spots[from], maker.Spots[to]);
            var along = end.At - start.At;
            var length = along.Length();
            var outwards = new Vector2(along.Y, -along.X) / length;
            for (var way = FringeRoom * Chance((int)(start.At.X * 31), (int)(start.At.Y * 31)); way < length; way += FringeRoom * (0.5f + Chance((int)(way * 57), from)))
            {
                var middle = Vector2.Lerp(start.At, end.At, way / length);
                if (!IsMarked(middle, size))
                    break;
                var height = start.Height + (end.Height - start.Height) * way / length + MarkLift;
                var (side, scale) = (along / length, 1.1f + Chance((int)(way * 37), to) * 0.7f);
                foreach (var shape in markShapes[GroundMarks.Blades])
                {
                    // Tufts lie flat across the border: before scaling, roots start up to 0.05
                    // inside the grass and the longest tip reaches 0.23 beyond it.
                    var places = Array.ConvertAll(shape, point => Place(middle + (side * point.X * 2.4f + outwards * (point.Y - 0.03f)) * scale, height, paint.Color));
                    mesh.Mark(places[0], places[1], places[2]);
                }
            }
        }

        // What lies on one triangle, where that is even.
        void AddMarks(GroundMaker.Spot a, GroundMaker.Spot b, GroundMaker.Spot c, GroundMaker.Paint under)
        {
            // A mark has all its corners at a's height, so on a slope it would sink in on one side
            // and float on the other.
            if (!markShapes.TryGetValue(under.Marks, out var shapes) || MathF.Abs(a.Height - b.Height) + MathF.Abs(a.Height - c.Height) > 0.02f)
                return;
            var (low, high) = (Vector2.Min(Vector2.Min(a.At, b.At), c.At) / MarkRoom, Vector2.Max(Vector2.Max(a.At, b.At), c.At) / MarkRoom);
            for (var x = (int)MathF.Floor(low.X); x <= high.X; x++)
            {
                for (var z = (int)MathF.Floor(low.Y); z <= high.Y; z++)
                {
                    // Each square has one candidate, placed by the square's numbers alone.
                    // Triangles that overlap a square thus agree on it, and only one that holds it
                    // draws it. Square (2, -1) has its candidate at x from 3 to 4.5 and z from
                    // -1.5 to 0.
                    var middle = new Vector2(x + Chance(x, z), z + Chance(z, x + 91)) * MarkRoom;
                    if (Chance(x + 5, z) > 0.6f || !IsMarked(middle, size) || !IsWithin(a.At, b.At) || !IsWithin(b.At, c.At) || !IsWithin(c.At, a.At))
                        continue;
                    var scale = 0.75f + Chance(x, z + 7) * 0.6f;
                    var tone = Chance(z, x) > 0.4f ? 0.9f : 1.08f;
                    var paint = new Color(under.Color.R * tone, under.Color.G * tone, under.Color.B * tone);
                    foreach (var shape in shapes)
                    {
                        var places = Array.ConvertAll(shape, point => Place(middle + point * scale, a.Height + MarkLift, paint));
                        for (var i = 2; i < places.Length; i++)
                            mesh.Mark(places[0], places[i - 1], places[i]);
                    }

                    bool IsWithin(Vector2 from, Vector2 to) => Vector2.Cross(to - from, middle - from) > 0;
                }
            }
        }
    }

    /// <summary>
    /// The longer side counts as the land's length: on land of 120 by 60, marks reach 56 from the
    /// middle along x and 24 along z.
    /// </summary>
    private static bool IsMarked(Vector2 place, Vector2 size)
    {
        var (across, along) = size.X > size.Y ? (place.Y, place.X) : (place.X, place.Y);
        return MathF.Abs(across) < marked.X && MathF.Abs(along) < marked.Y;
    }

    /// <summary>What a colour is likely to be.</summary>
    private static GroundMarks Family(Color color)
    {
        var (least, most) = (MathF.Min(color.R, MathF.Min(color.G, color.B)), MathF.Max(color.R, MathF.Max(color.G, color.B)));
        // Blue has to be strong as well as highest: (0.2, 0.4, 0.6) gives glints, the paler (0.6,
        // 0.7, 0.8) gives pebbles.
        if (color.B >= most && least < most * 0.65f)
            return GroundMarks.Glints;
        return color.G >= most ? GroundMarks.Blades : GroundMarks.Pebbles;
    }

    private static GroundMarks? ReadMarks(Node node) => node["marks"] is { } word ? ReadMarks(word, node) : null;

    /// <summary>
    /// Enum.TryParse takes numerals as well as names, hence the look at the first character. It
    /// fails on an empty word, so word[0] is not read then.
    /// </summary>
    private static GroundMarks ReadMarks(string word, Node asker) => Enum.TryParse<GroundMarks>(word, ignoreCase: true, out var marks) && !char.IsDigit(word[0])
        ? marks
        : throw asker.Error($"no ground has \"{word}\" as its marks");

    /// <param name="ways">The paths of strokes before it that have a name.</param>
    private GroundStroke ReadStroke(Node node, Dictionary<string, Vector2[]> ways, Color? ground, GroundMarks? marksOfGround)
    {
        if (node.Kind != "stroke")
            throw node.Error($"ground is painted in strokes, not in \"{node.Kind}\"");
        Check(node);
        var path = ways.GetValueOrDefault(node.Text("path")) ?? [.. node.Text("path").Split('/').Select(p =>
            p.Split(',') is [var x, var z] && TryNumber(x, out var right) && TryNumber(z, out var ahead)
                ? new Vector2(right, ahead)
                : throw node.Error($"\"{p}\" is no point of the ground"))];
        // Kept before any rounding, so that a later stroke can follow the same path with its own
        // softness.
        if (node["as"] is { } way)
            ways[way] = path;
        Color? color = node["color"] is { } name ? palette.Find(name, node) : null;
        // A stroke of another family than the ground brings its own marks: strong blue on green
        // gives glints. Another green keeps the ground's marks, even where these were set to
        // leaves.
        var suggested = color is { } own && (ground is not { } other || Family(own) != Family(other)) ? Family(own) : marksOfGround;
        // The stroke's own word goes first. On ground without a colour, a word for the whole
        // ground still goes before the stroke's colour.
        var marks = ReadMarks(node) ?? (ground is null ? marksOfGround : null) ?? suggested ?? GroundMarks.None;
        var (soft, rise) = (Math.Max(node.Float("soft", 2), 0.01f), node.Float("rise"));

        // What was built has corners.
        return new GroundStroke(soft > 1 && rise == 0 ? GroundStroke.Round(path) : path, node.Float("width", 4), soft, rise, color, marks);
    }

    /// <summary>From 0 to 1, always the same for a place.</summary>
    private static float Chance(int x, int z)
    {
        // The products may leave the range of int and wrap around, which the mixing relies on;
        // checked arithmetic would throw. Callers swap or shift the arguments to get different
        // numbers for one place.
        var bits = (uint)(x * 374761393 + z * 668265263);
        bits = (bits ^ bits >> 13) * 1274126177;
        return (bits >> 8 & 0xffff) / 65535f;
    }
}
