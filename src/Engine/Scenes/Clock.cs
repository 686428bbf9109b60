namespace Engine;

/// <summary>
/// Game time in whole ticks of 1/150 s: a frame is five of them, a physics step three, so that sums never drift.
/// </summary>
public sealed class Clock
{
    public const double TickLength = 1 / 150.0;
    public const double FrameLength = 5 * TickLength;
    public const double StepLength = 3 * TickLength;

    private double ticks;
    private double frameTicks;
    private long stepTicks;
    private double timeScale = 1;
    private bool inStep;

    /// <summary>Scaled game time in seconds. Stands still at a time scale of 0.</summary>
    public double Time => inStep ? stepTicks * TickLength : ticks * TickLength;

    /// <summary>Scaled length of the current frame or, inside a physics step, of the step.</summary>
    public float Delta => (float)(inStep ? StepLength : frameTicks * TickLength);

    /// <summary>Unscaled seconds since the start; grows by the same amount in every frame.</summary>
    public double RealTime => FrameCount * FrameLength;

    public float RealDelta => (float)FrameLength;

    public long FrameCount { get; private set; }

    public double TimeScale
    {
        get => timeScale;
        set => timeScale = Math.Clamp(value, 0, 100);
    }

    internal void BeginFrame()
    {
        FrameCount++;
        frameTicks = 5 * timeScale;
        ticks += frameTicks;
    }

    internal bool BeginStep()
    {
        if (stepTicks + 3 > ticks + 1e-9)
            return false;
        stepTicks += 3;
        return inStep = true;
    }

    internal void EndStep() => inStep = false;
}
