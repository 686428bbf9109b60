/*
 * Builds the exhibits that open the update, sign-in, loading, system and notice windows in chosen
 * states. List only describes them; the windows are opened by the delegates handed to
 * LiveWindow.Exhibit. Most go through Open, which fills a window once the UI manager hands it
 * over. The loading screen is made and switched on directly, and the system screen first writes
 * sample data into Global.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The windows on the way in, as players see them when something happens.</summary>
public sealed class EntryExhibits : IExhibits
{
    /// <summary>
    /// Uses the keys that NoticeInfo.Read looks up, Title, Date and Content. The sign-in screen
    /// keeps only the last article's Content, so there it shows "Roads are shorter in company."
    /// </summary>
    private static readonly Json news = Json.Object(("Articles", Json.Array(
        Json.Object(("Title", "Welcome to Vesmar"), ("Date", "This season"), ("Content", "The harbour gates are open.")),
        Json.Object(("Title", "The smiths are back"), ("Date", "This week"), ("Content", "The forges burn again.")),
        Json.Object(("Title", "Travelling together"), ("Date", "Always"), ("Content", "Roads are shorter in company.")))));

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Update("downloading", "progress"),
        Update("from a phone", "network"),
        Update("maintenance", "cover", "maintenance"),
        SignIn("", "account"),
        SignIn("channels", "channels"),
        SignIn("register", "register"),
        LiveWindow.Exhibit("LoginUI news", static () => Open<UGUI_LoginUI>("LoginUI", static w => w.OnGetAnnouceInfo(news))),
        LiveWindow.Exhibit("LoadingUI", static () =>
        {
            // Switching the window on is not enough to move its bar: mIsFinish starts as true and
            // OnFrame returns at once until startProcessBar clears it.
            var window = UIManager.Instance.MakeStanding<UGUI_LoadingUI>("LoadingUI")!;
            window.Object.SetActive(true);
            window.startProcessBar();
        }),
        LiveWindow.Exhibit("SystemUI", static () =>
        {
            // Account and player are global, so they stay set after this delegate has run and are
            // seen by whatever reads them next.
            Global.Account = "channel_12345";
            Global.player = new Player { Name = "Anna of the Harbour", Level = 27, VipLevel = 12, Experience = 840, MaxExperience = 1300, GemsPurchased = 68000 };
            Open<UGUI_SystemUI>("SystemUI", static w => w.OnGetAllVipInfo(0, [new VipInfo { Experience = 80000, NextVipLevel = 13 }]));
        }),
        LiveWindow.Exhibit("SystemNoticeUI", static () => Open<UGUI_SystemNoticeUI>("SystemNoticeUI", static w => w.OnGetServerInfo(news))),
    ];

    /// <summary>The update screen with some of its parts.</summary>
    private static Exhibit Update(string name, params string[] parts) => LiveWindow.Exhibit($"UpdateUI {name}", () => Open<UGUI_UpdateUI>("UpdateUI", window =>
    {
        // Sets each of the five parts explicitly, on or off, so nothing depends on how the window
        // was left: "cover" and "maintenance" show those two and hide the other three.
        foreach (var part in (ReadOnlySpan<string>)["cover", "progress", "maintenance", "network", "terms"])
            window.Object.Child(part)!.SetActive(parts.Contains(part));
        if (parts.Contains("progress"))
            window.startProcessBar("Downloading resources...");
        if (parts.Contains("network"))
            window.AskForNetwork(23_000_000);
    }));

    /// <summary>A page of the sign-in screen, which waits for its servers here.</summary>
    private static Exhibit SignIn(string name, string page) =>
        LiveWindow.Exhibit($"LoginUI {name}".Trim(), () => Open<UGUI_LoginUI>("LoginUI", window => window.Object.Child(page)!.SetActive(true)));

    /// <summary>
    /// fill runs in the callback, not before Open returns. The cast demands that the window opened
    /// under this name is a T; another type throws there.
    /// </summary>
    private static void Open<T>(string name, Action<T> fill) where T : UIBase =>
        UIManager.Instance.OpenUIAsync(name, (_, window) => fill((T)window));
}
