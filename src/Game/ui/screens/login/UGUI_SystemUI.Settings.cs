/*
 * Shows and changes music, sound effects, quality and the display of damage. The settings
 * themselves live in Global; ShowSettings copies them to the marks when the page is turned to, and
 * each click handler changes a setting and then redraws its own marks. A new quality goes through
 * Choose, which marks it at once and leaves the change to the coroutine setQuality.
 */
using Engine;

namespace Game;

// How the game looks and sounds.
public sealed partial class UGUI_SystemUI
{
    private Image mMusicOnImg = null!;
    private Image mSFXOnImg = null!;
    private Image mQualityNormalImg = null!;
    private Image mQualityHighImg = null!;
    private Image mQualityPerfectImg = null!;
    private Image mDamageCurrentImg = null!;
    private Image mDamageTeamImg = null!;

    /// <summary>Shown while another quality is applied.</summary>
    private SceneObject mSettingObject = null!;

    public IEnumerator<Wait?> setQuality(GameQuality quality)
    {
        // The cover goes up a frame before the quality changes, so that it can be drawn before the
        // work begins, and comes down a frame after it.
        mSettingObject.SetActive(true);
        yield return null;
        GameManager.Instance.setGameQuality(quality);
        yield return null;
        mSettingObject.SetActive(false);
    }

    private void ShowSettings()
    {
        mMusicOnImg.Object.SetActive(Global.isMusicOpen);
        mSFXOnImg.Object.SetActive(Global.isAudioOpen);
        Mark(Global.gameQuality);
        MarkDamage();
    }

    private void Mark(GameQuality quality)
    {
        mQualityNormalImg.Object.SetActive(quality == GameQuality.GQ_Normal);
        mQualityHighImg.Object.SetActive(quality == GameQuality.GQ_High);
        mQualityPerfectImg.Object.SetActive(quality == GameQuality.GQ_Perfect);
    }

    private void MarkDamage()
    {
        mDamageCurrentImg.Object.SetActive(Global.isDamageShowOnlyCurrent);
        mDamageTeamImg.Object.SetActive(!Global.isDamageShowOnlyCurrent);
    }

    private void onClickMusic()
    {
        GameManager.Instance.setMusicOpen(!Global.isMusicOpen);
        // Read again after the call, so the mark follows the setting as it now stands and not the
        // click.
        mMusicOnImg.Object.SetActive(Global.isMusicOpen);
    }

    private void onClickSFX()
    {
        GameManager.Instance.setSFXOpen(!Global.isAudioOpen);
        mSFXOnImg.Object.SetActive(Global.isAudioOpen);
    }

    private void onClickNormal() => Choose(GameQuality.GQ_Normal);

    private void onClickHigh() => Choose(GameQuality.GQ_High);

    private void onClickPerfect() => Choose(GameQuality.GQ_Perfect);

    private void onClickDamageCurrent() => ShowDamage(onlyCurrent: true);

    private void onClickDamageTeam() => ShowDamage(onlyCurrent: false);

    private void Choose(GameQuality quality)
    {
        // Without this, a click on the present quality would raise the cover and apply it all over
        // again.
        if (quality == Global.gameQuality)
            return;
        Mark(quality);
        Run(setQuality(quality));
    }

    private void ShowDamage(bool onlyCurrent)
    {
        // Set before MarkDamage, which reads it, and before the settings are saved.
        Global.isDamageShowOnlyCurrent = onlyCurrent;
        MarkDamage();
        GameManager.Instance.saveSetting();
    }
}
