/*
 * Checks which addresses Browser.Open hands on to Show: web pages reach it once, whereas file,
 * path and script addresses must give false without a call.
 */
namespace Engine.Tests;

public sealed class BrowserTests
{
    [Theory]
    [InlineData("https://example.com/page?a=1&b=2", true)]
    [InlineData("HTTP://example.com", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/xterm", false)]
    [InlineData("javascript:alert(1)", false)]
    public void OpensNothingButPagesOfTheWeb(string address, bool isOpened)
    {
        var browser = new Recorder();
        Assert.Equal((isOpened, isOpened ? 1 : 0), (browser.Open(address), browser.Shown));
    }

    private sealed class Recorder : Browser
    {
        public int Shown { get; private set; }

        /// <summary>
        /// The count is above zero after the first call, so this reports success.
        /// </summary>
        protected override bool Show(Uri page) => ++Shown > 0;
    }
}
