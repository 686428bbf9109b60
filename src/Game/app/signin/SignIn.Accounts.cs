using ClientCore;
using Engine;
using static Game.UGUI_LoginUI.LoginStatus;

namespace Game;

// Who the player is.
public sealed partial class SignIn
{
    private const string SavedAccount = "UserAndPassword";
    private const string Guest = "Guest";

    /// <summary>As many letters as fit wherever a name stands, and as the page for new accounts takes.</summary>
    private const int LongestNewName = 16;

    /// <summary>The ways of signing in that are taken again by themselves the next time.</summary>
    private static readonly HashSet<string> repeated = ["Facebook", "Google"];

    private string typedAccount = "";

    /// <summary>Whom the last guest on this machine plays in this world; empty for nobody.</summary>
    public string GuestName { get; private set; } = "";

    private static string LastLoginState => Utils.GetDocumentPath() + "LastLoginState.txt";

    /// <summary>The name and password that were accepted last; empty ones for none.</summary>
    public static (string Name, string Password) ReadSavedAccount() =>
        Secrets.Get(SavedAccount).Split('|', 2) is [var name, var password] ? (name, password) : ("", "");

    /// <summary>Signs in with a channel that the player chose.</summary>
    public void SignInWith(string platform)
    {
        Global.platform = platform;
        AskHost(Json.Object(("Platform", platform)));
    }

    /// <summary>Lets the channel decide how to sign in.</summary>
    public void SignInAutomatically()
    {
        Global.platform = "";
        AskHost(Json.Object(("Platform", "Auto")));
    }

    /// <summary>Signs in without a name, with an account that belongs to this machine.</summary>
    public void SignInAsGuest() => AskHost(Json.Object(("Platform", Guest), ("AuthUrl", Global.webApiUrl)), static (m, o) => m.quickLogin(o));

    /// <summary>Signs in on the publisher's page.</summary>
    public void SignInWithPublisher()
    {
        Global.platform = "";
        AskHost(Json.Object(("Platform", "Zandoro"), ("AuthUrl", Global.webApiUrl)));
    }

    public void SignInWithAccount(string name, string password)
    {
        if (Global.authType == AuthType.AT_Internal && name.Length > 0 && password.Length > 0)
            Run(SignInAs(name, password, isNew: false));
        else
            SignInWithAccount(name, password, static (m, o) => m.login(o));
    }

    /// <summary>Makes an account and signs in with it.</summary>
    public void Register(string name, string password, string repeatedPassword)
    {
        if (string.IsNullOrWhiteSpace(name))
            Tell("Your account needs a name.");
        else if (password != repeatedPassword)
            Tell("The two passwords are not the same.");
        else if (Global.authType == AuthType.AT_Internal)
            Run(SignInAs(name, password, isNew: true));
        else
            SignInWithAccount(name, password, static (m, o) => m.register(o));
    }

    /// <summary>Signs in the way that the player chose the last time, once a run.</summary>
    /// <returns>False when the player has to choose.</returns>
    public bool onAutoLogin()
    {
        Global.autoLogin = false;
        var last = PlayerFile.ReadAt(LastLoginState)?.Replace("\r", "") ?? "";
        if (repeated.Contains(last))
            SignInWith(last);
        else if (last == Guest)
            SignInAsGuest();
        else
            return false;
        return true;
    }

    /// <summary>Remembers the way of signing in for the next start.</summary>
    public void setLastLoginState(string platform) => PlayerFile.WriteAt(LastLoginState, platform);

    /// <summary>The answer of whoever was asked. It counts as long as the player has not gone on.</summary>
    public void onLoginFromNtModule(Json result)
    {
        if (mLoginStatus != LS_LoginNtModule && mLoginStatus != mDefaultLoginStatus)
            return;
        UIManager.Instance.closeWaitingUI(this);
        if (result["Error"].Text is { Length: > 0 } error)
        {
            Tell(error == "Failed" ? "Signing in failed. Please check the name, the password and your connection." : error);
            Enter(mDefaultLoginStatus);
            return;
        }

        Global.identifyCode = result["SessionID"].Text;
        Global.fbUserId = result["UserID"].Text;
        Global.Account = result["OpenID"].Text is { Length: > 0 } account ? account : typedAccount;
        if (result.Has("Username") && result.Has("Password"))
            Secrets.Set(SavedAccount, $"{result["Username"].Text}|{result["Password"].Text}");
        Enter(LS_ShowCurServer);
    }

    private IEnumerator<Wait?> RecogniseGuest()
    {
        if (StandInHost.GuestAccount is not { Length: > 0 } account)
            yield break;
        var request = Global.AskForPlayersOf(account);
        yield return request;
        GuestName = Json.Parse(request.Text)["Player"].Text;
    }

    /// <summary>The game's own service makes an account of every new name, so a slip of the pen is noticed before.</summary>
    private IEnumerator<Wait?> SignInAs(string name, string password, bool isNew)
    {
        UIManager.Instance.showWaitingUI("Loading...", 0, this);
        var request = Global.AskForPlayersOf(name);
        yield return request;
        UIManager.Instance.closeWaitingUI(this);
        var answer = Json.Parse(request.Text);
        var isKnown = request.Error == WebError.None ? answer["HasAccount"].Bool || answer["Servers"].Count > 0 : !isNew;
        if (isKnown != isNew)
            SignIn();
        else if (isNew)
            Tell("Somebody has this name already.");
        else if (name.Length > LongestNewName)
            Tell($"Nobody has this name yet, and a new one has at most {LongestNewName} letters.");
        else
            Message.Instance.Ask($"Nobody plays as {Label.Plain(name)} yet. Begin as a new player?", SignIn, "Begin");

        void SignIn() => SignInWithAccount(name, password, static (m, o) => m.login(o));
    }

    private void SignInWithAccount(string name, string password, Action<NtModule, string> ask)
    {
        if (name.Length == 0 || password.Length == 0)
        {
            Tell("Account and passwords cannot be empty.");
            return;
        }

        Global.platform = "";
        typedAccount = name;
        AskHost(Json.Object(("Platform", ""), ("Username", name), ("Password", password), ("AuthUrl", Global.webApiUrl)), ask);
    }

    private void AskHost(Json options, Action<NtModule, string>? ask = null)
    {
        Global.isGuest = options["Platform"].Text == Guest;
        options["AuthType"] = Global.authType.ToString();
        UIManager.Instance.showWaitingUI("Loading...", 0, this);
        Enter(LS_LoginNtModule);
        if (NtModule.Instance is { } module)
            (ask ?? (static (m, o) => m.login(o)))(module, options.ToString());
    }
}
