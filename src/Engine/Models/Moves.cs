using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// The clips of a rig for one way of fighting, read from key poses:
/// <code>
/// stance arm=-10,0,16 legL=-15,-4,7
/// clip attack1 length=0.9
///   mark strike 0.36 on=item
///   pose 0.24 ease=out chest=-8,30,0 armR=-165,24,10
///   pose 0.36 ease=in chest=24,-24,0 armR=-98,36,4 root.at=0,0.1,0
///   pose 0.9
/// </code>
/// A pose gives bones their degrees, and with ".at" a shift; on the left side y and z are mirrored. What a clip's first
/// or last pose leaves out stands as in the stance. "like" takes over what another clip does, save for the bones that
/// the clip names itself, in its own length. A file that begins with "basis heavy" takes its other clips from there
/// instead of from the common ones. "hold L at=0,0.3,0" keeps the left hand on that place of what the right one carries.
/// </summary>
internal sealed class Moves
{
    private readonly Joints rig;
    private readonly Moves? common;
    private readonly Dictionary<string, Node> clips = [];
    private readonly Dictionary<int, (Vector3 Degrees, Vector3 Shift)> stance = [];
    private readonly Dictionary<string, MoveScript> scripts = [];
    private readonly Node? hold;
    private readonly bool floats;

    /// <param name="common">Gives the clips that this way of fighting does not change.</param>
    public Moves(Joints rig, List<Node> nodes, Moves? common)
    {
        this.rig = rig;
        this.common = common;
        if (common is not null)
        {
            hold = common.hold;
            floats = common.floats;
            foreach (var (bone, bend) in common.stance)
                stance[bone] = bend;
        }

        foreach (var node in nodes)
        {
            if (node.Kind == "stance")
            {
                hold = node.First("hold");
                floats = node.Bool("floats");
                foreach (var (bone, isShift, value) in Read(node))
                {
                    var (degrees, shift) = stance.GetValueOrDefault(bone);
                    stance[bone] = isShift ? (degrees, value) : (value, shift);
                }
            }
            else if (node.Kind == "clip")
            {
                if (!clips.TryAdd(node.Name, node))
                    throw node.Error($"the clip {node.Name} is given twice");
            }
            else if (node.Kind != "basis")
            {
                throw node.Error($"\"{node.Kind}\" is neither a stance nor a clip");
            }
        }
    }

    public IEnumerable<string> Names => common is null ? clips.Keys : clips.Keys.Union(common.Names);

    /// <summary>The poses of a clip, or none when there is no clip of that name.</summary>
    public MoveScript? Find(string clip)
    {
        if (scripts.TryGetValue(clip, out var known))
            return known;
        if (Find(clip, null) is not { } node)
            return null;
        RefuseCircles(node);
        var length = Length(node);
        var bones = stance.ToDictionary(
            s => s.Key,
            s => new MoveScript.Lanes(
                [new MoveScript.Key(0, s.Value.Degrees, MoveScript.Ease.Even)],
                [new MoveScript.Key(0, s.Value.Shift, MoveScript.Ease.Even)]));
        var loops = Inherited(node, "loops")?.Bool("loops") == true;
        Collect(node, bones, loops, 1);
        return scripts[clip] = new MoveScript
        {
            Length = length,
            Loops = loops,
            Flows = Inherited(node, "flow")?.Bool("flow") == true,
            Floats = floats,
            Bones = bones,
            Marks = [.. Marks(node).OrderBy(m => m.Time)],
            Hold = Holds(node) is { } grip ? Hold(grip, length) : null,
        };
    }

    /// <summary>The line of a clip; for a clip that is "like" its own name, the one that it takes the place of.</summary>
    private Node? Find(string clip, Node? asker)
    {
        var layer = this;
        if (asker?.Name == clip)
        {
            while (layer is not null && layer.clips.GetValueOrDefault(clip) != asker)
                layer = layer.common;
            layer = layer?.common;
        }

        while (layer is not null && !layer.clips.ContainsKey(clip))
            layer = layer.common;
        return layer?.clips[clip];
    }

    private Node? Basis(Node clip) => clip["like"] is { } like
        ? Find(like, clip) ?? throw clip.Error($"there is no clip \"{like}\"")
        : null;

    private void RefuseCircles(Node clip)
    {
        var seen = new HashSet<Node>();
        for (var node = clip; node is not null; node = Basis(node))
        {
            if (!seen.Add(node))
                throw clip.Error("this clip is like itself");
        }
    }

    /// <summary>The clip that gives an attribute: this one, or the nearest that it is like.</summary>
    private Node? Inherited(Node clip, string key)
    {
        if (clip.Has(key))
            return clip;
        return Basis(clip) is { } basis ? Inherited(basis, key) : null;
    }

