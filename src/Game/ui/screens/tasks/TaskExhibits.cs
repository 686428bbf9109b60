/*
 * Builds gallery exhibits of the achievement and daily task windows in chosen states. Each exhibit
 * prepares a player and a background, opens a window, and then hands made-up lists to the same
 * OnGetAchievements handler that takes the server's answer. What is seen is therefore laid out by
 * the windows' own code, and a change to that handler's parameters must be followed here.
 */
using ClientCore;
using Engine;
using static ClientCore.Achievement.MainType;
using static ClientCore.Achievement.Type;

namespace Game;

/// <summary>Achievements and tasks in all their states.</summary>
public sealed class TaskExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Window("AchievementUI", static window => ((UGUI_AchievementUI)window).mUGUI_Achievement_MainPage.OnGetAchievements(MT_Normal, 0, [],
        [
            Task(1, "Growing Up", "Reach level 20|20/20", T_Level, "1,80;0,20000", isDone: true),
            Task(2, "Good Company", "Have 12 heroes|9/12", T_CardNum, "1,80;8,6,1001002,3"),
            Task(3, "Force of Nature", "Gather a team of 25,000 Vemt|18340/25000", T_BattlePoint, "1,80;0,50000"),
            Task(4, "Champion", "Win 30 fights in the arena|11/30", T_ArenaWin, "1,80;0,20000"),
            Task(5, "Hunter", "Plunder 20 others|1/20", T_PillageWin, "1,60;0,5000;8,5,30006,1;8,6,1001001,5;3,30"),
        ])),
        Window("AchievementUI all", static window => ((UGUI_AchievementUI)window).mUGUI_Achievement_MainPage.OnGetAchievements(MT_Normal, 0, [], [])),
        Window("DailyAchieveUI", static window => ((UGUI_DailyTaskUI)window).OnGetAchievements(MT_Daily, 65, [Box(30, 2), Box(60, 1), Box(100, 0)],
        [
            Task(1, "On the Road", "Win 5 stages|5/5", T_FinishDungeon, "0,3000;22,15", isDone: true),
            Task(2, "Second Helping", "Stamina for whoever comes by|11:00 - 15:00", T_DailyVitalityGift, "3,30", isDone: true),
            Task(3, "Last Helping", "Stamina for whoever comes by|17:00 - 23:00", T_DailyVitalityGift, "3,30"),
            Task(4, "Practice", "Improve skills 3 times|2/3", T_CardUpgradeSkill, "0,2000;22,10"),
            Task(5, "Good Bargain", "Buy something in a shop|0/1", T_DailyShop, "0,3000;22,10"),
            Task(6, "For the Banner", "Donate to your organization|0/1", T_GuildDonation, "0,5000;22,10"),
        ])),
    ];

    /// <summary>
    /// Only the first word of the name says which window opens, so "AchievementUI all" opens
    /// AchievementUI, and the rest tells exhibits of one window apart. The lists are filled in from
    /// the callback, because the window doesn't exist before.
    /// </summary>
    private static Exhibit Window(string name, Action<UIBase> fill) => LiveWindow.Exhibit(name, () => LiveWindow.WithTables(() =>
    {
        Global.player = new Player { Level = 30, Gold = 123456, Gems = 2345, Vitality = 80, MaxVitality = 100 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync(name.Split(' ')[0], (_, window) => fill(window));
    }));

    /// <summary>
    /// The description holds the text and, behind a bar, the progress: "Have 12 heroes|9/12"
    /// becomes a label and a progress bar filled to 0.75. Numbers in the progress go without
    /// separators, since the row parses them as integers.
    /// </summary>
    private static Achievement Task(int id, string name, string description, Achievement.Type type, string rewards, bool isDone = false) => new()
    {
        ID = id, Name = name, Description = description, AchiType = type, Finished = isDone, CanFinish = !isDone, Rewards = [.. Reward.ParseList(rewards)]
    };

    /// <summary>
    /// The status follows the constants of UGUI_Achievement_BoxReward: 0 is locked, 1 can be
    /// claimed, 2 is emptied.
    /// </summary>
    private static Achievement.DailyActiveReward Box(int points, int status) => new() { Point = points, Status = status, Rewards = [.. Reward.ParseList("1,20;8,6,1001001,5")] };
}
