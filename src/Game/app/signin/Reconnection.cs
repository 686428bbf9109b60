/*
 * Restores a lost connection with a small state machine that Update advances once a frame: call
 * the server, wait for the connection, log in again, wait for the answer. A wait that runs out
 * leads back to the call, while the server's replies arrive in the two login handlers and either
 * finish the work or return the player to sign-in. One scope holds the listeners, the window and
 * the question to the player, so disposing ends them together.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Mends a lost connection: it calls the server until that takes the player back, or says that it will not. That goes on wherever
/// the player is led meanwhile; a window shows it.
/// </summary>
public sealed partial class Reconnection : IDisposable
{
    private const string NotTakenBack = "The server did not take you back. Please sign in again.";
    /// <summary>
    /// All three limits are in seconds. The first two are measured on the network time, the
    /// player's on the root's clock.
    /// </summary>
    private const double PatienceWithConnection = 5;
    private const double PatienceWithAnswer = 10;
    private const double PatienceOfPlayer = 180;

    private readonly GameUpdate root;
    private readonly Client client;
    private readonly Clock clock;
    private readonly NetworkTime network;
    private readonly Scope scope = new();
    private Step mStep;
    private long mStartTime;
    private double mWaitTime;
    /// <summary>
    /// True while the question may still be asked. It is cleared on asking, so that the box doesn't
    /// open again in every frame, and set once more when the player keeps trying.
    /// </summary>
    private bool mNeedShowRec = true;

    public Reconnection(GameUpdate root, Client client)
    {
        this.root = root;
        this.client = client;
        clock = root.Clock;
        network = Runtime.Current.Single<NetworkTime>();
        mWaitTime = clock.RealTime;
        Listen(scope);
        scope.Add(static () => UIManager.Instance.OpenUIAsync("ReconnectUI"), static () => UIManager.Instance.CloseUI("ReconnectUI"));
    }

    /// <summary>
    /// Call has the value zero and is therefore the step a new object starts with.
    /// </summary>
    private enum Step
    {
        Call,
        AwaitConnection,
        AwaitAnswer,
    }

    /// <summary>The player is back in the game, or the session has ended.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Once in every frame.</summary>
    public void Update()
    {
        // Attempts go on below while the question is open.
        if (mNeedShowRec && clock.RealTime - mWaitTime > PatienceOfPlayer)
        {
            mNeedShowRec = false;
            AskPlayer();
        }

        var waited = network.GetElapsedTime(mStartTime).TotalSeconds;
        switch (mStep)
        {
            case Step.Call:
                // The stamp is not renewed at the relogin, so the wait for an answer counts from
                // this call: a connection made after 4 seconds leaves 6 of the 10.
                mStartTime = network.GetTimestamp();
                client.reconnect();
                mStep = Step.AwaitConnection;
                break;
            case Step.AwaitConnection when !client.isOffline() && client.isOk():
                client.relogin(Global.sessionID, Global.curSvrInfo?.mServerID ?? 0, Device.getDeviceDescription());
                mStep = Step.AwaitAnswer;
                break;
            case Step.AwaitConnection when waited > PatienceWithConnection:
            case Step.AwaitAnswer when waited > PatienceWithAnswer:
                mStep = Step.Call;
                break;
        }
    }

    public void Dispose()
    {
        IsOver = true;
        scope.Dispose();
    }

    [Hears]
    public void onLoginToConnector(LoginResult loginResult, string account, string sessionID)
    {
        Global.identifyCode = "";
        switch (loginResult)
        {
            case LoginResult.LR_Ok:
                // The session ID is replaced here, so a later relogin sends the new one. The work
                // isn't over until onLogin arrives.
                Global.sessionID = sessionID;
                root.NtModule?.logined(account, Global.curSvrInfo?.mServerID ?? 0);
                break;
            case LoginResult.LR_Failed:
                root.ReturnToSignIn(NotTakenBack);
                break;
            case LoginResult.LR_Forbidden:
                root.ReturnToSignIn("You have been banned from logging into the game.");
                break;
        }
    }

    [Hears]
    public void onLogin(LoginResult result, bool created, int curLevel, int fullPatchLevel)
    {
        if (result != LoginResult.LR_Ok)
        {
            root.ReturnToSignIn(NotTakenBack);
            return;
        }

        (Global.isPlayerCreated, Global.sendInfoToNtModule) = (created, false);
        // Disposing first means that IsOver is already true and the window's scope closed when the
        // root carries on.
        Dispose();
        if (created)
            root.onReconnected();
        root.AskStore();
    }

    /// <summary>The player may wait on, or leave for the sign-in screen.</summary>
    private void AskPlayer() => scope.Add(Message.Instance.sendMessageBox(new sMessageBoxInfo
    {
        szContent = "Do you want to reconnect to the server?",
        IsUnexpected = true,
        szOkBtnText = "Keep trying",
        szCancelBtnText = "Sign out",
        callback = confirmReconnect,
    }));

    private void confirmReconnect(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
        {
            (mStep, mNeedShowRec, mWaitTime) = (Step.Call, true, clock.RealTime);
            return;
        }

        GuideData.Instance.isGetServerData = false;
        root.NtModule?.logout("{}");
    }
}
