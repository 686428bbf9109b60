using ClientCore;
using Engine;
using static Game.UGUI_PvPBattleUI.TypeEnter;

namespace Game;

/// <summary>The lobby of real-time battles: players choose a kind, find fellows, and wait for opponents.</summary>
public sealed partial class UGUI_PvPBattleUI : UGUI_UIBase, IPvPLobby
{
    public const int TeamRoomPageCountRoomPerPage = 12;

    public UGUI_PvPBattle_MainPage mUGUI_PvPBattle_MainPage = null!;
    public UGUI_PvPBattle_PalyerVsPlayerTypeOptionPage mUGUI_PvPBattle_PalyerVsPlayerTypeOptionPage = null!;
    public PalyerVsRobotTypeOptionPagePanel playerVsRobotTypePage = null!;
    public UGUI_PvPBattle_BattleInfoPage mUGUI_PvPBattle_BattleInfoPage = null!;
    public UGUI_PvPBattle_TeamRoomsPage mUGUI_PvPBattle_TeamRoomsPage = null!;
    public UGUI_PvPBattle_TeamPage mUGUI_PvPBattle_TeamPage = null!;
    public UGUI_PvPShopUI mPvPShopUI = null!;

    /// <summary>These two lie over whatever page is seen.</summary>
    public UGUI_PvPBattle_SearchPlayerPage mUGUI_PvPBattle_SearchPlayerPage = null!;
    public UGUI_PvPBattle_RuleDescriptionPage mUGUI_PvPBattle_RuleDescriptionPage = null!;

    public SceneObject? mUpPartResaurce;

    /// <summary>The next answer tells whether a battle still runs in which the player was before.</summary>
    private bool bFirstGetCurTeam;

    /// <summary>The battle was found; what happens to the room from here on is the matter of others.</summary>
    private bool isFound;

    private IEnumerable<LobbyPage> Pages =>
    [
        mUGUI_PvPBattle_MainPage, mUGUI_PvPBattle_PalyerVsPlayerTypeOptionPage, playerVsRobotTypePage, mUGUI_PvPBattle_BattleInfoPage, mUGUI_PvPBattle_TeamRoomsPage,
        mUGUI_PvPBattle_TeamPage, mPvPShopUI,
    ];

