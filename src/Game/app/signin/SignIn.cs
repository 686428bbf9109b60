using ClientCore;
using Engine;
using static Game.UGUI_LoginUI;
using static Game.UGUI_LoginUI.LoginStatus;

namespace Game;

/// <summary>
/// The way from the sign-in screen into the game: who the player is, which server they choose, and whether that lets
/// them in. It shows no page: the screen draws <see cref="mLoginStatus"/> whenever <see cref="Changed"/> says so.
/// </summary>
public sealed partial class SignIn : IDisposable
{
    /// <summary>What the log says once the player can sign in.</summary>
    public const string ReadyNote = "The player can sign in.";

    private const double ServerListAge = 15;
    private const double PatienceWithWeb = 4;
    private const double PatienceWithAccounts = 3;
    private const double PatienceWithServer = 15;

    private readonly Runtime runtime = Runtime.Current;
    private readonly Scope scope = new();
    private readonly Scope session = new();
    private readonly Component owner;
    private readonly NetworkTime network = Runtime.Current.Single<NetworkTime>();
    private double since;
    private long calledSince;
    private double mLastLoadSvrListTime;
    private bool mLoadingSvrList;
    private bool isAsking = true;

    /// <param name="owner">Its routines run as long as this lives.</param>
    public SignIn(Component owner)
    {
        this.owner = owner;
        mDefaultLoginStatus = Global.startupConfig.AuthMethod switch
        {
            "Zandoro" => LS_ZandoroLogin,
            "Samsung" => LS_SamsungLogin,
            _ => LS_ShowLogin,
        };
        mLoginStatus = mDefaultLoginStatus;
        if (NtModule.Instance is { } module)
            scope.Add(() => module.OnLogin += onLoginFromNtModule, () => module.OnLogin -= onLoginFromNtModule);
    }

    /// <summary>Raised when there is something new to show.</summary>
    public event Action? Changed;

    public LoginStatus mLoginStatus { get; private set; }

    /// <summary>Where the player chooses how to sign in.</summary>
    public LoginStatus mDefaultLoginStatus { get; }

    private static string DeviceDescription => Device.getDeviceDescription();

    private double Now => runtime.Clock.RealTime;

    /// <summary>Asks for the servers and whether players may come in, and shows the first page.</summary>
    public void Begin()
    {
        Enter(LS_CheckPermission);
        UIManager.Instance.showWaitingUI("Loading...", 2, this);
        LoadServers();
        Run(checkPermission());
    }

    /// <summary>Once in every frame.</summary>
    public void Update()
    {
        switch (mLoginStatus)
        {
            case LS_CheckPermission when isAsking && Now - since > PatienceWithWeb:
                UIManager.Instance.showWaitingUI("No answer from the server. Trying again...", 0, this);
                break;
            case LS_LoginNtModule when Now - since > PatienceWithAccounts:
                Global.platform = "";
                UIManager.Instance.closeWaitingUI(this);
                Message.Instance.sendNotice("No answer yet. Please try again.");
                Enter(mDefaultLoginStatus);
                break;
            case LS_Connecting or LS_Logining:
                WatchServer();
                break;
        }

        if (!mLoadingSvrList && Now - mLastLoadSvrListTime > ServerListAge)
            LoadServers();
    }

    /// <summary>Leads to another page.</summary>
    public void Show(LoginStatus page) => Enter(page);

    /// <summary>Ends the way, wherever the player is on it.</summary>
    public void Dispose()
    {
        if (mLoginStatus is LS_Connecting or LS_Logining)
            Global.needReconnect = true;
        mLoginStatus = LS_Finished;
        UIManager.Instance.closeWaitingUI(this);
        session.Dispose();
        scope.Dispose();
    }

    /// <summary>
    /// Asks the web interface until it says whether players may sign in, and chooses the first page once the servers are known too.
    /// </summary>
    public IEnumerator<Wait?> checkPermission()
    {
        var pause = new Backoff();
        Json answer;
        while (true)
        {
            var request = runtime.Single<Web>().Get(
                $"{Global.webApiUrl}permission?rand={runtime.Random.NextSingle().ToText()}&u={Uri.EscapeDataString(Global.deviceID)}&at={(int)Global.authType}");
            yield return request;
            answer = Json.Parse(request.Text);
            if (answer.Has("CanLogin"))
                break;
            Log.Error($"The permission to sign in: {(request.Error == WebError.None ? "this is no answer" : request.ErrorText)}");
            yield return pause.AfterFailure();
        }

        yield return Wait.Until(() => !mLoadingSvrList);
        for (var steps = RecogniseGuest(); steps.MoveNext();)
            yield return steps.Current;
        isAsking = false;
        UIManager.Instance.closeWaitingUI(this);
        if (!answer["CanLogin"].Bool)
        {
            Message.Instance.TellNews(
                $"Dear player, all places of this test are taken. Thank you for your interest in {Global.productName}. There is more to come soon!",
                quitWhenAllServerClosed, "Quit");
            yield break;
        }

        Log.Info(ReadyNote);
        runtime.Single<GameProcess>().IsHurried = false;
        Analytics.Instance?.AddEvent("Track1", DeviceDescription);
        runtime.Single<Attribution>().Track("Open");
        NtModule.Instance?.fbEvent("Open");
        if (Global.authType == AuthType.AT_Internal || Global.identifyCode.Length == 0 && Global.authType == AuthType.AT_Quorrel)
            Enter(mDefaultLoginStatus);
        else if (Global.identifyCode.Length > 0)
            Enter(LS_ShowCurServer);
        else if (Global.authType is AuthType.AT_Kestlin or AuthType.AT_KestlinCN)
            Enter(LS_ShowLogin);
        else
            AskHost(Json.Object(("Platform", "Auto")));
    }

    private void quitWhenAllServerClosed(bool IsClickOk, bool isSelect) => runtime.Single<GameProcess>().Quit();

    private void LoadServers()
    {
        (mLoadingSvrList, mLastLoadSvrListTime) = (true, Now);
        Run(Global.loadServerLists(() =>
        {
            mLoadingSvrList = false;
            if (mLoginStatus is LS_ShowCurServer or LS_ChooseServer)
                Redraw();
        }));
    }

    private void Run(IEnumerator<Wait?> steps) => scope.Run(owner, steps);

    private void Enter(LoginStatus status)
    {
        (mLoginStatus, since, calledSince) = (status, Now, network.GetTimestamp());
        Redraw();
    }

    private void Redraw() => Changed?.Invoke();

    private static void Tell(string text, MessageBoxCallBack? callback = null) => Message.Instance.sendMessageBox(
        new sMessageBoxInfo { type = eMessageBoxType.MB_OkWithoutSel, szContent = text, callback = callback });
}
