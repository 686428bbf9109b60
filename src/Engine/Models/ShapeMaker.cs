/*
 * Builds one shape node at a time into the shared mesh. Make checks the node's attributes, sets
 * the palette, side, mirroring and placement fields, then runs one builder for each copy; the
 * builders read those fields, so they rely on Make having set them. Ball, box, loft and tube
 * describe cross-sections as loops and hand them to Join, while a hoop writes its corners and
 * quads itself. Bone turns a name into an index for the current side, and Place carries a point
 * through placement, mirroring, Frame and the bone's rest pose.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Turns the shape lines of a model file into triangles on the bones of one figure.</summary>
internal sealed partial class ShapeMaker(Skeleton skeleton, MeshBuilder mesh)
{
    /// <summary>How far along the surface patches lie above what they are painted on.</summary>
    private const float PatchLift = 0.004f;

    /// <summary>
    /// The narrowest cut edge of a box, in metres, where a model stands within a larger one: nobody comes near enough to see
    /// narrower ones there, and they take five times as many triangles.
    /// </summary>
    private const float NarrowestEdge = 0.035f;

    /// <summary>What each kind of shape can be told, besides what all can.</summary>
    private static readonly Dictionary<string, string[]> attributes = new()
    {
        ["ball"] = ["size", "taper", "sides", "rings"],
        ["box"] = ["size", "top", "soft"],
        ["loft"] = ["sides", "square", "soft", "open", "blend", "bind"],
        ["tube"] = ["path", "r", "flat", "sides", "round"],
        ["blade"] = ["outline", "mirror", "scale", "thick", "bevel", "edge"],
        ["hoop"] = ["size", "r", "sides", "tall"],
        ["ring"] = ["x", "z", "tilt", "lean", "bind", "bow"],
        ["ground"] = ["size", "marks"],
        ["stroke"] = ["path", "width", "soft", "rise", "marks"],
        ["patch"] = ["on", "size", "outline", "mirror", "scale", "layer", "from", "sides"],
    };

    /// <summary>
    /// Triangle ranges of the shapes given an "as" name, kept per side. A later copy with the same
    /// name and side replaces the earlier range.
    /// </summary>
    private readonly Dictionary<(string Name, bool IsLeft), Range> surfaces = [];

    /// <summary>Where the line being made stands: its colours, its side and the part's own place and size.</summary>
    private Palette palette = null!;
    /// <summary>
    /// Chooses the bone of a pair and the side under which a surface is kept. It is separate from
    /// isMirrored, since a flipped copy on a left bone is not mirrored.
    /// </summary>
    private bool isLeft;
    private bool isMirrored;
    private Matrix4x4 placement;

    /// <summary>Where the whole model that is being made stands within a larger one; its halves mirror each other there.</summary>
    public Matrix4x4 Frame { get; set; } = Matrix4x4.Identity;

    /// <summary>
    /// Rings and strokes have attribute lists but are refused here: Make would pass either on to
    /// MakeHoop, its default case.
    /// </summary>
    public static bool IsShape(string kind) => kind is not ("ring" or "stroke") && attributes.ContainsKey(kind);

    /// <param name="colors">What the shape's colour names mean.</param>
    /// <param name="sides">"right", "left" or "both", for shapes on one bone of a pair.</param>
    /// <param name="partPlacement">From the part's own surroundings into those of the bone.</param>
    public void Make(Node node, Palette colors, string sides, Matrix4x4 partPlacement)
    {
        Check(node);
        palette = colors;
        // With row vectors the left matrix acts first: the shape turns about its own origin, then
        // moves by "at", then follows the part. Swapping the factors would swing "at" around with
        // the turn.
        var local = Matrix4x4.CreateFromQuaternion(Turn.FromDegrees(node.Vector3("turn")))
            * Matrix4x4.CreateTranslation(node.Vector3("at"));
        placement = local * partPlacement;
        var isPair = skeleton.IsPair(node.Name);
        // On a pair, anything but "both" or "left" means the right side. On a single bone the
        // argument is ignored and there is one pass.
        bool[] passes = isPair ? sides == "both" ? [false, true] : [sides == "left"] : [false];
        bool[] flips = node.Bool("both") ? [false, true] : [false];
        foreach (var (left, flip) in passes.SelectMany(l => flips.Select(f => (l, f))))
        {
            // On a bone of its own the second copy counts as the left one, and may reach over to the left arm or leg.
            isLeft = left || flip && !isPair;
            // Left bones mirror the right ones, and a flip mirrors once more, so the two cancel:
            // left with flip is built unmirrored, right with flip is mirrored.
            isMirrored = left != flip;
            // Taken before building, so that what this copy adds can be told from what the mesh
            // already holds.
            var firstCorner = mesh.CornerCount;
            var firstTriangle = mesh.TriangleCount;
            if (node.Kind == "patch")
            {
                MakePatch(node);
                continue;
            }

            if (node.Kind == "ground")
            {
                MakeGround(node);
                continue;
            }

            switch (node.Kind)
            {
                case "ball":
                    MakeBall(node);
                    break;
                case "box":
                    MakeBox(node);
                    break;
                case "loft":
                    MakeLoft(node);
                    break;
                case "tube":
                    MakeTube(node);
                    break;
                case "blade":
                    MakeBlade(node);
                    break;
                // Reached by "hoop" and by any other kind that got this far, so callers should ask
                // IsShape first.
                default:
                    MakeHoop(node);
                    break;
            }

            mesh.Close(firstCorner, firstTriangle);
            if (node.Kind is "ball" or "box")
                mesh.Fill(firstTriangle, Bone(node.Name, node, isLeft));
            // Read after Close and Fill, so the range covers triangles they may add; its end is
            // exclusive. Patches and grounds have left the loop body by now and are never
            // recorded.
            if (node["as"] is { } surface)
                surfaces[(surface, isLeft)] = firstTriangle..mesh.TriangleCount;
        }
    }

    /// <summary>The bone of a name on the side being made.</summary>
    public int Bone(string name, Node asker, bool onLeft)
    {
        // A skeleton without bones, such as Skeleton.None, takes index 0 for every name; its Place
        // ignores the index and only scales by Unit.
        if (skeleton.Bones.Count == 0)
            return 0;
        // The exact name wins over the side: "armL" is found even while the right side is made,
        // whereas "arm" becomes "armL" or "armR".
        if (skeleton.TryFind(name, out var bone) || skeleton.TryFind(name + (onLeft ? 'L' : 'R'), out bone))
            return bone;
        throw asker.Error($"the rig has no bone \"{name}\"");
    }

    /// <summary>
    /// Rejects attributes the kind does not know, so a misspelt one stops with an error instead of
    /// being silently ignored. A new attribute must therefore be added to the table as well as read
    /// in its builder.
    /// </summary>
    private static void Check(Node node)
    {
        foreach (var (key, _) in node.Attributes)
        {
            if (key is not ("at" or "turn" or "color" or "side" or "both" or "as") && !attributes[node.Kind].Contains(key))
                throw node.Error($"a {node.Kind} has no \"{key}\"");
        }
    }

    private Vector3 Place(int bone, Vector3 point)
    {
        // Mirroring comes after the placement, so "at" and "turn" are mirrored too: a centre at X
        // 0.3 goes to -0.3. It comes before Frame, so the halves mirror about the model's own
        // middle and not that of the larger one.
        var local = Vector3.Transform(point, placement);
        return skeleton.Place(bone, Vector3.Transform(isMirrored ? local with { X = -local.X } : local, Frame));
    }

    /// <summary>
    /// The length a unit step along X gets. Turning does not change it, but where a matrix scales
    /// unevenly only its X scale counts.
    /// </summary>
    private static float Stretch(in Matrix4x4 matrix) => new Vector3(matrix.M11, matrix.M12, matrix.M13).Length();

    private Color[] Colors(Node node, int count)
    {
        // The last name serves all remaining places: "main/trim" for four gives main, trim, trim,
        // trim. Surplus names are not looked up.
        var names = node.Text("color", "main").Split('/');
        var colors = new Color[count];
        for (var i = 0; i < count; i++)
            colors[i] = palette.Find(names[Math.Min(i, names.Length - 1)], node);
        return colors;
    }

    private void MakeBall(Node node)
    {
        var bone = Bone(node.Name, node, isLeft);
        var size = node.Vector3("size", new Vector3(0.1f)) / 2;
        var taper = node.Float("taper");
        var sides = node.Int("sides", 8);
        // Half as many rings as sides, but at least three: 8 sides give 4 rings, 4 sides give 3.
        var rings = node.Int("rings", Math.Max(3, sides / 2));
        var colors = Colors(node, rings);
        var loops = new List<Loop>();
        for (var i = 0; i <= rings; i++)
        {
            // Runs from the bottom pole to the top one, so rings + 1 loops bound the coloured
            // bands, and the last loop repeats the last colour.
            var angle = MathF.PI * i / rings;
            var height = -MathF.Cos(angle);
            // Taper leaves the middle as it is, narrows the upper half and widens the lower: with
            // 0.5, the factor is about 0.65 at height 0.71 and 1.35 at -0.71.
            var width = MathF.Sin(angle) * (1 - taper * height);
            loops.Add(new Loop(
                bone, new Vector3(0, height * size.Y, 0), new Vector3(width * size.X, 0, 0),
                new Vector3(0, 0, width * size.Z), colors[Math.Min(i, rings - 1)]));
        }

        Join(loops, sides, false);
    }

    private void MakeBox(Node node)
    {
        var bone = Bone(node.Name, node, isLeft);
        var size = node.Vector3("size", new Vector3(0.1f)) / 2;
        var top = node.Vector2("top", Vector2.One);
        // The cut is a share of the shortest full edge; the 2 undoes the halving above. A default
        // box of 0.1 gets 0.12 * 0.1 = 0.012.
        var soft = node.Float("soft", 0.12f) * MathF.Min(size.X, MathF.Min(size.Y, size.Z)) * 2;
        if (!Frame.IsIdentity && soft * Stretch(placement) * Stretch(Frame) < NarrowestEdge)
            soft = 0;
        var color = Colors(node, 1)[0];
        var loops = new List<Loop>();
        (float, float)[] levels = soft == 0
            ? [(-size.Y, 0), (size.Y, 0)]
            : [(-size.Y, soft), (-size.Y + soft, 0), (size.Y - soft, 0), (size.Y, soft)];
        // With a cut, the lowest and highest loops are drawn in by it and the two between keep the
        // full outline, which slants the rims. Without one, two loops are enough.
        foreach (var (height, inset) in levels)
        {
            // Goes from 0 at the bottom to 1 at the top, so "top" scales the upper end only: at
            // 0.5 the width is full below, three quarters halfway and half above.
            var share = (height / size.Y + 1) / 2;
            var width = size.X * (1 + (top.X - 1) * share) - inset;
            var depth = size.Z * (1 + (top.Y - 1) * share) - inset;
            loops.Add(new Loop(bone, new Vector3(0, height, 0), new Vector3(width, 0, 0), new Vector3(0, 0, depth), color));
        }

        // Cut upright edges need two corners each, hence eight sides instead of four.
        Join(loops, soft == 0 ? 4 : 8, true, soft);
    }

    /// <summary>
    /// Rings from bottom to top, each on its own bone: "ring hips 0.1 0.3 0.2" lies 0.1 above the hips, 0.3 wide and
    /// 0.2 deep. With bind=leg its corners follow the leg of their side, as the hem of a robe does.
    /// </summary>
    private void MakeLoft(Node node)
    {
        var color = palette.Find(node.Text("color", "main"), node);
        var loops = new List<Loop>();
        foreach (var ring in node.Children)
        {
            if (ring.Kind != "ring")
                throw ring.Error($"a loft is made of rings, not of \"{ring.Kind}\"");
            Check(ring);
            // A first value that is no number is taken as the bone's name; without one the ring
            // lies on the loft's own bone.
            var hasBone = ring.Values.Count > 0 && !TryNumber(ring.Values[0], out _);
            var numbers = ring.Values.Skip(hasBone ? 1 : 0).Select(v =>
                TryNumber(v, out var n) ? n : throw ring.Error($"\"{v}\" is not a number")).ToArray();
            if (numbers.Length is not (2 or 3))
                throw ring.Error("a ring takes its height, its width and its depth");
            // A ring's colour stays in force for the rings after it until another names its own.
            color = ring["color"] is { } own ? palette.Find(own, ring) : color;
            // Only the two half axes are turned, so a tilted ring keeps its centre. With two
            // numbers the depth equals the width.
            var tilt = Turn.FromDegrees(ring.Float("tilt"), 0, ring.Float("lean"));
            var width = numbers[1] / 2;
            var depth = (numbers.Length > 2 ? numbers[2] : numbers[1]) / 2;
            loops.Add(new Loop(
                Bone(hasBone ? ring.Values[0] : node.Name, ring, isLeft),
                new Vector3(ring.Float("x"), numbers[0], ring.Float("z")),
                Vector3.Transform(new Vector3(width, 0, 0), tilt),
                Vector3.Transform(new Vector3(0, 0, depth), tilt), color)
            {
                Bind = ring["bind"] ?? node["bind"],
                Bow = ring.Float("bow"),
                Asker = ring,
            });
        }

        if (loops.Count < 2)
            throw node.Error("a loft needs two rings or more");
        Join(loops, node.Int("sides", 8), node.Bool("square"), node.Float("soft", 0.3f), node.Bool("open"), node.Bool("blend"));
    }

    /// <summary>A round thing along a path. A point may name its bone: "fore:0,-0.1,0".</summary>
    private void MakeTube(Node node)
    {
        var steps = node.Text("path").Split('/');
        var radii = node.Floats("r");
        if (steps.Length < 2 || radii.Length == 0)
            throw node.Error("a tube needs a path of two points or more, and a radius");
        var colors = Colors(node, steps.Length);
        var flat = node.Float("flat", 1);
        // Carried from point to point: in "fore:0,-0.1,0/0,-0.2,0" both points lie on fore.
        var bone = node.Name;
        var points = new List<(int Bone, Vector3 At, float Radius, Color Color)>();
        for (var i = 0; i < steps.Length; i++)
        {
            var step = steps[i];
            var colon = step.IndexOf(':');
            if (colon >= 0)
                (bone, step) = (step[..colon], step[(colon + 1)..]);
            var parts = step.Split(',');
            var at = parts.Length == 3 && TryNumber(parts[0], out var x) && TryNumber(parts[1], out var y)
                && TryNumber(parts[2], out var z)
                ? new Vector3(x, y, z)
                : throw node.Error($"\"{step}\" is not a point");
            // When there are fewer radii than points, the last radius serves the rest.
            points.Add((Bone(bone, node, isLeft), at, radii[Math.Min(i, radii.Length - 1)], colors[i]));
        }

        // The directions are taken in the model's surroundings, since the points may lie on several bones.
        var placed = points.ConvertAll(p => Place(p.Bone, p.At));
        var loops = new List<Loop>();
        var side = Vector3.Zero;
        for (var i = 0; i < points.Count; i++)
        {
            // Inner points take the direction from the point before to the point after, so a bend
            // is halved: a path going up and then along X is cut at 45 degrees. The ends use their
            // single neighbour.
            var along = (placed[Math.Min(i + 1, placed.Count - 1)] - placed[Math.Max(i - 1, 0)]).Unit();
            // The first side axis must not run nearly along the path, or too little would be left
            // of it once the part along the path is taken away.
            if (i == 0)
                side = MathF.Abs(along.X) > 0.8f ? Vector3.UnitZ : Vector3.UnitX;
            // Each loop starts from the side axis of the one before, so the tube does not twist
            // between points.
            side = (side - along * Vector3.Dot(side, along)).Unit();
            var other = Vector3.Cross(along, side);
            var (pointBone, _, radius, color) = points[i];
            // Subtracting the placed origin removes the bone's position and leaves how far a unit
            // step along X is stretched there. The centre is already placed, so the radius has to
            // be scaled by hand to match.
            var scale = skeleton.Place(pointBone, new Vector3(1, 0, 0)) - skeleton.Place(pointBone, Vector3.Zero);
            var size = radius * scale.Length() * Stretch(placement) * Stretch(Frame);
            var loop = new Loop(pointBone, placed[i], side * size, other * size * flat, color) { IsPlaced = true };
            var isEnd = i == 0 || i == points.Count - 1;
            if (!isEnd || radius == 0 || !node.Bool("round", true))
            {
                loops.Add(loop);
                continue;
            }

            // A smaller loop rounds the end: at size 0.02 it lies 0.01 beyond the point with a
            // radius of 0.012. It must come first at the start and last at the end to keep the
            // loops in path order.
            var cap = loop with
            {
                Center = placed[i] + along * size * (i == 0 ? -0.5f : 0.5f),
                Right = loop.Right * 0.6f,
                Ahead = loop.Ahead * 0.6f,
            };
            loops.AddRange(i == 0 ? [cap, loop] : [loop, cap]);
        }

        Join(loops, node.Int("sides", 6), false);
    }

    /// <summary>
    /// Sweeps a three-cornered section around an ellipse. "size" measures the line the section is
    /// centred on, so the hoop reaches farther: size 0.2 with r 0.02 ends 0.12 from the middle.
    /// </summary>
    private void MakeHoop(Node node)
    {
        const int Edges = 3;
        var bone = Bone(node.Name, node, isLeft);
        var size = node.Vector2("size", new Vector2(0.2f)) / 2;
        var radius = node.Float("r", 0.02f);
        var sides = node.Int("sides", 12);
        var color = Colors(node, 1)[0];
        var loops = new List<int[]>();
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            var corners = new int[Edges];
            for (var k = 0; k < Edges; k++)
            {
                // The first corner points straight outwards and the other two lie half a radius
                // inwards, above and below. "tall" stretches only the height.
                var (up, outward) = MathF.SinCos(k * MathF.Tau / Edges);
                corners[k] = mesh.Corner(
                    Place(bone, new Vector3(cos * (size.X + outward * radius), up * radius * node.Float("tall", 1), sin * (size.Y + outward * radius))),
                    bone, color);
            }

            loops.Add(corners);
        }

        for (var i = 0; i < sides; i++)
        {
            // The remainder joins the last section to the first and closes the hoop.
            var (here, next) = (loops[i], loops[(i + 1) % sides]);
            for (var k = 0; k < Edges; k++)
                mesh.Quad(here[k], here[(k + 1) % Edges], next[(k + 1) % Edges], next[k]);
        }
    }

    /// <summary>
    /// The invariant culture keeps "0.5" readable where the system writes decimals with a comma.
    /// </summary>
    private static bool TryNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
