using System.Numerics;
using Engine;

namespace Game;

// Ways that the unit makes during a skill.
public abstract partial class HeroKit
{
    internal const int BarrierMask = 1 << 13;

    private readonly HashSet<ActorBase> met = [];
    private Rush? rush;
    private float rushEnd;
    private IDisposable? cover;

    /// <summary>The unit rushes somewhere.</summary>
    public bool IsRushing => rush is not null;

    /// <summary>Where the latest rush leads.</summary>
    protected Vector3 RushGoal { get; private set; }

    /// <summary>Ends a rush; clips may call it.</summary>
    public virtual void onRushEnd()
    {
        if (rush is not { } way)
            return;
        rush = null;
        cover?.Dispose();
        if (mIsAlive && way.LastAngle > 0)
            Meet(way, way.LastAngle);
    }

    /// <summary>Runs to a point, in place of a rush that may still go on. A stun or death ends it.</summary>
    protected void Begin(Rush way, Vector3 goal)
    {
        onRushEnd();
        if (!Battle.IsDecidedHere)
            return;
        (rush, RushGoal, rushEnd) = (way, goal, Now + way.Seconds);
        cover = way.IsElusive ? Hold(Held.OutOfReach) : null;
        met.Clear();
    }

    /// <summary>Runs straight on.</summary>
    /// <inheritdoc cref="Begin(Rush, Vector3)"/>
    protected void Begin(Rush way, float ahead)
    {
        // Whoever stands right before a barrier gets past it rather than nowhere.
        if (way.HeedsBarriers && Runtime.Single<Physics>().Cast(
                Object.Position + Vector3.UnitY, Object.Forward, ahead, BarrierMask, out var barrier) && barrier.Distance >= way.Arrival)
            ahead = barrier.Distance;
        Begin(way, getForwardPositionByRange(ahead));
    }

    /// <summary>One jump towards a point, as far as obstacles let it.</summary>
    /// <param name="short">Ends that far before the point.</param>
    protected void Leap(Vector3 goal, float @short = 1)
    {
        if (!Battle.IsDecidedHere)
            return;
        var way = goal - Object.Position;
        mController?.MoveBy(way - way.Unit() * @short);
    }

    protected override void OnStep()
    {
        if (rush is not null && (!mIsAlive || IsStunsState))
            onRushEnd();
        DrawAlong();
        if (rush is { } way && mController.Exists())
            Advance(way, mController);
        else
            base.OnStep();
    }

    private void Advance(Rush way, CharacterController body)
    {
        if (Now > rushEnd)
            onRushEnd();
        var ahead = RushGoal - Object.Position;
        if ((way.IsLevel ? ahead with { Y = 0 } : ahead).Length() <= way.Arrival)
        {
            onRushEnd();
            return;
        }

        foreach (var enemy in Meet(way, way.Angle))
        {
            if (way.Drags && enemy is { IsBuilding: false, mType: not ActorType.AT_Wreck })
                enemy.mController?.MoveAt((RushGoal - enemy.Object.Position).Unit() * way.Speed);
        }

        body.MoveAt(ahead.Unit() * way.Speed);
        if (!way.IsBackwards)
            LookAtTarget(RushGoal);
    }

    /// <returns>Who is near, met before or not.</returns>
    private List<ActorBase> Meet(Rush way, float angle)
    {
        if (way.Meets is not { } meet)
            return [];
        var near = Enemies(way.Reach, angle, withTowers: true);
        foreach (var enemy in near)
        {
            if (met.Add(enemy))
                meet(enemy);
        }

        return near;
    }
}
