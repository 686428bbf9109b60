using ClientCore;
using Engine;

namespace Game;

/// <summary>One of those who are about to fight; its place stays empty where a team is smaller.</summary>
public sealed class UGUI_PvPBattle_BattleCountDownPageTipsGrid : UGUI_BaseHeroTipsGrid
{
    private SceneObject mFighterInfoObj = null!;
    private Label mBattleMemberNameLabel = null!;
    private Label mFightingCapacityLabel = null!;

    public void AttachByTower(Card? card)
    {
        mFighterInfoObj.SetActive(card is not null);
        if (card is null)
            return;
        Attach(card);
        mBattleMemberNameLabel.Text = card.Name;
        mFightingCapacityLabel.Text = $"Vemt:{card.BattlePoint:N0}";
    }
}
