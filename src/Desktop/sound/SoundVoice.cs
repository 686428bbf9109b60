/*
 * Plays a clip through an alias of a sound that Loudspeaker keeps, so voices of one clip share its
 * samples but not their volume or pause.
 */
using Raylib_cs;

namespace Desktop;

/// <summary>Plays a clip that lies unpacked in memory.</summary>
internal sealed class SoundVoice(Sound shared) : Voice
{
    private readonly Sound sound = Raylib.LoadSoundAlias(shared);

    public override bool IsPlaying => Raylib.IsSoundPlaying(sound);

    public override void Start() => Raylib.PlaySound(sound);

    public override void Dispose()
    {
        Raylib.StopSound(sound);
        // Frees only the alias; Loudspeaker unloads the samples after all voices.
        Raylib.UnloadSoundAlias(sound);
    }

    protected override void SetVolume(float volume) => Raylib.SetSoundVolume(sound, volume);

    protected override void SetPaused(bool isPaused)
    {
        if (isPaused)
            Raylib.PauseSound(sound);
        else
            Raylib.ResumeSound(sound);
    }

    protected override void Feed(bool loops)
    {
        // A paused sound doesn't count as playing either, but Update resumes it before this call.
        if (loops && !IsPlaying)
            Start();
    }
}
