/*
 * Supplies gallery entries for the event window and the challenge dungeon window, filled with
 * invented data. Each entry sets up a sample player, opens its window and then calls the very
 * handlers that take the server's answers. Events and Challenges wrap the two kinds of window, and
 * the lambda given to them leads the window one step further, such as to its levels or rewards.
 * All of them go through Exhibit, which provides the tables first.
 */
using ClientCore;
using Engine;
using static ClientCore.ActivityDungeonExtraRewards;

namespace Game;

/// <summary>The events of a day and the groups of challenge dungeons, as a player sees them who has been there before.</summary>
public sealed class EventExhibits : IExhibits
{
    /// <summary>
    /// The first of four dungeon IDs in a row, used by ShowLevels for both the levels and their
    /// rewards.
    /// </summary>
    private const int Vault = 5001001;
    /// <summary>
    /// The first of three dungeon IDs in a row; every sample group has the same three.
    /// </summary>
    private const int Sow = 6001001;

    /// <summary>
    /// The place in the list gives the ID, from 1 to 5. The names equal the keys of the purchases
    /// in UGUI_ActiveDungeonUI, by which an event finds its offer.
    /// </summary>
    private static readonly string[] names = ["Gold Event", "EXP Event", "SUP Event", "MT Event", "DPS Event"];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Events("", static _ => { }),
        Events(" levels", ShowLevels),
        Events(" rewards", static window =>
        {
            // The reward panel is filled by the answers that ShowLevels plays in, so these come
            // before it is shown.
            ShowLevels(window);
            window.ShowChallengingReward();
        }),
        Events(" about", static window => window.onClickForReadme(window.mCavernsGrid.Object.FirstInChildren<UGUI_CavernTypeElement>()!)),
        Challenges("", static (window, groups) => window.onGetChallengeDungeons("", groups)),
        Challenges(" group", static (window, groups) => window.showDungeons(groups[0])),
        Challenges(" heroes", static (window, groups) =>
        {
            // The page of heroes is opened without naming a group, so a group has to be shown
            // first.
            window.showDungeons(groups[0]);
            window.onClickRecommendedPage();
        }),
    ];

    /// <summary>
    /// Built anew at each use. The five cover different states for a player of level 24: the second
    /// cools down for 90 seconds with one attempt left, the third is not open, and the fifth stays
    /// locked because it needs level 30.
    /// </summary>
    private static List<ActivityDungeon.Info> Today =>
    [
        .. names.Select(static (name, i) => new ActivityDungeon.Info
        {
            ID = i + 1, Name = name, LevelLimitation = i < 4 ? 10 : 30, ChallengeNum = 2 - i % 2, OpenDays = i < 2 ? [0, 1, 2, 3, 4, 5, 6] : [0, 3, 5, 6],
            Open = i switch { 1 => SysError.E_Cooldown, 2 => SysError.E_NotOpen, _ => SysError.E_Ok }, Colddown = 90,
            Description = "A treasury, some guards, and barrels that nobody has counted.", Items = [new() { Type = Item.Type.T_Material, ID = 30001 }],
        }),
    ];

    /// <summary>
    /// The first group is always open, the second is open and the third is not. In each, the first
    /// dungeon's reward is claimed, the second's can be claimed, and the third dungeon cannot be
    /// challenged yet.
    /// </summary>
    private static List<ChallengeDungeon.Group> Groups =>
    [
        .. new[] { "The Great Ones of the Wood", "The Choir below the Hill", "The Night Toll" }.Select(static (name, i) => new ChallengeDungeon.Group
        {
            GroupID = 601 + i, GroupName = name, AlwaysOpen = i == 0, Opened = i < 2, Flag = i, GroupImageUrl = $"{i}", GroupBackgroundImageUrl = "wood",
            BeginTime = TimeInfo.Of(new DateTime(2026, 3, 2)), EndTime = TimeInfo.Of(new DateTime(2026, 3, 8, 23, 59, 0)),
            Dungeons = [.. Enumerable.Range(Sow, 3).Select(static id => new Dungeon.MetaData { ID = id, CanChallenge = id < Sow + 2 })],
            PassRewards = new(Enumerable.Range(Sow, 3).Select(static id =>
                KeyValuePair.Create(id, new ChallengeDungeon.PassReward { DungeonID = id, Claimed = id == Sow, CanClaim = id == Sow + 1 }))),
            BonusCards = [new() { CardID = 100021, Percent = 500 }, new() { CardID = 100024, Percent = 1000 }, new() { CardID = 100011, Percent = 1500 }],
        }),
    ];

    private static void ShowLevels(UGUI_ActiveDungeonUI window)
    {
        // An event must be chosen first, as the handler for the levels ignores an answer while
        // there is none.
        window.onClickToSelctLevel(window.mCavernsGrid.Object.FirstInChildren<UGUI_CavernTypeElement>()!);
        // The levels need 10, 16, 22 and 28, so the sample player of level 24 finds three open and
        // the last one locked.
        window.onGetActivityDungeons(2, 2, 0, 6, [.. Enumerable.Range(0, 4).Select(static i => new ActivityDungeon.DungeonInfo { DungeonID = Vault + i, LevelLimitation = 10 + 6 * i })]);
        // The event ID 1 has to be that of the chosen event, or only a chest dot would change. The
        // states run 2, 0, 1, 2, so each value from 0 to 2 is seen.
        window.Client_OnGetActivityDungeonFirstRewardInfo(1,
        [
            .. Enumerable.Range(0, 4).Select(static i => new ActivityDungeonFirstReward
            {
                DungeonID = Vault + i, Status = (ActivityDungeonFristRewardStatus)((i + 2) % 3),
                Rewards = [new NReward(AttributeType.AT_Gems, 20 * (i + 1)), new NReward(AttributeType.AT_Gold, 5000 * (i + 1))],
            }),
        ]);
    }

    private static Exhibit Events(string name, Action<UGUI_ActiveDungeonUI> show) => Exhibit($"ActiveDungeonUI{name}", window =>
    {
        var events = (UGUI_ActiveDungeonUI)window;
        // The list comes first, because the steps that follow look for a cell in the grid.
        events.onGetActivityDungeonTypeInfo(Today);
        show(events);
    });

    private static Exhibit Challenges(string name, Action<UGUI_ChallengeDungeonUI, List<ChallengeDungeon.Group>> show) =>
        Exhibit($"ChallengeDungeonUI{name}", window => show((UGUI_ChallengeDungeonUI)window, Groups));

    /// <summary>
    /// The part of the name before the first blank is the window to open; the rest only tells the
    /// entries apart. "ActiveDungeonUI levels" opens ActiveDungeonUI.
    /// </summary>
    private static Exhibit Exhibit(string name, Action<UIBase> show) => LiveWindow.Exhibit(name, () => LiveWindow.WithTables(() => Open(name.Split(' ')[0], show)));

    private static void Open(string window, Action<UIBase> show)
    {
        // Set before the window opens, since the cells compare the player's level with their own
        // limits.
        Global.player = new Player { Level = 24, Gold = 123456, Gems = 2345 };
        UIManager.Instance.OpenUIAsync(window, (_, opened) => show(opened));
    }
}
