/*
 * Starts the game against a fake web server and checks how far the player gets with good, broken
 * or missing answers, with an outdated client and with newly installed windows. Each test sets the
 * server's answers first and then creates the game, mostly through Start, which also adds a plain
 * LoginUI to arrive at. Reaching that window means that nothing held the player up.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Game.Tests;

public sealed class StartUpTests : IDisposable
{
    private readonly FakeWeb web = new();
    /// <summary>
    /// Every test has to assign this, since Dispose uses it without a check.
    /// </summary>
    private HeadlessGame game = null!;

    public void Dispose()
    {
        game.Dispose();
        web.Dispose();
    }

    [Fact]
    public void TheGameStartsWithWhatTheWebInterfaceSays()
    {
        web["StartupConfig.json"] = """{"AuthType":"Quorrel","AuthMethod":"Samsung","BigPackage":true}""";
        web["productname"] = "Another Vesmar";
        web["update"] = """{"NeedUpdate":false,"CurVersion":10000}""";
        Start(web.Address);
        game.UntilOpen("LoginUI");

        Assert.Equal(("Another Vesmar", ClientCore.AuthType.AT_Quorrel, web.Address), (Global.productName, Global.authType, Global.webApiUrl));
        Assert.Empty(game.Texts);
        Assert.StartsWith("""appStartup({"ModuleType":"AT_Quorrel","UseAppStore":false,""", game.Host.Calls[0]);
        // The package name is put together from the settings above: ".Big" for BigPackage and
        // ".Samsung" for AuthMethod. What follows "t=" is left open.
        Assert.Contains(web.Requests, static r => r.StartsWith("update?ver=1.2.3&pn=.Big.Samsung&t=", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("{", "{")]
    [InlineData("""{"WebApiUrl":7}""", """{"NeedUpdate":true,"UpdateUrl":"","CurVersion":"x"}""")]
    public void NothingThatIsMissingOrBrokenKeepsThePlayerOut(string settings, string update)
    {
        web["StartupConfig.json"] = settings;
        web["update"] = update;
        Start(web.Address);
        game.UntilOpen("LoginUI");
        Assert.Equal(("Vesmar", ClientCore.AuthType.AT_Internal), (Global.productName, Global.authType));
    }

    /// <summary>Another program may hold the file.</summary>
    [Fact]
    public void WhoeverAcceptsGetsInAlsoWhereThatCannotBeKept()
    {
        game = new HeadlessGame(web.Address, web.Address, isFirstStart: true);
        game.AddTestWindows("LoginUI");
        // A folder with the name of the file makes writing that file fail, so the acceptance
        // cannot be stored.
        Directory.CreateDirectory(Utils.GetDocumentPath() + "TermsofService.txt");
        game.Click("accept");
        game.UntilOpen("LoginUI");
    }

    [Theory]
    [InlineData("10203", "1.2.3")]
    [InlineData("30100", "3.1.0")]
    [InlineData("\"soon\"", "")]
    public void AClientThatIsTooOldStopsAtANotice(string newest, string version)
    {
        // With two dollar signs only doubled braces insert a value. No quotes stand around it, so
        // the row with a text brings its own.
        web["update"] = $$"""{"NeedUpdate":true,"UpdateUrl":"https://example.org/new","CurVersion":{{newest}}}""";
        Start(web.Address);
        game.UntilText($"Version ({version}) is available. Press Accept to download the update.");
        game.Click("okBtn");
        Assert.Equal(["https://example.org/new"], game.Browser.Pages);
        Assert.Null(UIManager.Instance.getUI("LoginUI"));
    }

    /// <summary>The page that installs them is itself one of the older ones.</summary>
    [Fact]
    public void NewerWindowsAreSeenAsSoonAsTheyAreInstalled()
    {
        var windows = Pack("loginui.txt", "window LoginUI\n  TestWindow\n  text news \"News\"");
        web.Put("ui.pack", windows);
        web["update"] = """{"NeedUpdate":false,"CurVersion":10000}""";
        // Size and hash are taken from the very bytes that the server hands out, so the download
        // matches its description.
        web["updateRes"] = $$"""
            {"NeedUpdate":true,"CurVersion":7,"UpdateUrls":[
                {"Url":"{{web.Address}}ui.pack","Path":"ui.pack","Size":{{windows.Length}},"MD5":"{{Convert.ToHexStringLower(MD5.HashData(windows))}}"}]}
            """;
        // Start is not used here, because it would add a LoginUI of the test. The only text on
        // screen must be the one from the package.
        game = new HeadlessGame(web.Address, web.Address);
        game.UntilOpen("LoginUI");
        Assert.Equal(["News"], game.Texts);
    }

    private static byte[] Pack(string name, string text)
    {
        using var file = new MemoryStream();
        // Disposing the archive also closes the stream, but ToArray still works on a closed
        // MemoryStream. The entry is declared later and therefore closed first, as the archive
        // needs.
        using (var package = new ZipArchive(file, ZipArchiveMode.Create))
        {
            using var entry = package.CreateEntry(name).Open();
            entry.Write(Encoding.UTF8.GetBytes(text));
        }

        return file.ToArray();
    }

    private void Start(string webApiUrl)
    {
        game = new HeadlessGame(webApiUrl, web.Address);
        game.AddTestWindows("LoginUI");
    }
}
