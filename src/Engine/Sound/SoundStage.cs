namespace Engine;

/// <summary>Tells the host which sounds begin and end.</summary>
public sealed class SoundStage
{
    public event Action<AudioSource>? Started;

    public event Action<AudioSource>? Stopped;

    internal void Start(AudioSource source) => Started?.Invoke(source);

    internal void Stop(AudioSource source) => Stopped?.Invoke(source);
}
