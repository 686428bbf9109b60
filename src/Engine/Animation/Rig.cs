using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What posing a model needs to know about its bones, worked out once a model.</summary>
internal sealed class Rig
{
    private static readonly ConditionalWeakTable<Model, Rig> known = [];

    private readonly IReadOnlyList<Bone> bones;
    private readonly int[] parents;
    private readonly Pose[] rest;
    private readonly Matrix4x4[] undoRest;

    private Rig(Model model)
    {
        bones = model.Bones;
        parents = [.. model.Bones.Select(static b => b.Parent)];
        rest = [.. model.Bones.Select(static b => b.Rest)];
        undoRest = new Matrix4x4[rest.Length];
        var worlds = rest.ToArray();
        Chain(worlds);
        for (var i = 0; i < rest.Length; i++)
            Matrix4x4.Invert(worlds[i].ToMatrix(), out undoRest[i]);
    }

    public int BoneCount => rest.Length;

    public static Rig Of(Model model) => known.GetValue(model, static m => new Rig(m));

    /// <summary>Fills in each bone's pose relative to its parent.</summary>
    public void Sample(Clip? clip, float time, Span<Pose> poses)
    {
        if (clip is null)
            rest.CopyTo(poses);
        else
            clip.Sample(time, bones, poses);
    }

    /// <summary>Turns poses relative to the parents into poses relative to the model.</summary>
    public void Chain(Span<Pose> poses)
    {
        for (var i = 0; i < poses.Length; i++)
        {
            if (parents[i] >= 0)
                poses[i] = poses[i].Within(poses[parents[i]]);
        }
    }

    /// <summary>The matrices that carry the corners of the resting mesh along with the bones.</summary>
    public void ToSkin(ReadOnlySpan<Pose> poses, Span<Matrix4x4> skin)
    {
        for (var i = 0; i < poses.Length; i++)
            skin[i] = undoRest[i] * poses[i].ToMatrix();
    }
}
