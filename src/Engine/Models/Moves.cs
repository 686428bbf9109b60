using System.Numerics;

namespace Engine;

/// <summary>
/// The clips of a rig for one way of fighting, read from key poses. Each pose names bones with their degrees; what a
/// clip's first or last pose leaves out stands as in the stance.
/// </summary>
internal sealed class Moves
{
    private const float Step = 1 / 30f;

    private readonly Joints rig;
    private readonly Moves? common;
    private readonly Dictionary<string, Node> clips = [];
    private readonly Dictionary<int, Bend> stance = [];
    private readonly Dictionary<(string, string), Clip> made = [];

    /// <param name="common">Gives the clips that this way of fighting does not change.</param>
    public Moves(Joints rig, List<Node> nodes, Moves? common)
    {
        this.rig = rig;
        this.common = common;
        if (common is not null)
        {
            foreach (var (bone, bend) in common.stance)
                stance[bone] = bend;
        }

        foreach (var node in nodes)
        {
            if (node.Kind == "stance")
            {
                foreach (var (bone, isShift, value) in Read(node))
                    stance[bone] = isShift ? Stance(bone) with { Shift = value } : Stance(bone) with { Degrees = value };
            }
            else if (node.Kind != "clip")
            {
                throw node.Error($"\"{node.Kind}\" is neither a stance nor a clip");
            }
            else if (!clips.TryAdd(node.Name, node))
            {
                throw node.Error($"the clip {node.Name} is given twice");
            }
        }
    }

    public IEnumerable<string> Names => common is null ? clips.Keys : clips.Keys.Union(common.Names);

    public bool Has(string clip) => clips.ContainsKey(clip) || common?.Has(clip) == true;

    /// <summary>Makes a clip, under the name of the state that plays it.</summary>
    public Clip Make(string clip, string state)
    {
        if (made.TryGetValue((clip, state), out var done))
            return done;
        var lanes = new Dictionary<int, Lanes>();
        var node = Find(clip, null)!;
        Collect(node, lanes);
        var length = Number(node, "length") ?? throw node.Error($"the clip {clip} needs a length");
        var loops = Flag(node, "loops");
        foreach (var (bone, bend) in stance)
        {
            if (!lanes.ContainsKey(bone))
                lanes[bone] = new Lanes([new Key(0, bend.Degrees, "even")], [new Key(0, bend.Shift, "even")]);
        }

        var flows = Flag(node, "flow");
        return made[(clip, state)] = new Clip
        {
            Name = state,
            Length = length,
            Loops = loops,
            Tracks = [.. lanes.OrderBy(l => l.Key).Select(l => new Clip.Track(l.Key, Bake(l.Value, length, loops, flows)))],
            Marks = [.. MarksOf(node).Select(Mark).OrderBy(m => m.Time)],
        };
    }

    private static IEnumerable<(int, bool, Vector3)> Read(Node node, Joints rig)
    {
        foreach (var (key, _) in node.Attributes)
        {
            if (key is "ease")
                continue;
            var isShift = key.EndsWith(".at", StringComparison.Ordinal);
            var value = node.Vector3(key);
            var isKnown = false;
            foreach (var (bone, isLeft) in rig.All(isShift ? key[..^3] : key))
            {
                isKnown = true;
                if (!isLeft)
                    yield return (bone, isShift, value);
                else
                    yield return (bone, isShift, isShift ? value with { X = -value.X } : new Vector3(value.X, -value.Y, -value.Z));
            }

            if (!isKnown)
                throw node.Error($"rig {rig.Name} has no bone \"{key}\"");
        }
    }

    private IEnumerable<(int Bone, bool IsShift, Vector3 Value)> Read(Node node) => Read(node, rig);

    private Bend Stance(int bone) => stance.GetValueOrDefault(bone);

    /// <summary>The clip's own line, or the common one; one that is "like" itself builds on the common one.</summary>
    private Node? Find(string clip, Node? asker)
    {
        if (asker is not null && clips.GetValueOrDefault(clip) == asker)
            return common?.Find(clip, asker);
        return clips.GetValueOrDefault(clip) ?? common?.Find(clip, asker);
    }

    private Node? Basis(Node node) => node["like"] is { } like
        ? Find(like, node) ?? throw node.Error($"there is no clip \"{like}\"")
        : null;

    private float? Number(Node node, string key) =>
        node.Has(key) ? node.Float(key) : Basis(node) is { } basis ? Number(basis, key) : null;

    private bool Flag(Node node, string key) =>
        node.Has(key) ? node.Bool(key) : Basis(node) is { } basis && Flag(basis, key);

    private IEnumerable<Node> MarksOf(Node node) =>
        node.First("mark") is not null || Basis(node) is not { } basis ? node.All("mark") : MarksOf(basis);

