using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>
/// Plays like somebody who answers what enemies do: leads the heroes out of marked ground or to where it is safe, heals the
/// wounded, and sends all at healers, archers and whoever holds what is theirs. It can do no more than the keys of the battle screen.
/// </summary>
internal static class AnsweringHand
{
    /// <summary>Whom to reach first: those who help others, then those who shoot.</summary>
    private static readonly int[] helpers = [200016, 200240, 200260, 200281, 200013, 200263, 200283];

    /// <summary>How far beside a boar's way it still hits.</summary>
    private const float BesideTheWay = 1.8f;

    private const float HalfATile = 1.2f;

    /// <summary>Friends who are called back need room too.</summary>
    private const float RoomForFriends = 1.5f;

    /// <summary>Who is farther away doesn't fight yet.</summary>
    private const float Peace = 9;

    /// <summary>The share of life below which a hero is healed.</summary>
    private const float Wounded = 0.5f;

    /// <summary>Half of a hero is hit as well as all of him.</summary>
    private const float Width = 0.4f;

    public static void Act()
    {
        if (Steering.Current is not { } steering)
            return;
        if (!Global.conditions.Exists(static star => star.Type == Dungeon.StarConditionType.SCT_NoHeal))
            LiveUnits.Current.FirstOrDefault(NeedsHealing)?.relifeSkill();
        var dangers = LiveUnits.Current.Where(static unit => !unit.IsPlayerSide && unit is { mIsAlive: true, isCharge: true }).SelectMany(DangersOf).ToList();
        dangers.AddRange(RisingTiles());
        if (LiveUnits.Current.Any(unit => unit.IsPlayerSide && unit.mIsAlive && IsMarked(unit.Object.Position, 0)))
            LeadAway(steering, place => MathF.Abs(place.X) > 13 || IsMarked(place, RoomForFriends));
        else if (LiveUnits.Current.Select(ShelterFrom).FirstOrDefault(static place => place is not null) is { } shelter)
            steering.Go(shelter);
        else if (WantedBarrel(steering.Hero) is { } barrel)
            steering.Strike(barrel);
        else
            SendAtHelpers(steering);

        bool IsMarked(Vector3 place, float room) => dangers.Exists(danger => Vector3.Distance(place, danger.Middle) < danger.Radius + room);
    }

    private static bool NeedsHealing(ActorBase unit) => unit is { IsPlayerSide: true, IsHero: true, mIsAlive: true } &&
        unit.Info.Life < unit.Info.MaxLife * Wounded && unit.mRelifeSkill.CurColdDown < Runtime.Current.Clock.Time;

    private static IEnumerable<(Vector3 Middle, float Radius)> DangersOf(ActorBase enemy)
    {
        if (enemy is Ringer or Snuffer or Collector)
            return [];
        if (enemy is Hollok boss)
            return boss.mWarning.IsActive ? [(boss.mGoal.Position, boss.SkillDict[2].EffectRange + Width)] : [];
        var (place, reach) = (enemy.Object.Position, enemy.SkillDict.Values.Where(static skill => skill.ChargeTime > 0).Max(static skill => skill.Range));
        return enemy switch
        {
            Boar or Breaker => Enumerable.Range(0, (int)reach + 1).Select(step => (place + enemy.Object.Forward * step, BesideTheWay)),
            // He strikes half of what is around him: five rings cover it.
            Bear => Enumerable.Range(-2, 5).Select(part => (place + Vector3.Transform(enemy.Object.Forward, Turn.FromDegrees(0, part * 36, 0)) * reach * 0.6f, reach * 0.4f + Width)),
            _ => [(place, reach + Width)],
        };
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

    /// <summary>Barrels are for when nobody else is near, and only where a star asks for them.</summary>
    private static ActorBase? WantedBarrel(ActorBase hero)
    {
        return !Global.conditions.Exists(static star => star.Type == Dungeon.StarConditionType.SCT_DestroyAllSceneObj)
            || LiveUnits.Current.Any(unit => unit is { IsPlayerSide: false, mIsAlive: true } and not WreckObject && GapTo(unit) < Peace)
            ? null
            : LiveUnits.Current.Where(static unit => unit is WreckObject { mIsAlive: true }).OrderBy(GapTo).FirstOrDefault();

        float GapTo(ActorBase unit) => Vector3.Distance(unit.Object.Position, hero.Object.Position);
    }

    private static void LeadAway(Steering steering, Func<Vector3, bool> isUnsafe)
    {
        var here = steering.Hero.Object.Position;
        var ways = from length in (float[])[0, 2, 4, 6, 8]
                   from turn in Enumerable.Range(0, 16)
                   select here + Vector3.Transform(Vector3.UnitX * length, Turn.FromDegrees(0, turn * 22.5f, 0));
        steering.Go(ways.FirstOrDefault(place => !isUnsafe(place), here));
    }

    private static void SendAtHelpers(Steering steering)
    {
        if (PlayerAIControlInterface.Instance.IsFollowModel)
            return;
        var helper = LiveUnits.Current
            .Where(unit => unit is { mIsAlive: true, mCanAttach: true } && (unit is Collector { IsKeeping: true } || helpers.Contains(unit.Info.ID)) && Vector3.Distance(unit.Object.Position, steering.Hero.Object.Position) < 16)
            .OrderBy(static unit => Array.IndexOf(helpers, unit.Info.ID)).ThenBy(static unit => unit.Info.Life).FirstOrDefault();
        if (helper is null)
            steering.AI.LockedAttackTarget = null;
        else
            steering.Strike(helper);
    }
}
