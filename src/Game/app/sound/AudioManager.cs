using Engine;

namespace Game;

/// <summary>Plays the music, and the sounds that belong to no window and no unit.</summary>
public sealed class AudioManager : Component
{
    private Routine? loading;
    private string mCurMusicUrl = "";

    /// <summary>The one manager, made when first asked for.</summary>
    public static AudioManager Instance =>
        Runtime.Current.Single<Place>().Manager.OrNone() ?? new SceneObject("AudioManager") { SurvivesScenes = true }.Add<AudioManager>();

    /// <summary>The music.</summary>
    public AudioSource mAudioSource { get; private set; } = null!;

    /// <summary>The voice of the tutorial, which gives it what to say.</summary>
    public AudioSource mGuideAudioSource { get; private set; } = null!;

    public AudioSource mRewardAudioSource { get; private set; } = null!;

    /// <summary>Something is worn now, which often closes the window where it was chosen.</summary>
    public AudioSource mEquipAudioSource { get; private set; } = null!;

    public AudioSource mWinSource { get; private set; } = null!;

    public AudioSource mLoseSource { get; private set; } = null!;

    /// <summary>Changes the music, if the player wants to hear any. What plays already goes on.</summary>
    public void playMusic(string musicName)
    {
        if (!Global.isMusicOpen || mAudioSource.IsPlaying && mCurMusicUrl == AddressOf(musicName))
            return;
        loading?.Stop();
        loading = Run(loadMusic(musicName));
    }

    /// <summary>Gets a piece of music in the place of the present one.</summary>
    public IEnumerator<Wait?> loadMusic(string musicName)
    {
        var packages = Runtime.Single<Packages>();
        if (mCurMusicUrl.Length > 0)
            packages.Release(mCurMusicUrl);
        mCurMusicUrl = AddressOf(musicName);
        var load = packages.Load<AudioClip>(mCurMusicUrl, musicName);
        yield return load;
        if (load.Asset is not { } clip)
            yield break;
        mAudioSource.Clip = clip;
        if (Global.isMusicOpen)
            mAudioSource.Play();
    }

    public void StopPlay()
    {
        loading?.Stop();
        mAudioSource.Clip = null;
    }

    public void PausePlay() => mAudioSource.Pause();

    /// <summary>Goes on after a pause, if the player wants to hear music.</summary>
    public void ContinuePlay()
    {
        if (Global.isMusicOpen && !mAudioSource.IsPlaying)
            mAudioSource.Play();
    }

    /// <summary>Lets the music fade away. <see cref="ContinuePlay"/> brings it back.</summary>
    public IEnumerator<Wait?> FadeOut(float fadeTime)
    {
        if (!mAudioSource.IsPlaying)
            yield break;
        var volume = mAudioSource.Volume;
        try
        {
            for (var left = fadeTime; left > 0 && mAudioSource.IsPlaying; left -= (float)Clock.RealDelta)
            {
                mAudioSource.Volume = volume * left / fadeTime;
                yield return null;
            }
        }
        finally
        {
            mAudioSource.Stop();
            mAudioSource.Volume = volume;
        }
    }

    public void playRewardAudio() => mRewardAudioSource.PlaySound();

    public void playEquipAudio() => mEquipAudioSource.PlaySound();

    /// <summary>The end of a won battle, in the place of the music.</summary>
    public void playWinSource() => PlayAlone(mWinSource);

    /// <summary>The end of a lost battle, in the place of the music.</summary>
    public void playLoseSource() => PlayAlone(mLoseSource);

    public void stopGuideAudio() => mGuideAudioSource.Clip = null;

    protected override void OnCreate()
    {
        Runtime.Single<Place>().Manager = this;
        mAudioSource = Make("music", "");
        mAudioSource.Loops = true;
        mGuideAudioSource = Make("guide", "");
        mRewardAudioSource = Make("reward", "reward");
        mEquipAudioSource = Make("equip", "equip");
        mWinSource = Make("win", "win");
        mLoseSource = Make("lose", "lose");
    }

    private static string AddressOf(string musicName) => $"music/{musicName}";

    private AudioSource Make(string name, string sound) => new SceneObject(name, Object).Add(new AudioSource { Sound = sound });

    private void PlayAlone(AudioSource source)
    {
        if (!Global.isAudioOpen || source.IsPlaying)
            return;
        StopPlay();
        source.Play();
    }

    private sealed class Place
    {
        public AudioManager? Manager;
    }
}
