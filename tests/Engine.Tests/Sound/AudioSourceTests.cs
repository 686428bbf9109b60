/*
 * Follows an AudioSource with a clip of one second through playing, pausing, delaying, repeating
 * and stopping. Time passes only when a test advances the runtime by a number of seconds, so each
 * state is checked just before and just after it should change. The last test reads a clip's
 * length from the bytes of a wave file.
 */
namespace Engine.Tests;

public sealed class AudioSourceTests
{
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly AudioSource source;

    public AudioSourceTests() => source = new SceneObject("source").Add(new AudioSource { Clip = new AudioClip("horn", 1) });

    [Fact]
    public void PlaysToTheEndOfItsClipAlsoWhileTheGameStandsStill()
    {
        // The clip's time must not depend on the game's: 0.9 s leaves it playing, and 1.1 s is
        // past its end.
        runtime.Clock.TimeScale = 0;
        source.Play();
        runtime.Advance(0.9);
        Assert.True(source.IsPlaying);
        runtime.Advance(0.2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void GoesOnAfterAPauseWhereItWas()
    {
        source.Play();
        runtime.Advance(0.6);
        source.Pause();
        runtime.Advance(2);
        Assert.False(source.IsPlaying);
        source.Play();
        // Going on after a pause is no new play, so the count stays 1. The 2 s of pause do not
        // count either: 0.6 + 0.3 is still within the clip, and 0.2 more is beyond it.
        Assert.Equal((true, 1), (source.IsPlaying, source.PlayCount));
        runtime.Advance(0.3);
        Assert.True(source.IsPlaying);
        runtime.Advance(0.2);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void WaitsForADelayedStartAndRepeatsUntilItIsStopped()
    {
        source.Loops = true;
        source.PlayDelayed(0.5);
        // During the delay the source already counts as playing though nothing is heard.
        Assert.Equal((true, false), (source.IsPlaying, source.IsHeard));
        // This is the delay and two and a half lengths of the clip, so only a repeating source is
        // still heard.
        runtime.Advance(3);
        Assert.True(source.IsHeard);
        source.Stop();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void FallsSilentWithItsObjectAndWithAnotherClip()
    {
        source.Play();
        source.Clip = new AudioClip("drum", 1);
        Assert.False(source.IsPlaying);
        source.Play();
        source.Object.SetActive(false);
        // Play on an inactive object must do nothing, and must not be made up for when the object
        // becomes active again.
        source.Play();
        source.Object.SetActive(true);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void KnowsTheLengthOfAFileWithUnknownParts()
    {
        // The unknown part holds one byte and a filler, since parts of a wave file begin at even
        // places; a reader that skips just one byte misses the rest. The format gives 200 bytes a
        // second, so 100 bytes of data last 0.5 s. The size after RIFF is 0 and must not matter.
        byte[] wave =
        [
            .. "RIFF"u8, 0, 0, 0, 0, .. "WAVE"u8,
            .. "odd "u8, 1, 0, 0, 0, 7, 0,
            .. "fmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, 100, 0, 0, 0, 200, 0, 0, 0, 2, 0, 16, 0,
            .. "data"u8, 100, 0, 0, 0, .. new byte[100],
        ];
        Assert.Equal(0.5, AudioClip.Read("horn", wave)!.Length);
        Assert.Null(AudioClip.Read("horn", [1, 2, 3]));
    }
}
