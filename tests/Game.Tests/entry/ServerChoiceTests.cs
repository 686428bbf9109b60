/*
 * Plays the sign-in screen in a headless game against a fake web server and checks the texts
 * shown, the calls to the host and what is remembered. The constructor lays out pages that let a
 * player in, and a test overrides or removes some of them before it builds the game. Start adds a
 * server list, signs in as a guest and stops at the server choice. Dispose uses the game without a
 * null check, so a test has to build one.
 */
using System.Net;
using System.Net.Sockets;
using Engine;

namespace Game.Tests;

/// <summary>The sign-in screen against servers of every kind.</summary>
public sealed class ServerChoiceTests : IDisposable
{
    /// <summary>
    /// Servers in this state show up under Recommended; those with "0" and "1" in the first test do
    /// not.
    /// </summary>
    private const string Open = "4";

    private readonly FakeWeb web = new();
    private HeadlessGame game = null!;
    private int port;

    public ServerChoiceTests()
    {
        web["updateRes"] = """{"CurVersion":1,"NeedUpdate":false,"UpdateUrls":[]}""";
        web["permission"] = """{"CanLogin":true}""";
        web["loginex"] = "code";
    }

    public void Dispose()
    {
        game.Dispose();
        web.Dispose();
    }

    [Fact]
    public void ServersStandInGroupsOfTen()
    {
        Start((1, "Dawn", Open), (10, "Dusk", "1"), (11, "Noon", Open), (25, "Night", "0"));
        game.Click("changeBtn");
        Assert.Equal(["Recommended", "Android 001-010", "Android 011-020", "Android 021-030"], game.Texts.Where(static t => t.StartsWith('A') || t == "Recommended").Distinct());
        Assert.Equal(["001-Dawn", "011-Noon"], Servers);

        // Groups are clicked by an index that leaves out the recommended one: "0" holds 001-010
        // and "2" holds 021-030.
        game.Click("0");
        Assert.Equal(["001-Dawn", "010-Dusk"], Servers);
        game.Click("2");
        game.Click("serverBg");
        game.UntilText("025-Night");
        game.Click("enterBtn");
        game.UntilText("Server is under maintenance.");
        game.Click("okBtn");
        Assert.Contains("025-Night", game.Texts);
    }

    [Fact]
    public void AServerThatIsNotThereIsToldAndAnotherCanBeChosen()
    {
        Start((1, "Dawn", Open));
        game.Click("enterBtn");
        game.UntilText("The game server cannot be reached.");
        game.Click("okBtn");
        game.Runtime.Advance(1);
        Assert.Contains("001-Dawn", game.Texts);
        Assert.True(Global.needReconnect);
        Assert.Equal(1, SignIn.LastServer);
    }

    [Fact]
    public void AServerThatKeepsSilentIsGivenItsTime()
    {
        Start((1, "Dawn", Open));
        // Takes over the port that Start gave back. The system completes the connection, but
        // nobody accepts or answers it.
        using var silent = new TcpListener(IPAddress.Loopback, port);
        silent.Start();
        game.HasPromptAnswers = false;
        game.Click("enterBtn");
        // Twenty seconds of game time do not end the attempt, while 15.1 on the network's clock
        // do, so the wait is measured there.
        game.Runtime.Advance(20);
        Assert.Contains("Logging in...", game.Texts);
        game.Network.Advance(15.1);
        game.UntilText("The game server cannot be reached.");
    }

