/*
 * Takes the calls a battle makes around its fights and hands each to one of the pages in this
 * window. Turn is the switch between them: it lights one page of Pages and puts out the rest, and
 * closes the separate VSUI window as well. Before a battle, the game type decides which countdown
 * is shown, or that none is. Waiting is the one state that may close the whole window when it
 * ends, provided no other page is still lit.
 */
using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

/// <summary>What a battle between players shows besides its battle screen: who meets whom, the choice of heroes, the rounds, the result.</summary>
public sealed class UGUI_PvPBattleInfoUI : UGUI_UIBase, IPvPBattleInfoUI
{
    public UGUI_PvPBattleInfo_BattleSingleLineCountDownPage m_BattleSingleLineCountDownPage = null!;
    public UGUI_PvPBattleInfo_BattleCountDownDeathMatchPage mBattleCountDownDeathMatchPage = null!;
    public UGUI_PvPBattleInfo_BattleFinishWinPage mUGUI_PvPBattleInfo_BattleFinishWinPage = null!;
    public UGUI_PvPBattleInfo_BattleFinishLosePage mUGUI_PvPBattleInfo_BattleFinishLosePage = null!;
    public UGUI_PvPBattleInfo_BattleDataPage mUGUI_PvPBattleInfo_BattleDataPage = null!;
    public UGUI_PvPBattleInfo_RankResultUI mUGUI_RankResultPage = null!;
    public UGUI_PvPBattleInfo_DeathMatchWhenActorDeathPage mDeathMatchWhenActorDeathPage = null!;
    public UGUI_PVPBattle_SingleLineRebirthCD mUGUI_SingleLineRebirthCDPage = null!;
    public UGUI_PvPSelectRoleFightUI mPvPSelectRoleFightPage = null!;
    public UGUI_PvPBattleUI_WaitingUI mPvEWaitingPage = null!;

    /// <summary>
    /// Turn and ShowWaitingPage both go by this list. A page missing from it would stay lit when
    /// another is turned to, and would not keep the window open when the waiting ends.
    /// </summary>
    private IEnumerable<Component> Pages =>
    [
        m_BattleSingleLineCountDownPage, mBattleCountDownDeathMatchPage, mUGUI_PvPBattleInfo_BattleFinishWinPage, mUGUI_PvPBattleInfo_BattleFinishLosePage,
        mUGUI_PvPBattleInfo_BattleDataPage, mUGUI_RankResultPage, mDeathMatchWhenActorDeathPage, mUGUI_SingleLineRebirthCDPage, mPvPSelectRoleFightPage, mPvEWaitingPage,
    ];

    /// <summary>The next battle finds nothing of this one.</summary>
    public override void CloseWindow()
    {
        // Puts out every page and closes VSUI before the window itself goes, so no page is still
        // lit when the window is opened again.
        Turn(null);
        base.CloseWindow();
    }

    public void ShowBattleCountDownPage(GameInfo theGameInfo)
    {
        // Each branch has to lead to the start of the battle, either at once or by way of a
        // countdown.
        switch (theGameInfo.GameType)
        {
            // The page hands RealStartBattle to its countdown, so nothing is started here.
            case GameType.GT_SingleTower:
                m_BattleSingleLineCountDownPage.ShowBattleCountDownPage(theGameInfo);
                break;
            // These battles have no countdown, so they are started directly.
            case GameType.GT_Defense or GameType.GT_Siege:
                BattleManager.Instance.RealStartBattle();
                break;
            default:
                // VSUI is a window of its own and opens asynchronously: its countdown is asked for
                // in the callback, possibly after this method has returned. If the callback gets
                // no UGUI_VSUI, nothing is shown.
                UIManager.Instance.OpenUIAsync("VSUI", (_, window) => (window as UGUI_VSUI)?.ShowBattleCountDownPage(theGameInfo));
                break;
        }
    }

    public void ShowBattleDeathMatchCountDownPage(CampInfo_DeathMatch deathMatchInfo, GameInfo theGameInfo) =>
        mBattleCountDownDeathMatchPage.ShowBattleCountDownPage(deathMatchInfo, theGameInfo);

