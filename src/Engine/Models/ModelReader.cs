using System.Numerics;

namespace Engine;

/// <summary>
/// Makes models from their descriptions. A model names a rig, a build and its colours, and is put together from
/// parts ("parts/hair.txt" holds all hair) and from shapes of its own. Whatever was read stays in memory.
/// </summary>
/// <param name="read">Gives the text of a file below "models/" or "rigs/", or none where there is no such file.</param>
public sealed class ModelReader(Func<string, string?> read)
{
    /// <summary>Parts may hold parts, and moves may build on others, but not without end.</summary>
    private const int MostNested = 6;

    private readonly Dictionary<string, Model> models = [];
    private readonly Dictionary<string, Dictionary<string, Node>> parts = [];
    private readonly Dictionary<string, Joints> rigs = [];
    private readonly Dictionary<(string, string), Moves> moves = [];
    private Palette? common;

    /// <summary>Stands before the names of files when a mistake is told.</summary>
    private string place = "";

    /// <summary>Reads from a folder that holds "models" and "rigs".</summary>
    public static ModelReader From(string folder) => new(path =>
    {
        var file = Path.Combine(folder, path);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    })
    {
        place = folder,
    };

    /// <summary>Gives the model of a name such as "heroes/Axe".</summary>
    /// <exception cref="ContentException">Its description is missing or holds a mistake.</exception>
    public Model Read(string name)
    {
        if (models.TryGetValue(name, out var known))
            return known;
        var node = Nodes($"models/{name}.txt") is [{ Kind: "model" } only]
            ? only
            : throw new ContentException("a model file holds one model", Path.Combine(place, $"models/{name}.txt"), 1);
        return models[name] = Make(name, node);
    }

    private Model Make(string name, Node node)
    {
        var height = node.Float("height");
        var rig = node["rig"] is { } rigName ? FindRig(rigName, node) : null;
        var skeleton = rig?.Make(node["build"], node.First("build"), height, node) ?? Skeleton.None;
        var mesh = new MeshBuilder();
        var shapes = new ShapeMaker(skeleton, mesh);
        var spots = new Dictionary<string, Model.Spot>();
        var colors = new Palette(FindColors(), ColorsIn(node.All("colors")));
        MakeParts(node, colors, "both", Matrix4x4.Identity, 0);
        if (mesh.TriangleCount == 0)
            throw node.Error("this model has no shapes");
        if (mesh.CornerCount > ushort.MaxValue)
            throw node.Error("this model has too many corners");
        var built = mesh.Build(height > 0 ? height : 2);
        return new Model
        {
            Name = name,
            Mesh = built,
            Height = height > 0 ? height : built.Positions.Select(p => p.Y).DefaultIfEmpty().Max(),
            Bones = skeleton.Bones,
            Clips = rig is null ? [] : Clips(rig, node, skeleton, spots),
            Spots = spots,
        };

        void MakeParts(Node owner, Palette palette, string sides, Matrix4x4 placement, int depth)
        {
            foreach (var child in owner.Children)
            {
                if (child.Kind is "colors" or "build" or "clips")
                    continue;
                if (child.Kind == "spot")
                {
                    var bone = shapes.Bone(child.Text("on", "root"), child, sides == "left");
                    var at = Vector3.Transform(child.Vector3("at"), placement);
                    var origin = skeleton.Place(bone, Vector3.Zero);
                    var turn = Quaternion.Conjugate(skeleton.Turn(bone));
                    spots[child.Name] = new Model.Spot(bone, Vector3.Transform(skeleton.Place(bone, at) - origin, turn));
                    continue;
                }

                if (ShapeMaker.IsShape(child.Kind))
                {
                    shapes.Make(child, palette, child.Text("side", sides), placement);
                    continue;
                }

                if (depth > MostNested)
                    throw child.Error("this part holds itself");
                var part = FindPart(child);
                var copies = child.Int("around", 1);
                for (var copy = 0; copy < copies; copy++)
                    MakePart(child, part, copy, Turn.FromDegrees(0, 360f * copy / copies, 0), palette, sides, placement, depth);
            }
        }

        void MakePart(
            Node child, Node part, int copy, Quaternion way, Palette palette, string sides, Matrix4x4 placement, int depth)
        {
            var asked = child.Attributes.Where(a => IsColor(a.Key)).Select(a => (a.Key, Pick(a.Value, copy)));
            var own = ColorsIn([part, .. part.All("colors")])
                .Where(a => IsColor(a.Key) && !child.Has(a.Key));
            var inner = Matrix4x4.CreateScale(child.Vector3("scale", Vector3.One))
                * Matrix4x4.CreateFromQuaternion(Turn.FromDegrees(child.Vector3("turn")))
                * Matrix4x4.CreateTranslation(child.Vector3("at"))
                * Matrix4x4.CreateFromQuaternion(way);
            var isWhole = part.Kind == "model";
            var frame = shapes.Frame;
            if (isWhole)
                shapes.Frame = inner * placement * frame;
            MakeParts(
                part, new Palette(palette, own.Concat(asked)), child.Text("side", part.Text("side", sides)),
                isWhole ? Matrix4x4.Identity : inner * placement, depth + 1);
            shapes.Frame = frame;
        }
    }

