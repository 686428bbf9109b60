namespace Engine;

/// <summary>
/// Game time in whole ticks of 1/150 s: a frame is five of them, a physics step three, so that sums never drift.
/// </summary>
public sealed class Clock
{
    public const double TickLength = 1 / 150.0;
    public const double FrameLength = 5 * TickLength;
    public const double StepLength = 3 * TickLength;

    /// <summary>Less than any frame: sums of real time may be off by so much.</summary>
    private const double Rounding = 1e-6;

    private readonly List<TimeHold> holds = [];
    private readonly DateTimeOffset? startTime;
    private double ticks;
    private double frameTicks;
    private double missedTime;
    private double drawnFrom;
    private double drawnTo;
    private long stepTicks;
    private double timeScale = 1;
    private bool inStep;

    internal Clock(DateTimeOffset? startTime = null) => this.startTime = startTime;

    /// <summary>Scaled game time in seconds. Stands still at a time scale of 0.</summary>
    public double Time => inStep ? stepTicks * TickLength : ticks * TickLength;

    /// <summary>Scaled length of the current frame or, inside a physics step, of the step.</summary>
    public float Delta => (float)(inStep ? StepLength : frameTicks * TickLength);

    /// <summary>Unscaled seconds since the start, as of this frame.</summary>
    public double RealTime => FrameCount * FrameLength + missedTime;

    /// <summary>The full seconds until a moment of <see cref="RealTime"/>, as players count them down; 0 once it has come.</summary>
    public int SecondsUntil(double moment) => Math.Max(0, (int)Math.Ceiling(moment - RealTime - Rounding));

    public float RealDelta => (float)FrameLength;

    public long FrameCount { get; private set; }

    /// <summary>How many physics steps were begun in this frame so far: none, one or more.</summary>
    public int StepsInFrame { get; private set; }

    /// <summary>The date and time of day where the player is.</summary>
#pragma warning disable RS0030 // Everybody else asks this clock.
    public DateTimeOffset Now => startTime?.AddSeconds(RealTime) ?? DateTimeOffset.Now;
#pragma warning restore RS0030

    /// <summary>How fast game time runs, from the next frame on, while nothing holds it back further.</summary>
    public double TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Clamp(value, 0, 100);
    }

    /// <summary>How fast game time runs with all holds.</summary>
    public double CurrentScale
    {
        get
        {
            var scale = timeScale;
            foreach (var hold in holds)
            {
                if (hold.IsKept)
                    scale = Math.Min(scale, hold.Scale);
            }

            return scale;
        }
    }

    public bool IsPaused => CurrentScale == 0;

    /// <summary>
    /// Holds game time back until the hold is released or its owner is switched off or destroyed. The strongest of
    /// all holds counts, so whoever ends a pause doesn't end that of another.
    /// </summary>
    /// <param name="scale">0 for a pause.</param>
    public IDisposable Hold(Component owner, double scale = 0)
    {
        var hold = new TimeHold(owner, Math.Max(scale, 0));
        holds.Add(hold);
        return hold;
    }

    /// <summary>
    /// The moment of game time to draw: a little late, so that there is a later pose to glide to. It reaches the
    /// present while game time stands still.
    /// </summary>
    /// <param name="waiting">Real seconds since the last frame was made.</param>
    public double DrawnTime(double waiting) =>
        (drawnFrom + (drawnTo - drawnFrom) * Math.Clamp(waiting / FrameLength, 0, 1)) * TickLength;

    /// <summary>Draws nothing older than this frame: for a cut, where all that is seen is new.</summary>
    public void Snap() => drawnFrom = drawnTo = ticks;

    /// <summary>For the host: real time that passed without frames, as while the machine slept. Game time stood still.</summary>
    /// <param name="seconds">Below 0, and by less than a frame, for a next frame that comes before its time.</param>
    public void Miss(double seconds) => missedTime += Math.Max(-FrameLength, seconds);

    internal void BeginFrame()
    {
        holds.RemoveAll(static h => !h.IsKept);
        FrameCount++;
        StepsInFrame = 0;
        frameTicks = 5 * CurrentScale;
        ticks += frameTicks;

        // The last step may be almost three ticks old.
        drawnFrom = drawnTo;
        drawnTo = frameTicks > 0 ? Math.Max(drawnTo, ticks - 3) : Math.Min(ticks, drawnTo + 5);
    }

    internal bool BeginStep()
    {
        if (stepTicks + 3 > ticks + 1e-9)
            return false;
        stepTicks += 3;
        StepsInFrame++;
        return inStep = true;
    }

    internal void EndStep() => inStep = false;
}
