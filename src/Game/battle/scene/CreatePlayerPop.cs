using System.Numerics;
using Engine;

namespace Game;

/// <summary>Keeps an object of the canvas over one of the scene. While that can't be seen, neither is it.</summary>
public sealed class CreatePlayerPop : Component
{
    public SceneObject? mTarget;

    /// <summary>To the side of the target, in the scene's units.</summary>
    public float fOffsetX;

    /// <summary>Above the target, in the scene's units.</summary>
    public float fOffsetY;

    protected override void OnFrame()
    {
        var follower = this.GetOrAdd<PointFollower>();
        (follower.Target, follower.Offset) = (mTarget, new Vector3(fOffsetX, fOffsetY, 0));
    }
}
