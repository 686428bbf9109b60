using Engine;

namespace Game;

/// <summary>Plays the sound of clicks. It sits on the object with the sounds of the interface.</summary>
public sealed class UICamera : Component
{
    /// <summary>The first one is the click.</summary>
    public List<AudioSource> UIAudioSource = [];

    /// <summary>Plays the click from its start, if the player wants to hear sounds.</summary>
    public void playClickAudio()
    {
        if (!Global.isAudioOpen || UIAudioSource is not [var click, ..])
            return;
        click.Stop();
        click.Play();
    }
}
