using ClientCore;

namespace World;

/// <summary>
/// The world's clock. It shows the city's time and can be set forward. When the machine's clock is put back a little, this one
/// stands still until that has caught up, so no day ends twice.
/// </summary>
/// <param name="zone">Where the city lies. Without it, its time is the same wherever the program runs.</param>
public sealed class WorldClock(TimeProvider basis, TimeZoneInfo? zone = null) : TimeProvider
{
    private static readonly TimeZoneInfo Pacific = MakePacific();

    // What is planned, or ends some day, must lie in the calendar too.
    private static readonly TimeSpan Reach = TimeSpan.FromDays(36_500);

    private static readonly TimeSpan Little = TimeSpan.FromMinutes(10);

    private readonly long begun = basis.GetTimestamp();
    private long latest;

    public override TimeZoneInfo LocalTimeZone => zone ?? Pacific;

    public override long TimestampFrequency => basis.TimestampFrequency;

    /// <summary>How far the clock was set forward.</summary>
    /// <exception cref="ArgumentOutOfRangeException">No calendar reaches that far.</exception>
    public TimeSpan Ahead
    {
        get;
        set
        {
            _ = basis.GetUtcNow() + value + Reach;
            field = value;
        }
    }

    public DateTimeOffset Now => GetLocalNow();

    /// <summary>How much time has passed since the world began to run, whatever the machine's clock says.</summary>
    public TimeSpan Passed => basis.GetElapsedTime(begun) + Ahead;

    public DateOnly Today => DateOnly.FromDateTime(Now.DateTime);

    /// <summary>A time of the city as players are told it.</summary>
    public TimeInfo Tell(DateTime time) => TimeInfo.Of(time, LocalTimeZone.IsDaylightSavingTime(time));

    /// <summary>Goes on from a time at which this world has been before.</summary>
    internal void Recall(DateTimeOffset time) => latest = time.UtcTicks;

    public override DateTimeOffset GetUtcNow()
    {
        var now = (basis.GetUtcNow() + Ahead).Ticks;
        if (now >= latest || now < latest - Little.Ticks)
            latest = now;
        return new DateTimeOffset(latest, TimeSpan.Zero);
    }

    public override long GetTimestamp() => basis.GetTimestamp();

    // Made here, because not every machine has a list of time zones.
    private static TimeZoneInfo MakePacific()
    {
        DateTime atTwo = new(1, 1, 1, 2, 0, 0);
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
            new DateTime(2007, 1, 1), DateTime.MaxValue.Date, TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFloatingDateRule(atTwo, 3, 2, DayOfWeek.Sunday),
            TimeZoneInfo.TransitionTime.CreateFloatingDateRule(atTwo, 11, 1, DayOfWeek.Sunday));
        return TimeZoneInfo.CreateCustomTimeZone("City", TimeSpan.FromHours(-8), "City", "PST", "PDT", [summer]);
    }
}
