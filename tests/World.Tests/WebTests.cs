/*
 * Checks the answers of the world's web interface: the server list, JSON pages, posted commands,
 * ladders and payment notices. The tests call Answer directly and read the text or status that it
 * returns, without a web request in between. Where a page depends on a player, a client signs in
 * through run first, and Until keeps world and client working while an answer is on its way. xUnit
 * makes a new instance for each test case, so no world is shared between them.
 */
using System.Text;
using System.Text.Json;
using ClientCore;

namespace World.Tests;

public sealed class WebTests : IDisposable
{
    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void TheServerListLeadsToTheGameServer()
    {
        var lines = run.Web.Answer("/svrlists?rand=0.5&ver=1.0.0&platform=13&pn=vesmar").Text.Split('\n');
        Assert.Equal(2, lines.Length);
        var server = lines[1].Split('\t');
        Assert.Equal(("127.0.0.1", $"{run.World.Port}", 9), (server[2], server[3], server.Length));
    }

    [Theory]
    [InlineData("update?ver=1", "NeedUpdate")]
    [InlineData("updateRes?ver=1", "UpdateUrls")]
    [InlineData("updatePatch?ver=1", "UpdateUrls")]
    [InlineData("annouce?svrid=-1", "Articles")]
    [InlineData("annouce?svrid=-2", "Articles")]
    [InlineData("permission?u=me", "CanLogin")]
    [InlineData("check_player_created?acc=me", "Servers")]
    [InlineData("check_player_created?acc=me", "Player")]
    [InlineData("ranks?t=2&k=x", "ranks")]
    public void PagesHaveWhatTheClientReads(string address, string member) =>
        Assert.True(JsonDocument.Parse(run.Web.Answer(address).Text).RootElement.TryGetProperty(member, out _));

    /// <summary>A client that counts more takes itself for one that isn't out yet.</summary>
    [Fact]
    public void TheNewestVersionIsThatOfThisProgram()
    {
        // The version is packed into one number with two digits for each of the lower parts: 10203
        // gives 10203 / 10000 = 1, 102 % 100 = 2 and 10203 % 100 = 3, thus 1.2.3.0.
        var newest = JsonDocument.Parse(run.Web.Answer("update?ver=1").Text).RootElement.GetProperty("CurVersion").GetInt32();
        Assert.Equal(typeof(WebInterface).Assembly.GetName().Version, new Version(newest / 10000, newest / 100 % 100, newest % 100, 0));
    }

    [Fact]
    public void OnlyWhatIsPostedToAWorldThatObeysIsDone()
    {
        run.SignIn();
        // Without a second argument nothing is posted, so even the world that obeys answers 404.
        // The next line posts, but to an interface whose Obeys was not set. The player must
        // survive both.
        Assert.Equal(404, run.Web.Answer("debug?c=reset").Status);
        Assert.Equal(404, new WebInterface(run.World).Answer("debug?c=reset", "").Status);
        Assert.True(run.World.HasPlayer("me"));
        Assert.Equal("ok", run.Web.Answer("debug?c=reset", "").Text);
        Assert.False(run.World.HasPlayer("me"));
    }

    [Fact]
    public void EveryLevelBringsSomething() =>
        Assert.All(Enumerable.Range(2, 99), level => Assert.InRange(run.Web.Answer($"lvlup?l={level}").Text.Split('\n').Count(line => line.Split('|').Length == 4), 2, 4));

    [Fact]
    public void LaddersCountThePlayer()
    {
        run.SignIn();
        run.World.Commands.Run("level 100");
        var uuid = run.World.ResidentOf("me").State.Player.UUID;
        var page = JsonDocument.Parse(run.Web.Answer($"ranks?t=0&k={uuid}").Text).RootElement;
        // The rank counts from 1, while the rows of the page count from 0.
        Assert.Equal((1, uuid), (page.GetProperty("selfRank").GetProperty("rank").GetInt32(), page.GetProperty("ranks")[0].GetProperty("u").GetString()));
        Assert.Contains(page.GetProperty("ranks").EnumerateArray(), row => row.GetProperty("u").GetString()!.StartsWith("Robot_"));
    }

    [Fact]
    public void AnOrderIsDeliveredOnce()
    {
        var client = run.SignIn();
        string? serial = null;
        // Both handlers must be there before the answers arrive, which happens while Until runs.
        client.OnIAPGetOrderSerial += (_, order) => serial = order;
        List<int> paid = [];
        client.OnIAPPayForProduct += (_, _, _, gems) => paid.Add(gems);
        client.iapGetOrderSerial((int)PayType.PT_Internal, "vesmar.gems.60");
        run.Until(() => serial is not null);

        var data = Convert.ToBase64String(Encoding.UTF8.GetBytes(JsonSerializer.Serialize(new { OrderSerial = serial, ProductID = "vesmar.gems.60" })));
        Assert.Equal("unreadable", run.Web.Answer("paynotify/0/?data=???").Text);
        Assert.Equal("ok", run.Web.Answer($"paynotify/0/?data={data}").Text);
        Assert.Equal("ok", run.Web.Answer($"paynotify/0/?data={data}").Text);
        run.Until(() => paid.Count > 0);
        // The same notice came twice and was answered "ok" twice, but only one delivery of 120 is
        // told. The total of 620 is 500 from before plus 120; a second delivery would make it 740.
        Assert.Equal([120], paid);
        Assert.Equal(620, run.World.ResidentOf("me").State.Player.Gems);
    }
}
