using Engine;

namespace Game;

/// <summary>How sounds are played, which the player may not want to hear. Music is the matter of <see cref="AudioManager"/>.</summary>
internal static class Sounds
{
    /// <summary>Plays a sound from its start, unless the player wants none.</summary>
    /// <param name="after">The seconds until it begins.</param>
    public static void PlaySound(this AudioSource? sound, double after = 0)
    {
        if (Global.isAudioOpen)
            sound?.PlayDelayed(after);
    }
}
