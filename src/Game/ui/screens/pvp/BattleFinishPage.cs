using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

/// <summary>How a battle between players ended, and the way on to the season.</summary>
public abstract class BattleFinishPage : BattleInfoPage
{
    public SceneObject mDataButtonObj = null!;

    /// <summary>What the player's side has reached, who of it was best, or who has ended the battle by leaving it.</summary>
    public SceneObject mSiegeInfoObj = null!;
    public Label mSiegeInfoLabel = null!;

    private GameInfo? mGameInfo;
    private FightGame.GameResult? result;
    private CampInfo_DeathMatch? mDeathMatchInfo;

    public void OnClickContinueButton()
    {
        if (mGameInfo?.GameType == GameType.GT_Siege)
            Window.mUGUI_RankResultPage.onClickContinue();
        else
            Window.mUGUI_RankResultPage.PlayerEffect(result!);
    }

    public void OnClickDataButton() => Window.mUGUI_PvPBattleInfo_BattleDataPage.ShowPage(mGameInfo!, result!.PlayerRecords, result.Win, mDeathMatchInfo);

    protected void Show(FightGame.GameResult theResult, GameInfo theGameInfo, CampInfo_DeathMatch? deathMatchInfo)
    {
        Appear();
        (result, mGameInfo, mDeathMatchInfo) = (theResult, theGameInfo, deathMatchInfo);
        var deed = theGameInfo.GameType switch
        {
            GameType.GT_Siege => $"Obtain Points: <color=#74cd78ff>{BattleManager.Instance.SiegePoints:N0}</color>",
            GameType.GT_Boss when BattleManager.Instance.BestHunter is { } best => $"Most damage: <color=#74cd78ff>{best}</color>",
            _ when theResult.Win && BattleManager.Instance.Leaver is { } leaver => $"Player {leaver} has left the match.",
            _ => "",
        };
        mSiegeInfoObj.SetActive(deed.Length > 0);
        mSiegeInfoLabel.Text = deed;

        // Whoever left the battle isn't told what was done there.
        mDataButtonObj.SetActive(theResult.PlayerRecords.Count > 0 && theGameInfo.GameType is not (GameType.GT_Defense or GameType.GT_Siege or GameType.GT_Boss));
    }
}
