using Engine;

namespace Game;

/// <summary>Plays the sound of clicks. It sits on the object with the sounds of the interface.</summary>
public sealed class UICamera : Component
{
    /// <summary>The first one is the click.</summary>
    public List<AudioSource> UIAudioSource = [];

    public void playClickAudio() => UIAudioSource.FirstOrDefault().PlaySound();
}
