/*
 * Counts time in TimeSpan ticks, 10,000,000 a second, so Advance(0.5) moves the timestamp on by
 * 5,000,000.
 */
namespace Game.Tests;

/// <summary>Only moves when told to.</summary>
internal sealed class ManualNetworkTime : NetworkTime
{
    private long now;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => now;

    public void Advance(double seconds) => now += TimeSpan.FromSeconds(seconds).Ticks;
}
