using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>Makes the sources of a runtime heard. Where the machine has no sound, the game goes on in silence.</summary>
internal sealed unsafe class Loudspeaker : IDisposable
{
    // Music must go on while a slow picture is made.
    private const int SamplesAhead = 16384;

    private static readonly TimeSpan longestFarewell = TimeSpan.FromSeconds(1);

    private readonly Dictionary<AudioSource, Voice> voices = [];
    private readonly Dictionary<AudioClip, Sound> sounds = new(ReferenceEqualityComparer.Instance);
    private readonly List<AudioSource> over = [];
    private readonly bool isReady;

    public Loudspeaker()
    {
        SystemSound.Hush();
        Raylib.InitAudioDevice();
        isReady = Raylib.IsAudioDeviceReady();
        if (isReady)
            Raylib.SetAudioStreamBufferSizeDefault(SamplesAhead);
    }

    /// <summary>Brings what is heard in line with the sources; called with every picture.</summary>
    /// <param name="isHushed">Lets all of them wait, wherever they are.</param>
    public void Update(SoundStage stage, bool isHushed = false)
    {
        if (!isReady)
            return;
        over.Clear();
        foreach (var (source, voice) in voices)
        {
            // The game's time may be a moment ahead of the sound's: what runs out is heard to its end.
            var isRest = !source.IsHeard && !source.IsPaused;
            if (!source.IsRunning || source.IsStopped || source.PlayCount != voice.Play || isRest && !voice.IsPlaying)
                over.Add(source);
        }

        foreach (var source in over)
        {
            voices.Remove(source, out var voice);
            voice!.Dispose();
        }

        for (var i = 0; i < stage.Sources.Count; i++)
            Update(stage.Sources[i], isHushed);
    }

    public void Dispose()
    {
        foreach (var voice in voices.Values)
            voice.Dispose();
        foreach (var sound in sounds.Values)
            Raylib.UnloadSound(sound);

        // Where the sound system went away meanwhile, the library would wait for it for ever, and the game could not end.
        if (isReady && !Task.Run(Raylib.CloseAudioDevice).Wait(longestFarewell))
            Log.Warning("The sound system doesn't answer any more and is left alone.");
    }

    private void Update(AudioSource source, bool isHushed)
    {
        if (!voices.TryGetValue(source, out var voice))
        {
            if (isHushed || !source.IsHeard || source.Clip is not { File.IsEmpty: false } clip)
                return;
            voices[source] = voice = clip.File.Span.StartsWith("qoaf"u8) ? new MusicVoice(clip.File, SamplesAhead) : new SoundVoice(Find(clip));
            voice.Play = source.PlayCount;
            voice.Start();
        }

        voice.Volume = source.Volume;
        voice.Update(isPaused: source.IsPaused || isHushed, loops: source.Loops);
    }

    private Sound Find(AudioClip clip)
    {
        if (sounds.TryGetValue(clip, out var sound))
            return sound;
        fixed (byte* ending = ".wav\0"u8, file = clip.File.Span)
        {
            var wave = Raylib.LoadWaveFromMemory((sbyte*)ending, file, clip.File.Length);
            sounds[clip] = sound = Raylib.LoadSoundFromWave(wave);
            Raylib.UnloadWave(wave);
        }

        return sound;
    }
}
