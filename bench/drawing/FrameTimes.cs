using System.Diagnostics;

namespace Bench;

/// <summary>How long pictures take, from the start of one to the start of the next.</summary>
/// <param name="Work">The processor time of all cores together, which others on the machine hardly disturb.</param>
internal sealed record FrameTimes(double Median, double Slowest5, double Work, long Garbage)
{
    private static readonly int WarmUp = Extent.Of(60, 10);
    private static readonly int Measured = Extent.Of(400);

    /// <param name="draw">Makes one picture and shows it.</param>
    public static FrameTimes Of(Action draw)
    {
        for (var i = 0; i < WarmUp; i++)
            draw();
        var times = new double[Measured];
        var kept = GC.GetTotalMemory(forceFullCollection: true);
        var work = Environment.CpuUsage.TotalTime;
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Measured; i++)
        {
            var start = Stopwatch.GetTimestamp();
            draw();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        work = Environment.CpuUsage.TotalTime - work;
        kept = GC.GetTotalMemory(forceFullCollection: true) - kept;
        Array.Sort(times);
        return new FrameTimes(
            times[Measured / 2], times[Measured * 95 / 100], work.TotalMilliseconds / Measured, (garbage - kept) / Measured);
    }

    public static void Print(string name, FrameTimes times) => Console.WriteLine(
        $"  {name,-24} {times.Median,5:N1} ms a picture, 95 of 100 within {times.Slowest5,5:N1} ms, "
        + $"{times.Work,5:N1} ms of work, {times.Garbage:N0} bytes of garbage");

    public static void Print(FrameTimes ours, FrameTimes bare)
    {
        Print("Vesmar", ours);
        Print("drawing library alone", bare);
        Console.WriteLine($"  {ours.Median / bare.Median:N2} times the bare loop, {ours.Work / bare.Work:N2} times its work");
    }
}
