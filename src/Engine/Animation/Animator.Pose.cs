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

    /// <summary>
    /// Where two places on a bone are at a moment of the clip that plays, as seen from the model's object. Unlike the
    /// drawn pose it fades from no other clip, so it may be asked for many moments in a row.
    /// </summary>
    internal (Vector3 From, Vector3 To) Sweep(int bone, Vector3 from, Vector3 to, double moment)
    {
        var rig = Rig.Of(model!);
        Span<Pose> poses = stackalloc Pose[rig.BoneCount];
        rig.Sample(current.Clip, current.ClipTime(moment), poses);
        rig.Chain(poses);
        var (place, turn) = (poses[bone].Position, poses[bone].Rotation);
        return (place + Vector3.Transform(from, turn), place + Vector3.Transform(to, turn));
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
}