    /// <summary>The next room that the player opens waits for opponents as soon as the heroes stand in it.</summary>
    internal bool AutoFind { get; set; }

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        GameUpdate.Instance.RemoveListenOnFGJoinTeamEvent();
        mUGUI_PvPBattle_MainPage.Listen(WhileOpen);
        mUGUI_PvPBattle_BattleInfoPage.Listen(WhileOpen);
        mUGUI_PvPBattle_TeamRoomsPage.Listen(WhileOpen);
        mUGUI_PvPBattle_TeamPage.Listen(WhileOpen);
        mPvPShopUI.mShop.Listen(WhileOpen);
        AutoFind = isFound = false;
        Global.mChatChainToPvPBattleTeam = ChatChainToPvPBattleTeam.CCTPvP_None;
        mUGUI_PvPBattle_TeamPage.IsInBattleTeam = false;
        Turn(null);
        mUGUI_PvPBattle_SearchPlayerPage.CloseSearching();
        mUGUI_PvPBattle_RuleDescriptionPage.OnClickExit();
        mUGUI_PvPBattle_MainPage.InitMainPage();
        Client?.fgGetGames();
        bFirstGetCurTeam = true;
        Client?.fgGetCurTeam();
    }

    public override void CloseWindow()
    {
        if (DetectionIsInTeam() && !isFound)
            Client?.fgLeaveTeam();
        mUGUI_PvPBattle_TeamPage.IsInBattleTeam = false;
        mUGUI_PvPBattle_SearchPlayerPage.CloseSearchPage();
        base.CloseWindow();
        GameUpdate.Instance.ListenOnFGJoinTeamEvent();
    }

    public override void OnReconnected()
    {
        if (DetectionIsInTeam() && !isFound)
            mUGUI_PvPBattle_TeamPage.OnReturnBackButtonClick();
    }

    public override void OnLogout() => mUGUI_PvPBattle_TeamPage.IsInBattleTeam = false;

    public bool DetectionIsInTeam() => mUGUI_PvPBattle_TeamPage.IsInBattleTeam;

    public void setFightHero(List<int> heroesIdxList, List<int> heroesLevelList) =>
        mUGUI_PvPBattle_BattleInfoPage.setFightHero(heroesIdxList, heroesLevelList);

    public void SingleLineCreatTeam(List<int> heroesIdxList) => mUGUI_PvPBattle_BattleInfoPage.SingleLineCreatTeam(heroesIdxList);

    public void OnClickExitPvPBattle() => LeadBack();

    /// <summary>Shows one page, or none.</summary>
    internal void Turn(LobbyPage? page)
    {
        foreach (var other in Pages)
            other.SetActive(other == page);

        // A team needs the whole screen.
        mUpPartResaurce?.SetActive(page is not null && page != mUGUI_PvPBattle_TeamPage);
    }

    [Hears]
    private void onFGGetCurTeam(FightGame.TeamInfo? team)
    {
        var isFirst = bFirstGetCurTeam;
        bFirstGetCurTeam = false;
        if (isFirst && team is { Hostname.Length: > 0 })
            OfferReturn(team);
        else if (team is not null)
            mUGUI_PvPBattle_TeamPage.ShowTeam(team);
    }

    [Hears]
    private void onFGStartQueuing(SysError result)
    {
        if (Refusals.Lobby.Tell(result))
        {
            if (AutoFind)
                mUGUI_PvPBattle_TeamPage.Leave();
            return;
        }

        mUGUI_PvPBattle_SearchPlayerPage.CheckShowSearchPage();
        UIManager.Instance.CloseUI("DungeonArrayUI");
    }

    [Hears]
    private void onFGNotifyQueuing(FightGame.QueuingStatus status)
    {
        if (status == FightGame.QueuingStatus.QS_Start)
            mUGUI_PvPBattle_SearchPlayerPage.CheckShowSearchPage();
        else if (status == FightGame.QueuingStatus.QS_Failed && EndSearch())
            Message.Instance.sendNotice("Match failed.");
    }

    [Hears]
    private void onFGStopQueuing(SysError result)
    {
        var isLeaving = result == SysError.E_NotMaster || (!Refusals.Lobby.Tell(result) && !mUGUI_PvPBattle_MainPage.Kind.HasRooms);
        EndSearch(isLeaving);
    }

    [Hears]
    private void onFGNotifyQueuingFinished(bool ok, int gameIndex, string hostname, int hostport)
    {
        if (ok && mUGUI_PvPBattle_MainPage.CurrentGameInfo is { } game)
            Enter(game.GameID, game.MapID, gameIndex, hostname, hostport, isNew: true);
    }

    /// <summary>No opponent was found, or the player doesn't want one any more. A team that was opened only for the search isn't kept.</summary>
    /// <returns>Whether the search was shown.</returns>
    private bool EndSearch(bool isLeaving = false)
    {
        if (isLeaving || AutoFind)
            mUGUI_PvPBattle_TeamPage.Leave();
        return mUGUI_PvPBattle_SearchPlayerPage.CloseSearchPage();
    }

    private void OfferReturn(FightGame.TeamInfo team) => Message.Instance.sendMessageBox(new sMessageBoxInfo
    {
        szContent = $"Reconnecting to the {(new LobbyGame(team.GameID).Kind == PvPBattleGameType.PvPBGT_PlayerVsElectronSiege ? "Battle Points Mode Battle" : "PvP Battlefield")}. "
            + "Tap Cancel to quit the game. Tap Accept to re-enter the battle.",
        callback = (isAccepted, _) =>
        {
            if (isAccepted)
                Enter(team.GameID, team.MapID, team.GameIndex, team.Hostname, team.Hostport, isNew: false);
            else
                Client?.fgLeaveTeam();
        },
    });

    /// <param name="isNew">The players are shown to each other first.</param>
    private void Enter(int game, int map, int index, string host, int port, bool isNew)
    {
        isFound = true;
        (Global.mBattleGameID, Global.mBattleGameMapID, Global.battleGameIndex) = (game, map, index);
        (Global.svrBattleHostname, Global.svrBattleHostport) = (host, port);
        Client?.fgGetGameRewards(game);
        BattleManager.Instance.bNewGame = isNew && mUGUI_PvPBattle_MainPage.Kind.Type is not (PvPBattleGameType.PvPBGT_TeamAttackBoss or PvPBattleGameType.PvPBGT_TeamVsTeam);
        BattleManager.Instance.StartBattleNetWork();
    }
}
