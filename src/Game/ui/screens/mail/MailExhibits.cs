/*
 * Supplies the gallery with mail windows in four states, without asking a server for letters. Each
 * exhibit sets up a made-up player, opens the window and passes its letters straight to
 * onGetMailList, as an answer would.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Letters with and without presents, and an empty box.</summary>
public sealed class MailExhibits : IExhibits
{
    private const string Presents = "0,20000;1,100;8,5,30010,5;8,6,1001001,10;8,8,2001004,1;8,9,2001004,1;8,0,1001001,1;2,60";

    /// <summary>
    /// Flag 1 with rewards shows a letter to claim, flag 2 one already claimed, and flag 0 plain
    /// news. The eight added letters, 4 to 11 days old, make the list longer.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Letters("", [Letter(1, 1, Presents), Letter(2, 0, ""), Letter(3, 2, "0,500"), .. Enumerable.Range(4, 8).Select(static day => Letter(day, 0, ""))]),
        Letters(" claimed", Letter(1, 2, "0,5000;1,50")),
        Letters(" news", Letter(1, 0, "")),
        Letters(" empty"),
    ];

    private static Exhibit Letters(string name, params List<Mail> mails) => LiveWindow.Exhibit($"MailUI{name}", () => LiveWindow.WithTables(() => Open(mails)));

    private static void Open(List<Mail> mails)
    {
        Global.player = new Player { Level = 30, Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("MailUI", (_, window) => ((UGUI_Mail)window).onGetMailList(0, mails));
    }

    /// <summary>
    /// The age is also the UUID, so it may occur once per list. It has to stay below 15 for a
    /// positive ValidTime: 1 gives 604800.
    /// </summary>
    private static Mail Letter(int daysAgo, int flag, string rewards) => new()
    {
        UUID = $"{daysAgo}",
        Flag = flag,
        CreateTimeMonth = 5,
        CreateTimeDay = 28 - daysAgo,
        ValidTime = (15 - daysAgo) * 86400 / 2,
        Head = flag == 0 ? "News from the harbour" : "From everybody at the market",
        Body = "The lamps are lit again along the quay.\\n\\nCome and see them before the fog does: the ferrymen say that it is never far away at this time of the year.",
        Rewards = [.. Reward.ParseList(rewards)],
    };
}
