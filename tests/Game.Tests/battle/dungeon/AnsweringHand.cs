using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Dungeon.StarConditionType;

namespace Game.Tests;

/// <summary>
/// Plays like somebody who answers what enemies do: leads the heroes out of marked ground or to where it is safe, sends them at
/// healers, archers and whoever holds what is theirs, else at one enemy after the other, and heals them between fights. It can do
/// no more than the keys of the battle screen.
/// </summary>
internal static class AnsweringHand
{
    private const int Shaman = 200016;
    private const int Archer = 200013;

    /// <summary>How far beside a boar's way it still hits.</summary>
    private const float BesideTheWay = 1.8f;

    private const float HalfATile = 1.2f;

    /// <summary>Friends who are called back need room too.</summary>
    private const float RoomForFriends = 1.5f;

    /// <summary>Who is farther away doesn't fight yet.</summary>
    private const float Peace = 8;

    /// <summary>From how far helpers are sought out, and whoever else is struck together.</summary>
    private const float Sight = 16;
    private const float Near = 6;

    /// <summary>The shares of life below which a hero is healed, and up to which the others wait for him.</summary>
    private const float Wounded = 0.8f;
    private const float Well = 0.95f;

    /// <summary>Half of a hero is hit as well as all of him.</summary>
    private const float Width = 0.4f;

    public static void Act()
    {
        if (Steering.Current is not { } steering)
            return;
        var dangers = LiveUnits.Current.Where(static unit => !unit.IsPlayerSide && unit is { mIsAlive: true, isCharge: true }).SelectMany(DangersOf).ToList();
        dangers.AddRange(RisingTiles());
        if (LiveUnits.Current.Any(unit => unit.IsPlayerSide && unit.mIsAlive && IsMarked(unit.Object.Position, 0)))
            LeadAway(steering, place => MathF.Abs(place.X) > 13 || IsMarked(place, RoomForFriends));
        else if (LiveUnits.Current.Select(ShelterFrom).FirstOrDefault(static place => place is not null) is { } shelter)
            steering.Go(shelter);
        else if (IsResting(steering.Hero))
            steering.Go(steering.Hero.Object.Position);
        else if (WantedBarrel(steering.Hero) is { } barrel)
            steering.Strike(barrel);
        else
            SendAtOne(steering);

        bool IsMarked(Vector3 place, float room) => dangers.Exists(danger => Vector3.Distance(place, danger.Middle) < danger.Radius + room);
    }

    private static IEnumerable<(Vector3 Middle, float Radius)> DangersOf(ActorBase enemy)
    {
        if (enemy is Ringer or Snuffer or Collector)
            return [];
        if (enemy is Hollok boss)
            return boss.mWarning.IsActive ? [(boss.mGoal.Position, boss.SkillDict[2].EffectRange + Width)] : [];
        var (place, reach) = (enemy.Object.Position, enemy.SkillDict.Values.Where(static skill => skill.ChargeTime > 0).Max(static skill => skill.Range));
        return enemy is not (Boar or Breaker)
            ? [(place, reach + Width)]
            : Enumerable.Range(0, (int)reach + 1).Select(step => (place + enemy.Object.Forward * step, BesideTheWay));
    }

    private static IEnumerable<(Vector3 Middle, float Radius)> RisingTiles() =>
        from mark in Runtime.Current.Roots.Find("TrapPoint")?.Get<LooseTiles>()?.mMarks ?? []
        where mark.IsActive
        from tile in mark.Children
        select (tile.Position, HalfATile + Width);

    /// <summary>Below the bell it is quiet, and nobody is put out who isn't alone.</summary>
    private static Vector3? ShelterFrom(ActorBase enemy) => enemy switch
    {
        { IsPlayerSide: true } or { mIsAlive: false } or { isCharge: false } => null,
        Ringer => enemy.Object.Position,
        Snuffer { mGoal: { } mark } => mark.Position,
        _ => null,
    };

    /// <summary>Heals whoever needs it once nobody is near, where no star forbids it, and waits until it has helped.</summary>
    private static bool IsResting(ActorBase hero)
    {
        if (IsAskedFor(SCT_NoHeal) || IsAskedFor(SCT_TimeLimitation) || IsThreatened(hero))
            return false;
        var team = LiveUnits.Current.Where(static unit => unit is { IsPlayerSide: true, IsHero: true, mIsAlive: true }).ToList();
        foreach (var friend in team.Where(static friend => friend.mRelifeSkill.CurColdDown < Runtime.Current.Clock.Time && IsBelow(friend, Wounded)))
            friend.relifeSkill();
        return team.Exists(static friend => friend.Get<relifeSkillState>() is not null && IsBelow(friend, Well));

        static bool IsBelow(ActorBase friend, float share) => friend.Info.Life < share * friend.Info.MaxLife;
    }

    /// <summary>Barrels are for when nobody else is near, and only where a star asks for them.</summary>
    private static ActorBase? WantedBarrel(ActorBase hero) => !IsAskedFor(SCT_DestroyAllSceneObj) || IsThreatened(hero)
        ? null
        : LiveUnits.Current.Where(static unit => unit is WreckObject { mIsAlive: true }).OrderBy(unit => Gap(unit, hero)).FirstOrDefault();

    private static bool IsAskedFor(Dungeon.StarConditionType kind) => Global.conditions.Exists(star => star.Type == kind);

    private static bool IsThreatened(ActorBase hero) =>
        LiveUnits.Current.Any(unit => unit is { IsPlayerSide: false, mIsAlive: true } and not WreckObject && Gap(unit, hero) < Peace);

    private static float Gap(ActorBase unit, ActorBase other) => Vector3.Distance(unit.Object.Position, other.Object.Position);

    private static void LeadAway(Steering steering, Func<Vector3, bool> isUnsafe)
    {
        var here = steering.Hero.Object.Position;
        var ways = from length in (float[])[0, 2, 4, 6, 8]
                   from turn in Enumerable.Range(0, 16)
                   select here + Vector3.Transform(Vector3.UnitX * length, Turn.FromDegrees(0, turn * 22.5f, 0));
        steering.Go(ways.FirstOrDefault(place => !isUnsafe(place), here));
    }

    /// <summary>Helpers come first, then whoever falls soonest, and heroes last.</summary>
    private static void SendAtOne(Steering steering)
    {
        if (PlayerAIControlInterface.Instance.IsFollowModel)
            return;
        var enemies = LiveUnits.Current.Where(static unit => unit is { IsPlayerSide: false, mIsAlive: true, mCanAttach: true } and not WreckObject).ToList();
        var comeFromAllSides = DungeonManager.Instance.CurDungeon!.DungeonGameType is Dungeon.GameType.GT_Defense or Dungeon.GameType.GT_Survive;
        var target = enemies.Where(unit => unit is { Info.ID: Shaman or Archer } or Collector { IsKeeping: true } && Gap(unit, steering.Hero) < Sight)
            .OrderByDescending(static unit => unit is Collector).ThenByDescending(static unit => unit.Info.ID).ThenBy(static unit => unit.Info.Life).FirstOrDefault()
            ?? enemies.Where(unit => !comeFromAllSides && Gap(unit, steering.Hero) < Near)
                .OrderBy(static unit => unit.IsHero).ThenBy(static unit => unit.IsHero ? (float)unit.Info.Life / unit.Info.MaxLife : unit.Info.Life).FirstOrDefault();
        if (target is null)
            steering.AI.LockedAttackTarget = null;
        else
            steering.Strike(target);
    }
}
