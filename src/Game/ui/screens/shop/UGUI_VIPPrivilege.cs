/*
 * Fills the panel of one VIP level from its VipInfo. SetPrivilegeReward does all of it and can be
 * called again for another level. Whether the pack was claimed and the player's own level decide
 * if the prices and the button are shown.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What a VIP level allows, and its gift pack.</summary>
public sealed class UGUI_VIPPrivilege : Component
{
    public GridLayout DescribeGrid = null!;
    public SceneObject DescribeElement = null!;
    public Label rewardLevel = null!;
    public GridLayout mRewardGrid = null!;
    public SceneObject mRewardElement = null!;
    public SceneObject mPriceObj = null!;
    public Label mPriceText = null!;

    /// <summary>The price before.</summary>
    public SceneObject mOrgPriceObj = null!;
    public Label mOrgPriceText = null!;
    public SceneObject rewardButton = null!;
    public Label rewardButtonText = null!;

    /// <summary>-1 before one was shown.</summary>
    public int Level { get; private set; } = -1;

    public void SetPrivilegeReward(VipInfo? vipInfo)
    {
        // Without info the panel and Level stay as they were.
        if (vipInfo is null)
            return;
        Level = vipInfo.CurVipLevel;
        UIManager.Instance.Fill(DescribeGrid, DescribeElement, "des", vipInfo.Description.Split('\n'), static (Label line, string text) => line.Text = text);
        UIManager.Instance.ShowRewards(mRewardGrid, mRewardElement, vipInfo.Rewards);
        rewardLevel.Text = $"VIP {Level}";
        mPriceObj.SetActive(!vipInfo.Got);
        mOrgPriceObj.SetActive(!vipInfo.Got);
        mPriceText.Text = $"{vipInfo.Price:N0}";
        mOrgPriceText.Text = $"{vipInfo.OriginPrice:N0}";
        // A player of VIP 3 gets the button for unclaimed packs up to level 3, not for 4. Without
        // a player the comparison is false and the button stays hidden.
        rewardButton.SetActive(!vipInfo.Got && Global.player?.VipLevel >= Level);
        rewardButtonText.Text = vipInfo.Got ? "Claimed" : "";
    }
}
