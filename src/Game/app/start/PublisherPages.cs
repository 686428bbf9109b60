using Engine;

namespace Game;

/// <summary>Pages of the publisher that the game leads to. Where the build names no site for them, the web interface has them.</summary>
public static class PublisherPages
{
    public static string TermsOfService => Account + "popup/service/undefined?theme=v2";

    public static string PrivacyPolicy => Account + "popup/policy/undefined?theme=v2";

    public static string Announcements => Site(Keys.AnnouncementSite) + "default/announcement#";

    /// <summary>Opens a page in the player's browser. Without one, shows it here, or tells where it is to be read.</summary>
    public static void Open(string address)
    {
        if (Runtime.Current.Single<Browser>().Open(address))
            return;
        var elsewhere = $"No browser could be opened. You can read the page here:\n{address}";
        if (Global.webApiUrl.Length == 0 || !address.StartsWith(Global.webApiUrl, StringComparison.Ordinal))
        {
            Show(elsewhere);
            return;
        }

        // The web interface's own pages are plain words; others are for browsers.
        var page = Runtime.Current.Single<Web>().Get(address);
        page.Then(() => Show(page.Text.Length > 0 && !page.Text.StartsWith('<') ? page.Text : elsewhere));
    }

    private static ServiceKeys Keys => Runtime.Current.Single<ServiceKeys>();

    private static string Account => Site(Keys.AccountSite);

    private static void Show(string words) => Message.Instance.sendMessageBox(new sMessageBoxInfo
    {
        type = eMessageBoxType.MB_OkWithoutSel,
        szContent = words,
        szOkBtnText = "Close", // Nobody accepts a page here that they haven't read.
    });

    private static string Site(string address) => address.Length > 0 ? address : Global.webApiUrl;
}
