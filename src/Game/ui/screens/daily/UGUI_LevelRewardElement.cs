/*
 * Shows first-victory rewards in one of two ways. Attach fills a whole row with text, button and a
 * cell for each reward, while SetReward, HideContent and ShowAlreadyGetIcon serve a single reward
 * set by the caller.
 */
using ClientCore;
using Engine;
using static ClientCore.ActivityDungeonExtraRewards.ActivityDungeonFristRewardStatus;

namespace Game;

/// <summary>What the first victory over a stage earns: one reward, or a row of them with a button that claims them.</summary>
public sealed class UGUI_LevelRewardElement : Component
{
    public Label? content;
    public UGUI_BaseRewardTipsGrid mRewardElement = null!;

    /// <summary>Marks what was claimed.</summary>
    public SceneObject? alreadyGet;

    public SceneObject? getBtn;

    private int mDungeonID;

    /// <summary>
    /// Adds cells without removing earlier ones, so it is meant for a fresh row. The level counts
    /// from 0 and is shown from 1.
    /// </summary>
    public void Attach(ActivityDungeonExtraRewards.ActivityDungeonFristRewardStatus status, int dungeonID, List<Reward> rewards, int level)
    {
        mDungeonID = dungeonID;
        getBtn?.SetActive(status == ADFRS_CanGet);
        ShowAlreadyGetIcon(status == ADFRS_Got);
        content.Show($"Pass Difficulty {level + 1} to claim the reward");
        mRewardElement.Object.SetActive(false);
        foreach (var reward in rewards)
            UIManager.Instance.AddChildElementByTemplete(mRewardElement.Object, "re").Get<UGUI_BaseRewardTipsGrid>()!.Attach(reward);
    }

    /// <summary>
    /// Finds the list among its parents; outside of one, the click does nothing.
    /// </summary>
    public void OnClickBtn() => Object.GetInParents<UGUI_LevelReward>()?.getChallengingReward(mDungeonID);

    public void HideContent() => content.SetActive(false);

    public void SetReward(Reward reward) => mRewardElement.Attach(reward);

    public void ShowAlreadyGetIcon(bool bValue) => alreadyGet?.SetActive(bValue);
}
