using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A battle that the battle server decides: it connects, shows what the server tells, and sends what the player does. Each
/// battle is a new one, so nothing of an earlier one can show.
/// </summary>
public sealed partial class BattleManager : IBattleManager, IDisposable
{
    private const double FirstPause = 0.5;
    private const double LongestPause = 4;

    /// <summary>After that many seconds without a connection the player may leave.</summary>
    private const double LongestWait = 20;

    private readonly Runtime runtime = Runtime.Current;
    private readonly Scope scope = new();
    private double pause = FirstPause;
    private double nextTry;
    private double lostSince;
    private Question? wayOut;

    private enum ConnectingStatus
    {
        CS_Disconnected = 0,
        CS_Connecting = 1,
        CS_Connected = 2,
    }

    /// <summary>The battle that runs or is on its way; an empty one without any.</summary>
    public static BattleManager Instance => Visit.Single<BattleManager>();

    public BattleClient? battleClient { get; private set; }

    /// <summary>The players are shown to each other before the next battle begins. The lobby says so.</summary>
    public bool bNewGame { get; set; }

    private ConnectingStatus mCStatus { get; set; } = ConnectingStatus.CS_Disconnected;

    /// <summary>A lost connection is mended, for as long as the battle isn't over.</summary>
    private bool mNeedRelogin { get; set; }

    private double Now => runtime.Clock.RealTime;

    /// <summary>Goes to the battle that the lobby has found.</summary>
    public void StartBattleNetWork()
    {
        // From one battle to the next, the way leads to a map of the same kind.
        if (SceneManager.Instance.mMapType == MapType.MT_PVP)
            SceneManager.Instance.TurnBack();
        var next = new BattleManager { bNewGame = bNewGame, mCStatus = ConnectingStatus.CS_Connecting, mNeedRelogin = true };
        next.Begin(new BattleClient(Global.svrBattleHostname, Global.svrBattleHostport));
    }

    /// <summary>Begins a battle without a server.</summary>
    /// <returns>Raises whatever a server would tell.</returns>
    internal static BattleClient Rehearse()
    {
        var server = new BattleClient();
        new BattleManager().Begin(server);
        return server;
    }

    public void StopBattleNetWork()
    {
        mCStatus = ConnectingStatus.CS_Disconnected;
        battleClient?.close();
    }

    public void Dispose() => scope.Dispose();

    /// <summary>The work of every physics step, on every map.</summary>
    public void Update()
    {
        if (battleClient is not { } server || mCStatus == ConnectingStatus.CS_Disconnected)
            return;
        server.update();
        if (mCStatus == ConnectingStatus.CS_Connected)
            WatchConnection(server);
        else if (mNeedRelogin)
            Connect(server);
        SendOrders(server);
        LeadUnits();
        PointAtEnemy();
    }

    private void Begin(BattleClient server)
    {
        Visit.Put(this);
        var wasAutoFight = Global.isAutoFight;
        scope.Add(static () => Global.isAutoFight = false, () => Global.isAutoFight = wasAutoFight);
        (battleClient, lostSince) = (server, Now);
        scope.Add(StopBattleNetWork);
        scope.Add(() => wayOut?.Dispose());
        scope.Add(() => UIManager.Instance.closeWaitingUI(this));
        server.Failed += runtime.Fail;
        Listen(scope);
    }

    private void WatchConnection(BattleClient server)
    {
        if (!server.isOffline() || !mNeedRelogin)
            return;
        Log.Info("Battle disconnect.");
        UIManager.Instance.showWaitingUI("Reconnecting…", 0, this);
        (mCStatus, lostSince) = (ConnectingStatus.CS_Connecting, Now);
        server.reconnect();
    }

    private void Connect(BattleClient server)
    {
        if (Now > lostSince + LongestWait)
            OfferWayOut();
        if (mCStatus != ConnectingStatus.CS_Connecting || server.isConnecting())
            return;
        if (!server.isOffline())
        {
            Log.Info("Connected to battle server, start logging in.");
            (pause, nextTry, mCStatus) = (FirstPause, 0, ConnectingStatus.CS_Connected);
            wayOut?.Dispose();
            wayOut = null;
            server.login(Global.player?.UUID ?? "", Global.battleGameIndex);
        }
        else if (nextTry == 0)
        {
            // A server that is gone for good must not be asked fifty times a second.
            nextTry = Now + pause;
            pause = Math.Min(2 * pause, LongestPause);
        }
        else if (Now >= nextTry)
        {
            Log.Info("Cannot connect to battle server, reconnect.");
            nextTry = 0;
            server.reconnect();
        }
    }

    private void OfferWayOut()
    {
        if (wayOut is null)
        {
            UIManager.Instance.closeWaitingUI(this);
            wayOut = Message.Instance.Ask("The battle can't be reached.", "Keep trying", "Leave it");
        }

        if (!wayOut.IsOver)
            return;
        var isLeaving = !wayOut.IsAccepted;
        (wayOut, lostSince) = (null, Now);
        if (isLeaving)
            onQuitClick(true, false);
        else
            UIManager.Instance.showWaitingUI("Reconnecting…", 0, this);
    }
}
