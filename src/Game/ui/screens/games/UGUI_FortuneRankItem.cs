using ClientCore;
using Engine;

namespace Game;

/// <summary>Somebody in the wheel's ranking, and what their place brings when the event ends.</summary>
public sealed class UGUI_FortuneRankItem : Component
{
    public Image rankImage = null!;
    public Label rankText = null!;
    public Label rankName = null!;
    public Label rankScore = null!;
    public GridLayout rewardGrid = null!;
    public SceneObject rewardTemplete = null!;

    public void AttachRewards(List<Reward> rewards) => UIManager.Instance.ShowRewards(rewardGrid, rewardTemplete, rewards);
}
