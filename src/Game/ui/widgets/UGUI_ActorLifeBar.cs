using System.Numerics;
using Engine;

namespace Game;

/// <summary>Stays over an object of the scene and goes with it.</summary>
public sealed class UGUI_ActorLifeBar : Component
{
    private const float OutOfSight = -3000;

    private PointFollower? follower;
    private Vector3 mRandomOffset;

    /// <summary>What to follow.</summary>
    public SceneObject? target { get; set; }

    /// <summary>How far beside the object, in the scene's units.</summary>
    public float OffsetX { get; set; }

    /// <summary>How far above the object, in the scene's units.</summary>
    public float OffsetY { get; set; } = 2;

    /// <summary>Moves it a little, so that several at one place don't cover each other.</summary>
    public void setRandomOffset() => mRandomOffset = new Vector3(NextOffset(), NextOffset(), 0);

    protected override void OnCreate() => follower = Add<PointFollower>();

    protected override void OnStep()
    {
        if (!target.Exists())
        {
            Object.Destroy();
            return;
        }

        var offset = mRandomOffset + new Vector3(OffsetX, OffsetY, 0);
        (follower!.Target, follower.Offset) = (target, offset);
        if (Camera.Main?.ToView(target.Position + offset).Z < 0)
            Object.LocalPosition = new Vector3(OutOfSight, OutOfSight, Object.LocalPosition.Z);
    }

    private float NextOffset() => Runtime.Random.NextSingle() * 0.4f - 0.2f;
}
