using ClientCore;

namespace Game;

/// <summary>After a defeat against players: ways to grow.</summary>
public sealed class UGUI_PvPBattleInfo_BattleFinishLosePage : BattleFinishPage
{
    public void ShowLosePage(FightGame.GameResult result, BattleGame.GameInfo theGameInfo, BattleGame.CampInfo_DeathMatch? deathMatchInfo) =>
        Show(result, theGameInfo, deathMatchInfo);

    /// <summary>Leads to a screen where heroes grow, once the player has seen the season.</summary>
    public void onInfoIconClick(string gotoTypeNameStr)
    {
        SceneManager.Instance.ResultGotoCitySelectType = gotoTypeNameStr;
        OnClickContinueButton();
    }
}
