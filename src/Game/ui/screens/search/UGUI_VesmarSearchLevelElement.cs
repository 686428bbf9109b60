/*
 * Fills one row of the level list with its rewards and one of three states: claimed, ready to
 * claim, or not reached yet. The row's object is named after the level, and the window's
 * onClickGetLevel takes the level to claim from that object.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What a level of the search brings.</summary>
public sealed class UGUI_VesmarSearchLevelElement : Component
{
    public Label mLevel = null!;
    public Layout mRewardGrid = null!;
    public SceneObject mRewardElement = null!;
    public SceneObject mClaimBtn = null!;
    public SceneObject mClaimed = null!;

    /// <summary>Says which level is needed.</summary>
    public Label mDesc = null!;

    /// <param name="level">How far the player is.</param>
    public void Show(VesmarSearch.LevelReward reward, int level)
    {
        Object.Name = $"{reward.Level}";
        mLevel.Text = $"{reward.Level}";
        UIManager.Instance.ShowRewards(mRewardGrid, mRewardElement, reward.Rewards);
        // A player at level 5 can claim the prize for 5, while the one for 7 shows the level it
        // needs instead of the button.
        var isReached = reward.Level <= level;
        mClaimed.SetActive(reward.Obtained);
        mClaimBtn.SetActive(!reward.Obtained && isReached);
        mDesc.Text = reward.Obtained || isReached ? "" : $"<color=#FFE120>Lv.{reward.Level}</color> Search required";
    }
}
