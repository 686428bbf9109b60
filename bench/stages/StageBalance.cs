using System.Numerics;
using ClientCore;
using Engine;
using Game;
using Game.Tests;
using World;

namespace Bench;

/// <summary>
/// Who wins a stage: heroes who have grown as their level allows, by themselves and led by a hand that answers the enemies, and
/// neglected ones. The files are read anew each time, without a build.
/// <c>stages 1004001 1004002</c> fights these with the heroes whom a player has when they open, <c>stages 1004001 28 100084 100077</c>
/// at another level and with others.
/// </summary>
internal static class StageBalance
{
    private const int FirstHero = 100_000;
    private const int FirstStage = 1_000_000;

    /// <summary>Chance decides too.</summary>
    private static readonly int Fights = Extent.Of(3);

    private static readonly (string Name, Func<int, IEnumerable<int>, IReadOnlyList<Card>> Team, bool IsLed)[] players =
    [
        ("grown", static (level, heroes) => StageTeam.Grown(level, heroes), false),
        ("and led", static (level, heroes) => StageTeam.Grown(level, heroes), true),
        ("neglected", static (level, heroes) => StageTeam.Neglected(level, heroes), false),
    ];

    /// <param name="numbers">Stages, a level and heroes, told apart by their size; no stage for all of the campaign.</param>
    public static void Run(int[] numbers)
    {
        var log = Log.Sink;
        // There are no pictures and no sounds here, and nobody misses them.
        Log.Sink = static _ => { };
        int[] stages = [.. numbers.Where(static number => number >= FirstStage)];
        if (stages.Length == 0)
            stages = [.. WorldContent.FromFolder(BuiltContent.Source).Campaign.Stages.Select(static stage => stage.ID).Take(Extent.Of(int.MaxValue))];
        int[] heroes = [.. numbers.Where(static number => number is >= FirstHero and < FirstStage)];
        var fights = stages.SelectMany(stage => players.SelectMany(player => Enumerable.Range(0, Fights).Select(luck => (Stage: stage, Player: player, Luck: luck))));
        var results = fights.AsParallel().AsOrdered().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2))
            .Select(fight => (fight.Stage, fight.Player.IsLed, Result: Fight(
                fight.Stage, LevelOf(fight.Stage), TeamOf(fight.Stage, fight.Player.IsLed), fight.Player.Team, fight.Player.IsLed ? StageFight.HandFor(fight.Stage) : null, fight.Luck)));
        Console.WriteLine($"  {"stage",-44}{string.Concat(players.Select(static player => $"{player.Name,-24}"))}what the led ones missed");
        foreach (var stage in results.Chunk(players.Length * Fights))
        {
            var row = TestTables.All.Of<DungeonSet>().getDungeon(stage[0].Stage);
            var played = stage.Chunk(Fights).Select(static player => $"{Describe([.. player.Select(static fight => fight.Result)]),-24}");
            var missed = stage.Where(static fight => fight.IsLed).SelectMany(static fight => fight.Result.Missing);
            Console.WriteLine($"  {row.ID} {row.Name,-28} at {LevelOf(row.ID),-4}{string.Concat(played)}{string.Join(", ", missed)}");
        }

        Log.Sink = log;

        // Who plays well looks at the stars before he chooses his heroes.
        int[] TeamOf(int stage, bool isLed) => heroes.Length == 0 && isLed ? StageTeam.SuitedTo(stage) : heroes;

        int LevelOf(int stage) => numbers.FirstOrDefault(static number => number < FirstHero, TestTables.All.Of<DungeonSet>().getDungeon(stage).LevelLimitation);
    }

    private static Outcome Fight(
        int stage, int level, IEnumerable<int> heroes, Func<int, IEnumerable<int>, IReadOnlyList<Card>> team, Action? hand, int luck)
    {
        try
        {
            using StageFight fight = new(stage, team(level, heroes), luck);
            fight.ToItsEnd(hand);
            return new Outcome(
                BitOperations.PopCount(fight.Stars), fight.Seconds, fight.Team.Average(ShareOfLife), MissingStars(fight),
                fight.Run.dungeonState == DungeonState.DS_Start ? "comes to no end" : null);
        }
        catch (Exception e)
        {
            return new Outcome(0, 0, 0, [], $"breaks off: {e.Message}");
        }
    }

    private static IReadOnlyList<string> MissingStars(StageFight fight)
    {
        return fight.Run.mCurDungeonResult ? [.. Global.conditions.Where(star => !fight.Run.isConditionFinished(star)).Select(Name)] : [];

        string Name(Dungeon.StarCondition star) => $"{star.Type}"[4..] + star.Type switch
        {
            Dungeon.StarConditionType.SCT_AllHeroLifePercent => $" {fight.Team.Min(ShareOfLife):0}<{star.Value / 100}",
            Dungeon.StarConditionType.SCT_TimeLimitation => $" {fight.Seconds}>{star.Value}",
            _ => "",
        };
    }

    /// <summary>In hundredths.</summary>
    private static double ShareOfLife(ActorBase hero) => 100.0 * Math.Max(0, hero.Info.Life) / hero.Info.MaxLife;

    private static string Describe(Outcome[] fights)
    {
        if (fights.FirstOrDefault(static fight => fight.Failure is not null) is { } broken)
            return broken.Failure + " ";
        var lost = fights.Count(static fight => fight.Stars == 0);
        return lost == fights.Length ? "lost"
            : $"{fights.Average(static fight => fight.Stars):0.0}* {fights.Average(static fight => fight.Seconds):0} s "
                + $"{fights.Average(static fight => fight.Life):0}%{(lost > 0 ? $", {lost} lost" : "")}";
    }

    /// <param name="Life">What the heroes have left, in hundredths.</param>
    /// <param name="Missing">The stars that a victory didn't bring, and by how much.</param>
    /// <param name="Failure">Why it can't be judged.</param>
    private sealed record Outcome(int Stars, int Seconds, double Life, IReadOnlyList<string> Missing, string? Failure);
}
