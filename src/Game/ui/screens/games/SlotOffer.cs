using ClientCore;
using Engine;

namespace Game;

/// <summary>A grand reward that the player may choose for the slot machine.</summary>
public sealed class SlotOffer : Component
{
    public UGUI_BaseRewardTipsGrid mReward = null!;
    public Label mName = null!;

    /// <summary>Marks the chosen one.</summary>
    public SceneObject mSelectObject = null!;

    public int Place { get; private set; }

    public void Attach(int place, List<Reward> rewards, bool isChosen)
    {
        Place = place;
        mSelectObject.SetActive(isChosen);
        if (rewards is not [var first, ..])
            return;
        mReward.Attach(first);
        mName.Text = RewardLook.Of(first).Name;
    }
}
