/*
 * Holds the pages of the lobby, of which Turn lets at most one be seen, while the search and rules
 * pages lie above them. Opening lets pages listen, blanks the screen and then asks the server for
 * the games and the player's team. The answers and the changes of LobbyStay decide what appears:
 * Draw turns the present place of the stay into a page, a request or a closed hero window.
 */
using Engine;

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

    /// <summary>
    /// Turn hides pages by this list and IsBlank checks it, so a new page must be added here. The
    /// two pages that lie on top are left out, or turning a page would hide them.
    /// </summary>
    private IEnumerable<LobbyPage> Pages =>
    [
        mUGUI_PvPBattle_MainPage, mUGUI_PvPBattle_PalyerVsPlayerTypeOptionPage, playerVsRobotTypePage, mUGUI_PvPBattle_BattleInfoPage, mUGUI_PvPBattle_TeamRoomsPage,
        mUGUI_PvPBattle_TeamPage, mPvPShopUI,
    ];

    /// <summary>No page is seen: the window has just been opened.</summary>
    internal bool IsBlank => Pages.All(static page => !page.Object.IsSwitchedOn);

    private static LobbyStay Stay => LobbyStay.Instance;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        mUGUI_PvPBattle_MainPage.Listen(WhileOpen);
        mUGUI_PvPBattle_BattleInfoPage.Listen(WhileOpen);
        mUGUI_PvPBattle_TeamRoomsPage.Listen(WhileOpen);
        mPvPShopUI.mShop.Listen(WhileOpen);
        // This makes IsBlank true, which the main page needs to show itself when the games arrive.
        Turn(null);
        mUGUI_PvPBattle_SearchPlayerPage.CloseSearching();
        mUGUI_PvPBattle_RuleDescriptionPage.OnClickExit();
        mUGUI_PvPBattle_MainPage.InitMainPage();
        Client?.fgGetGames();
        Client?.fgGetCurTeam();
    }

    public override void CloseWindow()
    {
        Stay.Leave();
        base.CloseWindow();
    }

    /// <summary>
    /// Searching and having found opponents count as being in a team too.
    /// </summary>
    public bool DetectionIsInTeam() => Stay.Where != LobbyStay.Place.Outside;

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

    [Hears(nameof(LobbyStay.Instance.Changed))]
    private void Draw()
    {
        mUGUI_PvPBattle_SearchPlayerPage.Show(Stay.Where);
        switch (Stay.Where)
        {
            // A team opened only for the search matches no case, so the page that is seen stays.
            case LobbyStay.Place.InRoom when Stay is { Team: { } team, IsForSearch: false }:
                mUGUI_PvPBattle_TeamPage.ShowTeam(team);
                break;
            case LobbyStay.Place.Searching:
                UIManager.Instance.CloseUI("DungeonArrayUI");
                break;
            case LobbyStay.Place.Outside:
                UIManager.Instance.CloseUI("DungeonArrayUI");
                // The rooms page shows itself once the server answers. Without rooms the main page
                // comes only to a blank window, so that a page being read isn't taken away.
                if (mUGUI_PvPBattle_MainPage.Kind.HasRooms)
                    mUGUI_PvPBattle_TeamRoomsPage.Refresh();
                else if (IsBlank)
                    mUGUI_PvPBattle_MainPage.Appear();
                break;
        }
    }
}
