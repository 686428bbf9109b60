/*
 * Signs in through NtModule and HttpLogin against a FakeWeb and checks the answers, the requests
 * that were made and what is left on the disk. Each test has its own runtime and data folder.
 * Answers come through the module's OnLogin event into the results list: Answer empties the list,
 * starts the request and advances the runtime until an entry is there. Login and QuickLogin are
 * built on it.
 */
using System.Text;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class AccountTests : IDisposable
{
    /// <summary>
    /// Holds characters that have a meaning in a query, and one outside ASCII, so that a missing or
    /// wrong encoding shows in the request.
    /// </summary>
    private const string Password = "p|%&=+ä";

    private readonly FakeWeb web = new();
    private readonly string folder = Directory.CreateTempSubdirectory("accounts").FullName;
    private readonly Runtime runtime;
    private readonly NtModule module;
    private readonly List<Json> results = [];

    public AccountTests()
    {
        runtime = TestTables.Begin(new RuntimeOptions { FailFast = true, DataFolder = folder });
        runtime.Provide<Host>(new RecordingHost { Answers = { ["infoAppID"] = "app", ["infoRegisterChannel"] = "channel" } });
        runtime.Provide(new ServiceKeys { AccountService = web.Address.TrimEnd('/') });
        module = new SceneObject("NtModule").Add<NtModule>();
        module.OnLogin += results.Add;
    }

    public void Dispose()
    {
        // The runtime keeps its data in the folder, so it ends before the folder is deleted.
        runtime.Dispose();
        web.Dispose();
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData("a-code", "a-code", "")]
    [InlineData("", "", "Failed")]
    [InlineData(null, "", "Failed")]
    public void TheGamesOwnAccountsAnswerWithACode(string? reply, string code, string error)
    {
        // For null no reply is set at all, and the result has to be the same "Failed" as for an
        // empty reply.
        if (reply is not null)
            web["loginex"] = reply;
        var result = Login("AT_Internal", web.Address);
        Assert.Equal((code, error, Password), (result["SessionID"].Text, result["Error"].Text, result["Password"].Text));
        // The space becomes %20 and the ä its two UTF-8 bytes, %C3%A4. Assert.Single also shows
        // that a failure is not followed by a second try.
        Assert.Equal("loginex?username=a%20b&password=p%7C%25%26%3D%2B%C3%A4", Assert.Single(web.Requests));
    }

    [Theory]
    [InlineData("a-code", "a-code")]
    [InlineData("", "Failed")]
    public void WhoeverAsksInEveryFrameGetsTheAnswerOnce(string reply, string expected)
    {
        web["loginex"] = reply;
        var answer = "";
        // Calls login again in each turn, as a caller in a frame loop does. Empty text means that
        // there is no answer yet, so a failure has to come as text too, or the wait runs into its
        // limit of 20 seconds.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            answer = HttpLogin.login(AuthType.AT_Internal, web.Address, "a b", Password);
            runtime.Advance();
            return answer.Length > 0;
        }, 20000));
        Assert.Equal(expected, answer);
        Assert.Single(web.Requests);
        // The answer is handed out once: the same call straight afterwards gives the empty text
        // again.
        Assert.Equal("", HttpLogin.login(AuthType.AT_Internal, web.Address, "a b", Password));
    }

    [Theory]
    [InlineData("http://example.org/")]
    [InlineData("")]
    public void PasswordsAreNotSentInTheOpen(string address) =>
        Assert.Equal("The connection to the accounts is not safe.", Login("AT_Internal", address)["Error"].Text);

    /// <summary>
    /// The status comes as a number in one row and as text in another, and both have to be
    /// understood. A reply that is no JSON gives "Failed", while no reply at all gives "Network
    /// error".
    /// </summary>
    [Theory]
    [InlineData("""{"status":1,"content":{"uid":5,"token":"t"}}""", "")]
    [InlineData("""{"status":"0","msg":"Unknown name"}""", "Unknown name")]
    [InlineData("<html>", "Failed")]
    [InlineData(null, "Network error")]
    public void TheDevelopersAccountsTellWhatIsWrong(string? reply, string error)
    {
        if (reply is not null)
            web["User/login"] = reply;
        var result = Login("AT_KestlinCN", "");
        Assert.Equal(error, result["Error"].Text);
        // After a success the session is Base64 of parts joined by colons: the uid and token of
        // the reply, the two answers of the host from the constructor and the identifier of the
        // machine, as in "kestlin:5:t:app:channel:" and so on. After an error it decodes to
        // nothing.
        Assert.Equal(
            error.Length > 0 ? "" : $"kestlin:5:t:app:channel:{runtime.Single<Machine>().Identifier}",
            Encoding.UTF8.GetString(Convert.FromBase64String(result["SessionID"].Text)));
    }

    [Fact]
    public void AGuestKeepsTheirAccountAndNobodyReadsItsPassword()
    {
        web["User/quickReg"] = Json.Object(("status", "1"), ("content", Json.Object(("uname", "guest1"), ("password", Password), ("uid", 9)))).ToString();
        web["User/login"] = """{"status":"1","content":{"uid":9,"token":"secret-token"}}""";
        // The first call registers the guest and signs in, the second only signs in with what was
        // kept. That makes three requests, with quickReg only at the beginning.
        Assert.Equal(("guest1", Password), QuickLogin());
        Assert.Equal(("guest1", Password), QuickLogin());
        Assert.Equal(["quickReg", "login", "login"], web.Requests.Select(static r => r.Split('/', '?')[1]));

        // Has the preferences written out first, as the search below sees only what is on the
        // disk.
        runtime.Single<Preferences>().Flush();
        // Looks for the first three characters only, so that a file is also caught where later
        // ones, such as the ä, are written in an escaped form.
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(static f => Path.GetFileName(f) != "credentials.json"))
            Assert.DoesNotContain("p|%", File.ReadAllText(file));
        // Elsewhere than on Windows the file must be open to its owner alone, for reading and
        // writing and nothing more.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(folder, "credentials.json")));
    }

    [Fact]
    public void WhatWasOnceKeptInTheOpenIsPutAway()
    {
        var preferences = runtime.Single<Preferences>();
        // The old entry holds name, password and uid, joined by bars. No reply is set for
        // quickReg, so the sign-in has to use this entry, and afterwards the same text must lie in
        // Credentials and be gone from Preferences.
        preferences.Set("QuickLogin", "old|word|3");
        web["User/login"] = """{"status":"1","content":{"uid":3,"token":"t"}}""";
        Assert.Equal(("old", "word"), QuickLogin());
        Assert.False(preferences.Has("QuickLogin"));
        Assert.Equal("old|word|3", runtime.Single<Credentials>().Find("QuickLogin"));
    }

    private Json Login(string type, string address) => Answer(() => module.login(
        Json.Object(("AuthType", type), ("AuthUrl", address), ("Username", "a b"), ("Password", Password)).ToString()));

    private (string, string) QuickLogin()
    {
        var result = Answer(() => module.quickLogin("""{"AuthType":"AT_Kestlin"}"""));
        return (result["Username"].Text, result["Password"].Text);
    }

    private Json Answer(Action ask)
    {
        // Without this, results of an earlier call would end the wait at once and spoil the count
        // in Assert.Single.
        results.Clear();
        ask();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            runtime.Advance();
            return results.Count > 0;
        }, 20000));
        return Assert.Single(results);
    }
}
