using ClientCore;
using Engine;

namespace Game;

// The next aim of the adventure, and its reward.
public partial class UGUI_MainUI
{
    public SceneObject mAchievementStrip = null!;
    public Label mAchievementText = null!;
    public SceneObject mAchievementClaim = null!;
    public SceneObject mAchievementGo = null!;

    /// <summary>What finished aims have brought since "Claim" was pressed. Each of them lets the next one appear.</summary>
    private readonly List<Reward> mClaimed = [];

    private Achievement? mCurAchievement;

    /// <summary>Claims the rewards of all aims that are done, or leads to the stage of the next one.</summary>
    public void onClickGetAchieve()
    {
        if (mCurAchievement is not { } aim)
            return;
        if (aim.Finished)
        {
            // Until all is told, the press before still claims one aim after the other.
            if (mClaimed.Count == 0)
                GameUpdate.Instance.Client?.getAchievementReward(aim.ID);
        }
        else if (aim.CanFinish)
        {
            (Global.achieveGuildType, Global.achieveDungeonID) = (AchieveGuildToDungeon.AGTD_NormalDungeon, aim.AchiValue);
            LeadTo(new UGUI_DungeonSceneUI.Arguments());
        }
    }

    [Hears]
    public void OnGetAchievementReward(Achievement.MainType mainType, int achiID, Achievement.Result result, List<Reward> rewards)
    {
        if (mainType != Achievement.MainType.MT_Main)
        {
            GameUpdate.Instance.LeaveUntold(this);
            return;
        }

        if (TaskClaims.Refusals.Tell(result))
        {
            ShowClaimed();
            return;
        }

        mClaimed.AddRange(rewards);
        GameUpdate.Instance.Client?.getAchievements((int)Achievement.MainType.MT_Main);
    }

    /// <summary>What can be claimed goes first, then what can be done now.</summary>
    [Hears]
    public void OnGetAchievements(Achievement.MainType mainType, int dailyPoint, List<Achievement.DailyActiveReward> dailyRewards, List<Achievement> achievements)
    {
        if (mainType != Achievement.MainType.MT_Main)
            return;
        var aim = mCurAchievement = achievements.MaxBy(static a => a.Finished ? 2 : a.CanFinish ? 1 : 0);
        mAchievementStrip.SetActive(aim is not null);
        mAchievementText.Text = aim?.Description ?? "";
        mAchievementClaim.SetActive(aim?.Finished == true);
        mAchievementGo.SetActive(aim is { Finished: false, CanFinish: true });
        if (mClaimed.Count > 0 && aim?.Finished == true)
            GameUpdate.Instance.Client?.getAchievementReward(aim.ID);
        else
            ShowClaimed();
    }

    private void ShowClaimed()
    {
        if (mClaimed.Count == 0)
            return;
        Message.Instance.SendGetRewardPrompt(Reward.Sum(mClaimed));
        mClaimed.Clear();
    }
}
