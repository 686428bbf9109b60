using Engine;

namespace Game;

/// <summary>Plays the sound of an effect whenever it is shown.</summary>
public sealed class EffectAudio : Component
{
    public AudioSource? mAudio;

    protected override void OnCreate() => mAudio = Get<AudioSource>();

    protected override void OnEnable() => Run(Play());

    private IEnumerator<Wait?> Play()
    {
        // The source may be switched on after this component.
        yield return Wait.EndOfFrame;
        mAudio.PlaySound();
    }
}
