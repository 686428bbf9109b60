using Engine;
using Game.Tests;
using World;

namespace Bench;

/// <summary>
/// How often players don't see who fights near their hero, and in which stages most: <c>views</c> plays the whole campaign,
/// <c>views 1006011</c> this stage alone.
/// </summary>
internal static class FightViews
{
    private const int Shown = 10;

    public static void Run(int[] stages)
    {
        var log = Log.Sink;
        // There are no pictures and no sounds here, and nobody misses them.
        Log.Sink = static _ => { };
        if (stages.Length == 0)
            stages = [.. WorldContent.FromFolder(BuiltContent.Source).Campaign.Stages.Select(static stage => stage.ID).Take(Extent.Of(int.MaxValue))];
        var views = stages.AsParallel().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2))
            .Select(static stage => (Stage: stage, Glances: Glances.At(stage))).ToList();
        Log.Sink = log;
        foreach (var (stage, glances) in views.OrderByDescending(static view => view.Glances.Share).Take(Shown))
            Console.WriteLine($"  {stage} {glances.Share,5:N1} of 100 glances find nobody");
        Glances all = new(views.Sum(static view => view.Glances.Missed), views.Sum(static view => view.Glances.All));
        Console.WriteLine($"  {stages.Length} stages {all.Share:N1}, of {all.All:N0}");
    }
}
