/*
 * Builds gallery exhibits of the guild window: its main page, the management pages, a member's
 * details, and the list and founding form seen by a player without a guild. Every exhibit goes
 * through Page and Open, which set a fresh global player, open the window and feed it the sample
 * guild before the callback changes anything. Callbacks may therefore alter the player without
 * spoiling the next exhibit. Page and Names are also used by the other guild exhibits.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildSystem;

namespace Game;

/// <summary>A guild of many members, and the way into one.</summary>
public sealed class GuildExhibits : IExhibits
{
    /// <summary>
    /// The applicants and the guild list index heads with a position in this array, so heads needs
    /// at least as many entries. The dungeon exhibits count on eight names.
    /// </summary>
    internal static readonly string[] Names = ["Greta Holm", "Old Tobias", "Mirabel", "Ann", "HazelSwan", "Pip", "Wenna Marsh", "Corvin"];

    private static readonly int[] heads = [100021, 100024, 100061, 100001, 100002, 100003, 100007, 100011];

    /// <summary>
    /// Each read builds a new guild with sixteen new members, so a change made by one exhibit does
    /// not reach another.
    /// </summary>
    private static GuildInfo Guild => new()
    {
        GuildName = "Night Market", GuildUUID = "guild", GuildNotice = "Open late. No questions.", GuildHeadID = 100024, GuildLevel = 4, GuildExp = 3870, GuildMaxExp = 6000,
        GuildMemMaxNum = 26, GuildLimitLevel = 14, GuildType = GuildJoinType.GT_Apply, NeedNotifyApply = true, Members = [.. Enumerable.Range(0, 16).Select(Member)],
    };

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Page("", static _ => { }),
        Page(" management", static window => window.mMainPage.OnGuildManagerButtonClick()),
        Page(" applicants", static window =>
        {
            // The page is initialised first and then given its answer, the order in which a real
            // request would run.
            window.mApprovalApplyGuildPage.InitPage();
            window.mApprovalApplyGuildPage.OnGetGuildAllReqList(
                [.. Names.Select(static (name, i) => new GuildRequestInfo { Name = name, UUID = name, Level = 20 + i, HeadID = heads[i] })], 16, 26);
        }),
        Page(" notice", static window => window.mManagerGuildPage.OnModifyGuildNoticeButtonClick()),
        Page(" settings", static window => window.mManagerGuildPage.OnGuildSettingButtonClick()),
        Page(" member", static window =>
        {
            window.mGuildMemberDetailInfoPage.ShowDetailInfoPage(Member(5), GuildPosition.G_Posi_President);
            window.mGuildMemberDetailInfoPage.OnGetFriendsInfo(50, 0, "", [], isCanInvitation: true, hasApply: false, 0, 20);
        }),
        Page(" friend", static window =>
        {
            window.mGuildMemberDetailInfoPage.ShowDetailInfoPage(Member(5), GuildPosition.G_Posi_Member);
            // The friends list holds the UUID of the member on show, which is what sets this
            // exhibit apart from the one before, where the list is empty.
            window.mGuildMemberDetailInfoPage.OnGetFriendsInfo(50, 1, "", [new() { UUID = Member(5).UUID }], isCanInvitation: true, hasApply: false, 0, 20);
        }),
        Page(" list", static window =>
        {
            // Open has already filled the window with a guild. The old data is cleared and the
            // player's guild emptied before the state is refreshed, and only then does the list
            // arrive.
            window.mMainPage.ClearData();
            Global.player!.GuildUUID = "";
            window.RefreshGuildInfoState();
            // Levels fall from 8 to 1 while the level limits rise from 14 to 49. The join type
            // alternates between the values 1 and 2, and only the fourth guild is marked as
            // applied for.
            window.mMainPage.OnGetGuildList(10, 1, [.. Names.Select(static (name, i) => new GuildSimpleInfo
            {
                GuildName = $"{name}'s", GuildUUID = name, GuildLevel = 8 - i, GuildLimitLevel = 14 + i * 5, GuildMemNum = 20 + i, GuildMemMaxNum = 26, GuildHeadID = heads[i],
                GuildType = (GuildJoinType)(1 + i % 2), IsApply = i == 3,
            })]);
        }),
        Page(" founding", static window =>
        {
            Global.player!.GuildUUID = "";
            window.RefreshGuildInfoState();
            window.mMainPage.OnOperationButtonClick(1);
        }),
    ];

    /// <summary>
    /// Place 0 has the UUID of the global player, so the player is in his own guild. Names and
    /// heads repeat after eight places, but UUIDs stay unique. Positions run 1, 2, 3, 4 and then
    /// stay at 4; places 1, 4, 7 and so on are offline. Place 6 has contributed 60 today, and place
    /// 7 starts again from 0.
    /// </summary>
    private static GuildMember Member(int place) => new()
    {
        Name = Names[place % Names.Length], UUID = place == 0 ? "me" : $"{place}", Level = 60 - place, HeadID = heads[place % heads.Length], IsOnline = place % 3 != 1, LastLoginTime = place * 4000,
        TodayContribution = place * 10 % 70, Postion = (GuildPosition)Math.Min(4, place + 1),
    };

    internal static Exhibit Page(string name, Action<UGUI_GuildUI> show) => LiveWindow.Exhibit($"GuildUI{name}", () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action<UGUI_GuildUI> show)
    {
        // The player is set before the window opens, so code that reads Global.player during
        // opening finds this one.
        Global.player = new Player { UUID = "me", Level = 30, MaxLevel = 100, Gold = 123456, Gems = 2345, GuildContribution = 640, GuildUUID = "guild", GuildName = "Night Market" };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("GuildUI", (_, opened) =>
        {
            var window = (UGUI_GuildUI)opened;
            window.mMainPage.OnGetMyGuildInfo(Result.R_Ok, Guild);
            show(window);
        });
    }
}
