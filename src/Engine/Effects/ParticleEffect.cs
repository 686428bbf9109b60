using System.Numerics;

namespace Engine;

/// <summary>
/// Plays an effect at its object's place, anew whenever the object is switched on. All effects on an object and below
/// it play and stop together.
/// </summary>
public sealed class ParticleEffect : Renderer
{
    private double start;
    private double end = double.PositiveInfinity;
    private bool isPlaying;

    public Effect? Effect { get; set; }

    /// <summary>Plays the effect by itself whenever the object is switched on.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>How much higher than its object it is drawn, however large that is.</summary>
    public float Lift { get; set; }

    /// <summary>Seconds since the effect began.</summary>
    public float PlayTime => isPlaying ? (float)(Clock.Time - start) : 0;

    public float Duration => Effect?.Duration ?? 0;

    public float Lifetime => Effect?.Lifetime ?? 0;

    /// <summary>True when nothing of the effect is left to see.</summary>
    public bool IsStopped =>
        !isPlaying || Effect is null || Clock.Time >= Math.Min(end, start + Effect.Duration) + Effect.Lifetime;

    /// <summary>The game time at which the effect began.</summary>
    internal double Start => start;

    /// <summary>The game time after which no new pieces begin.</summary>
    internal double End => end;

    /// <summary>Two plays of one effect never look quite the same; a run with the same objects always does.</summary>
    internal uint Seed { get; private set; }

    internal Trace? Trace { get; private set; }

    /// <summary>The figure that the effect hung on when it began.</summary>
    internal Animator? Figure { get; private set; }

    /// <summary>Plays the effect from its start, with all effects below.</summary>
    public void Play()
    {
        foreach (var effect in Object.GetInChildren<ParticleEffect>())
            effect.PlayAlone();
    }

    /// <summary>Begins no more pieces, here and below; those that are there live on to their end.</summary>
    public void Stop()
    {
        foreach (var effect in Object.GetInChildren<ParticleEffect>())
            effect.end = Math.Min(effect.end, Clock.Time);
    }

    protected internal override void OnEnable()
    {
        Runtime.Single<EffectStage>().Add(this);
        isPlaying = false;
        if (PlaysAtOnce)
            PlayAlone();
    }

    protected internal override void OnDisable()
    {
        Runtime.Single<EffectStage>().Remove(this);
        isPlaying = false;
    }

    protected internal override void OnLateFrame()
    {
        if (!isPlaying || Effect is not { LeavesTraces: true })
            return;
        if (Trace is null || Trace.Seconds < Effect.Lifetime)
            Trace = new Trace(Effect.Lifetime);
        Trace.Add(Clock.Time, Raise(Object.WorldPose));
    }

    /// <summary>Where it is drawn when its object is there.</summary>
    internal Pose Raise(in Pose pose) => pose with { Position = pose.Position + new Vector3(0, Lift, 0) };

    private void PlayAlone()
    {
        isPlaying = true;
        start = Clock.Time;
        end = double.PositiveInfinity;
        Seed = (Seed + (uint)Object.Id) * 2654435761 + 1;
        Trace?.Clear();
        Figure = Object.GetInParents<Animator>();
    }
}
