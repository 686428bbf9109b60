using System.Numerics;
using Engine;

namespace Game;

// Who fights hand to hand takes a place at a side of the target: the view looks north, and who stands before or behind another makes one heap with him.
public partial class AIOnCharacter
{
    /// <summary>Who reaches farther than that shoots from where it stands.</summary>
    private const float ArmsLength = 3;

    /// <summary>How much room a new place needs.</summary>
    private const float Elbowroom = 1.9f;

    /// <summary>Whoever has no more than that, to a friend or to the middle of the target, looks for another place.</summary>
    private const float Crowd = 1.3f;

    /// <summary>How far from the middle of the target a new place is: there, both are seen.</summary>
    private const float Clearance = 1.5f;

    /// <summary>The view looks north and down: who stands north of another needs more room to be seen.</summary>
    private const float Foreshortening = 0.6f;

    /// <summary>Who stands that far to the side of another hides nothing of him.</summary>
    private const float Shoulders = 0.8f;

    /// <summary>A little nearer than it must be: the unit would set off again at once otherwise.</summary>
    private const float Spare = 0.4f;

    /// <summary>How far from a place the ground may be on which one stands there.</summary>
    private const float Foothold = 0.3f;

    /// <summary>A unit stops that much before the place to which it goes.</summary>
    private const float Slack = 0.2f;

    /// <summary>Degrees between two places that a unit thinks of.</summary>
    private const int Sidestep = 15;

    /// <summary>Seconds that a unit gives to finding a better place before it strikes from where it is.</summary>
    private const float LongestDetour = 1;

    /// <summary>Seconds between two such detours.</summary>
    private const float DetourGap = 2;

    private double detourBegin = double.NegativeInfinity;

    /// <summary>Within reach of its target, but in the way of a friend or in line with the target: the unit goes round.</summary>
    private bool MakesRoom(ActorBase actor, float reach)
    {
        var passed = Clock.Time - detourBegin;
        if (passed is > LongestDetour and < DetourGap || !actor.IsNoAttackAction() || !IsUpright(actor) || BetterPlace(actor, reach) is not { } place)
            return false;
        if (passed >= DetourGap)
            detourBegin = Clock.Time;
        return SetOff(place, 0, Pause);
    }

    /// <summary>Any free place is better than one in a friend, but only one at a side better than one before or behind the target.</summary>
    private Vector3? BetterPlace(ActorBase actor, float reach)
    {
        if (IsTaken(actor, Object.Position, Crowd))
            return FreePlace(actor, reach);
        return IsInLine(actor) ? FreePlace(actor, reach, Clearance) : null;
    }

    /// <summary>The player's hero keeps his place.</summary>
    private bool IsInLine(ActorBase actor) =>
        actor.mType != ActorType.AT_Self && Target is { } target && SeenGap(Object.Position, target.Position) < Crowd;

    /// <summary>Before or behind the target only where nothing else is free.</summary>
    private Vector3? FreePlace(ActorBase actor, float reach) => FreePlace(actor, reach, Clearance) ?? FreePlace(actor, reach, 0);

    /// <summary>
    /// The nearest place around the target where one can stand and no friend is; none when there is none, or the unit needs none.
    /// </summary>
    /// <param name="clearance">How far from the middle of the target it is at least, as the view sees it.</param>
    private Vector3? FreePlace(ActorBase actor, float reach, float clearance)
    {
        if (actor.Info.AttackRange > ArmsLength || Target is not { } target)
            return null;
        var own = ((Object.Position - target.Position) with { Y = 0 }).Unit() * (reach + actor.Info.AttackRange * 0.7f);
        for (var turn = 0; turn <= 180; turn += Sidestep)
        {
            if (IsFree(target.Position + Turned(own, turn), out var left))
                return left;
            if (IsFree(target.Position + Turned(own, -turn), out var right))
                return right;
        }

        return null;

        // The ground may end before, as on a quay.
        bool IsFree(Vector3 wish, out Vector3 place)
        {
            place = wish;
            return SeenGap(wish, target.Position) >= clearance && !IsTaken(actor, wish, Elbowroom) &&
                Runtime.Single<Navigation>().NearestPlace(wish, Foothold, out place, Object.Position) &&
                Vector3.Distance(place, target.Position) < reach + actor.Info.AttackRange - Slack;
        }
    }

    private static bool IsSteered(SceneObject hero) => !Global.isAutoFight && hero.Get<AIOnCharacter>() is null;

    /// <summary>Who steers a hero wants to see him: his friends come to his sides, and leave the place between him and the view.</summary>
    /// <returns>False for a friend who is there.</returns>
    private bool ComeBeside(SceneObject hero, float distance)
    {
        var way = hero.Position - Object.Position;
        var isNear = way.Length() <= distance;
        if (isNear && way is not { X: > -Shoulders and < Shoulders, Z: > 0 })
            return false;
        var side = way.X > 0 ? -1 : 1;
        if (IsChosen(side))
            side = -side;
        return IsOpen(side, out var place) || IsOpen(-side, out place) ? SetOff(place, 0, Pause) : !isNear && ComeNear(hero, distance);

        // A little behind him: who changes sides doesn't hide him on the way either.
        bool IsOpen(int side, out Vector3 place) => Runtime.Single<Navigation>().NearestPlace(
            hero.Position + new Vector3(side, 0, 0.6f).Unit() * (distance - Spare), Foothold, out place, Object.Position);

        // Older friends choose first.
        bool IsChosen(int side)
        {
            foreach (var unit in LiveUnits.Current)
            {
                if (unit is { mType: ActorType.AT_Friend, mIsAlive: true, mIsGuardNpc: false } && unit.Object.Id < Object.Id &&
                    (unit.Object.Position.X - hero.Position.X) * side > 0)
                    return true;
            }

            return false;
        }
    }

    /// <summary>The player's hero and older friends keep their places.</summary>
    private static bool IsTaken(ActorBase actor, Vector3 place, float room)
    {
        if (actor.mType == ActorType.AT_Self)
            return false;
        foreach (var unit in LiveUnits.Current)
        {
            if (unit == actor || !unit.mIsAlive || !unit.IsSameTeam(actor) || unit.mType != ActorType.AT_Self && unit.Object.Id > actor.Object.Id)
                continue;
            if (SeenGap(unit.Object.Position, place) < room)
                return true;
        }

        return false;
    }

    /// <summary>How far apart two places are for whoever looks at the fight.</summary>
    private static float SeenGap(Vector3 place, Vector3 other) => new Vector2(place.X - other.X, (place.Z - other.Z) * Foreshortening).Length();
}
