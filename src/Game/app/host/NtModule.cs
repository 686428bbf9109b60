/*
 * Passes the game's requests to Host.Call as an operation name with plain arguments. Results come
 * back in two ways: some methods read the return value at once, while others are followed by a
 * later call to one of the _On methods of this class. OnCreate puts the component into Place, from
 * which Instance reads it. Only the screen picture bypasses the host and goes through
 * ScreenCapture.
 */
using Engine;

namespace Game;

/// <summary>The game's only way to the program around it: channel, store, sharing and the device.</summary>
public sealed partial class NtModule : Component
{
    /// <summary>
    /// Fetched once, when the component is constructed, and used for all calls after that.
    /// </summary>
    private readonly Host host = Runtime.Current.Single<Host>();

    /// <summary>None before start-up.</summary>
    public static NtModule? Instance => Runtime.Current.Single<Place>().Module.OrNone();

    public void startup(string json) => host.Call("appStartup", json);

    /// <summary>Asks the player whether they want to leave, as the host does that.</summary>
    public void showExit() => host.Call("appShowExit");

    /// <summary>Asks for the store's own words on the products; they come into <see cref="Products"/>.</summary>
    public void getProductInfo(string json) => host.Call("iapGetProductInfo", json);

    /// <summary>
    /// A null or anything else that isn't a true bool reads as false, so a host without this
    /// operation looks like a refused purchase.
    /// </summary>
    public bool buyProduct(string productID, string orderSerial, int balance) => host.Call("iapBuyProduct", productID, orderSerial, balance) is true;

    public void finishOrder(string orderSerial, int result) => host.Call("iapFinishOrder", orderSerial, result);

    public string getPayInfo() => Text("iapGetPayInfo");

    public void logined(string account, int serverID) => host.Call("authLogined", account, serverID);

    public void loginedExtraData(string extraData)
    {
        // A host that fails on the extra data only causes a warning here, so the caller's sign-in
        // goes on. The other host calls let exceptions through.
        try
        {
            host.Call("authLoginedExtraData", extraData);
        }
        catch (Exception e)
        {
            Log.Warning($"The host has no use for what came with the sign-in: {e.Message}");
        }
    }

    public void logout(string options) => host.Call("authLogout", options);

    public void querySelfInfo(string platform) => host.Call("authQuerySelfInfo", platform);

    public void queryFriendsInfo(string platform) => host.Call("authQueryFriendsInfo", platform);

    public bool isGuest() => host.Call("authIsGuest") is true;

    public void bindAccount(string options) => host.Call("authBindAccount", options);

    public string telecomOper() => Text("infoTelecomOper");

    public string networkType() => Text("infoNetworkType");

    public string registerChannel() => Text("infoRegisterChannel");

    public string getAppID(string platform) => Text("infoAppID", platform);

    public string getAppVersion() => Text("infoAppVersion");

    public string getAppPackageName() => Text("infoAppPackageName");

    public int getBatteryPercent() => Number("infoGetBatteryPercent");

    public int getSignal() => Number("infoGetSignal");

    public void dungeonStart(int dungeonID) => host.Call("infoDungeonStart", dungeonID);

    public void dungeonFinish(int dungeonID, int reason) => host.Call("infoDungeonFinish", dungeonID, reason);

    public void updateInfo(string json) => host.Call("infoUpdate", json);

    public void shareLink(string title, string content, string contentUrl, string imageUrl) =>
        host.Call("infoShareLink", title, content, contentUrl, imageUrl);

    public void sharePhoto(string content, string imageUrl) => host.Call("infoSharePhoto", content, imageUrl);

    public void invite(string linkUrl, string imageUrl) => host.Call("infoInvite", linkUrl, imageUrl);

    public void fbEvent(string eventKey) => host.Call("infoFBEvent", eventKey);

    /// <summary>This game shows no advertisements.</summary>
    public void admobInit(string id, int sizeId, float x, float y)
    {
    }

    /// <inheritdoc cref="admobInit"/>
    public void admobHidden(bool isHidden)
    {
    }

    /// <summary>Writes a picture of the screen to a file.</summary>
    public void saveScreenImage(string path, PSaveImageFinished? finished) => Runtime.Single<ScreenCapture>().Take(image =>
    {
        var ok = false;
        try
        {
            if (image is not null)
                Utils.WriteFile(path, image);
            // Reached only when the write didn't throw, so true means that the file was written. A
            // missing picture writes nothing and gives false.
            ok = image is not null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"{path}: {e.Message}");
        }

        // Runs after a success, a missing picture and the caught failures alike, so the caller
        // isn't left waiting.
        finished?.Invoke(ok, path);
    });

    /// <summary>
    /// Until this has run, Instance finds nothing. A module created later in the same runtime takes
    /// the place of the earlier one.
    /// </summary>
    protected override void OnCreate() => Runtime.Single<Place>().Module = this;

    /// <summary>
    /// Anything but a string becomes an empty text. With StandInHost, networkType gives "lan",
    /// while getAppVersion gives "" because that host has no case for it.
    /// </summary>
    private string Text(string operation, params ReadOnlySpan<object> arguments) => host.Call(operation, arguments) as string ?? "";

    /// <summary>
    /// Only a boxed int counts; null or another number type gives 0. With StandInHost, getSignal
    /// gives 4.
    /// </summary>
    private int Number(string operation) => host.Call(operation) as int? ?? 0;

    /// <summary>
    /// Kept through the runtime and not in a static field, so that Instance follows
    /// Runtime.Current.
    /// </summary>
    private sealed class Place
    {
        public NtModule? Module;
    }
}
