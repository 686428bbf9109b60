using ClientCore;
using Engine;

namespace Game;

/// <summary>What the first victory over a stage earns.</summary>
public sealed class UGUI_LevelRewardElement : Component
{
    public Label? content;
    public UGUI_BaseRewardTipsGrid mRewardElement = null!;

    /// <summary>Marks what was claimed.</summary>
    public SceneObject? alreadyGet;

    public void HideContent() => content.SetActive(false);

    public void SetReward(Reward reward) => mRewardElement.Attach(reward);

    public void ShowAlreadyGetIcon(bool bValue) => alreadyGet?.SetActive(bValue);
}
