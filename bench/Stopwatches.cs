using System.Diagnostics;

namespace Bench;

public static class Stopwatches
{
    /// <summary>The fastest of several runs, which is the one that others on this machine disturbed least.</summary>
    public static TimeSpan Fastest(int runs, Action action)
    {
        var fastest = TimeSpan.MaxValue;
        for (var i = 0; i < Extent.Of(runs); i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            var elapsed = Stopwatch.GetElapsedTime(start);
            fastest = elapsed < fastest ? elapsed : fastest;
        }
        return fastest;
    }
}
