using ClientCore;
using Engine;

namespace Game;

/// <summary>What a place in the wheel's ranking brings, with the names of all.</summary>
public sealed class UGUI_FortuneRankRewards : Component
{
    public Image rankImage = null!;
    public Label rankText = null!;
    public GridLayout rewardGrid = null!;
    public SceneObject rewardTemplete = null!;

    public void Attach(List<Reward> rewards) =>
        UIManager.Instance.Fill(rewardGrid, rewardTemplete, "reward", rewards, static (UGUI_RewardItem cell, Reward reward) => cell.Attach(reward));
}
