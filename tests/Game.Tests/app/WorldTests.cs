/*
 * Tests the client and the web address of a world that the test itself begins. A headless game
 * enters as a player, and a plain HTTP client sends requests with the headers a browser adds for
 * pages of other sites. The last test needs no world: it compares how client and world strip
 * markup from a name.
 */
using System.Net;
using World;

namespace Game.Tests;

public sealed class WorldTests
{
    [Fact]
    public void APlayerWalksFromTheFirstSceneIntoTheWorld()
    {
        using var world = TestWorld.Begin();
        // Declared after the world and so disposed before it: the client leaves while its world
        // still stands.
        using var game = new HeadlessGame(world);
        game.AddTestWindows("LoginUI");
        game.Enter("Ann");
        Assert.Equal(("Ann", 5), (Global.player!.Name, Global.player.Level));
        Assert.Equal(5, SystemsOnOff.Instance.PlayerLevelOnEnterGame);
        Assert.Contains(ClientCore.GameFeature.GF_Ranking, Global.features);
    }

    [Theory]
    [InlineData("Origin", "http://example.org")]
    [InlineData("Sec-Fetch-Site", "cross-site")]
    [InlineData("Sec-Fetch-Site", "same-site")]
    public async Task APageInTheBrowserBringsNothingAboutInTheWorld(string header, string value)
    {
        using var world = TestWorld.Begin(obeys: true);
        using HttpClient visitor = new(), page = new() { DefaultRequestHeaders = { { header, value } } };
        var address = world.WebAddress;
        Assert.Equal(HttpStatusCode.Forbidden, (await page.GetAsync($"{address}loginex?username=ann&password=x")).StatusCode);
        Assert.Equal(HttpStatusCode.Forbidden, (await page.PostAsync($"{address}debug?c=help", null)).StatusCode);
        // The status alone wouldn't show that the refused login had no effect, so the accounts are
        // counted too.
        Assert.Equal(0, await world.Ask(static w => w.Accounts.NumberOf("ann")));
        // The same request without the header is answered, so the refusals above come from the
        // header and not from the address or command.
        Assert.Contains("next-day", await (await visitor.PostAsync($"{address}debug?c=help", null)).Content.ReadAsStringAsync());
    }

    /// <summary>The client has a way to write words that players chose, which the world can't know.</summary>
    [Fact]
    public void NamesReadTheSameInLettersAsElsewhere() => Assert.Equal(Engine.Label.Plain("<size=99><b>Wow"), Letters.Plain("<size=99><b>Wow"));
}
