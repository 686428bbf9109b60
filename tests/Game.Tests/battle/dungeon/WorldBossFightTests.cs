using System.Numerics;
using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The fight with the boss of all players, on his own map.</summary>
public sealed class WorldBossFightTests(ITestOutputHelper output)
{
    private const int Stage = 7001000;
    private const int Level = 30;

    private static readonly int[] heroes = [100021, 100061, 100024, 100001, 100011, 100002];

    /// <summary>Whoever leaves the marked ground gets four blows for one.</summary>
    [Fact]
    public void TheAnsweringHandHurtsHimFarMore()
    {
        var byThemselves = Enumerable.Range(0, 3).Sum(luck => Fight(luck));
        var answered = Enumerable.Range(0, 3).Sum(luck => Fight(luck, AnsweringHand.Act));
        Assert.InRange((double)answered / byThemselves, 1.6, 4);
    }

    [Fact]
    public void HisFistSticksWhenItMeetsNobody()
    {
        using var fight = Begin(0);
        var boss = Boss(fight);
        var place = boss.Object.Position;
        var aim = fight.Team[0].Object.Position;
        boss.onSkillAttack(2, null);
        fight.Runtime.Advance(0.3);
        Assert.Equal(aim with { Y = 0 }, boss.mGoal.Position with { Y = 0 }, Near);
        foreach (var one in fight.Team)
            one.Object.Position = new Vector3(one.Object.Position.X > 0 ? 12 : -12, 0, -6);
        fight.Runtime.Advance(3.2);
        Assert.Equal((true, true, place), (boss.IsOpen, boss.IsStunsState, boss.Object.Position));

        var life = boss.Info.Life;
        boss.onHitIgnoreImmune(null, -1, false, 100, false, true, 5, true);
        Assert.Equal(life - 400, boss.Info.Life);
        Assert.Equal(place, boss.Object.Position);
    }

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.5f;

    private static Hollok Boss(StageFight fight)
    {
        var boss = (Hollok)fight.Run.mMonstersDict.Values.Single();
        boss.Info.Life = boss.Info.MaxLife = 100_000_000;
        return boss;
    }

    private static StageFight Begin(int luck) => new(Stage, Team(), luck, new WorldBossErrand(), Level);

    private static Card[] Team()
    {
        using var tables = TestTables.All.Lend();
        return [.. heroes.Select(static id => HeroBook.Make(id, Level))];
    }

    private long Fight(int luck, Action? hand = null)
    {
        using var fight = Begin(luck);
        Boss(fight);
        fight.ToItsEnd(hand);
        var damage = GameManager.Instance.DungeonFight.TotalDamage;
        output.WriteLine($"{(hand is null ? "auto" : "hand")} {luck}: {damage} in {fight.Seconds} s, {fight.Run.mTeamRoles.Count} heroes left, strength {Global.battleData!.Team.Sum(static hero => hero.BattlePoint)}");
        return damage;
    }
}
