/*
 * Runs a ResourceUpdater against a fake web server and checks the files on disk, the requests made
 * and the trouble it tells. A test puts contents on the server with Add, lists them with Offer,
 * starts a run with Begin and steps the runtime in Until until a stage or message shows; Update
 * does the last two in one call. A run makes its own updater, so what carries over between runs is
 * the documents folder, the server's pages and the routines of GameUpdate.Instance.
 */
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Game.Tests;

public sealed class ResourceUpdaterTests : IDisposable
{
    private readonly FakeWeb web = new();
    private readonly GameStage stage = new();
    private readonly string documents = Utils.GetDocumentPath();
    private ResourceUpdater updater = null!;

    public ResourceUpdaterTests()
    {
        (Global.webApiUrl, Global.version) = (web.Address, "1.2.3");
        Add("one", "first");
        Add("two", "second");
    }

    private string Raw => documents + "Raw/";

    public void Dispose()
    {
        stage.Dispose();
        web.Dispose();
    }

    [Fact]
    public void WhatIsMissingIsFetchedOnceAndPutInItsPlace()
    {
        Offer(File("maps/one", "first"), File("two", "second"));
        Update();
        // 7 is the CurVersion that Offer publishes and 1.2.3 the Global.version set in the
        // constructor; the file joins them with a bar.
        Assert.Equal(("first", "second", "7|1.2.3"), (Read(Raw + "maps/one"), Read(Raw + "two"), Read(documents + "ResVersion.txt")));
        Assert.False(System.IO.File.Exists(documents + "tmp/downloadedlist.txt"));

        web.Requests.Clear();
        Update();
        // Offer still says NeedUpdate and lists both files, yet the lone request is the query
        // itself: files already in place are not fetched again.
        Assert.StartsWith("updateRes?ver=1.2.3&resver=7&", Assert.Single(web.Requests));
    }

    [Fact]
    public void AnAlteredFileIsNeverInstalled()
    {
        Add("two", "altered");
        Offer(File("two", "second"));
        Begin();
        Until(() => updater.Trouble == "A part arrived damaged. It is fetched again...");
        Assert.False(System.IO.File.Exists(Raw + "two"));

        Add("two", "second");
        Until(() => updater.Stage == UpdateStage.Finished);
        Assert.Equal(("second", ""), (Read(Raw + "two"), updater.Trouble));
    }

    [Fact]
    public void AnInterruptedDownloadGoesOnWhereItWas()
    {
        Offer(File("one", "first"), File("two", "second"));
        web.Forget("two");
        Begin();
        Until(() => updater.Trouble.Length > 0);

        // The next start. Of what the list names, only what is really there counts.
        Add("two", "second");
        web.Requests.Clear();
        Update();
        Assert.Equal(["updateRes", "two"], web.Requests.Select(static r => r.Split('?')[0]));

        System.IO.File.Delete(Raw + "one");
        // The list claims a file that was just deleted, so going by it alone would leave "one"
        // missing.
        Write(documents + "tmp/downloadedlist.txt", "one\t7\tu\tm\t5\r\n");
        Update();
        Assert.Equal("first", Read(Raw + "one"));
    }

    [Theory]
    [InlineData("../ResVersion.txt")]
    [InlineData("/tmp/outside")]
    [InlineData("maps/../../world.json")]
    [InlineData("downloadedlist.txt")]
    [InlineData("")]
    public void APathThatLeadsElsewhereIsRefused(string path)
    {
        // The address is given apart from the path. Otherwise a fetch would ask for the path's
        // last segment, and looking for "one" among the requests would prove nothing.
        Offer(File(path, "first", "one"), File("two", "second"));
        Update();
        Assert.Equal("second", Read(Raw + "two"));
        Assert.DoesNotContain(web.Requests, static r => r == "one");
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData("busy", false)]
    [InlineData("""{"UpdateUrls":[]}""", true)]
    public void APatchCountsOnceItWasThere(string? answer, bool counts)
    {
        if (answer is not null)
            web["updatePatch"] = answer;
        updater = new ResourceUpdater(stage.Runtime.Single<Web>(), documents);
        GameUpdate.Instance.Run(updater.checkPatch(2));
        Until(() => updater.Stage == UpdateStage.Finished);
        Assert.Equal(counts, GameUpdate.Instance.checkPatch(2));
    }

    [Fact]
    public void ClosedServersAreToldAndWaitedFor()
    {
        var address = Global.webApiUrl;
        // The running updater has to read this address anew on later tries, because no second
        // Begin follows when it is put back.
        Global.webApiUrl = "http://127.0.0.1:1/";
        Begin();
        Until(() => updater.IsMaintained);
        Global.webApiUrl = address;
        Offer();
        Until(() => updater.Stage == UpdateStage.Finished);
        Assert.False(updater.IsMaintained);
    }

    private static string Read(string file) => System.IO.File.ReadAllText(file);

    private static void Write(string file, string text) => Utils.WriteFile(file, Encoding.UTF8.GetBytes(text));

    private void Add(string name, string content) => web[name] = content;

    /// <summary>
    /// Size counts characters while MD5 is taken over UTF-8 bytes, so contents must stay ASCII for
    /// the two to agree.
    /// </summary>
    private Json File(string path, string content, string? name = null) => Json.Object(
        ("Url", web.Address + (name ?? Path.GetFileName(path))), ("Path", path), ("Size", content.Length),
        ("MD5", Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(content)))));

    private void Offer(params Json[] files) =>
        web["updateRes"] = Json.Object(("CurVersion", 7), ("NeedUpdate", true), ("UpdateUrls", Json.Array(files))).ToString();

    private void Begin()
    {
        updater = new ResourceUpdater(stage.Runtime.Single<Web>(), documents);
        // An interrupted run may still be retrying; without this it would go on beside the new
        // updater in the same folder.
        GameUpdate.Instance.StopRoutines();
        GameUpdate.Instance.Run(updater.checkUpdate());
    }

    private void Update()
    {
        Begin();
        Until(() => updater.Stage == UpdateStage.Finished);
    }

    private void Until(Func<bool> condition)
    {
        // Sleeping gives replies real time to arrive. The condition is asked again after the loop,
        // so it must bear repeated calls.
        for (var i = 0; i < 5000 && !condition(); i++)
        {
            stage.Runtime.Advance();
            Thread.Sleep(1);
        }

        Assert.True(condition());
    }
}
