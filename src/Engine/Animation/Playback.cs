namespace Engine;

/// <summary>How far a state has run, known at two moments, so that drawing can ask for any moment around them.</summary>
internal struct Playback(int state, Clip? clip, double start)
{
    private double earlierAt = start;
    private float earlierTime;

    public int State { get; } = state;

    public Clip? Clip { get; } = clip;

    public double Start { get; } = start;

    /// <summary>How fast the clip runs beside the animator's own speed.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>The game time at which <see cref="Time"/> was reached.</summary>
    public double At { get; private set; } = start;

    /// <summary>Seconds of the clip that have run, growing on after its end.</summary>
    public float Time { get; private set; }

    public readonly float Length => Clip is { Length: > 0 } clip ? clip.Length : 1;

    public void Advance(double now, float speed)
    {
        (earlierAt, earlierTime) = (At, Time);
        Time += (float)(now - At) * speed * Pace;
        At = now;
    }

    /// <summary>Leaves out the time in which nobody was watching.</summary>
    public void Resume(double now) => At = earlierAt = now;

    /// <summary>The place within the clip at a moment of game time.</summary>
    public readonly float ClipTime(double moment)
    {
        var time = Time;
        if (At > earlierAt)
            time += (float)((moment - At) * (Time - earlierTime) / (At - earlierAt));
        if (time <= 0)
            return 0;
        return Clip is { Loops: true } ? time % Length : MathF.Min(time, Length);
    }
}