    private float Length(Node clip) => Inherited(clip, "length") is { } node && node.Float("length") > 0
        ? node.Float("length")
        : throw clip.Error($"the clip {clip.Name} needs a length");

    /// <summary>How much slower a clip goes than the one that it is like.</summary>
    private float Pace(Node clip, Node basis) => Length(clip) / Length(basis);

    private IEnumerable<Clip.Mark> Marks(Node clip) => clip.First("mark") is null && Basis(clip) is { } basis
        ? Marks(basis).Select(m => m with { Time = m.Time * Pace(clip, basis) })
        : clip.All("mark").Select(Mark);

    private Node? Holds(Node clip)
    {
        if (clip.First("hold") is { } own)
            return own;
        if (!clip.Bool("hold", true))
            return null;
        return Basis(clip) is { } basis ? Holds(basis) : hold;
    }

    private static MoveScript.Grip Hold(Node node, float length) => new(
        node.Name is "L" or "R" ? node.Name : throw node.Error("a hold names the side of the hand, L or R"),
        node.Vector3("at"), node.Vector3("end", node.Vector3("at")), node.Float("slide"),
        node.Float("from", -1), node.Float("to", length + 1));

    private Clip.Mark Mark(Node node)
    {
        var bone = rig.All(node.Text("on", "root")).Select(b => (int?)b.Bone).FirstOrDefault()
            ?? throw node.Error($"rig {rig.Name} has no bone \"{node["on"]}\"");
        return new Clip.Mark(node.Name, Number(node, 1), bone);
    }

    private void Collect(Node clip, Dictionary<int, MoveScript.Lanes> bones, bool loops, float pace)
    {
        if (Basis(clip) is { } basis)
            Collect(basis, bones, loops, pace * Pace(clip, basis));
        var length = Length(clip) * pace;
        var own = new Dictionary<int, MoveScript.Lanes>();
        var (last, lastEase) = (-1f, MoveScript.Ease.Both);
        foreach (var pose in clip.All("pose"))
        {
            var time = Number(pose, 0) * pace;
            if (time <= last || time > length + 1e-4f)
                throw pose.Error("a pose takes its time, later than the pose above and within the clip");
            if (!Enum.TryParse<MoveScript.Ease>(pose.Text("ease", "both"), true, out var ease))
                throw pose.Error($"\"{pose["ease"]}\" is no way to reach a pose");
            (last, lastEase) = (time, ease);
            foreach (var (bone, isShift, value) in Read(pose))
            {
                if (!own.TryGetValue(bone, out var lanes))
                    own[bone] = lanes = new MoveScript.Lanes([], []);
                (isShift ? lanes.Shifts : lanes.Turns).Add(new MoveScript.Key(time, value, ease));
            }
        }

        foreach (var (bone, lanes) in own)
        {
            var (degrees, shift) = stance.GetValueOrDefault(bone);
            Complete(lanes.Turns, degrees);
            Complete(lanes.Shifts, shift);
            bones[bone] = lanes;
        }

        void Complete(List<MoveScript.Key> keys, Vector3 still)
        {
            if (keys.Count == 0)
                keys.Add(new MoveScript.Key(0, still, MoveScript.Ease.Even));
            if (keys[0].Time > 0)
                keys.Insert(0, new MoveScript.Key(0, loops ? keys[^1].Value : still, MoveScript.Ease.Both));
            if (loops && keys[^1].Time < length)
                keys.Add(new MoveScript.Key(length, keys[0].Value, MoveScript.Ease.Both));
            else if (!loops && keys[^1].Time < last)
                keys.Add(new MoveScript.Key(last, still, lastEase));
        }
    }

    private IEnumerable<(int Bone, bool IsShift, Vector3 Value)> Read(Node node)
    {
        foreach (var (key, _) in node.Attributes)
        {
            if (key is "ease" or "floats")
                continue;
            var isShift = key.EndsWith(".at", StringComparison.Ordinal);
            var value = node.Vector3(key);
            var isKnown = false;
            foreach (var (bone, isLeft) in rig.All(isShift ? key[..^3] : key))
            {
                isKnown = true;
                yield return (bone, isShift, !isLeft ? value : isShift ? value with { X = -value.X } : value with { Y = -value.Y, Z = -value.Z });
            }

            if (!isKnown)
                throw node.Error($"rig {rig.Name} has no bone \"{key}\"");
        }
    }

    private static float Number(Node node, int place) =>
        node.Values.Count == place + 1
        && float.TryParse(node.Values[place], NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw node.Error($"a {node.Kind} takes its time here");
}
