using ClientCore;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The stages over lanes, fought by heroes of their level. What it tells helps to balance them.</summary>
public sealed class LaneFightTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(1003002, 19, false)]
    [InlineData(1003002, 19, true)]
    [InlineData(1003003, 20, false)]
    [InlineData(1003003, 20, true)]
    public void Explore(int stage, int level, bool hand)
    {
        for (var luck = 0; luck < 3; luck++)
        {
            using var fight = new StageFight(stage, Team(level), luck);
            fight.ToItsEnd(hand ? LaneHand.Act : null);
            var lanes = (DungeonTowerType)fight.Run.Rules;
            output.WriteLine($"{stage} hand {hand}: won {fight.Run.mCurDungeonResult} {fight.Run.Defeat} {Convert.ToString(fight.Stars, 2)} after {lanes.mGameTime}s kills {lanes.SelfKillCount}:{lanes.EnemyKillCount} own {Lives(lanes.mSelfTowerDict)} enemy {Lives(lanes.mEnemyTowerDict)}");
        }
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