    /// <summary>Copies take the colours of a list in turn.</summary>
    private static string Pick(string colors, int copy) => colors.Split('/') is { Length: > 1 } list ? list[copy % list.Length] : colors;

    /// <summary>What lines say that stand together, and so name each colour once.</summary>
    private static IEnumerable<(string Key, string Value)> ColorsIn(IEnumerable<Node> lines)
    {
        var named = new HashSet<string>();
        foreach (var line in lines)
        {
            foreach (var color in line.Attributes)
                yield return named.Add(color.Key) ? color : throw line.Error($"{color.Key} is given twice");
        }
    }

    private static bool IsColor(string key) => key is not ("scale" or "turn" or "at" or "side" or "around");

    /// <summary>The colours that all models share.</summary>
    private Palette FindColors() =>
        common ??= new Palette(null, ColorsIn(Nodes("models/colors.txt") ?? []));

    /// <summary>A part of a file of parts, or a whole model where the word names a folder of models: "scenery house".</summary>
    private Node FindPart(Node asker)
    {
        if (!parts.TryGetValue(asker.Kind, out var known))
        {
            if (Nodes($"models/parts/{asker.Kind}.txt") is not { } lines)
            {
                return Nodes($"models/{asker.Kind}/{asker.Name}.txt") is [{ Kind: "model" } whole]
                    ? whole
                    : throw asker.Error($"\"{asker.Kind}\" is neither a shape nor a kind of part");
            }

            known = [];
            foreach (var part in lines)
            {
                if (part.Kind != "part" || !known.TryAdd(part.Name, part))
                    throw part.Error("a file of parts holds parts, each with a name of its own");
            }

            parts[asker.Kind] = known;
        }

        return known.GetValueOrDefault(asker.Name) ?? throw asker.Error($"there is no {asker.Kind} called \"{asker.Name}\"");
    }

    private Joints FindRig(string name, Node asker)
    {
        if (!rigs.TryGetValue(name, out var rig))
        {
            var file = $"rigs/{name}.txt";
            rigs[name] = rig = new Joints(Nodes(file) ?? throw asker.Error($"there is no rig \"{name}\""), Path.Combine(place, file));
        }

        return rig;
    }

    private Moves FindMoves(Joints rig, string name, Node asker, int depth = 0)
    {
        if (moves.TryGetValue((rig.Name, name), out var found))
            return found;
        if (depth > MostNested)
            throw asker.Error("these moves stand on themselves");
        var nodes = Nodes($"rigs/{rig.Name}/{name}.txt") ?? throw asker.Error($"rig {rig.Name} has no moves \"{name}\"");
        var basis = nodes.Find(n => n.Kind == "basis");
        var below = name == "common" ? null : FindMoves(rig, basis?.Name ?? "common", basis ?? asker, depth + 1);
        return moves[(rig.Name, name)] = new Moves(rig, nodes, below);
    }

    /// <summary>The clips of the figure's way of fighting; a "clips" line puts others in the place of some.</summary>
    private Dictionary<string, Clip> Clips(
        Joints rig, Node node, Skeleton skeleton, Dictionary<string, Model.Spot> spots)
    {
        var family = FindMoves(rig, node.Text("moves", "common"), node);
        var chosen = family.Names.ToDictionary(n => n, n => n);
        foreach (var line in node.All("clips"))
        {
            foreach (var (state, clip) in line.Attributes)
                chosen[state] = family.Find(clip) is not null ? clip : throw line.Error($"there is no clip \"{clip}\"");
        }

        Vector3? grip = spots.TryGetValue("grip", out var spot) ? spot.At / skeleton.Size(spot.Bone) : null;
        return chosen.ToDictionary(c => c.Key, c => family.Find(c.Value)!.Make(c.Key, skeleton, grip));
    }

    private List<Node>? Nodes(string file) => read(file) is { } text ? NodeReader.Read(text, Path.Combine(place, file)) : null;
}