    [Theory]
    [InlineData("Google", """authLogin({"Platform":"Google","AuthType":"AT_Quorrel"})""")]
    [InlineData("Guest\r", "authLogin({\"Platform\":\"Guest\",\"AuthUrl\":\"*\",\"AuthType\":\"AT_Quorrel\"})")]
    [InlineData("Apple", null)]
    public void AChannelSignsInTheWayItDidTheLastTimeOnceARun(string last, string? call)
    {
        web["StartupConfig.json"] = """{"AuthType":"Quorrel"}""";
        web["svrlists"] = "servers";
        game = new HeadlessGame(web.Address, web.Address);
        Utils.WriteFile(Utils.GetDocumentPath() + "LastLoginState.txt", System.Text.Encoding.UTF8.GetBytes(last));
        if (call is not null)
        {
            // An attribute takes constants alone, so "*" holds the place of the server's address
            // until here. The "Guest\r" case shows that a trailing line end is dropped.
            game.Until(() => game.Host.Calls.Contains(call.Replace("*", web.Address)));
            game.UntilText("No answer yet. Please try again.");
        }

        // The host never answers, so the player chooses.
        game.UntilText("Facebook");
        game.Click("fbLogin");
        Assert.Equal("""authLogin({"Platform":"Facebook","AuthType":"AT_Quorrel"})""", game.Host.Calls[^1]);
        game.Runtime.Advance(1);
        GameUpdate.Instance.NtModule!._OnLogin("""{"Error":"The channel sleeps."}""");
        game.UntilText("The channel sleeps.");
        game.Click("okBtn");
        Assert.Contains("Facebook", game.Texts);
    }

    [Fact]
    public void WhenAllPlacesAreTakenThePlayerIsToldSo()
    {
        web["permission"] = """{"CanLogin":false}""";
        web["svrlists"] = "servers";
        game = new HeadlessGame(web.Address);
        game.UntilText("all places of this test are taken");
        game.Click("okBtn");
        Assert.True(game.Runtime.Single<GameProcess>().IsQuitting);
    }

    [Fact]
    public void AWebInterfaceThatIsSilentIsWaitedFor()
    {
        web["svrlists"] = "servers";
        web.Forget("permission");
        game = new HeadlessGame(web.Address);
        game.UntilText("No answer from the server. Trying again...");
        // The page comes back while the game runs; it has to ask again by itself.
        web["permission"] = """{"CanLogin":true}""";
        game.UntilText("Play now");
    }

    [Fact]
    public void NothingIsShownOfAnotherProgramThatHasTheAddress()
    {
        foreach (var page in (ReadOnlySpan<string>)["productname", "update", "permission", "svrlists"])
            web[page] = "<html>Sign in to the hotel</html>";
        game = new HeadlessGame(web.Address);
        game.UntilText("No answer from the server. Trying again...");
        Assert.DoesNotContain(game.Texts, static text => text.Contains("hotel"));
        Assert.Equal("Vesmar", Global.productName);
    }

    [Theory]
    [InlineData("quorrel_123_x", "123")]
    [InlineData("quorrel_", "")]
    [InlineData("ann_1", "ann_1")]
    public void TheAttributionServiceKnowsPlayersByTheirId(string account, string customer)
    {
        game = new HeadlessGame(web.Address);
        // The prefix goes and the id ends at the next underscore: "quorrel_123_x" gives "123".
        // Without the prefix the account is returned whole, underscore included.
        Assert.Equal(customer, SignIn.CustomerOf(account));
    }

    /// <summary>
    /// Picks texts such as "001-Dawn" by the dash in fourth place; the leading digit is required
    /// too, and the length test keeps the index in range.
    /// </summary>
    private IEnumerable<string> Servers => game.Texts.Where(static t => t.Length > 4 && t[3] == '-' && char.IsDigit(t[0]));

    private void Start(params (int Area, string Name, string State)[] servers)
    {
        // Port 0 lets the system choose a free one. The listener closes when Start returns, so a
        // later connection is refused unless the test listens itself.
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        port = ((IPEndPoint)free.LocalEndpoint).Port;
        web["svrlists"] = "servers\n" + string.Join('\n', servers.Select(s => $"{s.Area}\t{s.Name}\t127.0.0.1\t{port}\t\t{s.State}\t\t{s.Area}\t{s.Area}"));
        game = new HeadlessGame(web.Address, host: static () => new StandInHost());
        game.UntilText("Play now");
        game.Click("guestLogin");
        game.UntilText($"{servers[0].Area:000}-{servers[0].Name}");
    }
}
