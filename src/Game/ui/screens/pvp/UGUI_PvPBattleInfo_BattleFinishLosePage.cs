using ClientCore;
using Engine;

namespace Game;

/// <summary>After a defeat against players: ways to grow.</summary>
public sealed class UGUI_PvPBattleInfo_BattleFinishLosePage : BattleFinishPage
{
    /// <summary>Why, where there is more to say than that it was.</summary>
    public Label mReason = null!;

    public void ShowLosePage(FightGame.GameResult result, BattleGame.GameInfo theGameInfo, BattleGame.CampInfo_DeathMatch? deathMatchInfo)
    {
        Show(result, theGameInfo, deathMatchInfo);

        // Whoever left the battle ended it himself, and isn't told what was done there.
        mReason.Text = theGameInfo.GameType == BattleGame.GameType.GT_Boss && result.PlayerRecords.Count > 0 && BattleManager.Instance.MissedHunt is { } reason
            ? reason
            : "Not today.";
    }

    /// <summary>Leads to a screen where heroes grow, once the player has seen the season.</summary>
    public void onInfoIconClick(string gotoTypeNameStr)
    {
        SceneManager.Instance.ResultGotoCitySelectType = gotoTypeNameStr;
        OnClickContinueButton();
    }
}
