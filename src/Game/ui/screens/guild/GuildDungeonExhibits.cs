/*
 * Builds gallery exhibits of the guild dungeon window, each in a different state and filled with
 * invented data. List pairs a name with a callback, and nothing is opened until an exhibit is run.
 * Open then sets the global player, opens the window, fills the map and only after that runs the
 * callback. The callbacks call the click and answer handlers of the pages directly, as a press or
 * a server answer would.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildDungeon;
using static ClientCore.GuildSystem;

namespace Game;

/// <summary>The dungeon of a guild with all its pages.</summary>
public sealed class GuildDungeonExhibits : IExhibits
{
    private const int First = 8001001;

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Page("", static _ => { }),
        Page(" boss", static window => window.mMainPage.OnGetGuildDungeonInfo(
            new GuildDungeonInfo { DungeonID = First, ChallengeNum = 2, AttributionUp = 1500, MVPCardIDs = [100021, 100061, 100068], PassCondition = [new()] })),
        Page(" damage", static window =>
        {
            window.mMainPage.OnHarmRankingButtonClick();
            // The ranking page takes the first entry as the player's own row and lists the rest,
            // so place 3 is given twice: once in front and once among the eight.
            window.mHarmRankingPage.OnGetOnceHurtRanking([Place(3), .. Enumerable.Range(0, 8).Select(Place)]);
        }),
        Page(" guilds", static window =>
        {
            window.mMainPage.OnScheduleListButtonClick();
            window.mScheduleListPage.OnGetGroupPassRanking([.. GuildExhibits.Names.Select(static (name, i) => new GroupPassInfo
            {
                GuildName = $"{name}'s", PresidentName = name, GuildLevel = 9 - i, GroupName = "Ostrevand's Back Gate", HeadIcon = 100001 + i, PassTime = 1_700_000_000 + i * 90_000,
            })]);
        }),
        Page(" chests", ShowChests),
        Page(" inside", static window =>
        {
            // The preview returns at once while no prizes are known, so the chests must be filled
            // before it is clicked.
            ShowChests(window);
            window.mClearanceDungeonRewardPage.onClickPreview();
        }),
        Page(" rule", static window => window.onClickRulePage()),
    ];

    /// <summary>
    /// Place 0 gets rank 1 and 86,415 damage, place 6 rank 7 and 12,345. Place 7 gets rank 0 and no
    /// damage, which shows the unranked row. The place also indexes Names, so it must stay below 8.
    /// </summary>
    private static HurtRankInfo Place(int place) => new() { Name = GuildExhibits.Names[place], Ranking = place < 7 ? place + 1 : 0, Hurt = (7 - place) * 12_345, HeadIcon = 100001 + place };

    private static void ShowChests(UGUI_GuildDungeonUI window)
    {
        window.mMainPage.OnClearanceDungeonGroupRewardButtonClick();
        var prizes = Reward.ParseList("1,20;1,50;0,20000;8,5,30006,1;8,5,30010,3;8,5,30014,1;8,5,30002,10;10,100");
        // Chests 1, 5, 9, 13 and 17 are already opened and the other fifteen closed. The prizes
        // repeat in turn, so the preview also has duplicates to drop.
        window.mClearanceDungeonRewardPage.OnGetGroupPassReward(
            Result.R_Ok, 1, [.. Enumerable.Range(0, 20).Select(i => new GroupPassRewardDetail { ID = i, IsCanCliam = i % 4 != 1, RewardInfo = prizes[i % prizes.Count] })]);
    }

    private static Exhibit Page(string name, Action<UGUI_GuildDungeonUI> show) => LiveWindow.Exhibit($"GuildDungeonSceneUI{name}", () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action<UGUI_GuildDungeonUI> show)
    {
        Global.player = new Player { UUID = "me", Level = 30, MaxLevel = 100, Gold = 123456, Gems = 2345, GuildUUID = "guild", GuildName = "Night Market" };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("GuildDungeonSceneUI", (_, opened) =>
        {
            var window = (UGUI_GuildDungeonUI)opened;
            // One boss is killed, one is wounded and one untouched; 0.123456 is cut to 12.34% on
            // the map.
            window.mMainPage.OnGetGuildDungeons(Result.R_Ok, 1, "", "The Wet Cellars", 2, true,
            [
                new() { DungeonID = First, IsKilled = true }, new() { DungeonID = First + 1, BossHPRedio = 0.123456f }, new() { DungeonID = First + 2, BossHPRedio = 1 },
            ]);
            show(window);
        });
    }
}
