namespace Engine;

/// <summary>
/// Plays one clip at a time. It runs on real time, whatever the game's clock does, and falls silent with its object.
/// A host makes it heard; without one, it behaves the same and is silent.
/// </summary>
public sealed class AudioSource : Component
{
    private AudioClip? clip;
    private string sound = "";
    private double start;
    private double? pause;
    private bool isOn;

    /// <summary>The name of a clip in the package "sounds", looked up when it is needed.</summary>
    public string Sound
    {
        get => sound;
        set
        {
            sound = value;
            Clip = null;
        }
    }

    /// <summary>Another clip ends the one that plays.</summary>
    public AudioClip? Clip
    {
        get => clip ??= sound.Length > 0 ? Runtime.Single<Packages>().Resource<AudioClip>("sounds/" + sound) : null;
        set
        {
            if (value != clip)
                Stop();
            clip = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Starts over at the clip's end, until it is stopped.</summary>
    public bool Loops { get; set; }

    /// <summary>Plays whenever the object is switched on.</summary>
    public bool PlaysAtOnce { get; set; }

    /// <summary>True from the call of <see cref="Play"/>, also while it waits for its start, to the end; not during a pause.</summary>
    public bool IsPlaying => isOn && pause is null && !IsOver;

    /// <summary>True while there is something to hear.</summary>
    public bool IsHeard => IsPlaying && Clock.RealTime >= start;

    /// <summary>True during a pause.</summary>
    public bool IsPaused => isOn && pause is not null;

    /// <summary>True when nothing is to be heard any more, not even the rest of a clip that just ran out.</summary>
    public bool IsStopped => !isOn;

    /// <summary>Counts the plays from the start, so that a host tells a new one from the one before.</summary>
    public int PlayCount { get; private set; }

    private bool IsOver => clip is null || !Loops && Clock.RealTime >= start + clip.Length;

    /// <summary>Plays from the start, or goes on after a pause.</summary>
    public void Play()
    {
        if (IsPaused)
        {
            start += Clock.RealTime - pause!.Value;
            pause = null;
            return;
        }

        PlayDelayed(0);
    }

    /// <summary>Plays from the start after that many real seconds.</summary>
    public void PlayDelayed(double seconds)
    {
        if (!IsRunning)
            return;
        clip = Clip;
        (isOn, pause) = (true, null);
        start = Clock.RealTime + Math.Max(0, seconds);
        PlayCount++;
    }

    public void Pause()
    {
        if (IsPlaying)
            pause = Clock.RealTime;
    }

    public void Stop() => (isOn, pause) = (false, null);

    protected internal override void OnEnable()
    {
        Runtime.Single<SoundStage>().Add(this);
        if (PlaysAtOnce)
            Play();
    }

    protected internal override void OnDisable()
    {
        Stop();
        Runtime.Single<SoundStage>().Remove(this);
    }
}
