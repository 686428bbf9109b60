/*
 * Checks the layout of the server news and what a player gets when no browser is there. Articles
 * are given to the window as JSON and their positions are measured. For the browser, a
 * RecordingBrowser marked as missing is put into the runtime before PublisherPages opens a page.
 */
using Engine;

namespace Game.Tests;

/// <summary>The news of the server.</summary>
public sealed class NewsWindowTests : IDisposable
{
    private readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void EachArticleLiesBelowTheOneBefore()
    {
        var window = stage.Open<UGUI_SystemNoticeUI>("SystemNoticeUI");
        window.OnGetServerInfo(Json.Object(("Articles", Json.Array([.. Enumerable.Range(1, 3).Select(static i => Json.Object(("Title", $"Article {i}"), ("Content", $"Words {i}")))]))));
        var articles = window.Object.GetInChildren<UGUI_SystemNoticeElementUI>().ToArray();
        // Closed articles lie 235 apart, from -117 to -352 to -587.
        Assert.Equal([-117, -352, -587], Places());

        window.Run(window.OpenOneNode(articles[1]));
        stage.Runtime.Advance(0.1);
        var words = articles[1].GetDescTextHeight();
        // Opening the second moves only the third, by the height of its words. The container grows
        // by the same amount from 705, three times 235.
        Assert.Equal([-117, -352, -587 - words], Places());
        Assert.Equal(705 + words, articles[0].Object.Parent!.Get<Rect>()!.Height);
        Assert.Contains("Words 2", stage.Texts);

        IEnumerable<float> Places() => articles.Select(static a => a.Object.LocalPosition.Y);
    }

    [Fact]
    public void WithoutABrowserThePlayerIsToldWhereToRead()
    {
        stage.Runtime.Provide<Browser>(new RecordingBrowser { IsMissing = true });
        PublisherPages.Open("https://example.org/terms");
        Assert.Contains("https://example.org/terms", stage.Texts);
    }

    [Fact]
    public void WithoutABrowserTheGamesOwnPagesAreReadHere()
    {
        using FakeWeb web = new();
        web["popup/service/undefined"] = "Play fair.";
        Global.webApiUrl = web.Address;
        stage.Runtime.Provide<Browser>(new RecordingBrowser { IsMissing = true });
        PublisherPages.Open(PublisherPages.TermsOfService);
        // The page comes over HTTP in real time, so the stage is advanced again and again until
        // the text is there or 20 seconds are over.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                stage.Runtime.Advance();
                return stage.Texts.Contains("Play fair.");
            },
            TimeSpan.FromSeconds(20)));
    }
}
