using Engine;

namespace Desktop;

/// <summary>Gives each source that is heard its voice.</summary>
/// <param name="make">Makes the voice of a clip, which is silent until it starts.</param>
internal sealed class Voices(Func<AudioClip, Voice> make, TimeProvider time) : IDisposable
{
    /// <summary>In seconds. What is shorter shares its room with others; what is longer is a tune of its own.</summary>
    private const double LongestBlow = 2;

    /// <summary>Of the same sound, what begins within this time is not heard as another one, but as a louder one.</summary>
    private static readonly TimeSpan oneMoment = TimeSpan.FromSeconds(0.03);

    /// <summary>How long a blow makes others quieter.</summary>
    private static readonly TimeSpan crowdedTime = TimeSpan.FromSeconds(0.1);

    private readonly Dictionary<AudioSource, Voice> voices = [];
    private readonly Queue<(AudioClip Clip, long Start)> justBegun = [];
    private readonly List<AudioSource> over = [];
    private readonly List<Voice> falling = [];

    /// <summary>How many full blows were heard just now, the last ones most.</summary>
    private double crowd;
    private long lastBlow;

    /// <summary>Brings what is heard in line with the sources; called with every picture.</summary>
    /// <param name="movie">Is heard in place of the game, which waits.</param>
    public void Update(SoundStage game, SoundStage? movie = null)
    {
        EndWhatIsOver();
        while (justBegun.TryPeek(out var first) && time.GetElapsedTime(first.Start) >= oneMoment)
            justBegun.Dequeue();
        Update(game, isHushed: movie is not null);
        if (movie is not null)
            Update(movie, isHushed: false);
    }

    public void Dispose()
    {
        foreach (var voice in voices.Values.Concat(falling))
            voice.Dispose();
    }

    private void EndWhatIsOver()
    {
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
            falling.Add(voice!);
        }

        over.Clear();
        for (var i = falling.Count - 1; i >= 0; i--)
        {
            var voice = falling[i];
            if (voice.IsPlaying && !voice.IsWaiting)
            {
                voice.Update(waits: true, loops: false);
                continue;
            }

            voice.Dispose();
            falling.RemoveAt(i);
        }
    }

    private void Update(SoundStage stage, bool isHushed)
    {
        for (var i = 0; i < stage.Sources.Count; i++)
            Update(stage.Sources[i], isHushed);
    }

    private void Update(AudioSource source, bool isHushed)
    {
        if (!voices.TryGetValue(source, out var voice))
        {
            if (isHushed || !source.IsHeard || source.Clip is not { File.IsEmpty: false } clip)
                return;
            var isEcho = justBegun.Any(b => ReferenceEquals(b.Clip, clip));

            // What goes on for long may begin a little later.
            if (isEcho && source.Loops)
                return;
            voices[source] = voice = make(clip);
            voice.Play = source.PlayCount;
            if (!isEcho)
            {
                justBegun.Enqueue((clip, time.GetTimestamp()));
                if (clip.Length < LongestBlow)
                    voice.Share = ShareRoom(source.Volume);
                voice.Start();
            }
        }

        voice.Volume = source.Volume * voice.Share;
        voice.Update(waits: source.IsPaused || isHushed, source.Loops);
    }

    /// <summary>The more is heard, the less is each new blow, so that a crowd is never much louder than a duel.</summary>
    private float ShareRoom(float volume)
    {
        crowd = crowd * Math.Exp(-time.GetElapsedTime(lastBlow) / crowdedTime) + volume * volume;
        lastBlow = time.GetTimestamp();
        return (float)(1 / Math.Sqrt(Math.Max(1, crowd)));
    }
}
