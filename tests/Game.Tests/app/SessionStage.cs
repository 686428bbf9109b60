using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>A game that was started already, and a game server that does what a test tells it.</summary>
internal class SessionStage : HeadlessGame
{
    private readonly Connector server = new(static code => code);
    private Session? session;

    /// <param name="folders">Content of a test's own, in place of the game's.</param>
    public SessionStage(params string[] folders) : base(_ =>
    {
        GameContent.Open([.. folders, ContentFiles.Built]);
        GameContent.ReadLibraries();
    })
    {
        AddTestWindows("LoginUI", "ReconnectUI", "MainUI", "SignUI", "FriendUI", "GuildUI", "PvPBattleUI", "TeamUpgradeUI");
        server.OnSignedIn += (signedIn, _) =>
        {
            session = signedIn;
            signedIn.Push(new S2C_Login { Result = LoginResult.LR_Ok, Created = true });
        };
        server.OnRequest += (asker, request) =>
        {
            if (request is C2S_DataTypeEncodeMsg)
                asker.Push(new S2C_DataTypeEncodeMsg());
            else
                Requests.Add(request);
        };
        Meanwhile = () => server.Pump();
        Root = GameUpdate.Instance;
        Root.NtModule = new SceneObject("NtModule").Add<NtModule>();
        (Global.svrHostname, Global.svrHostport) = ("127.0.0.1", server.Port);
        Global.curSvrInfo = new ServerInfo { mServerID = 7, mServerName = "Dawn" };
    }

    public GameUpdate Root { get; }

    public Client Client => Root.Client!;

    /// <summary>What the game asked the server for.</summary>
    public List<Request> Requests { get; } = [];

    /// <summary>The window that was opened last, as its name.</summary>
    public string? OpenWindow => UIManager.Instance.MLoadedUI.Values.LastOrDefault(static w => w.Exists() && w.Object.IsActive)?.Object.Name;

    public Player Player => Global.player!;

    /// <summary>Connects and signs in.</summary>
    public void SignIn()
    {
        Root.StartNetwork();
        Until(Client.isOk);
        SignInAnew();
    }

    /// <summary>
    /// Signs in on the connection that is there. No time passes in the game: what it asked before the answer would be
    /// sent in the name of the earlier session, whose connection the server then ends.
    /// </summary>
    public void SignInAnew()
    {
        var isIn = false;
        Client.OnLogin += (_, _, _, _) => isIn = true;
        Client.login("me", AuthType.AT_Internal, 7, "");
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Meanwhile!();
            Client.update();
            return isIn;
        }, TimeSpan.FromSeconds(60)));
        Global.sessionID = session!.ID;
    }

    /// <summary>Sends a message as the server does.</summary>
    public void Send(Reply message) => session!.Push(message);

    /// <summary>Lets a message arrive without its way through the network.</summary>
    public void Receive(Reply message) => Assert.True(Client.Raise(message));

    /// <summary>Connects, without signing in, and lets the player's record arrive.</summary>
    public void Join(Player? player = null)
    {
        Root.StartNetwork();
        Receive(new S2C_GetPlayer { Player = player ?? new Player { Index = 42, Name = "Me", UUID = "me-1", Level = 9 } });
    }

    /// <summary>Makes frames until the server has been asked for something.</summary>
    /// <param name="isMeant">None for any request of that kind.</param>
    public void UntilAsked<T>(Func<T, bool>? isMeant = null) where T : Request => Until(() => Requests.OfType<T>().Any(isMeant ?? (static _ => true)));

    /// <summary>Ends the connection on the server's side.</summary>
    public void Cut() => server.Dispose();

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }
}
