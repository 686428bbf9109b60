using Engine;
using Game;

namespace Bench;

/// <summary>Forty units fighting on a battle map, without a window: how much faster than real time, and what garbage they leave.</summary>
internal static class Fights
{
    private const int Runs = 50;
    private const int WarmUp = 120;

    /// <summary>The runtime compiles what is busy anew while it runs, on a loaded machine for seconds.</summary>
    private const int Fought = 4;

    /// <summary>Nobody may fall before the end.</summary>
    private const int Lives = 200;
    private const int Seconds = 2;

    public static void Run()
    {
        var results = Enumerable.Range(0, Extent.Of(Fought)).Select(static _ => Fight()).ToList();
        Console.WriteLine($"  {results[0].Units} units, {results.Max(static r => r.Speed),8:N0} times real time on one core");
        Console.WriteLine($"  {results[^1].Allocated,8:N0} bytes allocated a step");
    }

    private static (int Units, double Speed, double Allocated) Fight()
    {
        using var runtime = new Runtime(new RuntimeOptions { Seed = 1 });
        TeamFightExhibits.Fight(20, Lives, hasNumbers: false).Begin(BuiltContent.Here.Folder);
        while (LiveUnits.Current.Count < 40)
            runtime.Advance();
        runtime.Advance(Extent.Of(WarmUp));

        var allocated = 0L;
        var fastest = Stopwatches.Fastest(Runs, () =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            runtime.Advance(Seconds);
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        });
        return (LiveUnits.Current.Count, Seconds / fastest.TotalSeconds, allocated * Clock.StepLength / Seconds);
    }
}
