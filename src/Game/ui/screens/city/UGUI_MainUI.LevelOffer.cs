using Engine;

namespace Game;

// The offer that comes with a new level, and the time that is left for it.
public partial class UGUI_MainUI
{
    public SceneObject mTimeLimitObject = null!;
    public Label mTimeLimitText = null!;

    private Routine? offerCountdown;

    public void onClickOpenLevelTimeLimit()
    {
        if (UGUI_LevelTimeLimitUI.mJsonString != NoData)
            UIManager.Instance.OpenUIAsync("LevelTimeLimitUI");
    }

    private void ShowLevelOffer(string jsonString, Json offer)
    {
        UGUI_LevelTimeLimitUI.mJsonString = jsonString;
        if (jsonString != NoData && !offer["IsValid"].Bool)
        {
            mTimeLimitObject.SetActive(false);
            return;
        }

        offerCountdown?.Stop();
        mLevelTimeLimitTime = Math.Max(0, offer["LeftTime"].Int);
        mTimeLimitObject.SetActive(mLevelTimeLimitTime > 0);
        if (mLevelTimeLimitTime == 0)
            return;
        if (mShowedLevelTimeLimit && GameUpdate.Instance.Get<GuideStepBase>() is null)
            UIManager.Instance.OpenUIAsync("LevelTimeLimitUI");
        mShowedLevelTimeLimit = false;
        offerCountdown = Run(setRemainTime());
    }

    private IEnumerator<Wait?> setRemainTime()
    {
        for (; mLevelTimeLimitTime > 0; mLevelTimeLimitTime--)
        {
            mTimeLimitText.Text = $"TimeLimit\n{UIManager.Instance.ShowTimeBySecond(mLevelTimeLimitTime)}";
            yield return Wait.Seconds(1);
        }

        mShowedLevelTimeLimit = true;
        mTimeLimitObject.SetActive(false);
        GameUpdate.Instance.Client?.getActivityInfo(LevelOffer);
    }
}