    private Clip.Mark Mark(Node node)
    {
        if (node.Values.Count != 2 || !float.TryParse(node.Values[1], System.Globalization.CultureInfo.InvariantCulture, out var time))
            throw node.Error("a mark takes a name and a time");
        var bone = rig.All(node.Text("on", "root")).Select(b => (int?)b.Bone).FirstOrDefault()
            ?? throw node.Error($"rig {rig.Name} has no bone \"{node["on"]}\"");
        return new Clip.Mark(node.Name, time, bone);
    }

    private void Collect(Node clip, Dictionary<int, Lanes> lanes)
    {
        if (Basis(clip) is { } basis)
            Collect(basis, lanes);
        var own = new Dictionary<int, Lanes>();
        var poses = clip.All("pose").ToList();
        var length = Number(clip, "length") ?? 0;
        var last = -1f;
        foreach (var pose in poses)
        {
            if (!float.TryParse(pose.Name, System.Globalization.CultureInfo.InvariantCulture, out var time) || time <= last || time > length)
                throw pose.Error("a pose takes its time, later than the pose above and within the clip");
            last = time;
            var ease = pose.Text("ease", "both");
            foreach (var (bone, isShift, value) in Read(pose))
            {
                if (!own.TryGetValue(bone, out var lane))
                    own[bone] = lane = new Lanes([], []);
                (isShift ? lane.Shifts : lane.Turns).Add(new Key(time, value, ease));
            }
        }

        foreach (var (bone, lane) in own)
        {
            Fill(lane.Turns, Stance(bone).Degrees);
            Fill(lane.Shifts, Stance(bone).Shift);
            lanes[bone] = lane;
        }

        void Fill(List<Key> keys, Vector3 still)
        {
            if (keys.Count == 0)
            {
                keys.Add(new Key(0, still, "even"));
                return;
            }

            if (keys[0].Time > 0)
                keys.Insert(0, new Key(0, Flag(clip, "loops") ? keys[^1].Value : still, "both"));
            if (Flag(clip, "loops") && keys[^1].Time < length)
                keys.Add(new Key(length, keys[0].Value, "both"));
            else if (poses.Count > 1 && keys[^1].Time < last)
                keys.Add(new Key(last, still, poses[^1].Text("ease", "both")));
        }
    }

    /// <summary>Resolves the easing into keys close enough for straight steps between them.</summary>
    private static List<Clip.Key> Bake(Lanes lanes, float length, bool loops, bool flows)
    {
        var times = new SortedSet<float>(lanes.Turns.Concat(lanes.Shifts).Select(k => k.Time));
        if (times.Count > 1)
        {
            foreach (var (from, to) in times.Zip(times.Skip(1)).ToList())
            {
                var count = (int)MathF.Ceiling((to - from) / Step);
                for (var i = 1; i < count; i++)
                    times.Add(from + (to - from) * i / count);
            }
        }

        var keys = new List<Clip.Key>();
        foreach (var time in times)
        {
            var degrees = At(lanes.Turns, time, length, loops, flows);
            keys.Add(new Clip.Key(time, At(lanes.Shifts, time, length, loops, flows), Turn.FromDegrees(degrees)));
        }

        return keys.TrueForAll(k => k.Shift == keys[0].Shift && k.Rotation == keys[0].Rotation) ? [keys[0]] : keys;
    }

    private static Vector3 At(List<Key> keys, float time, float length, bool loops, bool flows)
    {
        var next = keys.FindIndex(k => k.Time >= time);
        if (next <= 0)
            return next == 0 ? keys[0].Value : keys[^1].Value;
        var (from, to) = (keys[next - 1], keys[next]);
        var share = (time - from.Time) / (to.Time - from.Time);
        if (!flows)
            return Vector3.Lerp(from.Value, to.Value, Ease(to.Ease, share));

        var before = next > 1 ? keys[next - 2] : loops ? keys[^2] with { Time = keys[^2].Time - length } : from;
        var after = next < keys.Count - 1 ? keys[next + 1] : loops ? keys[1] with { Time = keys[1].Time + length } : to;
        var span = to.Time - from.Time;
        var leave = (to.Value - before.Value) / MathF.Max(to.Time - before.Time, 1e-4f) * span;
        var arrive = (after.Value - from.Value) / MathF.Max(after.Time - from.Time, 1e-4f) * span;
        var (s2, s3) = (share * share, share * share * share);
        return from.Value * (2 * s3 - 3 * s2 + 1) + leave * (s3 - 2 * s2 + share)
            + to.Value * (3 * s2 - 2 * s3) + arrive * (s3 - s2);
    }

    private static float Ease(string ease, float share) => ease switch
    {
        "in" => share * share,
        "out" => 1 - (1 - share) * (1 - share),
        "even" => share,
        "back" => 1 + 2.7f * MathF.Pow(share - 1, 3) + 1.7f * MathF.Pow(share - 1, 2),
        _ => share * share * (3 - 2 * share),
    };

    private readonly record struct Bend(Vector3 Degrees, Vector3 Shift);

    /// <param name="Ease">How the movement comes to this key from the one before.</param>
    private readonly record struct Key(float Time, Vector3 Value, string Ease);

    private sealed record Lanes(List<Key> Turns, List<Key> Shifts);
}
