/*
 * Draws one chest and handles a click on it. Attach stores the chest and whether the player has
 * attempts left, then shows either the closed side or the found reward; the click decides from
 * those stored values. The answer to a claim goes to the reward page, which fills the cells anew.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A chest, closed or with what was found in it.</summary>
public sealed class UGUI_GuildDungeon_ClearanceDungeonRewardPageTipsGrid : Component
{
    public SceneObject mLockStateObj = null!;
    public SceneObject mUnLockStateObj = null!;
    public UGUI_BaseRewardTipsGrid mBaseRewardTipsGrid = null!;

    private GuildDungeon.GroupPassRewardDetail? mGroupPassRewardDetail;
    private bool mIsOwnOpenChestTimes;

    public void Attach(bool theIsOwnOpenChestTimes, GuildDungeon.GroupPassRewardDetail theGroupPassRewardDetail)
    {
        (mIsOwnOpenChestTimes, mGroupPassRewardDetail) = (theIsOwnOpenChestTimes, theGroupPassRewardDetail);
        // A chest that can still be claimed looks closed. The reward is attached only to an opened
        // one, so a closed chest does not give away what it holds.
        mLockStateObj.SetActive(theGroupPassRewardDetail.IsCanCliam);
        mUnLockStateObj.SetActive(!theGroupPassRewardDetail.IsCanCliam);
        if (!theGroupPassRewardDetail.IsCanCliam)
            mBaseRewardTipsGrid.Attach(theGroupPassRewardDetail.RewardInfo);
    }

    public void OnItemButtonClick()
    {
        if (mGroupPassRewardDetail is not { } chest)
            return;
        // Attempts are checked first, so a player with none left gets that notice even on an
        // opened chest.
        if (!mIsOwnOpenChestTimes)
            Message.Instance.sendNotice("Not enough attempts, cannot open!");
        else if (chest.IsCanCliam)
            GameUpdate.Instance.Client?.claimGroupPassReward(chest.ID);
        else
            Message.Instance.sendNotice("This chest has been opened. Please try another one.");
    }
}
