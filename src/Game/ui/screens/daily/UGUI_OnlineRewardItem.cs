/*
 * Shows one chest of the online-time bar in the state that the server gives it. Attach links it to
 * its window, and clicks go back there: an open chest is claimed by its time, a closed one shows
 * its rewards.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A chest for some time in the game: closed, open or empty.</summary>
public sealed class UGUI_OnlineRewardItem : Component
{
    private const int Reached = 1;
    private const int Claimed = 2;

    public SceneObject imageClose = null!;
    public SceneObject imageOpen = null!;
    public SceneObject imageEmpty = null!;

    /// <summary>Marks a time that was reached.</summary>
    public SceneObject mFinishState = null!;
    public Label mTimeText = null!;

    private UGUI_OnlineReward? mOnline;
    private List<Reward> mReward = [];
    private int mTime;

    public void Attach(UGUI_OnlineReward window, Json box)
    {
        (mOnline, mTime, mReward) = (window, box["Time"].Int, UIManager.Instance.ParseRewards(box["Rewards"]));
        var status = box["Status"].Int;
        SetRewardByStatus(status);
        // Seconds are left out of the reckoning: 5400 gives 01:30:00.
        var time = $"{mTime / 3600:D2}:{mTime % 3600 / 60:D2}:00";
        mTimeText.Text = status >= Reached ? $"<color=#7BFF69FF>{time}</color>" : time;
    }

    public void ClickOpenBox()
    {
        mOnline?.Open(mTime);
        // The chest turns empty at once, without waiting for the answer.
        SetRewardByStatus(Claimed);
    }

    public void ClickCloseBox() => mOnline?.ShowDtailInfo(mReward, mTime);

    /// <summary>
    /// Exactly one of the three pictures is lit; a status other than 1 or 2 counts as closed.
    /// </summary>
    private void SetRewardByStatus(int status)
    {
        imageClose.SetActive(status is not (Reached or Claimed));
        imageOpen.SetActive(status == Reached);
        imageEmpty.SetActive(status == Claimed);
        mFinishState.SetActive(status is Reached or Claimed);
    }
}
