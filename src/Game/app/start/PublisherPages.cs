using Engine;

namespace Game;

/// <summary>Pages of the publisher that the game leads to. Where the build names no site for them, the web interface has them.</summary>
public static class PublisherPages
{
    public static string TermsOfService => Account + "popup/service/undefined?theme=v2";

    public static string PrivacyPolicy => Account + "popup/policy/undefined?theme=v2";

    public static string Announcements => Site(Keys.AnnouncementSite) + "default/announcement#";

    /// <summary>Opens a page in the player's browser, or tells where it is to be read.</summary>
    public static void Open(string address)
    {
        if (!Runtime.Current.Single<Browser>().Open(address))
            Message.Instance.sendMessageBox(new sMessageBoxInfo
            {
                type = eMessageBoxType.MB_OkWithoutSel,
                szContent = $"No browser could be opened. You can read the page here:\n{address}",
                szOkBtnText = "Close", // Nobody accepts a page here that they haven't read.
            });
    }

    private static ServiceKeys Keys => Runtime.Current.Single<ServiceKeys>();

    private static string Account => Site(Keys.AccountSite);

    private static string Site(string address) => address.Length > 0 ? address : Global.webApiUrl;
}
