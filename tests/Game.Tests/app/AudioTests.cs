/*
 * Checks what AudioManager plays when music is asked for, faded, stopped or switched off. The
 * constructor writes empty files, which give Packages the names it can find, and adds a function
 * that makes the clips. A test asks for music by Play, which advances the runtime once so that the
 * clip can arrive, and reads through Music what is heard.
 */
using Engine;

namespace Game.Tests;

public sealed class AudioTests : IDisposable
{
    private readonly Runtime runtime = TestTables.Begin(new RuntimeOptions { FailFast = true });
    private readonly Dictionary<string, AudioClip> clips = new() { ["city"] = new("city", 100), ["boss"] = new("boss", 100) };

    public AudioTests()
    {
        var packages = runtime.Single<Packages>();
        var folder = runtime.Single<DataFolder>();
        foreach (var name in (ReadOnlySpan<string>)["music/city/city.x", "music/boss/boss.x", "sounds/win.x", "sounds/lose.x", "sounds/reward.x"])
            folder.Write(name, "");
        packages.AddFolder(folder.Root);
        // The files have no content, so the clips come from here: the two of the dictionary, or a
        // new one for any other name.
        packages.AddAsset((_, name) => clips.GetValueOrDefault(name, new AudioClip(name, 1)));
    }

    private static AudioManager Audio => AudioManager.Instance;

    /// <summary>
    /// Null stands for both cases: nothing plays, or the source has no clip.
    /// </summary>
    private static string? Music => Audio.mAudioSource is { IsPlaying: true, Clip: { } clip } ? clip.Name : null;

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void TheLastMusicThatWasWantedPlays()
    {
        // Loading takes its time now, so that "city" is still on its way when "boss" is asked for.
        // Whichever arrives first, "boss" has to play, and the package of "city" must not stay
        // loaded.
        runtime.Single<Packages>().LoadsAtOnce = false;
        Audio.playMusic("city");
        Audio.playMusic("boss");
        Assert.True(SpinWait.SpinUntil(() =>
        {
            runtime.Advance();
            return Music is not null;
        }, 10000));
        runtime.Advance(0.2);
        Assert.Equal("boss", Music);
        Assert.Null(runtime.Single<Packages>().Find("music/city"));
        // There is no file of this name, and the music that plays goes on.
        Audio.playMusic("none");
        runtime.Advance(0.2);
        Assert.Equal("boss", Music);
    }

    [Fact]
    public void MusicThatPlaysGoesOnWhereItIsWantedAgain()
    {
        Play("city");
        Play("city");
        // A PlayCount of 1 shows that the second request did not start the clip again.
        Assert.Equal(("city", 1), (Music, Audio.mAudioSource.PlayCount));
        Audio.StopPlay();
        Play("city");
        Assert.Equal("city", Music);
    }

    [Fact]
    public void MusicFadesAndComesBackAsLoudAsBefore()
    {
        Play("city");
        Audio.mAudioSource.Volume = 0.8f;
        // A fade that falls evenly stands at 0.8 × (1 − 0.3 / 0.5) = 0.32 after 0.3 seconds, which
        // lies within the range below. At its end the music is silent, but the volume is back at
        // 0.8 for the next one.
        Audio.Run(Audio.FadeOut(0.5f));
        runtime.Advance(0.3);
        Assert.InRange(Audio.mAudioSource.Volume, 0.2f, 0.5f);
        runtime.Advance(0.3);
        Assert.Equal((null, 0.8f), (Music, Audio.mAudioSource.Volume));
        Audio.ContinuePlay();
        // A fade of no length has to be over at once, without an advance.
        Audio.Run(Audio.FadeOut(0));
        Assert.Equal((null, 0.8f), (Music, Audio.mAudioSource.Volume));

        // Whoever goes elsewhere meanwhile hears the music there.
        Audio.ContinuePlay();
        Audio.Run(Audio.FadeOut(0.5f));
        // Stopping has to end the fade as well. The 0.6 seconds below go beyond its 0.5, so a fade
        // still running would have silenced "boss" or left it quieter.
        Audio.StopPlay();
        Play("boss");
        runtime.Advance(0.6);
        Assert.Equal(("boss", 0.8f), (Music, Audio.mAudioSource.Volume));
    }

    [Fact]
    public void ThePlayerHearsWhatTheyWantToHear()
    {
        GameManager.Instance.setSFXOpen(false);
        Play("city");
        // With the sounds off, the win sound must not stop the music either. With them on, it
        // takes the place of the music.
        Audio.playWinSource();
        Assert.Equal(("city", false), (Music, Audio.mWinSource.IsPlaying));
        GameManager.Instance.setSFXOpen(true);
        Audio.playWinSource();
        Assert.Equal((null, true), (Music, Audio.mWinSource.IsPlaying));

        // Also while it is still on its way.
        Audio.playMusic("city");
        // The clip asked for in the line before arrives only with the advance, when music is no
        // longer wanted.
        GameManager.Instance.setMusicOpen(false);
        runtime.Advance();
        Assert.Null(Music);
        Play("city");
        Assert.Null(Music);
        // Nothing is flushed here: the switches have to be in the file as soon as they are set.
        Assert.Equal("0|1|1|1", File.ReadAllText(Utils.GetDocumentPath() + "SystemSettings.txt"));

        // Whoever switches the music on hears that of the map.
        SceneManager.Instance.CurMapID = 1;
        GameManager.Instance.setMusicOpen(true);
        runtime.Advance();
        Assert.Equal("city", Music);
    }

    private void Play(string music)
    {
        Audio.playMusic(music);
        runtime.Advance();
    }
}
