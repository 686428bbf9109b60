using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>
/// Plays like somebody who answers what enemies do: leads the heroes out of marked ground or to where it is safe, heals them in time,
/// and sends them at healers, archers and whoever holds what is theirs. It can do no more than the keys of the battle screen, and no
/// sooner than a person.
/// </summary>
internal sealed class AnsweringHand
{
    private const int Shaman = 200016;
    private const int Archer = 200013;

    /// <summary>How far beside a boar's way it still hits.</summary>
    private const float BesideTheWay = 1.8f;

    private const float HalfATile = 1.2f;

    /// <summary>Friends who are called back need room too.</summary>
    private const float RoomForFriends = 1.5f;

    /// <summary>Who is farther away doesn't fight yet.</summary>
    private const float Peace = 9;

    /// <summary>Half of a hero is hit as well as all of him.</summary>
    private const float Width = 0.4f;

    /// <summary>Seconds from what somebody sees to the key that he presses.</summary>
    private const double Reaction = 0.33;

    /// <summary>The share of life below which a hero is healed as soon as nobody strikes him.</summary>
    private const float Hurt = 0.8f;

    /// <summary>The share below which he is healed at once.</summary>
    private const float InNeed = 0.5f;

    /// <summary>The next hit ends a heal, so it waits for some seconds without any.</summary>
    private const float Respite = 0.5f;

    private readonly Queue<(double Time, Action<Steering> Order)> intentions = [];

    public static void Act() => Battle.Single<AnsweringHand>().Play();

    private static Action<Steering>? Decide(Steering steering)
    {
        var dangers = LiveUnits.Current.Where(static unit => !unit.IsPlayerSide && unit is { mIsAlive: true, isCharge: true }).SelectMany(DangersOf).ToList();
        dangers.AddRange(RisingTiles());
        if (LiveUnits.Current.Any(unit => unit.IsPlayerSide && unit.mIsAlive && IsMarked(unit.Object.Position, 0)))
            return hand => LeadAway(hand, place => MathF.Abs(place.X) > 13 || IsMarked(place, RoomForFriends));
        if (LiveUnits.Current.Select(ShelterFrom).FirstOrDefault(static place => place is not null) is { } shelter)
            return hand => hand.Go(shelter);
        if (WhoNeedsHealing() is { } hero)
            return _ => Steering.Heal(hero);
        if (WantedBarrel(steering.Hero) is { } barrel)
            return hand => hand.Strike(barrel);
        return SendAtHelpers;

        bool IsMarked(Vector3 place, float room) => dangers.Exists(danger => Vector3.Distance(place, danger.Middle) < danger.Radius + room);
    }

    private static ActorBase? WhoNeedsHealing()
    {
        return Asks(Dungeon.StarConditionType.SCT_NoHeal) ? null : LiveUnits.Current.Where(IsInNeed).MinBy(ShareOfLife);

        static bool IsInNeed(ActorBase unit) => unit is { mType: ActorType.AT_Self or ActorType.AT_Friend, IsHero: true } && Steering.CanHeal(unit)
            && ShareOfLife(unit) < (unit.HowLongNoLoseLife() > Respite ? Hurt : InNeed);

        static float ShareOfLife(ActorBase unit) => (float)unit.Info.Life / unit.Info.MaxLife;
    }

    private static bool Asks(Dungeon.StarConditionType star) => Global.conditions.Exists(condition => condition.Type == star);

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

    /// <summary>Barrels are for when nobody else is near, and only where a star asks for them.</summary>
    private static ActorBase? WantedBarrel(ActorBase hero)
    {
        return !Asks(Dungeon.StarConditionType.SCT_DestroyAllSceneObj)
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
            .Where(unit => unit is { mIsAlive: true, mCanAttach: true } and ({ Info.ID: Shaman or Archer } or Collector { IsKeeping: true }) && Vector3.Distance(unit.Object.Position, steering.Hero.Object.Position) < 16)
            .OrderByDescending(static unit => unit is Collector).ThenByDescending(static unit => unit.Info.ID).ThenBy(static unit => unit.Info.Life).FirstOrDefault();
        if (helper is null)
            steering.AI.LockedAttackTarget = null;
        else
            steering.Strike(helper);
    }

    private void Play()
    {
        if (Steering.Current is not { } steering)
            return;
        var now = Runtime.Current.Clock.Time;
        if (Decide(steering) is { } order)
            intentions.Enqueue((now + Reaction, order));
        while (intentions.TryPeek(out var next) && next.Time <= now)
            intentions.Dequeue().Order(steering);
    }
}
