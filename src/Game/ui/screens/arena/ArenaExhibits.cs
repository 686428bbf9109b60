/*
 * Builds gallery exhibits of the arena's windows from invented rivals, fights and rewards. List
 * pairs each name with a step; Arena opens the window, hands its main page a team and the
 * evening's state, and only then runs the step. Before that, Open replaces the global player and
 * features, which the screens read. The finish pages take their figures from the shared battle
 * data and fight records, so Result has to fill those before such a page is shown.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The arena on a busy evening.</summary>
public sealed class ArenaExhibits : IExhibits
{
    /// <summary>
    /// The teams serve the fights too: the first entry's heroes attack and the second's defend.
    /// With four against three, the last row of the statistics has no enemy half.
    /// </summary>
    private static readonly (string Name, int Level, int[] Team)[] rivals =
    [
        ("Greta Holm", 16, [100021, 100024, 100061, 100022]), ("Old Tobias", 15, [100001, 100011, 100026]), ("Mirabel", 14, [100031, 100036, 100041]),
        ("The Cooper", 13, [100046, 100025, 100023]), ("Young Sam", 12, [100022, 100061, 100001]),
    ];

    /// <summary>
    /// Built anew at each reading. Ranks count from 0: the rival at index 2 gets 33 + 2 * 2 = 37,
    /// shown as 38, and 5200 - 2 * 310 = 4580 battle points. The records run from the oldest to the
    /// newest, as the log page turns them round.
    /// </summary>
    private static Arena.Info Evening => new()
    {
        Opened = true, ArenaPoint = 7, Rank = 41, MaxRank = 38, ClearColddownPrice = 20, WinCount = 12,
        Teams = [.. rivals.Index().Select(static rival => new Arena.Team
        {
            Rank = 33 + rival.Index * 2, Name = rival.Item.Name, Level = rival.Item.Level, WinCount = 9, BattlePoint = 5200 - rival.Index * 310,
            Cards = [.. rival.Item.Team.Select(id => Hero(id, rival.Item.Level))],
        })],
        Records =
        [
            new() { Win = true, Attacker = true, Rank = 45, LastRank = 52, CardID = 100001, Level = 12, Name = "Young Sam", BattleTime = 7300 },
            new() { Win = false, Attacker = false, Rank = 46, LastRank = 45, CardID = 100011, Level = 14, Name = "Old Tobias", BattleTime = 3700 },
            new() { Win = true, Attacker = false, Rank = 46, LastRank = 46, CardID = 100031, Level = 11, Name = "Mirabel", BattleTime = 420 },
            new() { Win = true, Attacker = true, Rank = 41, LastRank = 46, CardID = 100036, Level = 14, Name = "The Cooper", BattleTime = 35 },
        ],
        Rewards = new() { [41] = [new NReward(AttributeType.AT_Gems, 60), new NReward(AttributeType.AT_Gold, 25000), new NReward(AttributeType.AT_ArenaCoin, 350)] },
        BigRewards = new() { [41] = [] },
    };

    /// <summary>
    /// The steps run once the main page has its rivals, which is why the one for a rival can take
    /// the first element; First throws if there is none.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit("ArenaSelectUI", static () => UIManager.Instance.OpenUIAsync("ArenaSelectUI")),
        Exhibit("BattleSelectUI", static () => UIManager.Instance.OpenUIAsync("BattleSelectUI")),
        Arena("", static _ => { }),
        Arena(" resting", static window =>
        {
            // A copy of its own, so the rest set here doesn't reach the other exhibits.
            var info = Evening;
            info.Colddown = 431;
            window.mUGUI_Arena_MainPage.onGetArenaInfo(info);
        }),
        Arena(" rival", static window => window.mUGUI_Arena_MainPage.onClickTeamInfo(window.Object.GetInChildren<UGUI_ArenaElement>().First())),
        Arena(" log", static window => window.mUGUI_Arena_MainPage.onBattleLogInfoButtonClick()),
        Arena(" rules", static window => window.mUGUI_Arena_MainPage.onRuleDescriptionOfArenaButtonClick()),
        Arena(" question", static window => window.mPromptDialogBoxPage.ShowPromptDialogBox(
            "Somebody has taken your place. Fight for it now?", UGUI_DungeonArray_PromptDialogBoxPage.PromptDialogType.OK_Cancel, null, null)),
        Arena(" victory", static window => Result(window).ShowWinPage(
            null, [new NReward(AttributeType.AT_Gold, 3000), new NReward(AttributeType.AT_ArenaCoin, 20), new NReward(AttributeType.AT_Gems, 48)], 0, 41, 46)),
        Arena(" statistics", static window =>
        {
            // Switches the result on first, because showFightRecord only toggles: it opens the
            // statistics when it finds the result showing.
            Result(window).ShowWinPage(null);
            window.mArenaBattleFinishWinPageObj.showFightRecord();
        }),
        Arena(" defeat", static window =>
        {
            // Called for the fight it prepares, not for the page it returns. The page of defeat
            // adds up 3 * 1200 = 3600 for the defenders and 4 * 1200 = 4800 for the attackers.
            Result(window);
            window.OpenArenaBattleFinishLosePage(Hero(100021, 12));
        }),
    ];

    private static Exhibit Arena(string name, Action<UGUI_ArenaUI> show) => Exhibit($"ArenaUI{name}", () => UIManager.Instance.OpenUIAsync("ArenaUI", (_, opened) =>
    {
        var window = (UGUI_ArenaUI)opened;
        window.mUGUI_Arena_MainPage.onGetArenaTeam(new Team { Cards = [.. rivals[0].Team.Select(static id => Hero(id, 12))] });
        window.mUGUI_Arena_MainPage.onGetArenaInfo(Evening);
        show(window);
    }));

    /// <summary>
    /// Opening is passed on as a delegate, so the player is set up and the window opened within
    /// WithTables.
    /// </summary>
    internal static Exhibit Exhibit(string name, Action show) => LiveWindow.Exhibit(name, () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action show)
    {
        Global.player = new Player { Name = "Ann", Level = 20, Gold = 20000, Gems = 500, Vitality = 60, MaxVitality = 65, BattlePoint = 5120, HeadIconID = 100021 };
        Global.features = [GameFeature.GF_Ranking];
        UIManager.Instance.MakeStanding("UIBackGround");
        show();
    }

    /// <summary>
    /// Prepares a finished fight and returns the page of victory without showing it. The main page
    /// and the backdrop are hidden here, so callers may pass null for what lies there.
    /// </summary>
    private static UGUI_Arena_FightFinishWinPage Result(UGUI_ArenaUI window)
    {
        window.mUGUI_Arena_MainPage.SetActive(false);
        window.mBackdrop.SetActive(false);
        CommonPVPBattleData.Instance.mBattleData = new PVPBattleData
        {
            Attackers = [.. rivals[0].Team.Select(static id => Hero(id, 12))], Defenders = [.. rivals[1].Team.Select(static id => Hero(id, 14))],
        };
        // Records go by hero ID, so they must use the IDs of the teams above to be found again.
        // The first figure falls from 5200 to 2500 over the four heroes.
        foreach (var (i, id) in rivals[0].Team.Index())
            GameManager.Instance.setSelfFightRecord(2, id, 5200 - i * 900, 2100 + i * 700, i * 420, i * 130);
        foreach (var (i, id) in rivals[1].Team.Index())
            GameManager.Instance.setEnemyFightRecord(2, id, 4700 - i * 800, 3900 + i * 300, i * 220, 0);
        return window.mArenaBattleFinishWinPageObj;
    }

    private static Card Hero(int id, int level) => new(new Card.MetaData { ID = id, Level = level, Star = 2, Quality = 3 }) { BattlePoint = 1200 };
}
