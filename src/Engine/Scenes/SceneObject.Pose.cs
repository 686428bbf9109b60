using System.Numerics;

namespace Engine;

public sealed partial class SceneObject
{
    private Pose localPose = Pose.Identity;
    private Pose worldPose = Pose.Identity;
    private bool isWorldPoseKnown;
    private PoseTrail? trail;
    private long snappedInFrame;

    /// <summary>The pose as seen from the parent.</summary>
    public Pose LocalPose
    {
        get => localPose;
        set
        {
            if (value == localPose || !IsFinite(value))
                return;
            if (IsActive && snappedInFrame != Runtime.Clock.FrameCount)
                (trail ??= new PoseTrail()).Record(Runtime.Clock.Time, Runtime.Clock.Delta, localPose, value);
            localPose = value;
            MarkMoved();
        }
    }

    public Pose WorldPose
    {
        get
        {
            if (!isWorldPoseKnown)
            {
                worldPose = parent is null ? localPose : localPose.Within(parent.WorldPose);
                isWorldPoseKnown = true;
            }

            return worldPose;
        }
        set => LocalPose = parent is null ? value : value.RelativeTo(parent.WorldPose);
    }

    public Vector3 LocalPosition
    {
        get => localPose.Position;
        set => LocalPose = localPose with { Position = value };
    }

    public Quaternion LocalRotation
    {
        get => localPose.Rotation;
        set => LocalPose = localPose with { Rotation = value };
    }

    public Vector3 LocalScale
    {
        get => localPose.Scale;
        set => LocalPose = localPose with { Scale = value };
    }

    /// <summary>Degrees around x, y and z, as seen from the parent.</summary>
    public Vector3 LocalDegrees
    {
        get => Turn.ToDegrees(LocalRotation);
        set => LocalRotation = Turn.FromDegrees(value);
    }

    public Vector3 Position
    {
        get => WorldPose.Position;
        set => WorldPose = WorldPose with { Position = value };
    }

    public Quaternion Rotation
    {
        get => WorldPose.Rotation;
        set => WorldPose = WorldPose with { Rotation = value };
    }

    /// <summary>Degrees around x, y and z in the world.</summary>
    public Vector3 Degrees
    {
        get => Turn.ToDegrees(Rotation);
        set => Rotation = Turn.FromDegrees(value);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>Turns towards a point; the object's own place changes nothing.</summary>
    public void LookAt(Vector3 point)
    {
        if (Turn.Along(point - Position) is { } rotation)
            Rotation = rotation;
    }

    /// <summary>
    /// Draws all poses of this frame at once instead of gliding to them: for teleports and cuts. Whatever was made,
    /// switched on or hung elsewhere in this frame does so by itself.
    /// </summary>
    public void Snap()
    {
        snappedInFrame = Runtime.Clock.FrameCount;
        trail?.Clear();
    }

    /// <summary>The pose to draw at <see cref="Clock.DrawnTime"/>, which may lie between the recorded ones.</summary>
    public Pose DrawnPose(double time)
    {
        var local = trail is { IsEmpty: false } ? trail.At(time) : localPose;
        return parent is null ? local : local.Within(parent.DrawnPose(time));
    }

    private static bool IsFinite(in Pose pose)
    {
        var sum = pose.Position.X + pose.Position.Y + pose.Position.Z + pose.Rotation.X + pose.Rotation.Y +
            pose.Rotation.Z + pose.Rotation.W + pose.Scale.X + pose.Scale.Y + pose.Scale.Z;
        return float.IsFinite(sum);
    }

    /// <summary>Changes whenever a world pose that was read no longer holds.</summary>
    internal int PoseVersion { get; private set; }

    private void MarkMoved()
    {
        if (!isWorldPoseKnown)
            return;
        isWorldPoseKnown = false;
        PoseVersion++;
        foreach (var child in children)
            child.MarkMoved();
    }
}
