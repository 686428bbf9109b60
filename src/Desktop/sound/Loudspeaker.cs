using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>Makes the sources of a runtime heard. Where the machine has no sound, the game goes on in silence.</summary>
internal sealed class Loudspeaker : IDisposable
{
    // Music must go on while a slow picture is made.
    private const int SamplesAhead = 16384;

    private static readonly TimeSpan longestFarewell = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan pauseOfSearch = TimeSpan.FromSeconds(10);

    private readonly Dictionary<AudioClip, Sound> sounds = new(ReferenceEqualityComparer.Instance);
    private readonly Voices voices;
    private readonly CancellationTokenSource end = new();
    private readonly Task search;

    public Loudspeaker()
    {
        voices = new Voices(Make, TimeProvider.System);
        SystemSound.Hush();
        search = Search(end.Token);
    }

    private bool IsReady => search.IsCompletedSuccessfully;

    /// <summary>Called with every picture.</summary>
    /// <param name="movie">Is heard in place of the game.</param>
    public void Update(SoundStage game, SoundStage? movie)
    {
        if (IsReady)
            voices.Update(game, movie);
    }

    public void Dispose()
    {
        end.Cancel();
        voices.Dispose();
        foreach (var sound in sounds.Values)
            Raylib.UnloadSound(sound);

        // Where the sound system went away meanwhile, the library would wait for it for ever, and the game could not end.
        if (IsReady && !Task.Run(Raylib.CloseAudioDevice).Wait(longestFarewell))
            Log.Warning("The sound system doesn't answer any more and is left alone.");
    }

    /// <summary>Looks at once, and then now and then, on another thread, for a sound system that comes late.</summary>
    private static async Task Search(CancellationToken cancellationToken)
    {
        Raylib.InitAudioDevice();
        while (!Raylib.IsAudioDeviceReady())
        {
            SystemSound.CloseLeftFiles();
            await Task.Delay(pauseOfSearch, cancellationToken);
            LibraryLog.Hush(Raylib.InitAudioDevice);
        }

        Raylib.SetAudioStreamBufferSizeDefault(SamplesAhead);
    }

    private Voice Make(AudioClip clip) =>
        clip.File.Span.StartsWith("qoaf"u8) ? new MusicVoice(clip.File, SamplesAhead) : new SoundVoice(Find(clip));

    private unsafe Sound Find(AudioClip clip)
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
