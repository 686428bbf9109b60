namespace Engine;

/// <summary>
/// What a routine yields to pause: <c>null</c> waits for the next frame, the others for what their name says.
/// Another <see cref="Routine"/>, a load or a web request can be waited for as well.
/// </summary>
public abstract class Wait
{
    public static readonly Wait EndOfFrame = new EndOfFrameWait();

    /// <summary>True once the routine may go on.</summary>
    public abstract bool IsOver { get; }

    /// <summary>Waits for game seconds: up to the first frame at or after them.</summary>
    public static Wait Seconds(double seconds) => new GameTimeWait(Runtime.Current.Clock, seconds);

    /// <summary>Waits for seconds that a time scale doesn't stretch.</summary>
    public static Wait RealSeconds(double seconds) => new RealTimeWait(Runtime.Current.Clock, seconds);

    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    /// <summary>Waits for the last one of several.</summary>
    public static Wait All(params Wait[] waits) => Until(() => Array.TrueForAll(waits, static w => w.IsOver));

    private sealed class EndOfFrameWait : Wait
    {
        public override bool IsOver => true;
    }

    private sealed class GameTimeWait(Clock clock, double seconds) : Wait
    {
        private readonly double end = clock.Time + seconds - 1e-6;

        public override bool IsOver => clock.Time >= end;
    }

    private sealed class RealTimeWait(Clock clock, double seconds) : Wait
    {
        private readonly double end = clock.RealTime + seconds - 1e-6;

        public override bool IsOver => clock.RealTime >= end;
    }

    private sealed class ConditionWait(Func<bool> condition) : Wait
    {
        public override bool IsOver => condition();
    }
}
