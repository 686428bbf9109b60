/*
 * Shows the real-time battle lobby in a gallery, filled with invented data in place of a server's
 * answers. List pairs a name with an action that brings the lobby to one page, and Lobby wraps
 * both for LiveWindow. Open sets the player, opens the window and hands the main page its games;
 * only then does it run the action, which can therefore count on a filled lobby.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The lobby of real-time battles, page by page.</summary>
public sealed class LobbyExhibits : IExhibits
{
    private const string Me = "me";

    private static readonly (string Name, int Hero)[] fellows = [("Greta Holm", 100024), ("Old Tobias", 100061), ("Mirabel", 100001), ("The Cooper", 100022), ("Young Sam", 100011)];

    /// <summary>
    /// The ids follow LobbyGame: 603 is kind 6, the boss, at difficulty 3, with rewards
    /// "0,15000;5,45" and level 30. Difficulties 4 to 6 carry levels 36 to 48, above the level 30
    /// of the player in Open.
    /// </summary>
    private static List<FightGame.GameInfo> Games =>
    [
        Game(101, BattleGame.GameType.GT_Tower, "0,8000;5,25", 3), Game(201, BattleGame.GameType.GT_Solo, "0,6000;5,20"),
        Game(401, BattleGame.GameType.GT_DeathMatch, "0,15000;5,50"), Game(501, BattleGame.GameType.GT_Siege, "0,8000;5,25", 3),
        Game(801, BattleGame.GameType.GT_SingleTower, "0,15000;5,50"),
        .. Enumerable.Range(1, 6).Select(static difficulty =>
            Game(600 + difficulty, BattleGame.GameType.GT_Boss, $"0,{5000 * difficulty};5,{15 * difficulty}", 3, level: 12 + 6 * difficulty)),
    ];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Lobby("", static _ => { }),
        Lobby(" kinds", static lobby => lobby.mUGUI_PvPBattle_MainPage.OnPlayerVsPlayerButtonClick()),
        Lobby(" battle", static lobby => lobby.mUGUI_PvPBattle_MainPage.Choose(PvPBattleGameType.PvPBGT_DeathMatch)),
        Lobby(" search", static lobby => lobby.mUGUI_PvPBattle_SearchPlayerPage.CheckShowSearchPage()),
        Lobby(" season", static lobby =>
        {
            // Set before the click, so that the rewards are there when the page opens. Tier 2, for
            // example, gets "0,80000;1,100;5,200".
            Global.seasonRewards = Enumerable.Range(1, 6).ToDictionary(static tier => tier, static tier => Rewards($"0,{tier * 40000};1,{tier * 50};5,{tier * 100}"));
            lobby.mUGUI_PvPBattle_MainPage.OnRuleDescriptionButtonClick();
        }),
        Lobby(" together", static _ => { }, UGUI_PvPBattleUI.TypeEnter.PvEEnter),
        Lobby(" teams", static lobby => lobby.mUGUI_PvPBattle_MainPage.OnPlayerVsElectronSiegeButtonClick(), UGUI_PvPBattleUI.TypeEnter.PvEEnter),
        Lobby(" difficulties", static lobby => lobby.mUGUI_PvPBattle_MainPage.onTeamBossButtonClick(), UGUI_PvPBattleUI.TypeEnter.PvEEnter),
        Lobby(" rooms", static lobby =>
        {
            // No card is clicked on the way to the rooms, so the kind is set by hand. It agrees
            // with game 101, which Room gives to its teams.
            lobby.mUGUI_PvPBattle_MainPage.CurrentPvPBattleGameType = PvPBattleGameType.PvPBGT_TeamDestoryTower;
            lobby.mUGUI_PvPBattle_TeamRoomsPage.onFGGetTeams(0, 5, [.. fellows.Index().Select(static one => Room(one.Index, 1 + one.Index % 2))]);
        }, UGUI_PvPBattleUI.TypeEnter.PvEEnter),
        Lobby(" team", static lobby =>
        {
            // Leader and first fighter take the player's UUID together; with only one of them
            // changed, the leader would not be among the fighters.
            var room = Room(0, 2);
            (room.MasterUUID, room.Fighters[0].UUID) = (Me, Me);
            lobby.mUGUI_PvPBattle_TeamPage.ShowTeam(room);
            lobby.mUGUI_PvPBattle_TeamPage.mInvitationText.SetActive(true);
        }, UGUI_PvPBattleUI.TypeEnter.PvEEnter),
    ];

    private static Exhibit Lobby(string name, Action<UGUI_PvPBattleUI> show, UGUI_PvPBattleUI.TypeEnter enter = UGUI_PvPBattleUI.TypeEnter.PvPEnter) =>
        LiveWindow.Exhibit($"PvPBattleUI{name}", () => LiveWindow.WithTables(() => Open(show, enter)));

    private static void Open(Action<UGUI_PvPBattleUI> show, UGUI_PvPBattleUI.TypeEnter enter)
    {
        Global.player = new Player { UUID = Me, Name = "Ann", Level = 30, Gold = 20000, Gems = 500, Vitality = 60, MaxVitality = 65 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.Open(new UGUI_PvPBattleUI.Arguments { mEnterType = enter }, (_, window) =>
        {
            var lobby = (UGUI_PvPBattleUI)window;
            // Called directly, as if the server had answered. It must come before the action,
            // which may choose among these games.
            lobby.mUGUI_PvPBattle_MainPage.onFGGetGames(
                true, new FightGame.PersonInfo { PvPSeasonPoint = 640, PvPSeasonTitle = 3, PointToNextGroup = 260, CurSeasonLeftTime = 820_000 }, [], Games);
            show(lobby);
        });
    }

    private static FightGame.GameInfo Game(int id, BattleGame.GameType type, string rewards, int players = 1, int level = 0) =>
        new() { GameID = id, GameType = type, LevelLimitation = level, PvPPoint = 7, MaxFighterPerSide = players, MaxHeroPerFighter = 1, Rewards = Rewards(rewards) };

    private static List<Reward> Rewards(string text) => [.. Reward.ParseList(text)];

    /// <summary>
    /// Members are taken from the fellows starting at the index, and the first of them leads, since
    /// both UUIDs are the index. Room(1, 2) holds Old Tobias at level 31 with 4500 battle points,
    /// and Mirabel at level 32 with 4800. The remainder keeps larger indexes within the array.
    /// </summary>
    private static FightGame.TeamInfo Room(int index, int members)
    {
        FightGame.TeamInfo room = new() { TeamIndex = index, GameID = 101, MaxFighterPerSide = 3, MasterUUID = $"{index}" };
        for (var i = index; i < index + members; i++)
        {
            var (name, hero) = fellows[i % fellows.Length];
            room.addFighter(new FightGame.FighterInfo
            {
                UUID = $"{i}", Name = name, Level = 30 + i, BattlePoint = 4200 + 300 * i,
                Cards = [new FightGame.CardInfo { CardID = hero, Quality = 3 + i, Star = 2, Level = 28 + i, BattlePoint = 4200 + 300 * i }],
            });
        }

        return room;
    }
}
