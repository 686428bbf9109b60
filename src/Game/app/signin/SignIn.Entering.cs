using ClientCore;
using Engine;
using static Game.UGUI_LoginUI.LoginStatus;

namespace Game;

// How the chosen server lets the player in.
public sealed partial class SignIn
{
    private const string FirstLogin = "FirstLogin";

    /// <summary>Calls the chosen server.</summary>
    /// <returns>False when there is none.</returns>
    public bool EnterServer()
    {
        if (Server is not { } server)
            return false;
        if (server.mServerState == (int)UGUI_SvrStatus.Status.S_Maintain)
        {
            Tell("Server is under maintenance.");
            return true;
        }

        Global.curSvrInfo = server;
        (Global.svrHostname, Global.svrHostport) = (server.mServerIP, server.mServerPort);
        LastServer = server.mServerID;

        // While nobody is signed in there is nothing to mend: a lost connection is told here.
        Global.needReconnect = false;
        GameUpdate.Instance.StartNetwork();
        UIManager.Instance.showWaitingUI("Logging in...", 0, this);
        Enter(LS_Connecting);
        return true;
    }

    [Hears]
    public void onLoginToConnector(LoginResult loginResult, string account, string sessionID)
    {
        Global.identifyCode = "";
        switch (loginResult)
        {
            case LoginResult.LR_Ok:
                Global.sessionID = sessionID;
                Global.Account = account;
                LoadProgress(account);
                NtModule.Instance?.logined(account, Global.curSvrInfo!.mServerID);
                runtime.Single<Attribution>().SetCustomer(CustomerOf(account));
                break;
            case LoginResult.LR_Failed:
                GiveUp("Login failed, please close the client and try again.");
                break;
            case LoginResult.LR_Forbidden:
                GiveUp("You have been banned from logging into the game.");
                break;
        }
    }

    [Hears]
    public void onLogin(LoginResult result, bool created, int curLevel, int fullPatchLevel)
    {
        if (result != LoginResult.LR_Ok)
        {
            GiveUp(result == LoginResult.LR_Forbidden ? "Forbidden" : "The server did not let you in. Please try again.");
            return;
        }

        session.Dispose();
        UIManager.Instance.closeWaitingUI(this);
        Enter(LS_Finished);
        Global.needReconnect = true;
        runtime.Single<Attribution>().Track("login");
        if (!created)
        {
            // Somebody else may have played here with this account, in another world.
            PlayerFile.ForgetAll();
            LoadProgress(Global.Account);
        }

        UGUI_SignUI.CheckIfHaveSignedToday();
        UGUI_MainUI.CheckIfHaveOpenedActivityUIToday();
        (Global.isPlayerCreated, Global.sendInfoToNtModule) = (created, false);
        TellRegistration();
        GameUpdate.Instance.AskStore();
        if (created)
            Patch(curLevel < fullPatchLevel);
        else
            BeginFirstBattle();
    }

    /// <summary>Leads to the city once the patches are there.</summary>
    public void onUpdated()
    {
        scope.Dispose();
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
        Leave();
    }

    /// <summary>The id that the attribution service knows an account by.</summary>
    public static string CustomerOf(string account) =>
        account.StartsWith("quorrel_", StringComparison.Ordinal) ? account.Split('_')[1] : account;

    /// <summary>Signs in once the server is ready for it, and tells when it is not there.</summary>
    private void WatchServer()
    {
        var client = GameUpdate.Instance.Client;
        if (client is null || !client.isConnecting() && client.isOffline() || network.GetElapsedTime(calledSince).TotalSeconds > PatienceWithServer)
        {
            GiveUp("The game server cannot be reached. Please try again in a while, or choose another server.", LS_ShowCurServer);
            return;
        }

        if (mLoginStatus != LS_Connecting || client.isOffline() || !client.isOk())
            return;
        Listen(session);
        client.login(Global.identifyCode, Global.authType, Global.curSvrInfo!.mServerID, DeviceDescription);
        Enter(LS_Logining);
    }

    private void GiveUp(string reason, UGUI_LoginUI.LoginStatus? page = null)
    {
        session.Dispose();
        UIManager.Instance.closeWaitingUI(this);
        GameUpdate.Instance.StopNetwork();
        Global.needReconnect = true;
        Tell(reason);

        // The code that the account service gave is used up once a server has seen it.
        Enter(page is { } wanted && Global.identifyCode.Length > 0 ? wanted : mDefaultLoginStatus);
    }

    /// <summary>From now on the player's own files are known by account and server.</summary>
    private static void LoadProgress(string account)
    {
        var server = Global.curSvrInfo!;
        Global.GuideKey = $"{account}_{server.mServerName}&{server.mServerID}_vo2";
        (Global.GuideStep, Global.OpenStep) = (-1, -1);
        GuideData.Instance.LoadGuideData();
        GuideData.Instance.LoadSystemOpenData();
        Global.isAutoFight = UGUI_FightUI.WantsAutoFight;
    }

    private void TellRegistration()
    {
        var preferences = runtime.Single<Preferences>();
        if (preferences.Has(FirstLogin))
            return;
        preferences.Set(FirstLogin, 1);
        preferences.Flush();
        runtime.Single<Attribution>().Track("Registration");
        NtModule.Instance?.fbEvent("Registration");
    }

    private void Patch(bool isBeginner)
    {
        Global.isLogining = true;
        var mode = isBeginner ? UGUI_UpdateUI.Mode.Patch1
            : GameUpdate.Instance.checkPatch((int)UGUI_UpdateUI.Mode.Patch2) ? UGUI_UpdateUI.Mode.Patch2
            : UGUI_UpdateUI.Mode.PatchFull;
        if (GameUpdate.Instance.checkPatch((int)mode))
        {
            onUpdated();
            PrepareCity();
            return;
        }

        scope.Add(() => UGUI_UpdateUI.OnUpdated += onUpdated, () => UGUI_UpdateUI.OnUpdated -= onUpdated);
        UIManager.Instance.Open(new UGUI_UpdateUI.Arguments { downloadMode = mode });
    }

    /// <summary>Makes the city's screen while the way there is covered. If that fails, it is made on arrival.</summary>
    private static void PrepareCity()
    {
        try
        {
            UIManager.Instance.PreLoadUI("MainUI");
        }
        catch (Exception e)
        {
            Log.Error($"MainUI: {e}");
        }
    }

    private void BeginFirstBattle()
    {
        GuideFight.OpenGuideFight();
        Leave();
        Analytics.Instance?.AddEvent("Track3", DeviceDescription);
        runtime.Single<Attribution>().Track("Task 0");
    }

    private static void Leave()
    {
        UIManager.Instance.CloseUI("LoginUI");
        UIManager.Instance.ReleaseUI("LoginUI");
    }
}
