using System.Numerics;
using ClientCore;
using Engine;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The dungeons of the daily events, each fought by heroes of its level whom it admits. What it tells helps to balance them.</summary>
public sealed class DailyEventFightTests(ITestOutputHelper output)
{
    private static readonly WorldContent content = WorldContent.FromFolder(ContentFiles.Folder);

    private static readonly int[] anybody = [100021, 100061, 100024];
    private static readonly int[] supporters = [100023, 100002, 100011];
    private static readonly int[] shields = [100021, 100024, 100003];
    private static readonly int[] attackers = [100061, 100025, 100022];

    public static TheoryData<int> All => [.. content.Get<List<DailyEvent>>("daily-events").SelectMany(static one => one.Dungeons), .. content.Get<List<ChallengeGroup>>("challenge-groups").SelectMany(static one => one.Dungeons)];

    [Theory]
    [MemberData(nameof(All))]
    public void Measure(int id)
    {
        foreach (var hand in new Action?[] { null, id / 1000 == 5003 ? KeepMoving : id / 1000 == 5001 ? Break : id / 1000 == 5004 ? HoldGate : AnsweringHand.Act })
            for (var luck = 0; luck < 2; luck++)
                Fight(id, luck, hand);
    }

    /// <summary>Leads everybody around the middle, away from whoever is slow.</summary>
    private static void KeepMoving()
    {
        if (Steered is not var (hero, ai))
            return;
        var here = hero.Object.Position with { Y = 0 };
        var angle = MathF.Atan2(here.X, here.Z) + 0.6f;
        ai.AIMove(new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * 11);
        ai.SetAIActionCD(0.4f);
        PlayerAIControlInterface.Instance.StartFollowMode(1);
    }

    /// <summary>Breaks one barrel after the other, while the others fight.</summary>
    private static void Break()
    {
        if (Steered is not var (hero, ai))
            return;
        var next = DungeonManager.Instance.mDungeonWreckObject.Values.Where(static obj => obj.Exists() && obj.Get<WreckObject>() is { mIsAlive: true } && obj.IsActive)
            .OrderBy(obj => Vector3.Distance(obj.Position, hero.Object.Position)).FirstOrDefault();
        if (next is null)
            return;
        ai.LockedAttackTarget = next.Get<WreckObject>();
    }

    /// <summary>Sends everybody at whoever is nearest to the gate.</summary>
    private static void HoldGate()
    {
        if (Steered is not var (_, ai) || DungeonDefenseType.Instance?.mSelfTowerDict.GetValueOrDefault(0) is not { } gate)
            return;
        var orders = PlayerAIControlInterface.Instance;
        orders.MainTarget = ai.LockedAttackTarget = DungeonManager.Instance.mMonstersDict.Values.Where(static enemy => enemy.mIsAlive)
            .OrderBy(enemy => Vector3.Distance(enemy.Object.Position, gate.Object.Position)).FirstOrDefault();
        if (ai.LockedAttackTarget is not null && !orders.IsFocusModel)
            orders.StartFocusFireMode(2);
    }

    private static (ActorBase Hero, AIOnCharacter AI)? Steered =>
        PlayerAIControlInterface.Instance.GetCurPlayerActor()?.Get<ActorBase>() is { mIsAlive: true } hero && hero.Get<AIOnCharacter>() is { } ai ? (hero, ai) : null;

    private static int[] HeroesOf(int dungeon) => (dungeon / 1000 % 10) switch { 3 => supporters, 4 => shields, 5 => attackers, _ => anybody };

    private static IReadOnlyList<Card> Team(int dungeon)
    {
        using var tables = TestTables.All.Lend();
        var level = DungeonSet.Instance.getDungeon(dungeon).LevelLimitation;
        return [.. HeroesOf(dungeon).Select(Grown)];

        Card Grown(int id)
        {
            var hero = HeroBook.Make(id, level);
            hero.Quality += content.Get<GrowthTable>("growth").Evolutions.Count(step => step.Level <= level - 2);
            HeroBook.Refresh(hero);
            return hero;
        }
    }

    private bool Fight(int id, int luck, Action? hand = null)
    {
        using var fight = new StageFight(id, Team(id), luck, id / 1_000_000 == 5 ? new CavernsErrand() : new StageErrand());
        fight.ToItsEnd(hand);
        var lives = fight.Team.Select(static hero => $"{Math.Max(0, hero.Info.Life) * 100 / hero.Info.MaxLife}%");
        output.WriteLine($"{id} {(hand is null ? "auto" : "hand")}: {(fight.Run.mCurDungeonResult ? "won" : "LOST")}, {fight.Seconds} s, broke {fight.Run.mDestroyWreckObjectCount}, left {string.Join(' ', fight.Run.mMonstersDict.Values.Select(static m => $"{m.Info.ID}:{m.Info.Life * 100 / m.Info.MaxLife}%"))}, life left {string.Join(' ', lives)}");
        return fight.Run.mCurDungeonResult;
    }
}
