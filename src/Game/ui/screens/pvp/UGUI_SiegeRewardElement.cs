using ClientCore;
using Engine;

namespace Game;

/// <summary>What is to be reached, and the rewards for it.</summary>
public sealed class UGUI_SiegeRewardElement : Component
{
    public Label mPoint = null!;
    public UGUI_BaseRewardTipsGrid mRewardElement = null!;

    /// <summary>Gold comes last.</summary>
    public void Attach(string title, IEnumerable<Reward> rewards)
    {
        mPoint.Text = title;
        mRewardElement.SetActive(false);
        foreach (var reward in rewards.OrderBy(static reward => reward.Type == AttributeType.AT_Gold))
            UIManager.Instance.AddChildElementByTemplete(mRewardElement.Object, "re").Get<UGUI_BaseRewardTipsGrid>()!.Attach(reward);
    }
}
