namespace Desktop;

/// <summary>Measures how much time passes from one look to the next, also while the machine sleeps: the stopwatches of some systems stand still then.</summary>
internal sealed class PassingTime(TimeProvider time)
{
    /// <summary>Seconds by which the calendar must be ahead. Clocks are put right by less now and then, and no time passes by that.</summary>
    private const double ShortestSleep = 10;

    private long last = time.GetTimestamp();
    private DateTimeOffset lastDate = time.GetUtcNow();

    /// <returns>The seconds since the last time.</returns>
    public double Next()
    {
        var (now, date) = (time.GetTimestamp(), time.GetUtcNow());
        var (watched, dated) = (time.GetElapsedTime(last, now).TotalSeconds, (date - lastDate).TotalSeconds);
        (last, lastDate) = (now, date);
        return dated > watched + ShortestSleep ? dated : watched;
    }
}
