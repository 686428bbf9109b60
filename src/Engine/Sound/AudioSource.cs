namespace Engine;

/// <summary>Plays one sound where its object is. The host hears of it and makes it audible.</summary>
public sealed class AudioSource : Component
{
    /// <summary>The name of the sound in the content.</summary>
    public string Sound = "";

    public float Volume = 1;

    public bool Loops;

    /// <summary>True from the call of <see cref="Play"/> until it is stopped; the host stops what has run out.</summary>
    public bool IsPlaying { get; private set; }

    public void Play()
    {
        if (!IsRunning)
            return;
        IsPlaying = true;
        Runtime.Single<SoundStage>().Start(this);
    }

    public void Stop()
    {
        if (!IsPlaying)
            return;
        IsPlaying = false;
        Runtime.Single<SoundStage>().Stop(this);
    }

    protected internal override void OnDisable() => Stop();
}
