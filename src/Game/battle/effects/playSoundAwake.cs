using Engine;

namespace Game;

/// <summary>Plays the music of an object while the player wants any.</summary>
public sealed class playSoundAwake : Component
{
    protected override void OnEnable()
    {
        if (Global.isMusicOpen)
            Get<AudioSource>()?.Play();
    }

    protected override void OnFrame()
    {
        if (!Global.isMusicOpen)
            Get<AudioSource>()?.Stop();
    }
}
