using ClientCore;
using Engine;

namespace Game;

// The offer that comes with a new level, and the time that is left for it.
public partial class UGUI_MainUI
{
    /// <summary>The last level whose offer the player has seen, and whether it was earned then, also before the game was started anew.</summary>
    private const string SeenOffer = "_LevelOffer.txt";

    public SceneObject mTimeLimitObject = null!;
    public Label mTimeLimitText = null!;

    private Routine? offerCountdown;

    /// <summary>The seconds that the offer for the player's level is still open, also while the city's screen is closed.</summary>
    public static int mLevelTimeLimitTime
    {
        get => Runtime.Current.Clock.SecondsUntil(levelOfferEnd);
        set => levelOfferEnd = Runtime.Current.Clock.RealTime + value;
    }

    public void onClickOpenLevelTimeLimit()
    {
        if (UGUI_LevelTimeLimitUI.mJsonString != NoData)
            UIManager.Instance.OpenUIAsync("LevelTimeLimitUI");
    }

    private void ShowLevelOffer(string jsonString, Json offer)
    {
        UGUI_LevelTimeLimitUI.mJsonString = jsonString;
        offerCountdown?.Stop();
        mLevelTimeLimitTime = offer["IsValid"].Bool ? offer["LeftTime"].Int : 0;
        mTimeLimitObject.SetActive(mLevelTimeLimitTime > 0);
        if (mLevelTimeLimitTime == 0)
        {
            mShowedLevelTimeLimit = true;
            return;
        }

        var isEarned = offer["Gems"].Int is > 0 and var goal && offer["CurGems"].Int >= goal;
        var seen = $"{Global.player?.Level}{(isEarned ? " earned" : "")}";
        if ((mShowedLevelTimeLimit || isEarned) && GameUpdate.Instance.Get<GuideStepBase>() is null && PlayerFile.Read(SeenOffer) != seen)
        {
            PlayerFile.Write(SeenOffer, seen);
            UIManager.Instance.OpenUIAsync("LevelTimeLimitUI");
        }

        mShowedLevelTimeLimit = false;
        offerCountdown = Run(setRemainTime());
    }

    private IEnumerator<Wait?> setRemainTime()
    {
        while (mLevelTimeLimitTime > 0)
        {
            mTimeLimitText.Text = $"Time Limit\n{UIManager.Instance.ShowTimeBySecond(mLevelTimeLimitTime)}";
            yield return Wait.Seconds(1);
        }

        mShowedLevelTimeLimit = true;
        mTimeLimitObject.SetActive(false);
        GameUpdate.Instance.Client?.getActivityInfo(EventID.LevelOffer);
    }
}
