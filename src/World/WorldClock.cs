using ClientCore;

namespace World;

/// <summary>The world's clock. It shows the city's time and can be set forward.</summary>
/// <param name="zone">Where the city lies. Without it, its time is the same wherever the program runs.</param>
public sealed class WorldClock(TimeProvider basis, TimeZoneInfo? zone = null) : TimeProvider
{
    private static readonly TimeZoneInfo Pacific = MakePacific();

    // What is planned, or ends some day, must lie in the calendar too.
    private static readonly TimeSpan Reach = TimeSpan.FromDays(36_500);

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

    public DateOnly Today => DateOnly.FromDateTime(Now.DateTime);

    /// <summary>A time of the city as players are told it.</summary>
    public TimeInfo Tell(DateTime time) => TimeInfo.Of(time, LocalTimeZone.IsDaylightSavingTime(time));

    public override DateTimeOffset GetUtcNow() => basis.GetUtcNow() + Ahead;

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
