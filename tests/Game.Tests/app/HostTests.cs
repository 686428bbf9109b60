/*
 * Checks how NtModule turns the texts it is sent into events, and what it does by itself on a
 * computer. The constructor lets events write a line each into heard, which the tests compare with
 * what they expect. xUnit makes a new instance for each case, so stage and list start fresh, and
 * Dispose ends the stage.
 */
using Engine;

namespace Game.Tests;

/// <summary>What the program around the game does and answers.</summary>
public sealed class HostTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly List<string> heard = [];
    private readonly NtModule module;

    public HostTests()
    {
        stage.Runtime.Provide<Host>(new StandInHost());
        module = new SceneObject("NtModule").Add<NtModule>();
        module.OnInvite += (ok, num, ids) => heard.Add($"invite {ok} {num} {string.Join('+', ids)}");
        module.OnPurchased += product => heard.Add($"purchased {product}");
        module.OnNeedQuit += processed => heard.Add($"quit {processed}");
        module.OnLogout += result => heard.Add($"logout [{result["SessionID"].Text}]");
        module.OnShareLink += ok => heard.Add($"share {ok}");
        module.OnBuyProduct += _ => heard.Add("bought");
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// An empty Error means success, and Num may be a text or a number: both give 3. Missing
    /// UserIds become an empty list, an empty text for _OnNeedQuit gives False, and an empty
    /// _OnBuyProduct raises no event.
    /// </summary>
    [Theory]
    [InlineData("_OnInvite", """{"Error":"","Num":"3","UserIds":["a","b"]}""", "invite True 3 a+b")]
    [InlineData("_OnInvite", """{"Error":"no","Num":3}""", "invite False 3 ")]
    [InlineData("_OnPurchased", """{"ProductID":1001}""", "purchased 1001")]
    [InlineData("_OnNeedQuit", "", "quit False")]
    [InlineData("_OnNeedQuit", "yes", "quit True")]
    [InlineData("_OnLogout", "", "logout []")]
    [InlineData("_OnBuyProduct", "", null)]
    public void AnswersAreTextsWithMeaning(string operation, string text, string? expected)
    {
        module.Object.Send(operation, text);
        Assert.Equal(expected is null ? [] : [expected], heard);
    }

    [Fact]
    public void AComputerDoesWhatItCan()
    {
        module.showExit();
        module.shareLink("Vesmar", "Come along", "https://example.org", "");
        module.getProductInfo("""{"data":[{"ProductID":"gems1"}]}""");
        // Answers come with the next frame and not within the call, so nothing is heard yet.
        Assert.Empty(heard);
        stage.Runtime.Advance();
        Assert.Equal(["quit False", "share True"], heard);
        Assert.Equal(("Vesmar\nCome along\nhttps://example.org", "gems1"), (stage.Runtime.Single<Clipboard>().Text, module.Products![0]["ProductID"].Text));
        Assert.False(module.buyProduct("gems1", "serial", 0));
    }

    [Fact]
    public void AGuestWhoCanNotBeRememberedReadsWhy()
    {
        var folder = stage.Runtime.Single<DataFolder>().Root;
        Directory.Delete(folder, recursive: true);
        // A file in place of the data folder makes writing below it fail.
        File.WriteAllText(folder, "");
        module.OnLogin += result => heard.Add(result["Error"].Text);
        module.quickLogin("{}");
        stage.Runtime.Advance();
        // Removed before the check, so that a failed check leaves no file behind.
        File.Delete(folder);
        Assert.Contains("could not be saved", Assert.Single(heard), StringComparison.Ordinal);
    }

    [Fact]
    public void PicturesOfTheScreenAreWrittenOrTheFailureIsTold()
    {
        var capture = new Capture();
        stage.Runtime.Provide<ScreenCapture>(capture);
        var file = stage.Runtime.Single<DataFolder>().PathOf("shot/a.png");
        // The order matters: the second path takes the file written by the first for a folder,
        // which must fail. The third has no picture to write.
        foreach (var (path, image) in new (string, byte[]?)[] { (file, [1, 2]), (file + "/b.png", [1]), (file, null) })
        {
            capture.Image = image;
            module.saveScreenImage(path, (ok, _) => heard.Add($"{ok}"));
        }

        Assert.Equal(["True", "False", "False"], heard);
        // The capture without a picture named this same file and must leave the earlier bytes
        // alone.
        Assert.Equal([1, 2], File.ReadAllBytes(file));
    }

    private sealed class Capture : ScreenCapture
    {
        public byte[]? Image;

        public override void Take(Action<byte[]?> taken) => taken(Image);
    }
}
