/*
 * Shows each of the sharing window's four pages without a server, by opening it for a made-up
 * player, selecting the page and handing it canned answers through onGetActivityInfo.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What players earn who tell others of the game.</summary>
public sealed class SharingExhibits : IExhibits
{
    private const string Share = """{"Content":"Look!","Url":"","Rewards":[[0,5000],[1,10]]}""";

    /// <summary>
    /// The goals cover the three states of a cell: 2 is claimed, 1 can be claimed, 0 is out of
    /// reach.
    /// </summary>
    private const string Invite = """
        {"CurInvites":3,"InvitedRewards":[[0,10000],[1,50]],"CodeRewards":[[1,30]],"Content":"Come along","Url":"",
        "Rewards":[{"Num":1,"Status":"2","Rewards":[[1,20]]},{"Num":3,"Status":"1","Rewards":[[1,50],[0,20000]]},{"Num":5,"Status":"0","Rewards":[[1,100]]}]}
        """;

    public IEnumerable<Exhibit> List(GalleryContent content) => [Show("", 0), Show(" invite", 1), Show(" guests", 2), Show(" code", 3)];

    private static Exhibit Show(string name, int page) => LiveWindow.Exhibit($"FaceBookUI{name}", () => LiveWindow.WithTables(() => Open(page)));

    private static void Open(int page)
    {
        Global.player = new Player { Level = 30 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("FaceBookUI", (_, window) =>
        {
            var sharing = (UGUI_FaceBookUI)window;
            sharing.onSelectPage(page);
            // Both answers go in whichever page is shown; the window tells them apart by the
            // activity ID.
            sharing.onGetActivityInfo(37, Share);
            sharing.onGetActivityInfo(48, Invite);
        });
    }
}
