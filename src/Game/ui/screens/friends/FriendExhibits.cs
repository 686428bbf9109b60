/*
 * Fills a gallery with the states of the friends window, using made-up answers in place of a
 * server's. Each exhibit sets up a player, opens FriendUI and, once the window is handed over,
 * calls its click methods and answer handlers in the order that real use would. Friend, Stranger
 * and Applicant work out a person's details from the place in names, so the pictures come out the
 * same each time.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Friends, and people who could be.</summary>
public sealed class FriendExhibits : IExhibits
{
    /// <summary>
    /// A name's place is also its player index, so the searched QuietFerry belongs at 2.
    /// </summary>
    private static readonly string[] names = ["AmberAnchor", "Bram", "QuietFerry", "Odo", "SilverThorn", "Wren", "OldHarbour", "Tansy", "NightLantern", "Hask", "GreenOar"];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Show("", static window => window.OnGetFriendsInfo(50, names.Length, "", [.. names.Index().Select(Friend)], isCanInvitation: true, hasApply: true, 3, 20)),
        Show(" actions", static window =>
        {
            window.OnGetFriendsInfo(50, names.Length, "", [.. names.Index().Select(Friend)], isCanInvitation: true, hasApply: false, 3, 20);
            // Needs the cells that the call above has filled. In sorted order friend 2 is fourth,
            // after 7, 1 and 5, who are online with stamina waiting.
            window.ClickOpenFriendsInteractionPanel(window.mFriendList.Cells[3].Object.GetInChildren<UGUI_FriendListItem>().First());
        }),
        Show(" suggestions", static window =>
        {
            window.ClickFriendTypes(1);
            window.OnGetRecommendFriends(50, 11, [.. names.Index().Select(Stranger)]);
        }),
        Show(" requests", static window =>
        {
            window.ClickFriendTypes(2);
            // The count of 3 matches the people given; a higher one would leave unknown places,
            // which ask for their page.
            window.OnGetApplyFriends(3, 50, 1, [.. names.Take(3).Index().Select(Applicant)]);
        }),
        Show(" search", static window =>
        {
            window.ClickFriendTypes(1);
            // Comes before the answer, because opening the search hides whoever was found.
            window.clickSearchPage();
            window.OnGetFriendsByKeyword(50, 11, [Stranger((2, "QuietFerry"))]);
        }),
        Show(" empty", static window => window.OnGetFriendsInfo(50, 0, "", [], isCanInvitation: false, hasApply: false, 0, 20)),
    ];

    private static Exhibit Show(string name, Action<UGUI_FriendUI> fill) => LiveWindow.Exhibit($"FriendUI{name}", () => LiveWindow.WithTables(() => Open(fill)));

    private static void Open(Action<UGUI_FriendUI> fill)
    {
        Global.player = new Player { Level = 30, Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("FriendUI", (_, window) => fill((UGUI_FriendUI)window));
    }

    /// <summary>
    /// The remainders mix the states: friend 7 gets picture 100023, level 33, VIP 3 and 10638
    /// battle points, is online, has stamina waiting and has been given some.
    /// </summary>
    private static Friend.FriendDetail Friend((int Index, string Name) who) => new()
    {
        Index = who.Index,
        Name = who.Name,
        HeadIcon = 100021 + who.Index % 5,
        Level = 12 + 3 * who.Index,
        VIPLevel = who.Index % 4,
        BattlePoint = 2000 + 1234 * who.Index,
        IsOnline = who.Index % 3 != 0,
        GiveMeVitalityNum = who.Index % 2,
        IsGiveSomeoneVitality = who.Index % 5 == 2,
    };

    /// <summary>
    /// Number 4 is a friend already, so that row shows neither the request button nor the mark.
    /// </summary>
    private static Friend.RecommendFriend Stranger((int Index, string Name) who) => new()
    {
        Index = who.Index,
        Name = who.Name,
        HeadIcon = 100021 + who.Index % 5,
        Level = 12 + who.Index,
        BattlePoint = 2000 + 123 * who.Index,
        IsOnline = who.Index % 3 != 0,
        IsFriend = who.Index == 4,
    };

    private static Friend.FriendApply Applicant((int Index, string Name) who) => new()
    {
        Index = who.Index,
        Name = who.Name,
        HeadIcon = 100024,
        Level = 20 + who.Index,
        VIPLevel = who.Index,
        BattlePoint = 12000,
        IsOnline = true,
    };
}
