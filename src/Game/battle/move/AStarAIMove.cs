using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Goes only where it faces, cuts corners and slows down before the end. Its way is looked for anew all the time, so it also
/// leads around what came since.
/// </summary>
public sealed class AStarAIMove : NavigationMeshMover
{
    /// <summary>Seconds from one search to the next.</summary>
    public float repathRate = 0.5f;

    /// <summary>Looks for ways. Without it, it ends the one that it has, and waits.</summary>
    public bool canSearch = true;

    /// <summary>Goes along its way. Without it, it stands, until it is sent anew or may go on.</summary>
    public bool canMove = true;

    /// <summary>The share of a turn that it makes in a second. As it is, it turns at once; 5 lets it walk in wide curves.</summary>
    public float turningSpeed = 720;

    /// <summary>How far from the end it begins to slow down.</summary>
    public float slowdownDistance = 0.6f;

    /// <summary>How near a corner it turns to the next one.</summary>
    public float pickNextWaypointDist = 2;

    /// <summary>How far along its way it looks for where to go.</summary>
    public float forwardLook = 1;

    /// <summary>How near the end counts as there: its stopping distance.</summary>
    public float endReachedDistance = 0.2f;

    /// <summary>The least share of its speed, while it faces elsewhere.</summary>
    public float minMoveScale = 0.05f;

    /// <summary>Where it is sent; none once it stands.</summary>
    private Vector3? target;
    private double lastRepath;

    /// <summary>The corner behind it.</summary>
    private Vector3 passed;

    /// <summary>It has come to the end of its last way.</summary>
    public bool TargetReached { get; private set; }

    public override void AIMove(Vector3 targetPosition)
    {
        (target, lastRepath, canMove) = (targetPosition, double.NegativeInfinity, true);
        TrySearchPath();
    }

    public override void AIMoveStop()
    {
        (target, canMove) = (null, false);
        base.AIMoveStop();
    }

    public override void SetStoppingDistance(float distance) => endReachedDistance = distance;

    public override float GetStoppingDistance() => endReachedDistance;

    protected override void OnFrame()
    {
        if (canMove)
            base.OnFrame();
    }

    protected override void OnTargetReached()
    {
        TargetReached = true;
        base.OnTargetReached();
    }

    protected override void Stand() => TrySearchPath();

    protected override void Walk(Vector3 way)
    {
        var place = Object.Position;
        while (mPath.Count > 1 && IsNear(place, mPath[0], pickNextWaypointDist))
        {
            passed = mPath[0];
            mPath.RemoveAt(0);
        }

        if (mPath.Count == 1 && IsNear(place, mPath[0], endReachedDistance))
        {
            OnTargetReached();
            return;
        }

        way = (Ahead(place) - place) with { Y = 0 };
        var distance = way.Length();
        if (Turn.Along(way) is { } ahead)
            Object.Rotation = Quaternion.Slerp(Object.Rotation, ahead, MathF.Min(1, turningSpeed * Clock.Delta));
        var scale = MathF.Max(minMoveScale, Vector3.Dot(way.Unit(), Object.Forward)) * MathF.Min(1, distance / slowdownDistance);
        Go(Object.Forward * MathF.Min(Speed * scale, distance / (2 * Clock.Delta)));
        TrySearchPath();
    }

    private void TrySearchPath()
    {
        if (target is not { } goal || !canSearch || Clock.Time - lastRepath < repathRate)
            return;
        (lastRepath, passed, TargetReached) = (Clock.Time, Object.Position, false);
        base.AIMove(goal);
    }

    /// <summary>The place to go to: on the stretch to the next corner, a little ahead of where that is nearest.</summary>
    private Vector3 Ahead(Vector3 place)
    {
        var start = passed with { Y = place.Y };
        var stretch = (mPath[0] - passed) with { Y = 0 };
        var (way, length) = (stretch.Unit(), stretch.Length());
        var along = Math.Clamp(Vector3.Dot(place - start, way), 0, length);
        var aside = Vector3.Distance(place, start + way * along);
        return start + way * MathF.Min(length, along + MathF.Max(0, forwardLook - aside));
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
