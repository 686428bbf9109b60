using System.Numerics;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

// Where units are. They walk by themselves towards what the server tells, and glide to where it has them.
public sealed partial class BattleManager
{
    /// <summary>Nobody sees a unit that is put right by less.</summary>
    private const float Unseen = 0.2f;

    /// <summary>The server runs on that far after the player has turned round, and then comes back by itself.</summary>
    private const float Turning = 1.5f;

    /// <summary>What is further away than this doesn't glide there.</summary>
    private const float Jump = 3;

    /// <summary>How fast a unit glides, beside its own steps.</summary>
    private const float Gliding = 1.5f;

    private Physics Physics => runtime.Single<Physics>();

    public void SetPvPActorPos(ActorBase actor, float x, float y, float z, float oriX, float oriY, float oriZ)
    {
        var place = actor.Object.Position;
        var goal = new Vector3(x, place.Y, z);
        if (Vector3.Distance(place, goal) <= Unseen)
            return;
        var way = Vector3.Normalize(goal - place);
        if (!Physics.Cast(place - way, way, 2, GroundMask, out _))
            actor.Object.Position = Physics.Cast(goal + Vector3.UnitY * 5, -Vector3.UnitY, 10, GroundMask, out var ground) ? goal with { Y = ground.Point.Y } : goal;
    }

    [Hears(nameof(battleClient.OnActorSetPosition))]
    private void onActorSetPosition(int index, float x, float y, float z, float oriX, float oriY, float oriZ)
    {
        if (Find(index) is not { } actor)
            return;
        // The way of a skill that has decided a duel is over as well.
        actor.mbHitBackState = false;
        SetPvPActorPos(actor, x, y, z, oriX, oriY, oriZ);
    }

    [Hears(nameof(battleClient.OnActorMoveTo))]
    private void onActorMoveTo(int index, float x, float y, float z, float speed)
    {
        if (Find(index) is not { } actor)
        {
            Log.Warning($"index error == > {index}");
            return;
        }

        actor.Info.MoveSpeed = speed;
        if (index == CurActorIndex && steering.IsAtWork(Time))
            return;
        var goal = OnGround(x, z);

        // Whoever lets go is sent to where his player sees him. He may have run past it, and doesn't turn round for a step back.
        var way = goal - actor.Object.Position;
        var isStepBack = actor.mIsMoving && way.Length() < Turning && Vector3.Dot(way, actor.Object.Forward) < 0;
        actor.RunState();
        actor.RunToPoint(goal);
        if (!isStepBack)
            actor.LookAtTarget(goal);
    }

    [Hears(nameof(battleClient.OnActorStopMove))]
    private void onActorStopMove(int index, float x, float y, float z)
    {
        if (Find(index) is not { } actor)
            return;
        var place = OnGround(x, z);
        if (index == CurActorIndex && steering.IsAtWork(Time))
            return;

        // Whoever is thrown or carried gets there by himself.
        switch (actor.mbHitBackState ? 0 : ((place - actor.Object.Position) with { Y = 0 }).Length())
        {
            case <= 1:
                actor.StopRunToPoint();
                break;
            case <= Jump:
                actor.Info.MoveSpeed *= 3;
                actor.RunToPoint(place);
                break;
            default:
                actor.StopRunToPoint();
                actor.Object.Position = place;
                break;
        }
    }

    [Hears(nameof(battleClient.OnActorSync))]
    private void onActorSync(ActorSyncInfo info)
    {
        if (Find(info.ActorIndex) is not { } actor)
            return;

        // The speed travels without its fraction.
        if ((int)Math.Round(actor.Info.MoveSpeed) != info.MoveSpeed)
            actor.Info.MoveSpeed = info.MoveSpeed;
        // Whoever is thrown or carried gets there by himself.
        if (actor.mbHitBackState)
            return;
        var place = actor.Object.Position;
        var there = new Vector3(info.PosX, place.Y, info.PosZ);
        var drift = info.ActorIndex == CurActorIndex ? steering.DriftTo(there, place) : there - place;
        if (drift.Length() >= Jump)
            (actor.Object.Position, drift) = (OnGround(info.PosX, info.PosZ), Vector3.Zero);
        var unseen = info.ActorIndex == CurActorIndex && steering.IsAtWork(Time) ? Turning : Unseen;
        units[info.ActorIndex].Drift = drift.Length() > unseen ? drift : Vector3.Zero;
    }

    [Hears(nameof(battleClient.OnSetCameraPosition))]
    private void onSetCameraPosition(float x, float y, float z)
    {
        initPosition = new Vector3(x, 0, z);
        CameraManager.Instance.setCameraPosition(initPosition);
    }

    /// <summary>Lets units glide to where the server has them, and remembers the way of the steered one.</summary>
    private void LeadUnits()
    {
        foreach (var (index, unit) in units)
        {
            if (unit.Actor is not { IsBuilding: false } actor)
                continue;
            if (unit.Drift != Vector3.Zero)
            {
                var step = unit.Drift * MathF.Min(1, Gliding * runtime.Clock.Delta / unit.Drift.Length());
                unit.Drift -= step;
                actor.Object.Position += step;
            }

            if (index == CurActorIndex)
                steering.Remember(Time, actor.Object.Position);
        }
    }

    /// <summary>The ground below a point; the server tells no heights.</summary>
    private Vector3 OnGround(float x, float z)
    {
        var place = new Vector3(x, 0, z);
        return Physics.Cast(place + Vector3.UnitY * 5, -Vector3.UnitY, 20, GroundMask, out var ground) ? place with { Y = ground.Point.Y } : place;
    }
}
