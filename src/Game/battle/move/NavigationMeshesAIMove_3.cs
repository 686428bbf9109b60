using System.Numerics;

namespace Game;

/// <summary>The mover of every AI: the unit's body walks, on the ground and along walls.</summary>
/// <remarks>It goes right up to its goal, whatever its stopping distance: the AI stops it where it wants to stand.</remarks>
public sealed class NavigationMeshesAIMove_3 : NavigationMeshMover
{
    protected override void Walk(Vector3 way)
    {
        if (mController is not { } body)
            return;
        way.Y = 0;
        Object.LookAt(Object.Position + way);
        body.MoveAt(VelocityAlong(way) + VelocityApart());
    }

    /// <summary>Who stands lets others push it aside.</summary>
    protected override void Stand()
    {
        if (mController is { } body && VelocityApart() is var push && push != Vector3.Zero)
            body.MoveAt(push);
    }
}
