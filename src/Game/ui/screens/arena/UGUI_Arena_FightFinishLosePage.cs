using ClientCore;

namespace Game;

/// <summary>After a defeat in the arena: ways to grow.</summary>
public sealed class UGUI_Arena_FightFinishLosePage : ArenaFinishPage
{
    private Card? mBattleLeaderCard;

    public void ShowLosePage(Card? theBattleLeaderCard)
    {
        mBattleLeaderCard = theBattleLeaderCard;
        Appear();
    }

    /// <summary>Leads to a screen where the first hero of the team grows.</summary>
    public void onInfoIconClick(string gotoTypeNameStr)
    {
        if (mBattleLeaderCard is not { } leader)
            return;
        UGUI_MainUI.heroToGrow = leader.Index;
        ArenaManager.Instance.Leave(gotoTypeNameStr);
    }
}
