using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The stages over lanes, fought by heroes of their level. What it tells helps to balance them.</summary>
public sealed class LaneFightTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(1003002, 19)]
    [InlineData(1003003, 20)]
    public void HeroesFightByThemselves(int stage, int level)
    {
        using var fight = new StageFight(stage, Team(level));
        for (var i = 0; i < 20 && fight.Run.dungeonState == DungeonState.DS_Start; i++)
        {
            fight.Runtime.Advance(20);
            var lanes = (DungeonTowerType)fight.Run.Rules;
            output.WriteLine($"{lanes.mGameTime}s kills {lanes.SelfKillCount}:{lanes.EnemyKillCount} own {Lives(lanes.mSelfTowerDict)} enemy {Lives(lanes.mEnemyTowerDict)} units {LiveUnits.Current.Count} heroes " +
                string.Join(" ", LiveUnits.Current.Where(static u => u is { IsHero: true, Info.MaxLife: > 0 }).Select(static u => $"{u.Info.Name}({u.mType}) {u.Info.Life * 100 / u.Info.MaxLife}% at {u.Object.Position.X:0},{u.Object.Position.Z:0}")));
        }

        output.WriteLine($"{fight.Run.mCurDungeonResult} {fight.Run.Defeat} {fight.Stars}");
    }

    private static string Lives(OrderedDictionary<int, DungeonTower> towers) => string.Join(",", towers.Select(static t => $"{t.Key}:{t.Value.Info.Life}"));

    private static IReadOnlyList<Card> Team(int level)
    {
        using var tables = TestTables.All.Lend();
        return [.. new[] { 100021, 100061, 100024 }.Select(id =>
        {
            var hero = HeroBook.Make(id, level);
            hero.Quality += 3;
            HeroBook.Refresh(hero);
            return hero;
        })];
    }
}
