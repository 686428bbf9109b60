using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The stages over lanes, fought by heroes of their level. What it tells helps to balance them.</summary>
public sealed class LaneFightTests(ITestOutputHelper output)
{
    private const int Fights = 8;

    /// <summary>Heroes who fight by themselves part and chase others; towers fall to those who come together.</summary>
    [Theory]
    [InlineData(1003002, 19)]
    [InlineData(1003003, 20)]
    public void WhoeverStrikesTogetherWinsMuchSooner(int stage, int level)
    {
        var byThemselves = Time(stage, level, null);
        var withHand = Time(stage, level, LaneHand.Act);
        Assert.DoesNotContain(withHand, static time => time is null);
        Assert.InRange(withHand.Sum()!.Value, 0, byThemselves.Sum(static time => time ?? StageFight.LongestBattle) * 0.85);
    }

    /// <returns>The seconds until each victory.</returns>
    private int?[] Time(int stage, int level, Action? hand) => [.. Enumerable.Range(0, Fights).Select(luck =>
    {
        using var fight = new StageFight(stage, StageTeam.Grown(level), luck);
        fight.ToItsEnd(hand);
        var lanes = (DungeonTowerType)fight.Run.Rules;
        output.WriteLine($"{stage}: {(fight.Run.mCurDungeonResult ? "won" : "not won")} after {lanes.mGameTime} s, " +
            $"heroes fallen {lanes.SelfKillCount}:{lanes.EnemyKillCount}, own towers {Lives(lanes.mSelfTowerDict)}, enemy towers {Lives(lanes.mEnemyTowerDict)}");
        return fight.Run.mCurDungeonResult ? lanes.mGameTime : (int?)null;
    })];

    private static string Lives(OrderedDictionary<int, DungeonTower> towers) => string.Join(" ", towers.Values.Select(static tower => tower.Info.Life));
}
