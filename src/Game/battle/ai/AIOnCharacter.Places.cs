using System.Numerics;
using Engine;

namespace Game;

// Who fights hand to hand takes a place around the target, so that nobody stands behind a friend.
public partial class AIOnCharacter
{
    /// <summary>Who reaches farther than that shoots from where it stands.</summary>
    private const float ArmsLength = 3;

    /// <summary>How far apart two stand around the same target, in degrees.</summary>
    private const float Elbowroom = 75;

    /// <summary>Seconds that a unit gives to finding a better place before it strikes from where it is.</summary>
    private const float LongestDetour = 1;

    /// <summary>Seconds between two such detours.</summary>
    private const float DetourGap = 5;

    private static readonly float[] detours = [0, Elbowroom, -Elbowroom, 2 * Elbowroom, -2 * Elbowroom];

    private double detourBegin = double.NegativeInfinity;

    /// <summary>Within reach of its target, but in the way of a friend: the unit goes round.</summary>
    private bool MakesRoom(ActorBase actor, float reach)
    {
        var passed = Clock.Time - detourBegin;
        if (passed is > LongestDetour and < DetourGap || !actor.IsNoAttackAction() || !IsUpright(actor) || FreePlace(actor, reach) is not { } place)
            return false;
        if (passed >= DetourGap)
            detourBegin = Clock.Time;
        return SetOff(place, 0, Pause);
    }

    /// <summary>The nearest place around the target that no friend has; none when the unit is at one already, or needs none.</summary>
    private Vector3? FreePlace(ActorBase actor, float reach)
    {
        if (actor.Info.AttackRange > ArmsLength || Target is not { } target)
            return null;
        var distance = reach + actor.Info.AttackRange * 0.7f;
        var own = (Object.Position - target.Position) with { Y = 0 };
        foreach (var detour in detours)
        {
            var way = Turned(own, detour).Unit();
            if (!IsTaken(actor, target, way, distance))
                return detour == 0 ? null : target.Position + way * distance;
        }

        return null;
    }

    /// <summary>The player's hero and older friends keep their places.</summary>
    private static bool IsTaken(ActorBase actor, SceneObject target, Vector3 way, float distance)
    {
        var nearness = MathF.Cos(Elbowroom * 0.9f * MathF.PI / 180);
        foreach (var unit in LiveUnits.Current)
        {
            if (unit == actor || !unit.mIsAlive || !unit.IsSameTeam(actor) || unit.mType != ActorType.AT_Self && unit.Object.Id > actor.Object.Id)
                continue;
            var place = (unit.Object.Position - target.Position) with { Y = 0 };
            if (place.Length() < distance + 1 && Vector3.Dot(place.Unit(), way) > nearness)
                return true;
        }

        return false;
    }
}
