/*
 * Checks how Voices starts, mixes, fades and ends sounds, without a loudspeaker and without
 * waiting. Play adds a source to the runtime, and ShowPicture lets Voices look at the runtime's
 * SoundStage as often as asked. Voices gets its voices from a function that makes a Recorder for
 * each and adds it to the list of those made, where the tests read names and volumes. Time stands
 * still unless a test sets Watch.Passed.
 */
using Engine;

namespace Desktop.Tests;

public sealed class VoicesTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object of this class for each test, so the clock begins at 0 and the list
    /// empty.
    /// </summary>
    private readonly Runtime runtime = new();
    private readonly Watch watch = new();
    private readonly List<Recorder> made = [];
    private readonly Voices voices;

    public VoicesTests() => voices = new Voices(clip =>
    {
        Recorder voice = new(clip.Name);
        made.Add(voice);
        return voice;
    }, watch);

    /// <summary>
    /// Names stand in the order in which the voices were made, and those disposed of are left out.
    /// </summary>
    private string Heard => string.Join(' ', made.Where(static v => v.IsPlaying).Select(static v => v.Clip));

    public void Dispose()
    {
        voices.Dispose();
        runtime.Dispose();
    }

    [Fact]
    public void WhatBeginsTogetherIsHeardOnce()
    {
        AudioClip fall = new("fall", 9, new byte[1]);
        Play(fall);
        Play(fall);
        Play(new AudioClip("horn", 9, new byte[1]));
        ShowPicture();
        // After 29 milliseconds the same clip is still too close to its last beginning, so neither
        // of the two new ones is heard yet. At 31 the looping one comes without another Play, and
        // the other is dropped.
        watch.Passed = 0.029;
        Play(fall);
        Play(fall, loops: true);
        ShowPicture();
        Assert.Equal("fall horn", Heard);

        // By then only what goes on for long is still worth hearing.
        watch.Passed = 0.031;
        ShowPicture();
        Assert.Equal("fall horn fall", Heard);
        // Again 31 milliseconds after the last beginning, so a clip that doesn't loop is heard at
        // once.
        watch.Passed = 0.062;
        Play(fall);
        ShowPicture();
        Assert.Equal("fall horn fall fall", Heard);
    }

    [Fact]
    public void ACrowdIsHardlyLouderThanADuelAndLeavesTunesAlone()
    {
        for (var i = 0; i < 30; i++)
        {
            // Blows of half a second come every 20 milliseconds, so about 25 overlap. Each has a
            // clip of its own, or they would be taken for one that began together.
            watch.Passed += 0.02;
            Play(new AudioClip("blow" + i, 0.5, new byte[1]));
            ShowPicture();
        }

        Assert.Equal(1, made[0].Volumes[0]);
        // The sum of squares stands for the loudness together. Ten blows at full volume would give
        // 10; at most 2.5 means about 0.5 for each.
        Assert.InRange(made.TakeLast(10).Sum(static v => v.Volumes[0] * v.Volumes[0]), 1, 2.5);
        Play(new AudioClip("victory", 4, new byte[1]));
        ShowPicture();
        Assert.Equal(1, made[^1].Volumes[0]);
        watch.Passed += 2;
        Play(new AudioClip("blow", 0.5, new byte[1]));
        ShowPicture();
        Assert.Equal(1, made[^1].Volumes[0]);
    }

    [Fact]
    public void WhatIsCutOffFallsSilentBeforeItEnds()
    {
        var music = Play(new AudioClip("music", 99, new byte[1]));
        music.Volume = 0.5f;
        ShowPicture();
        music.Object.Destroy();
        runtime.Advance();
        // Each update takes away a fifth of the volume, here 0.1, though the clock stands still.
        // Of the seven updates one sets no volume any more, so the list has seven entries with the
        // one before.
        ShowPicture(7);
        Assert.Equal([0.5f, 0.4f, 0.3f, 0.2f, 0.1f, 0, 0], made[0].Volumes);
        Assert.True(made[0].IsDisposed);
    }

    [Fact]
    public void TheGameIsSilentBehindAMovieAndComesBackSoftly()
    {
        Play(new AudioClip("music", 99, new byte[1]));
        ShowPicture();
        using Runtime screen = new();
        var movie = screen.Single<SoundStage>();
        // Nine updates with a movie lead from 0.8 down to 0 and stay there. The six without it
        // climb by 0.2 and end with 1 twice.
        for (var i = 0; i < 9; i++)
            voices.Update(runtime.Single<SoundStage>(), movie);
        Assert.True(made[0].IsPaused);
        ShowPicture(6);
        Assert.Equal([1, 0.8f, 0.6f, 0.4f, 0.2f, 0, 0, 0, 0, 0, 0.2f, 0.4f, 0.6f, 0.8f, 1, 1], made[0].Volumes);
        Assert.False(made[0].IsPaused);
    }

    private AudioSource Play(AudioClip clip, bool loops = false)
    {
        runtime.Resume();
        var source = new SceneObject(clip.Name).Add(new AudioSource { Clip = clip, Loops = loops });
        source.Play();
        return source;
    }

    private void ShowPicture(int times = 1)
    {
        for (var i = 0; i < times; i++)
            voices.Update(runtime.Single<SoundStage>());
    }

    /// <summary>
    /// Plays from Start until Dispose, however short its clip is, so only Voices can end it.
    /// </summary>
    private sealed class Recorder(string clip) : Voice
    {
        private bool isStarted;

        public string Clip => clip;

        public List<float> Volumes { get; } = [];

        public bool IsPaused { get; private set; }

        public bool IsDisposed { get; private set; }

        public override bool IsPlaying => isStarted && !IsDisposed;

        public override void Start() => isStarted = true;

        public override void Dispose() => IsDisposed = true;

        /// <summary>
        /// Rounded, so that sums of steps such as 0.2 equal the numbers written in the tests.
        /// </summary>
        protected override void SetVolume(float volume) => Volumes.Add(MathF.Round(volume, 3));

        protected override void SetPaused(bool isPaused) => IsPaused = isPaused;

        protected override void Feed(bool loops)
        {
        }
    }

    private sealed class Watch : TimeProvider
    {
        public double Passed { get; set; }

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        /// <summary>
        /// With as many ticks a second as TimeSpan has, the time between two stamps is just the
        /// difference of Passed.
        /// </summary>
        public override long GetTimestamp() => TimeSpan.FromSeconds(Passed).Ticks;
    }
}
