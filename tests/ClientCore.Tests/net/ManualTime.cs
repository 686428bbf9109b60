namespace ClientCore.Tests;

/// <summary>A clock that only moves when told to.</summary>
public sealed class ManualTime : TimeProvider
{
    private TimeSpan elapsed;
    private TimeSpan ahead;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override long GetTimestamp() => elapsed.Ticks;

    public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2026, 12, 31, 23, 59, 50, TimeSpan.Zero) + elapsed + ahead;

    public void Advance(double seconds) => elapsed += TimeSpan.FromSeconds(seconds);

    /// <summary>Somebody puts the clock forward, or back when it is less than 0. No time passes by that.</summary>
    public void Put(TimeSpan by) => ahead += by;
}
