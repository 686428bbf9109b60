using System.Diagnostics;
using Engine;
using World;

namespace Game.Tests;

/// <summary>
/// The whole game without a window, from its first scene on, against any web interface and game server. Time runs as
/// fast as the machine allows, and stands still while an answer travels: a slow machine changes nothing.
/// </summary>
internal class HeadlessGame : GameStage
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(60);

    private readonly WorldHost? world;
    private Talk? talk;

    /// <summary>Plays in a world of its own; what fails there, fails the test.</summary>
    public HeadlessGame(WorldHost world, Func<Host>? host = null, bool isFirstStart = false) : this(world.WebAddress, host: host, isFirstStart: isFirstStart)
    {
        this.world = world;
        world.Failed += Runtime.Fail;
    }

    /// <param name="webApiUrl">The base address of the web interface.</param>
    /// <param name="startUpAddress">Where start-up settings come from; none for the content's own.</param>
    /// <param name="host">Makes the program around the game; none for one that only remembers what it is told.</param>
    /// <param name="isFirstStart">The player has not accepted the terms of service yet.</param>
    public HeadlessGame(string webApiUrl, string? startUpAddress = null, Func<Host>? host = null, bool isFirstStart = false)
        : this(_ => Launch.Begin(new LaunchSettings { ContentFolder = ContentFiles.Built, WebApiUrl = webApiUrl, StartUpAddress = startUpAddress }), host, isFirstStart)
    {
    }

    /// <param name="prepare">Makes the content known, and begins wherever a test wants to.</param>
    protected HeadlessGame(Action<Runtime> prepare, Func<Host>? host = null, bool isFirstStart = false) : base(runtime =>
    {
        if (!isFirstStart)
            Utils.WriteFile(Utils.GetDocumentPath() + "TermsofService.txt", []);
        prepare(runtime);
    })
    {
        Runtime.Provide<NetworkTime>(Network);
        Runtime.Provide(host?.Invoke() ?? Host);
        Runtime.Provide<Browser>(Browser);
    }

    /// <summary>The time by which the connection notices silence.</summary>
    public ManualNetworkTime Network { get; } = new();

    /// <summary>What the game told the program around it.</summary>
    public RecordingHost Host { get; } = new();

    public RecordingBrowser Browser { get; } = new();

    /// <summary>Done between frames while a test waits, such as the work of a server.</summary>
    public Action? Meanwhile { get; set; }

    /// <summary>Whether the answers to one frame are there before the next one. A test that wants them late goes on without.</summary>
    public bool HasPromptAnswers { get; set; } = true;

    /// <summary>Signs in with an account, which is made when it is new, and waits for the player.</summary>
    public void Enter(string account = "me")
    {
        UntilOpen("LoginUI");
        var code = Fetch($"loginex?username={account}&password=secret");
        var server = Fetch("svrlists").Split('\n')[1].Split('\t');
        (Global.svrHostname, Global.svrHostport) = (server[2], int.Parse(server[3]));
        GameUpdate.Instance.StartNetwork();
        var client = GameUpdate.Instance.Client!;
        client.OnLoginToConnector += static (_, _, sessionID) => Global.sessionID = sessionID;
        Until(client.isOk);
        client.login(code, Global.authType, int.Parse(server[0]), Device.getDeviceDescription());
        Until(static () => Global.player is not null);
    }

    /// <summary>Signs in and goes to the city, where tutorials may begin.</summary>
    public void EnterCity(string account = "Ann")
    {
        Enter(account);
        GuideManager.Instance.InitManager();
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
        UntilOpen("MainUI");
    }

    /// <summary>All that the game has asked for about its player is there.</summary>
    public static bool HasAllData =>
        !ClientData.CardsData.IsLoading() && ClientData.BagData.IsAllDataUpdated() && ClientData.DungeonData.IsAllDataUpdated()
        && ClientData.MailData.IsAllDataUpdated() && ClientData.handbookData.GetHandbook() is not null && ClientData.CardsData.getCardNumber > 0;

    /// <summary>
    /// Changes what the world keeps of a player. Nobody tells the game of such a change, so it loads everything anew, once
    /// no answer from before can come any more.
    /// </summary>
    public void Change(string account, Action<PlayerState> change)
    {
        Until(static () => HasAllData);
        Ask(w =>
        {
            change(w.ResidentOf(account).State);
            return true;
        });
        ClientData.CardsData.getCards(true);
        ClientData.DungeonData.UpdateAllInfo();
        ClientData.BagData.UpdateAllItems();
        Until(static () => HasAllData);
    }

    /// <summary>Lets the world say something that nobody has asked for now, and waits until the game has heard it.</summary>
    /// <param name="message">The name of a reply and what it holds, as JSON.</param>
    public void Hear(string message) => Tell($"push {message}");

    /// <summary>Brings something about in the world, and waits until the game has heard of it.</summary>
    public void Tell(params string[] commands)
    {
        // A ticket that nothing here is about comes right behind it.
        var tickets = Global.player!.GoldEquipDrawTicket;
        foreach (var command in commands.Append("grant 16,1"))
            Order(command);
        Until(() => Global.player!.GoldEquipDrawTicket > tickets);
    }

    /// <summary>Brings something about in the world. The game may hear of it later, or never.</summary>
    public void Order(string command) => Assert.Equal("ok", Ask(w => w.Commands.Run(command)));

    /// <summary>Has something done to the test's own world, or read from it.</summary>
    public T Ask<T>(Func<World.World, T> question) => world!.Ask(question).GetAwaiter().GetResult();

    /// <summary>Asks the web interface.</summary>
    public string Fetch(string page)
    {
        var request = Runtime.Single<Web>().Get(Global.webApiUrl + page);
        Until(() => request.IsOver);
        return request.Text;
    }

    /// <summary>Clicks as soon as nothing covers the object: what the game waits for takes its time.</summary>
    public override void Click(string name)
    {
        try
        {
            Until(() => Hindrance(name, out _) is null);
        }
        catch (TimeoutException e)
        {
            throw new TimeoutException($"{Hindrance(name, out _)} {e.Message}", e);
        }

        base.Click(name);
    }

    /// <summary>Makes frames until something is so.</summary>
    public void Until(Func<bool> condition)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < LongestWait;)
        {
            if (condition())
                return;
            Runtime.Advance();
            Meanwhile?.Invoke();
            Thread.Sleep(1);
        }

        throw new TimeoutException($"That never came. The screen says: {string.Join(" / ", Texts)}");
    }

    /// <summary>Reads all that is said in tutorials until something is so.</summary>
    public void Listen(Func<bool> condition) => Until(() =>
    {
        if (GuideUI.Instance is { mTalkPanel.IsActive: true } guide)
            guide.OnClickMask();
        return condition();
    });

    /// <summary>Makes frames until a text is on the screen, in one line or several.</summary>
    public void UntilText(string text) => Until(() => string.Join(' ', Texts).Contains(text, StringComparison.Ordinal));

    /// <summary>Makes frames until a window is open.</summary>
    public void UntilOpen(string window) => Until(() => UIManager.Instance.getUI(window) is not null);

    /// <summary>Keeps a frame from beginning until all that was asked before it is answered.</summary>
    protected override void OnFrame()
    {
        if (!HasPromptAnswers)
            return;
        SpinWait pause = default;
        for (var start = Stopwatch.GetTimestamp(); !IsAnswered(); pause.SpinOnce())
        {
            if (Stopwatch.GetElapsedTime(start) > LongestWait)
                throw new TimeoutException("The server never answered. A test that wants this says HasPromptAnswers = false.");
            Meanwhile?.Invoke();
        }

        bool IsAnswered()
        {
            if (Runtime.Single<Web>().IsWaiting)
                return false;
            if (GameUpdate.Instance.Client is not { } client)
                return true;
            if (talk?.Client != client)
                talk = new Talk(client);
            client.update();
            return talk.IsOver;
        }
    }
}
