using System.Numerics;

namespace Engine;

public sealed partial class Animator
{
    private Model? model;
    [Kept] private bool isModelGiven;
    private Playback previous;
    private Pose[] bones = [];
    private Matrix4x4[] skin = [];
    private (double Moment, int Entry) posed = (double.NaN, 0);

    /// <summary>The game time at which the clip that plays began.</summary>
    internal double ClipStart => current.Start;

    /// <summary>Whose clips are played; unless it is set, the first model with clips on this object or below it.</summary>
    public Model? Model
    {
        get
        {
            Refresh();
            return model;
        }
        set
        {
            model = value;
            isModelGiven = value is not null;
            isFresh = false;
        }
    }

    /// <summary>
    /// The matrices that carry the corners of the resting mesh along with the bones, at a moment of game time close to
    /// now; empty without a rig. They hold until the next call.
    /// </summary>
    public ReadOnlySpan<Matrix4x4> Skin(double moment)
    {
        TakePose(moment);
        return skin;
    }

    /// <summary>The pose of a bone, as seen from the model's object; the object's own place for an unknown bone.</summary>
    public Pose BonePose(string bone, double moment)
    {
        TakePose(moment);
        for (var i = 0; i < bones.Length; i++)
        {
            if (model!.Bones[i].Name == bone)
                return bones[i];
        }

        return Pose.Identity;
    }

    /// <summary>What swings in the clip that plays: the weapon in a hand, or a limb from its joint on.</summary>
    /// <param name="bone">None for the bone that the clip marks.</param>
    internal Blade? FindBlade(string bone)
    {
        if (model is null)
            return null;
        var end = bone.Length > 0 ? IndexOf(bone) : current.Clip?.FindMark("swing")?.Bone ?? -1;
        if (end < 0)
            return null;
        if (model.Bones[end].Name.StartsWith("item", StringComparison.Ordinal) &&
            model.Spots.TryGetValue("guard", out var guard) && model.Spots.TryGetValue("tip", out var tip))
            return new Blade(end, guard.At, end, tip.At);
        var joint = Math.Max(0, model.Bones[end].Parent);
        return new Blade(joint, model.Bones[end].Rest.Position * 0.3f, end, model.Bones[end].Rest.Position * 0.4f);
    }

    /// <summary>
    /// Where it is at a moment, as seen from the model's object. Unlike the drawn pose this fades from no other clip, so
    /// it may be asked for many moments in a row.
    /// </summary>
    internal (Vector3 Inner, Vector3 Outer) Sweep(in Blade blade, double moment)
    {
        var rig = Rig.Of(model!);
        Span<Pose> poses = stackalloc Pose[rig.BoneCount];
        rig.Sample(current.Clip, current.ClipTime(moment), poses);
        rig.Chain(poses);
        return (Place(poses[blade.From], blade.Inner), Place(poses[blade.To], blade.Outer));

        static Vector3 Place(in Pose bone, Vector3 at) => bone.Position + Vector3.Transform(at, bone.Rotation);
    }

    private int IndexOf(string bone)
    {
        for (var i = 0; i < model!.Bones.Count; i++)
        {
            if (model.Bones[i].Name == bone)
                return i;
        }

        return -1;
    }

    private void FindModel()
    {
        if (isModelGiven)
            return;
        foreach (var renderer in Object.GetInChildren<ModelRenderer>(withInactive: true))
        {
            if (renderer.Model is not { Clips.Count: > 0 } found)
                continue;
            model = found;
            return;
        }
    }

    private void TakePose(double moment)
    {
        Refresh();
        if (model is null || posed == (moment, entries) && bones.Length == model.Bones.Count)
            return;
        posed = (moment, entries);
        var rig = Rig.Of(model);
        if (bones.Length != rig.BoneCount)
        {
            bones = new Pose[rig.BoneCount];
            skin = new Matrix4x4[rig.BoneCount];
        }

        var fade = graph?.Fade ?? 0;
        var share = fade > 0 ? Math.Clamp((float)(moment - current.Start) / fade, 0, 1) : 1;
        var shown = share > 0 ? current : previous;
        rig.Sample(shown.Clip, shown.ClipTime(moment), bones);
        if (share is > 0 and < 1)
            Blend(rig, moment, share);
        rig.Chain(bones);
        rig.ToSkin(bones, skin);
    }

    private void Blend(Rig rig, double moment, float share)
    {
        Span<Pose> from = stackalloc Pose[bones.Length];
        rig.Sample(previous.Clip, previous.ClipTime(moment), from);
        for (var i = 0; i < bones.Length; i++)
        {
            bones[i] = new Pose(
                Vector3.Lerp(from[i].Position, bones[i].Position, share),
                Quaternion.Lerp(from[i].Rotation, bones[i].Rotation, share),
                bones[i].Scale);
        }
    }

    /// <summary>A line between places on two bones, or on one.</summary>
    internal readonly record struct Blade(int From, Vector3 Inner, int To, Vector3 Outer);
}
