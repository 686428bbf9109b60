using ClientCore;
using Engine;

namespace Game;

/// <summary>After a defeat in the arena: how strong both teams were, and ways to grow.</summary>
public sealed class UGUI_Arena_FightFinishLosePage : ArenaFinishPage
{
    public Label mPowers = null!;

    private Card? mBattleLeaderCard;

    /// <inheritdoc cref="ArenaFinishPage.Appear" path="/param"/>
    public void ShowLosePage(Card? theBattleLeaderCard, SceneObject? theTransfrom)
    {
        mBattleLeaderCard = theBattleLeaderCard;
        var fight = CommonPVPBattleData.Instance.mBattleData;
        mPowers.Text = $"Their team's Vemt is {PowerOf(fight?.Defenders):N0}, yours {PowerOf(fight?.Attackers):N0}.";
        Appear(theTransfrom);
    }

    /// <summary>Leads to a screen where the first hero of the team grows.</summary>
    public void onInfoIconClick(string gotoTypeNameStr)
    {
        if (mBattleLeaderCard is not { } leader)
            return;
        UGUI_MainUI.heroToGrow = leader.Index;
        ArenaManager.Instance.Leave(gotoTypeNameStr);
    }

    private static int PowerOf(List<Card>? team) => team?.Sum(static hero => hero.BattlePoint) ?? 0;
}
