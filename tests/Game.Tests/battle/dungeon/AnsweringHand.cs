using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Dungeon.StarConditionType;

namespace Game.Tests;

/// <summary>
/// Plays like somebody who answers what enemies do: leads the heroes out of marked ground or to where it is safe, heals the
/// wounded, and sends all at healers, archers and whoever holds what is theirs, then at one enemy after the other. It can do no more
/// than the keys of the battle screen, and no sooner than a person.
/// </summary>
internal sealed class AnsweringHand
{
    /// <summary>Seconds from what somebody sees to the key that he presses.</summary>
    private const float Reaction = 0.33f;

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

    /// <summary>The shares of life below which a hero is healed at once and when nobody strikes him, and up to which the others wait for him.</summary>
    private const float Wounded = 0.5f;
    private const float Scratched = 0.8f;
    private const float Well = 0.95f;

    /// <summary>Barrels that are nearer may be hit along with an enemy.</summary>
    private const float Sweep = 7;

    /// <summary>The next hit ends a heal, so it waits for some seconds without any.</summary>
    private const float Respite = 0.5f;

    /// <summary>Half of a hero is hit as well as all of him.</summary>
    private const float Width = 0.4f;

    /// <summary>Whom to reach first: those who help others, then those who shoot.</summary>
    private static readonly int[] helpers = [200016, 200240, 200260, 200281, 200300, 200320, 200323, 200324, 200341, 200013, 200263, 200283];

    private readonly Queue<(double Time, Action<Steering> Order)> intentions = [];

    /// <summary>Looks at the battle, and does what it made up its mind to a moment ago.</summary>
    public static void Act() => Battle.Single<AnsweringHand>().Play();

    private static Action<Steering> Decide(ActorBase hero)
    {
        // Where time counts, nobody steps aside for a blow that all can bear.
        var isHasty = IsAskedFor(SCT_TimeLimitation) && !LiveUnits.Current.Any(static unit => IsHurt(unit, Wounded));
        var dangers = LiveUnits.Current.Where(static unit => !unit.IsPlayerSide && unit is { mIsAlive: true, isCharge: true }).SelectMany(DangersOf).ToList();
        dangers.AddRange(RisingTiles());
        if (!isHasty && LiveUnits.Current.Any(unit => unit.IsPlayerSide && unit.mIsAlive && IsMarked(unit.Object.Position, 0)))
            return steering => LeadAway(steering, place => MathF.Abs(place.X) > 13 || IsMarked(place, RoomForFriends));
        if (!isHasty && LiveUnits.Current.Select(ShelterFrom).FirstOrDefault(static place => place is not null) is { } shelter)
            return steering => steering.Go(shelter);
        if (!IsAskedFor(SCT_NoHeal) && LiveUnits.Current.Where(NeedsHealing).MinBy(static unit => unit.Info.Life) is { } wounded)
            return _ => Steering.Heal(wounded);
        if (!LiveUnits.Current.Any(unit => unit is { IsPlayerSide: false, mIsAlive: true } and not WreckObject && Gap(unit, hero) < Peace))
        {
            if (!IsAskedFor(SCT_TimeLimitation) && LiveUnits.Current.Any(static unit => IsHurt(unit, Well) && unit.Get<relifeSkillState>() is not null))
                return static steering => steering.Go(steering.Hero.Object.Position);
            if (IsAskedFor(SCT_DestroyAllSceneObj) && NearestBarrel(hero) is { } barrel)
                return steering => steering.Strike(barrel);
        }

        return SendAtOne;

        bool IsMarked(Vector3 place, float room) => dangers.Exists(danger => Vector3.Distance(place, danger.Middle) < danger.Radius + room);
    }

    private static bool NeedsHealing(ActorBase unit) =>
        IsHurt(unit, unit.HowLongNoLoseLife() > Respite ? Scratched : Wounded) && Steering.CanHeal(unit);

    private static bool IsHurt(ActorBase unit, float share) =>
        unit is { IsPlayerSide: true, IsHero: true, mIsAlive: true } && unit.Info.Life < unit.Info.MaxLife * share;

    private static bool IsAskedFor(Dungeon.StarConditionType kind) => Global.conditions.Exists(star => star.Type == kind);

    private static float Gap(ActorBase unit, ActorBase other) => Vector3.Distance(unit.Object.Position, other.Object.Position);

    private static IEnumerable<(Vector3 Middle, float Radius)> DangersOf(ActorBase enemy)
    {
        if (enemy is Ringer or Snuffer or Collector or TemplarAssassin)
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

    private static ActorBase? NearestBarrel(ActorBase hero) =>
        LiveUnits.Current.Where(static unit => unit is WreckObject { mIsAlive: true }).OrderBy(unit => Gap(unit, hero)).FirstOrDefault();

    private static void LeadAway(Steering steering, Func<Vector3, bool> isUnsafe)
    {
        var here = steering.Hero.Object.Position;
        var ways = from length in (float[])[0, 2, 4, 6, 8]
                   from turn in Enumerable.Range(0, 16)
                   select here + Vector3.Transform(Vector3.UnitX * length, Turn.FromDegrees(0, turn * 22.5f, 0));
        steering.Go(ways.FirstOrDefault(place => !isUnsafe(place), here));
    }

    /// <summary>
    /// Helpers first, then whoever falls soonest, a boss last. Against a team of heroes, where enemies come from all sides or where time
    /// counts, everybody does better as he likes.
    /// </summary>
    private static void SendAtOne(Steering steering)
    {
        if (PlayerAIControlInterface.Instance.IsFollowModel)
            return;
        var rule = DungeonManager.Instance.CurDungeon!.DungeonGameType;
        var enemies = rule == Dungeon.GameType.GT_Defense ? [] :
            LiveUnits.Current.Where(static unit => unit is { IsPlayerSide: false, mIsAlive: true, mCanAttach: true } and not WreckObject).ToList();
        var target = enemies.Where(unit => (unit is Collector { IsKeeping: true } || helpers.Contains(unit.Info.ID)) && Gap(unit, steering.Hero) < Sight)
            .OrderBy(static unit => Array.IndexOf(helpers, unit.Info.ID)).ThenBy(static unit => unit.Info.Life).FirstOrDefault();
        var near = enemies.FindAll(unit => Gap(unit, steering.Hero) < Near);
        if (rule != Dungeon.GameType.GT_Survive && !IsAskedFor(SCT_TimeLimitation) && near.Count(static unit => unit.IsHero) < 2)
            target ??= near.OrderBy(static unit => unit.IsHero).ThenBy(static unit => unit.Info.Life).FirstOrDefault();
        if (target is null)
            steering.AI.LockedAttackTarget = null;
        else
            steering.Strike(target);
        // Only the hero whom the player steers breaks anything: he leaves such fights to the others.
        if (target is null || !IsAskedFor(SCT_DontDestroySceneObj) || NearestBarrel(target) is not { } barrel || Math.Min(Gap(barrel, target), Gap(barrel, steering.Hero)) > Sweep)
            return;
        steering.AI.MoveStop();
        steering.AI.SetAIActionCD(Reaction);
    }

    private void Play()
    {
        if (Steering.Current is not { } steering)
            return;
        var now = Runtime.Current.Clock.Time;
        intentions.Enqueue((now + Reaction, Decide(steering.Hero)));
        while (intentions.Peek().Time <= now)
            intentions.Dequeue().Order(steering);
    }
}
