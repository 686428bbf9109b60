using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The arrow at the hero's feet, which points to the next fight.
public sealed partial class DungeonManager
{
    /// <summary>The cosine of the angle within which the arrow lies over something nearby.</summary>
    private const float SameWay = 0.8f;

    private readonly NavArrow arrow = new();

    private bool isScenePlayed;

    /// <summary>No arrow is shown any more: the battle is over, or a scripted scene runs.</summary>
    public bool mFinishedShowNavArrow => isScenePlayed || IsDecided;

    /// <inheritdoc cref="NavArrow.Way"/>
    public Vector3? Way => arrow.Way;

    /// <summary>The next group with a place, while something is done.</summary>
    internal Dungeon.DAMonster? NextOfScript
    {
        get
        {
            for (var i = mCurActionStep; mCurAction is not null && i < mDungeonActionList.Count; i++)
            {
                if (mDungeonActionList[i] is Dungeon.DAMonster group && mMonsterPoints.ContainsKey(group.GroupID))
                    return group;
            }

            return null;
        }
    }

    private void PointTheWay()
    {
        if (!mFinishedShowNavArrow && mainCharacter is { } hero)
            arrow.Point(hero.Position, mCurAction is Dungeon.DAAnimation || IsHeldUp ? null : PastBarriers(hero.Position, PastThings(hero, NextPlace(hero))));
    }

    private void HideArrow() => arrow.Point(default, null);

    internal static bool IsBarrierBetween(Vector3 from, Vector3 to) =>
        Runtime.Current.Single<Physics>().Cast(from + Vector3.UnitY, (to - from).Unit(), Vector3.Distance(from, to), HeroKit.BarrierMask, out _);

    /// <summary>Where a river lies between, the next corner of the way over its bridge.</summary>
    private static Vector3? PastBarriers(Vector3 from, Vector3? place) =>
        place is { } goal && IsBarrierBetween(from, goal) ? Runtime.Current.Single<Navigation>().NextCorner(from, goal, beyond: 0.5f) : place;

    /// <summary>
    /// None where the arrow would lie over something that the player wants to break. Once only that is left to do before the last enemy falls,
    /// the arrow leads there.
    /// </summary>
    private Vector3? PastThings(SceneObject hero, Vector3? place)
    {
        if (!IsBreakingWanted)
            return place;
        var isEndPutOff = IsEndPutOff;
        var things = new TargetSearch(hero, isEndPutOff ? float.PositiveInfinity : NavArrow.InSight) { Side = ActorType.AT_Self, Wanted = TargetKind.Enemies, OnlyTargets = true, OnlyWrecks = true };
        if (things.Nearest() is not { } thing)
            return place;
        var way = thing.Object.Position - hero.Position;
        if (isEndPutOff)
            return way.Length() > NavArrow.InSight ? thing.Object.Position : null;
        return place is { } goal && Vector3.Dot(way.Unit(), (goal - hero.Position).Unit()) > SameWay ? null : place;
    }

    private Vector3? NextPlace(SceneObject hero)
    {
        var from = hero.Position;
        if (Rules.ChargeOf(hero)?.Object is { } charge && Vector3.Distance(charge.Position, from) > NavArrow.InSight)
            return charge.Position;
        var nearest = float.MaxValue;
        ActorBase? enemy = null;
        for (var i = 0; i < mMonstersDict.Count; i++)
        {
            var monster = mMonstersDict.GetAt(i).Value;
            if (!monster.Exists() || !monster.mIsAlive || Vector3.Distance(monster.Object.Position, from) is var distance && distance >= nearest)
                continue;
            (nearest, enemy) = (distance, monster);
        }

        // Nobody overlooks a giant, however far he is.
        if (enemy is not null)
            return nearest > NavArrow.InSight && !(enemy.IsGiant && CameraManager.Shows(enemy.Object.Position)) ? enemy.Object.Position : ArmedPlace();
        if (Rules.NextGroup is { } group && mMonsterPoints.GetValueOrDefault(group.GroupID) is { Count: > 0 } points)
            return points.Values.First();
        return mCurAction is null ? null : ArmedPlace();
    }

    private Vector3? ArmedPlace()
    {
        foreach (var trigger in mTriggerDict.Keys)
        {
            if (!sprungTriggers.Contains(trigger) && mTriggerPoints.TryGetValue(trigger, out var place))
                return place;
        }

        return null;
    }
}
