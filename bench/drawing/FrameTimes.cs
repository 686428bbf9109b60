using System.Diagnostics;

namespace Bench;

/// <summary>How long pictures take, from the start of one to the start of the next.</summary>
/// <param name="Times">Of each picture, the shortest first.</param>
/// <param name="Work">The processor time of all cores together, which others on the machine hardly disturb.</param>
internal sealed record FrameTimes(double[] Times, double Work, long Garbage)
{
    private static readonly int WarmUp = Extent.Of(60, 10);
    private static readonly int Measured = Extent.Of(400);

    private double Median => Times[Times.Length / 2];

    private double Slowest5 => Times[Times.Length * 95 / 100];

    /// <param name="draw">Makes one picture and shows it.</param>
    /// <param name="parts">In how many parts all pictures are measured. This is one of them.</param>
    public static FrameTimes Of(Action draw, int parts = 1)
    {
        for (var i = 0; i < WarmUp; i += parts)
            draw();
        var times = new double[Math.Max(1, Measured / parts)];
        var kept = GC.GetTotalMemory(forceFullCollection: true);
        var work = Environment.CpuUsage.TotalTime;
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < times.Length; i++)
        {
            var start = Stopwatch.GetTimestamp();
            draw();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        work = Environment.CpuUsage.TotalTime - work;
        kept = GC.GetTotalMemory(forceFullCollection: true) - kept;
        Array.Sort(times);
        return new FrameTimes(times, work.TotalMilliseconds / times.Length, (garbage - kept) / times.Length);
    }

    public static FrameTimes Together(IReadOnlyCollection<FrameTimes> parts) => new(
        [.. parts.SelectMany(static part => part.Times).Order()],
        parts.Average(static part => part.Work), (long)parts.Average(static part => part.Garbage));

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
