using ClientCore;
using Engine;
using static ClientCore.AttributeType;

namespace Game;

/// <summary>What a victory in the arena has brought.</summary>
public sealed class UGUI_Arena_FightFinishWinPage : ArenaFinishPage
{
    public SceneObject mGoldObject = null!;
    public SceneObject mArenaObject = null!;
    public SceneObject mDiamondObject = null!;
    public Label mGoldCoinLabel = null!;
    public Label mArenaCoinLabel = null!;
    public Label mDiamondLabel = null!;

    /// <summary>The new place and the way up to it.</summary>
    public SceneObject mNewRecordTransform = null!;
    public Label mCurRankText = null!;
    public Label mRankUpText = null!;
    public Layout mBattleHeroGroup = null!;
    public UGUI_BaseHeroTipsGrid mBattleHeroElement = null!;

    /// <summary>For a victory that brings nothing but itself.</summary>
    public void ShowWinPage(SceneObject? theTransfrom) => ShowWinPage(theTransfrom, [], 0, 0, 0);

    /// <param name="theTransfrom">What lies where the page is shown.</param>
    /// <param name="newRank">Counted from 0.</param>
    public void ShowWinPage(SceneObject? theTransfrom, List<Reward> rewards, int pointChanged, int newRank, int oldRank)
    {
        Appear(theTransfrom);
        Show(AT_Gold, mGoldObject, mGoldCoinLabel);
        Show(AT_ArenaCoin, mArenaObject, mArenaCoinLabel);
        Show(AT_Gems, mDiamondObject, mDiamondLabel);
        mNewRecordTransform.SetActive(newRank < oldRank);
        mCurRankText.Text = $"{newRank + 1}";
        mRankUpText.Text = $"{oldRank - newRank}";
        UIManager.Instance.Fill(
            mBattleHeroGroup, mBattleHeroElement.Object, "BattleHero", CommonPVPBattleData.Instance.mBattleData?.Attackers ?? [],
            static (UGUI_BaseHeroTipsGrid cell, Card hero) => cell.Attach(hero));

        // The fight and a new best place may bring the same.
        void Show(AttributeType kind, SceneObject group, Label amount)
        {
            var sum = Reward.AmountOf(kind, rewards);
            group.SetActive(sum > 0);
            amount.Text = $"{sum:N0}";
        }
    }
}
