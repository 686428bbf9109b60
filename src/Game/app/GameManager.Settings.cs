/*
 * Applies the player's choices for music, sound effects and quality: each setter writes its value
 * to Global first, and only then calls saveSetting.
 */
using Engine;

namespace Game;

// What the player sets, which is remembered at once.
public sealed partial class GameManager
{
    public void setMusicOpen(bool isOpen)
    {
        Global.isMusicOpen = isOpen;
        saveSetting();
        var audio = AudioManager.Instance;
        // Only music that already has a clip can continue; without one, SceneManager is asked to
        // start some.
        if (!isOpen)
            audio.PausePlay();
        else if (audio.mAudioSource.Clip is not null)
            audio.ContinuePlay();
        else
            SceneManager.Instance.PlayMusic();
    }

    public void setSFXOpen(bool isOpen)
    {
        Global.isAudioOpen = isOpen;
        saveSetting();
    }

    public void setGameQuality(GameQuality eQuality)
    {
        Global.gameQuality = eQuality;
        runtime.Single<Display>().Quality = (int)eQuality;
        saveSetting();
    }

    public void saveSetting() => SystemSettings.Save();
}
