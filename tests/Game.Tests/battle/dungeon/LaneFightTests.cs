using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The stages over lanes, fought by heroes of their level. What it tells helps to balance them.</summary>
public sealed class LaneFightTests(ITestOutputHelper output)
{
    private const int Fights = 3;
    private const int Evolutions = 3;

    /// <summary>Heroes who fight by themselves chase each other; towers fall to those who come with the militia.</summary>
    [Theory]
    [InlineData(1003002, 19)]
    public void WhoStrikesWithTheMilitiaWinsSooner(int stage, int level)
    {
        var byThemselves = Time(stage, level, null);
        var withHand = Time(stage, level, LaneHand.Act);
        Assert.InRange(withHand, 0, byThemselves * 0.9);
    }

    /// <returns>The seconds that all fights took.</returns>
    private int Time(int stage, int level, Action? hand) => Enumerable.Range(0, Fights).Sum(luck =>
    {
        using var fight = new StageFight(stage, Team(level), luck);
        fight.ToItsEnd(hand);
        var lanes = (DungeonTowerType)fight.Run.Rules;
        output.WriteLine($"{stage}: {(fight.Run.mCurDungeonResult ? "won" : "not won")} after {lanes.mGameTime} s, " +
            $"heroes fallen {lanes.SelfKillCount}:{lanes.EnemyKillCount}, own towers {Lives(lanes.mSelfTowerDict)}, enemy towers {Lives(lanes.mEnemyTowerDict)}");
        return lanes.mGameTime;
    });

    private static string Lives(OrderedDictionary<int, DungeonTower> towers) => string.Join(" ", towers.Values.Select(static tower => tower.Info.Life));

    private static IReadOnlyList<Card> Team(int level)
    {
        using var tables = TestTables.All.Lend();
        return [.. new[] { 100021, 100061, 100024 }.Select(id =>
        {
            var hero = HeroBook.Make(id, level);
            hero.Quality += Evolutions;
            HeroBook.Refresh(hero);
            return hero;
        })];
    }
}
