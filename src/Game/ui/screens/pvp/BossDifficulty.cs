using ClientCore;
using Engine;

namespace Game;

/// <summary>A difficulty of the group fight, and what a victory brings there.</summary>
public sealed class BossDifficulty : Component
{
    public Image mGlow = null!;
    public Image mBadge = null!;
    public Label mNumber = null!;
    public Layout mRewards = null!;
    public UGUI_BaseRewardTipsGrid mReward = null!;

    /// <param name="game">None where the world doesn't offer it.</param>
    internal void Show(FightGame.GameInfo? game, bool isLocked)
    {
        mNumber.Text = Object.Name;
        mGlow.Look = mBadge.Look = isLocked || game is null ? Looks.Grey : null;
        UIManager.Instance.ShowRewards(mRewards, mReward.Object, game?.Rewards ?? []);
    }
}
