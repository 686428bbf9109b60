/*
 * Shows the difficulties of one event and the rewards for first victories in them.
 * onClickToSelctLevel keeps the event and asks for its dungeons; onGetActivityDungeons fills the
 * cells and asks for the rewards, which Client_OnGetActivityDungeonFirstRewardInfo passes to the
 * panel and the chest. The chosen event is shared by all of this, and answers for another one are
 * kept away from the levels.
 */
using ClientCore;
using Engine;
using static ClientCore.ActivityDungeonExtraRewards;

namespace Game;

// The difficulties of the chosen event.
public partial class UGUI_ActiveDungeonUI
{
    private static readonly string[] steps = ["GuideActivityDungeon.TryCompleteStep6", "GuideActivityExp.TryCompleteStep6", "GuideActivityMaterial.TryCompleteStep6"];

    /// <summary>
    /// The IDs in the order of the cells, for the reward panel to follow.
    /// </summary>
    private readonly List<int> mLevelOrder_DungeonID = [];

    public SceneObject mSelectLevelPanel = null!;
    public Label mLevelsTitle = null!;
    public Label mCostText = null!;
    public Label mCoolDownCountLabel = null!;
    public Label mLastCountText = null!;
    public UGUI_CavernLevelElement[] CavenrLeves = [];
    public UGUI_LevelReward mLevelReward = null!;
    public SceneObject rewardBoxClose = null!;
    public SceneObject rewardBoxOpen = null!;

    /// <summary>The chosen event; none before one was chosen.</summary>
    private ActivityDungeon.Info? mCurrentActiveityDungeonInfo;
    private List<ActivityDungeonFirstReward> rewardsList = [];
    /// <summary>
    /// Written only by getReward when it finds a reward, and read through getActivityType, so the
    /// two are called in that order.
    /// </summary>
    private ActivityDungeonFristRewardStatus mActivityRewardType;

    /// <summary>
    /// Runs on a click, and again from onGetActivityDungeonTypeInfo when a new list arrives while
    /// the levels are open.
    /// </summary>
    public void onClickToSelctLevel(UGUI_CavernTypeElement cell)
    {
        var info = mCurrentActiveityDungeonInfo = cell.CavernInfo;
        mSelectLevelPanel.SetActive(true);
        mLevelsTitle.Text = info.Name;
        mBuyPointBtn.SetActive(info.Open == SysError.E_NoEnoughChallengeNum && purchase.IsOpen);
        // No level of the event chosen before may stay clickable while the answer is awaited.
        foreach (var level in CavenrLeves)
            level.Clear();
        ShowCooldown();
        GuideStepBase.TryComplete(steps);
        Client?.getActivityDungeons(info.ID);
    }

    /// <summary>
    /// The clicked object must itself carry the level element, which then handles the click.
    /// </summary>
    public override void OnGetClickBtnMsg(SceneObject obj) => obj.Get<UGUI_CavernLevelElement>()!.OnGetClickBtnMsg(obj);

    [Hears]
    public void onGetActivityDungeons(int challengeNum, int maxChallengeNum, int colddown, int vitalityNeed, List<ActivityDungeon.DungeonInfo> infos)
    {
        // The answer does not name its event, so the question it belongs to is compared instead.
        // Where there is no such question, the answer is taken to be for the chosen event.
        if (mCurrentActiveityDungeonInfo is not { } chosen || Client?.Question is C2S_GetActivityDungeons { ID: var asked } && asked != chosen.ID)
            return;
        (lastEvent, attemptsLeft) = (chosen.ID, challengeNum);
        mLastCountText.Text = $"Today's Attempts: {challengeNum}";
        mCostText.Text = $"Stamina Cost: {vitalityNeed}";
        // Rebuilt with the cells. Zip ends with the shorter list: given six cells and four
        // dungeons, four IDs are kept and the last two cells stay cleared.
        mLevelOrder_DungeonID.Clear();
        foreach (var (cell, info) in CavenrLeves.Zip(infos))
        {
            cell.Attach(info, chosen);
            mLevelOrder_DungeonID.Add(info.DungeonID);
        }

        // Asked only now, because the reward panel needs the order of the dungeons collected
        // above.
        Client?.getActivityDungeonFirstRewardInfo(chosen.ID);
    }

    [Hears(nameof(Client.OnGetActivityDungeonFirstRewardInfo))]
    public void Client_OnGetActivityDungeonFirstRewardInfo(int activityID, List<ActivityDungeonFirstReward> rewards)
    {
        var waits = rewards.Exists(static reward => reward.Status == ActivityDungeonFristRewardStatus.ADFRS_CanGet);
        mActiveTypes.Find(cell => cell.CavernInfo.ID == activityID)?.mChestDot.SetActive(waits);
        // Rewards are asked for every event that can be entered, so answers for others come here
        // too; these may change only the dot on their cell.
        if (activityID != mCurrentActiveityDungeonInfo?.ID)
            return;
        rewardsList = rewards;
        mLevelReward.SetElement(rewards, activityID, mLevelOrder_DungeonID);
        rewardBoxOpen.SetActive(waits);
        rewardBoxClose.SetActive(!waits);
    }

    public void ShowChallengingReward() => mLevelReward.Object.SetActive(true);

    /// <summary>The reward for the first victory there, whose state <see cref="getActivityType"/> then tells.</summary>
    public Reward? getReward(int dungeonID)
    {
        // Null when the dungeon has no entry or its entry has no rewards; of several rewards only
        // the first is given.
        if (rewardsList.Find(entry => entry.DungeonID == dungeonID) is not { Rewards: [var reward, ..] } first)
            return null;
        mActivityRewardType = first.Status;
        return reward;
    }

    public ActivityDungeonFristRewardStatus getActivityType() => mActivityRewardType;

    public bool getChallenging() => mCurrentActiveityDungeonInfo?.ID == BossEvent;

    private void ShowCooldown()
    {
        // The seconds come from the cell, which counts them down, and not from the event's own
        // Colddown, which stays as it arrived.
        var left = mActiveTypes.Find(cell => cell.CavernInfo == mCurrentActiveityDungeonInfo)?.AfterTheFailureColeDownTimeSecond ?? 0;
        mCoolDownCountLabel.Text = left > 0 ? UGUI_CavernTypeElement.CoolingDown(left) : "";
    }
}
