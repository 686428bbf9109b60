/*
 * Checks which patch scripts a starting game runs, and that it carries on without one that is
 * refused or fails. A test signs a script, writes it to the data folder and then starts either a
 * whole headless game or, through Start, the GameUpdate root alone. The file and the public key
 * must be in place before the startup, which reads them. Results show in Global and in the log
 * lines written since the test's mark.
 */
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Game.Tests;

/// <summary>The signed script that a starting game runs.</summary>
public sealed class PatchScriptTests : IDisposable
{
    /// <summary>
    /// Both functions leave a trace that a test can see: install changes what a method returns,
    /// remove prints a line to the log.
    /// </summary>
    private const string Script = """
        function Patch.install()
            Patch.replace(Global, "getFinalPackageName", function() return "patched" end)
        end

        function Patch.remove()
            print("a test's patches are gone")
        end
        """;

    /// <summary>
    /// Static, as xUnit makes an instance per case and generating 3072 bits each time would be
    /// slow.
    /// </summary>
    private static readonly RSACryptoServiceProvider key = new(3072);
    /// <summary>
    /// Taken before anything runs, so that the assertions don't meet lines of earlier tests.
    /// </summary>
    private readonly int log = LogBook.Mark();
    private Runtime? runtime;

    /// <summary>
    /// False leaves the private half out; the game gets just what it needs to verify.
    /// </summary>
    private static string PublicKey => Convert.ToBase64String(key.ExportCspBlob(false));

    public void Dispose() => runtime?.Dispose();

    [Fact]
    public void ASignedScriptChangesTheRunningGameUntilItEnds()
    {
        // Both end with this block, the game first. The log is read after it, because Patch.remove
        // runs when the game ends.
        using (var web = new FakeWeb())
        using (var game = new PatchedGame(web.Address, PublicKey))
        {
            game.Add("LoginUI", "window LoginUI\n  TestWindow");
            game.Runtime.Single<DataFolder>().Write(GameUpdate.PatchFile, Sign(Script, key));
            // The file alone changes nothing; the method is patched once the game has started.
            Assert.Equal("", Global.getFinalPackageName());
            game.UntilOpen("LoginUI");
            Assert.Equal("patched", Global.getFinalPackageName());
        }

        Assert.Contains(LogBook.Since(log), static l => l == "a test's patches are gone");
    }

    [Theory]
    [InlineData("altered", "signature")]
    [InlineData("signed by another", "signature")]
    [InlineData("too short", "signature")]
    [InlineData("without a key", "signature")]
    [InlineData("no Base64", "Base-64")]
    public void AnyOtherScriptChangesNothing(string what, string reason)
    {
        using var other = new RSACryptoServiceProvider(3072);
        var signed = Convert.FromBase64String(Sign(Script, key));
        // The signature takes the first 384 bytes, so the 20th byte from the end lies in the
        // script, which then no longer matches it. The 127 bytes of "too short" don't even hold a
        // signature.
        signed[^20] ^= 1;
        Start(what switch
        {
            "altered" => Convert.ToBase64String(signed),
            "signed by another" => Sign(Script, other),
            "too short" => Convert.ToBase64String(signed[..127]),
            "no Base64" => Script,
            _ => Sign(Script, key),
        }, what == "without a key" ? "" : PublicKey);
        Assert.Equal("", Global.getFinalPackageName());
        Assert.Null(Global.luaUnFix);
        Assert.Contains(LogBook.Since(log), l => l.Contains("patch script") && l.Contains(reason));
    }

    [Theory]
    [InlineData("function Patch.install() Global.version = 'begun' error('no more') end function Patch.remove() end", "line 1: no more")]
    [InlineData("function Patch.install() Global.version = 'begun' end", "Patch.remove")]
    [InlineData("Global.version = 'begun'", "Patch.install")]
    public void AScriptThatFailsIsToldAndTheGameGoesOn(string script, string reason)
    {
        Start(Sign(script, key), PublicKey);
        // What a script did before it failed isn't undone: the version stays "begun" whether
        // install threw, Patch.remove was missing or Patch.install was.
        Assert.Equal("begun", Global.version);
        Assert.Null(Global.luaUnFix);
        Assert.Contains(LogBook.Since(log), l => l.Contains("The patch script failed") && l.Contains(reason));
        runtime!.Advance();
    }

    [Theory]
    [InlineData(null, 0)]
    [InlineData("2|1.2.0", 2)]
    [InlineData("2|1.1.0", 0)]
    [InlineData("2|1.2.0\n", 0)]
    [InlineData("2|1.2.0|", 0)]
    [InlineData("two|1.2.0", 0)]
    public void PatchesCountForTheVersionThatTheyWereInstalledFor(string? file, int level)
    {
        Start(null, "");
        Global.version = "1.2.0";
        if (file is not null)
            runtime!.Single<DataFolder>().Write("Documents/PatchVersion.txt", file);
        // Finds the highest level from 0 to 4 that checkPatch accepts. Last throws if there is
        // none, so level 0 has to pass even without a file. A trailing line break or separator, or
        // a level that is no number, makes the file count for nothing.
        Assert.Equal(level, Enumerable.Range(0, 5).Last(GameUpdate.Instance.checkPatch));
    }

    private static string Sign(string script, RSACryptoServiceProvider key)
    {
        var bytes = Encoding.UTF8.GetBytes(script);
        // The layout is the signature, then the UTF-8 bytes of the script, all in one Base64 text.
        return Convert.ToBase64String([.. key.SignData(bytes, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1), .. bytes]);
    }

    private void Start(string? file, string publicKey)
    {
        runtime = TestTables.Begin(new RuntimeOptions { FailFast = true });
        // Key and file come before Startup, which looks for both.
        runtime.Provide(new LaunchSettings { PatchKey = publicKey });
        if (file is not null)
            runtime.Single<DataFolder>().Write(GameUpdate.PatchFile, file);
        GameUpdate.Instance.Startup();
    }

    private sealed class PatchedGame(string webApiUrl, string patchKey)
        : HeadlessGame(_ => Launch.Begin(new LaunchSettings { ContentFolder = ContentFiles.Built, WebApiUrl = webApiUrl, PatchKey = patchKey }));
}
