using ClientCore;
using Engine;

namespace Game;

public sealed partial class GameUpdate
{
    /// <summary>Requests that the player did not wait for, so that no waiting box is closed by them.</summary>
    private static readonly HashSet<C2SProtocol> quiet =
    [
        C2SProtocol.C2S_Ping, C2SProtocol.C2S_Chat, C2SProtocol.C2S_GetDungeons, C2SProtocol.C2S_GetDungeonInfo, C2SProtocol.C2S_GetCardDrawInfo,
        C2SProtocol.C2S_GetDungeonStarRewardInfo, C2SProtocol.C2S_SyncBossLife, C2SProtocol.C2S_GetMainTeam,
    ];

    /// <summary>What ends with the connection to the game server.</summary>
    private readonly Scope session = new();

    /// <summary>The day of the month on the server; 0 until it tells.</summary>
    private int today;

    /// <summary>Connects to the chosen game server and listens to it. Signing in is up to the sign-in screen.</summary>
    public void StartNetwork()
    {
        StopNetwork();
        var client = Client = new Client(Global.svrHostname, Global.svrHostport, Runtime.Single<NetworkTime>());
        client.Failed += Runtime.Fail;
        client.registerTextProtocol("S2C_OpenUI", onOpenUI);
        client.registerTextProtocol("S2C_ShowLoginRewardPage", onShowLoginRewardPage);
        client.registerTextProtocol("S2C_Trouble", static (_, words) => Message.Instance.sendNotice($"{words[0].mValue}"));
        client.registerTextProtocol("S2C_ForgetGuide", static (_, _) => GuideData.Instance.ForgetFiles());
        UIManager.Instance.HoldClicks(client);
        UIManager.NoteAnswers(client);
        TellTheRest(client);
        Listen(session);
        LobbyStay.Instance.Listen(session);
        SystemsOnOff.Instance.Listen(session);
        BuyResourcesMessage.Instance.Listen(session);
        GuideData.Instance.Listen(session);
        ClientData.StartNetwork();

        // The city learns of the player through the client that was there when it woke.
        if (Runtime.Roots.Find("MainCityActor") is { } city)
        {
            city.SetActive(false);
            city.SetActive(true);
        }
    }

    /// <summary>Ends the session on this side. Nothing happens without one.</summary>
    public void StopNetwork()
    {
        if (Client is not { } client)
            return;
        ClientData.StopNetwork();
        Client = null;
        mending?.Dispose();
        UIManager.Instance.closeWaitingUI(this);
        client.close();
        session.Dispose();
        today = 0;
        UIManager.Instance.FreeClicks();
        foreach (var chat in (ReadOnlySpan<List<ChatInfo>>)[Global.chatWorldInfoList, Global.chatGuildInfoList, Global.chatPrivateInfoList, Global.chatSystemInfoList])
            chat.Clear();
    }

    /// <param name="hour">From 0 to 23.</param>
    /// <param name="dst">Not 0 in summer time.</param>
    [Hears]
    public void onServerTime(int year, int month, int day, int hour, int minute, int second, int dst)
    {
        Global.SetServerTime(year, month, day, hour, minute, second, dst);
        if (today > 0 && today != day)
        {
            // There is a present for coming again, which the city's dot tells.
            Global.isSignedToday = false;
            Global.mIsCanClaimDonationReward = false;
            UGUI_SignUI.CheckIfHaveSignedToday();
            UIManager.Instance.OnNewDay();
        }

        today = day;
    }

    /// <summary>The connection is mended, and the session goes on.</summary>
    public void onReconnected()
    {
        UIManager.Instance.onReconnected();
        sendOrders();
    }

    [Hears]
    private void OnLogin(LoginResult result, bool created, int curLevel, int fullPatchLevel) => UIManager.Instance.closeWaitingUI(this);

    [Hears]
    private void onLoginExtraData(string extraData) => NtModule?.loginedExtraData(extraData);

    [Hears]
    private void onSendProtocol(CC2SProtocol protocol, byte[] data, C2SProtocol? request)
    {
        var text = (protocol, request) switch
        {
            (CC2SProtocol.CC2S_Login, _) or (_, C2SProtocol.C2S_Login or C2SProtocol.C2S_SelectRole) => "Logging in...",
            (_, C2SProtocol.C2S_Create) => "Creating...",
            _ => null,
        };
        if (text is not null)
            UIManager.Instance.showWaitingUI(text, 0, this);
    }

    [Hears]
    private void onSendProtocolSuccess(CC2SProtocol protocol, C2SProtocol? request)
    {
        if (request is { } sent && !quiet.Contains(sent))
            UIManager.Instance.closeWaitingUI(this);
    }
}
