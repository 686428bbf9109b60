namespace Engine;

/// <summary>All sources that a host may hear. It looks at them with every picture and changes nothing.</summary>
public sealed class SoundStage
{
    private readonly List<AudioSource> sources = [];

    public IReadOnlyList<AudioSource> Sources => sources;

    internal void Add(AudioSource source) => sources.Add(source);

    internal void Remove(AudioSource source) => sources.Remove(source);
}