    public void ShowBattleFinishWinPage(FightGame.GameResult result, GameInfo theGameInfo, CampInfo_DeathMatch? deathMatchInfo)
    {
        AudioManager.Instance.playWinSource();
        mUGUI_PvPBattleInfo_BattleFinishWinPage.ShowWinPage(result, theGameInfo, deathMatchInfo);
    }

    public void ShowBattleFinishLosePage(FightGame.GameResult result, GameInfo theGameInfo, CampInfo_DeathMatch? deathMatchInfo)
    {
        AudioManager.Instance.playLoseSource();
        mUGUI_PvPBattleInfo_BattleFinishLosePage.ShowLosePage(result, theGameInfo, deathMatchInfo);
    }

    /// <summary>
    /// Only the waiting page appears at first; the heroes to choose from come with
    /// OpenPVPBattleSelectHeroInfo.
    /// </summary>
    public void OpenPVPBattleSelectPage() => ShowWaitingPage(true);

    public void OpenPVPBattleSelectHeroInfo(CampInfo_DeathMatch deathMatchInfo, List<int> selfList, List<int> enemyList, bool isSelfFirst)
    {
        // Sets the page up anew on each call. Without a current game this is skipped, yet the two
        // lists are still passed on.
        if (BattleManager.Instance.battleGameInfo is { } game)
            mPvPSelectRoleFightPage.InitUI(game);
        mPvPSelectRoleFightPage.UpdataItemData(selfList, enemyList, isSelfFirst);
    }

    public void UpdataPvPBattleSelectHeroInfo(List<int> selfList, List<int> enemyList, bool isSelfFirst)
    {
        // Sets the page up only if it is switched off, so an update that arrives during the choice
        // changes the lists and leaves the rest of the page alone.
        if (!mPvPSelectRoleFightPage.Object.IsSwitchedOn && BattleManager.Instance.battleGameInfo is { } game)
            mPvPSelectRoleFightPage.InitUI(game);
        mPvPSelectRoleFightPage.UpdataItemData(selfList, enemyList, isSelfFirst);
    }

    public void ClosePVPBattleSelectHeroInfo() => mPvPSelectRoleFightPage.SetActive(false);

    public void SetChooseTurn(int turn) => mPvPSelectRoleFightPage.round = turn;

    public void SetChooseState(bool bself, bool benemy) => (mPvPSelectRoleFightPage.selfState, mPvPSelectRoleFightPage.enemyState) = (bself, benemy);

    public void ShowChoiceNextBattleActor(int theDeathActorIndex, int theDeathReason, BattleGame.ActorInfo theWinnerInfo, string winnerName)
    {
        UIManager.Instance.CloseUI("FightUI");
        mDeathMatchWhenActorDeathPage.ShowWinnerPanel(theDeathActorIndex, theDeathReason, theWinnerInfo, winnerName);
    }

    /// <summary>Counts down to the next round of a death match once more.</summary>
    public void ShowCountDownPanel() => mDeathMatchWhenActorDeathPage.ShowCountDownPanel();

    public void showSingleTowerRebirthCDPage(float fDurationTime) => mUGUI_SingleLineRebirthCDPage.ShowCDPage(fDurationTime);

    /// <summary>
    /// True hides the page but keeps the window open for the result. When the time runs out by
    /// itself, the page passes false and closes the window too.
    /// </summary>
    public void CloseSingleTowerRebirthCDPage() => mUGUI_SingleLineRebirthCDPage.CloseCDPage(true);

    public void ShowWaitingPage(bool isShown)
    {
        if (isShown)
        {
            Turn(mPvEWaitingPage);
            mPvEWaitingPage.showWaitPage();
        }
        else
        {
            // Has to come before the check below: the waiting page is itself in Pages and, still
            // lit, would keep the window open.
            mPvEWaitingPage.SetActive(false);
            if (!Pages.Any(static page => page.Object.IsSwitchedOn))
                CloseSelf();
        }
    }

    /// <summary>Shows one page, or none. Whatever the others were counting ends.</summary>
    internal void Turn(Component? page)
    {
        // VSUI is not in Pages, so the loop below would not reach it.
        UIManager.Instance.CloseUI("VSUI");
        // With null no page matches, so all of them go dark.
        foreach (var other in Pages)
            other.SetActive(other == page);
    }
}
