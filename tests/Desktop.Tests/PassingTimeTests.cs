namespace Desktop.Tests;

public sealed class PassingTimeTests
{
    /// <param name="watch">What a stopwatch says has passed.</param>
    /// <param name="calendar">What the calendar says.</param>
    [Theory]
    [InlineData(0.03, 0.03, 0.03)]
    [InlineData(0.03, 18_000, 18_000)] // the machine has slept, and the stopwatch as well
    [InlineData(18_000, 18_000, 18_000)]
    [InlineData(0.03, 4, 0.03)] // the clock was put right
    [InlineData(0.03, -3600, 0.03)]
    public void TimeAlsoPassesWhileTheMachineSleeps(double watch, double calendar, double passed)
    {
        Clock clock = new();
        PassingTime time = new(clock);
        (clock.Watch, clock.Calendar) = (TimeSpan.FromSeconds(watch), TimeSpan.FromSeconds(calendar));
        Assert.Equal((passed, 0), (time.Next(), time.Next()));
    }

    private sealed class Clock : TimeProvider
    {
        public TimeSpan Watch { get; set; }

        public TimeSpan Calendar { get; set; }

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => Watch.Ticks;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch + Calendar;
    }
}
