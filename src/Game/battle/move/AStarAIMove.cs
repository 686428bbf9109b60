using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Goes only where it faces and slows down before the end. Its way is looked for anew all the time, so it also leads around
/// what came since.
/// </summary>
public sealed class AStarAIMove : NavigationMeshMover
{
    /// <summary>Seconds from one search to the next.</summary>
    public float repathRate = 0.5f;

    /// <summary>The share of a turn that it makes in a second. As it is, it turns at once; 5 lets it walk in wide curves.</summary>
    public float turningSpeed = 720;

    /// <summary>How far from the end it begins to slow down.</summary>
    public float slowdownDistance = 0.6f;

    /// <summary>The least share of its speed, while it faces elsewhere.</summary>
    public float minMoveScale = 0.05f;

    private Vector3 target;
    private double lastRepath;

    public override void AIMove(Vector3 targetPosition)
    {
        (target, lastRepath) = (targetPosition, Clock.Time);
        base.AIMove(targetPosition);
    }

    protected override void Walk(Vector3 way)
    {
        way.Y = 0;
        if (Turn.Along(way) is { } ahead)
            Object.Rotation = Quaternion.Slerp(Object.Rotation, ahead, MathF.Min(1, turningSpeed * Clock.Delta));
        var scale = MathF.Max(minMoveScale, Vector3.Dot(way.Unit(), Object.Forward)) *
            MathF.Min(1, Vector3.Distance(Object.Position, mTargetPos) / slowdownDistance);
        Go(Object.Forward * VelocityAlong(way).Length() * scale);
        if (Clock.Time - lastRepath >= repathRate)
            AIMove(target);
    }

    private void Go(Vector3 velocity)
    {
        if (Get<NavmeshController>() is not null)
            return;
        if (mController is { } body)
            body.MoveAt(velocity);
        else
            Object.Position += velocity * Clock.Delta;
    }
}
