using Engine;

namespace Game;

/// <summary>The game's only way to the program around it: channel, store, sharing and the device.</summary>
public sealed class NtModule : Component
{
    private readonly Host host = Runtime.Current.Single<Host>();

    public delegate void PLogout(Json result);
    public delegate void PBuyProduct(Json result);
    public delegate void PNeedQuit(bool processed);
    public delegate void PPurchased(string productID);

    public event PLogout? OnLogout;
    public event PBuyProduct? OnBuyProduct;
    public event PNeedQuit? OnNeedQuit;
    public event PPurchased? OnPurchased;

    /// <summary>None before start-up.</summary>
    public static NtModule? Instance => Runtime.Current.Single<Place>().Module.OrNone();

    public void startup(string json) => host.Call("appStartup", json);

    public void showExit() => host.Call("appShowExit");

    public void loginedExtraData(string extraData) => host.Call("authLoginedExtraData", extraData);

    public string telecomOper() => Text("infoTelecomOper");

    public string networkType() => Text("infoNetworkType");

    public string registerChannel() => Text("infoRegisterChannel");

    public string getAppID(string platform) => Text("infoAppID", platform);

    public string getAppVersion() => Text("infoAppVersion");

    public string getAppPackageName() => Text("infoAppPackageName");

    public void dungeonFinish(int dungeonID, int reason) => host.Call("infoDungeonFinish", dungeonID, reason);

    public void updateInfo(string json) => host.Call("infoUpdate", json);

    public void fbEvent(string eventKey) => host.Call("infoFBEvent", eventKey);

    public void admobInit(string id, int sizeId, float x, float y)
    {
    }

    public void _OnLogout(string text) =>
        OnLogout?.Invoke(text.Length > 0 ? Json.Parse(text) : Json.Object(("SessionID", "")));

    public void _OnNeedQuit(string text) => OnNeedQuit?.Invoke(text.Length > 0);

    public void _OnBuyProduct(string text)
    {
        if (text.Length > 0)
            OnBuyProduct?.Invoke(Json.Parse(text));
    }

    public void _OnPurchased(string text) => OnPurchased?.Invoke(Json.Parse(text)["ProductID"].Text);

    protected override void OnCreate() => Runtime.Single<Place>().Module = this;

    private string Text(string operation, params ReadOnlySpan<object> arguments) => host.Call(operation, arguments) as string ?? "";

    private sealed class Place
    {
        public NtModule? Module;
    }
}
