/*
 * Fills the panel that follows a sweep. The boss window passes in the figures of the server's
 * answer, and the one method here switches the panel on and writes damage, heroes and contribution
 * into it.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What an attack on the world boss brought that was repeated without a fight.</summary>
public sealed class UGUI_HolloksExpulsionRaidResult : Component
{
    public GridLayout mHolloksHeroGroup = null!;
    public SceneObject mHolloksHeroElement = null!;
    public UGUI_BaseRewardTipsGrid mHolloksScoreObj = null!;
    public Label mHolloksDamageLabel = null!;

    public void showHolloksExpulsionPage(List<Card> cardList, int nScore, long nDamage)
    {
        Object.SetActive(true);
        mHolloksDamageLabel.Text = $"Damage: {UGUI_HolloksExpulsionUI.setDamageString(nDamage)}";
        UIManager.Instance.Fill(mHolloksHeroGroup, mHolloksHeroElement, "hero", cardList, static (UGUI_BaseHeroTipsGrid cell, Card hero) => cell.Attach(hero));
        mHolloksScoreObj.Attach(new NReward(AttributeType.AT_HolloksExpulsion, nScore));
        // Given an empty text, so that no bonus stands beside the swept score.
        mHolloksScoreObj.mRecommondAddLabel.Show("");
    }
}
