using ClientCore;
using Engine;

namespace Game;

/// <summary>What the first victory over a stage earns.</summary>
public sealed class UGUI_LevelRewardElement : Component
{
    public SceneObject mContent = null!;
    public UGUI_BaseRewardTipsGrid mReward = null!;
    public SceneObject mAlreadyGetIcon = null!;

    public void HideContent() => mContent.SetActive(false);

    public void SetReward(Reward reward)
    {
        mContent.SetActive(true);
        mReward.Attach(reward);
    }

    public void ShowAlreadyGetIcon(bool isGot) => mAlreadyGetIcon.SetActive(isGot);
}
