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
        mReason.Text = BattleManager.Instance.TellDefeat(result.PlayerRecords) ?? "Not today.";
    }

    /// <summary>Leads to a screen where heroes grow, once the player has seen the season.</summary>
    public void onInfoIconClick(string gotoTypeNameStr)
    {
        SceneManager.Instance.ResultGotoCitySelectType = gotoTypeNameStr;
        OnClickContinueButton();
    }
}
