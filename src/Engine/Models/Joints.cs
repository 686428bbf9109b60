/*
 * Reads a rig's bones, touch points and builds from nodes, and makes skeletons of a wanted height
 * from them. The constructor adds the bones in written order, each after its parent, and a bone's
 * place in that list is its number in places, sizes and touches alike. Make multiplies the sizes
 * of a build with a figure's own, lays out the bones once to measure them, then again scaled and
 * lifted.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// The joints that many figures share, with the builds that stretch them. A pair of bones is written once, for the
/// right side, and named without its side.
/// </summary>
internal sealed class Joints
{
    private readonly List<(Bone Bone, string Written)> bones = [];
    private readonly Dictionary<string, Node> builds = [];
    private readonly List<(int Bone, Vector3 At)> touches = [];
    private readonly string sole;
    private readonly string top;
    /// <summary>
    /// Measured from the sole bone down, in the rig's own units; Make multiplies it by that bone's
    /// Y size.
    /// </summary>
    private readonly float soleDepth;
    private readonly float topHeight;

    public Joints(List<Node> nodes, string file)
    {
        var head = nodes.Find(n => n.Kind == "rig") ?? throw new ContentException("a rig file begins with a rig", file, 1);
        Name = head.Name;
        (sole, soleDepth) = (head.Text("sole", "root"), head.Float("under"));
        (top, topHeight) = (head.Text("top", "root"), head.Float("over", 1));
        foreach (var node in head.All("bone"))
            Add(node);
        // All looks among the bones, so they must be in place by now. A pair's name gives two
        // touches.
        foreach (var node in head.All("touch"))
            touches.AddRange(All(node.Name).Select(b => (b.Bone, node.Vector3("at"))));
        foreach (var node in nodes.Where(n => n.Kind == "build"))
            builds[node.Name] = node;
        // Make uses both results as indexes, so a -1 has to be caught here.
        if (Find(sole) < 0 || Find(top) < 0)
            throw head.Error("sole and top must name bones of the rig");
    }

    public string Name { get; }

    public IReadOnlyList<Bone> Bones => [.. bones.Select(b => b.Bone)];

    /// <summary>The bones that a written name stands for: one, or both of a pair, the right one first.</summary>
    public IEnumerable<(int Bone, bool IsLeft)> All(string name)
    {
        for (var i = 0; i < bones.Count; i++)
        {
            // For a pair "arm", the name "arm" gives armR and armL, while "armL" gives the left
            // one alone. A single bone has two equal names and so never counts as left.
            if (bones[i].Bone.Name == name || bones[i].Written == name)
                yield return (i, bones[i].Written != bones[i].Bone.Name && bones[i].Bone.Name[^1] == 'L');
        }
    }

    /// <param name="build">The name of a build; none for the rig as it is written.</param>
    /// <param name="own">A figure's own changes to the build, or none.</param>
    /// <param name="height">From the soles to the crown; 0 for the rig's own.</param>
    public Skeleton Make(string? build, Node? own, float height, Node asker)
    {
        var sizes = new Vector3[bones.Count];
        Array.Fill(sizes, Vector3.One);
        if (build is not null)
            Stretch(sizes, builds.GetValueOrDefault(build) ?? throw asker.Error($"rig {Name} has no build \"{build}\""));
        if (own is not null)
            Stretch(sizes, own);

        // The first layout only measures. With soles at -0.1 and the crown 2 above them, a height
        // of 3 gives a unit of 1.5, and the second layout lifts by 0.1 before it scales.
        var places = Places(sizes, 1, 0);
        var ground = places[Find(sole)].Position.Y - soleDepth * sizes[Find(sole)].Y;
        var crown = places[Find(top)].Position.Y + topHeight * sizes[Find(top)].Y - ground;
        var unit = height > 0 ? height / crown : 1;
        places = Places(sizes, unit, -ground);
        var rest = new Bone[bones.Count];
        for (var i = 0; i < rest.Length; i++)
        {
            var bone = bones[i].Bone;
            rest[i] = bone with { Rest = bone.Parent < 0 ? places[i] : places[i].RelativeTo(places[bone.Parent]) };
            // Places applies the unit itself, so the sizes take it only after the last layout; the
            // touches below need it in them.
            sizes[i] *= unit;
        }

        return new Skeleton(rest, places, sizes, unit)
        {
            Touches = [.. touches.Select(t => (t.Bone, t.At * sizes[t.Bone]))],
        };
    }

    private void Add(Node node)
    {
        var parent = node.Values.Count > 1 ? node.Values[1] : null;
        var at = node.Vector3("at");
        var turn = Turn.FromDegrees(node.Vector3("turn"));
        if (!node.Bool("pair"))
        {
            var index = parent is null ? -1 : Find(parent);
            if (parent is not null && index < 0)
                throw node.Error($"no bone \"{parent}\" stands above this one");
            bones.Add((new Bone(node.Name, index, new Pose(at, turn, Vector3.One)), node.Name));
            return;
        }

        foreach (var side in "RL")
        {
            // A pair on a pair keeps to its side, so "hand" on "arm" puts handL on armL; on a
            // single bone both sides share that parent.
            var index = Find(parent + side) is >= 0 and var own ? own : Find(parent ?? "");
            if (index < 0)
                throw node.Error($"no bone \"{parent}\" stands above this one");
            // The left side mirrors the right across X = 0: a turn of 30 degrees about Y becomes
            // -30, while one about X stays.
            var pose = side == 'R'
                ? new Pose(at, turn, Vector3.One)
                : new Pose(at with { X = -at.X }, new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W), Vector3.One);
            bones.Add((new Bone(node.Name + side, index, pose), node.Name));
        }
    }

    /// <summary>
    /// A full name wins over a written one. A pair's written name gives its right bone, which was
    /// added first; -1 means no match.
    /// </summary>
    private int Find(string name)
    {
        var index = bones.FindIndex(b => b.Bone.Name == name);
        return index >= 0 ? index : bones.FindIndex(b => b.Written == name);
    }

    /// <summary>
    /// Sizes multiply, so 1.2 from a build and 1.5 from the figure itself make 1.8.
    /// </summary>
    private void Stretch(Vector3[] sizes, Node build)
    {
        foreach (var (name, _) in build.Attributes)
        {
            var size = build.Vector3(name);
            var isKnown = false;
            foreach (var (bone, _) in All(name))
            {
                sizes[bone] *= size;
                isKnown = true;
            }

            if (!isKnown)
                throw build.Error($"rig {Name} has no bone \"{name}\"");
        }
    }

    /// <param name="lift">Added to the first bone's children, so that the soles stand on the ground.</param>
    private Pose[] Places(Vector3[] sizes, float unit, float lift)
    {
        var places = new Pose[bones.Count];
        for (var i = 0; i < places.Length; i++)
        {
            // Parents have lower numbers than their children, so the parent's place is ready here.
            var (parent, rest) = (bones[i].Bone.Parent, bones[i].Bone.Rest);
            if (parent < 0)
            {
                places[i] = rest;
                continue;
            }

            // A bone's size stretches the way to its children but is not handed on to their own
            // sizes.
            var way = rest.Position * sizes[parent];
            if (parent == 0)
                way.Y += lift;
            places[i] = (rest with { Position = way * unit }).Within(places[parent]);
        }

        return places;
    }
}
