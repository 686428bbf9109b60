/*
 * Sends notices and purchase messages through Message.Instance, moves the stage's clock on and
 * compares the texts then on the screen. Nothing waits in real time, since Advance passes the
 * seconds. xUnit builds the class anew for each case, so each begins with its own stage.
 */
namespace Game.Tests;

public sealed class NoticeTests : IDisposable
{
    private readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ANoticeReplacesTheOneBeforeAndGoesByItself()
    {
        Message.Instance.sendNotice("Too quick!");
        stage.Runtime.Advance(2);
        Message.Instance.sendNotice("Not enough gold.");
        stage.Runtime.Advance(1);
        Assert.Equal(["Not enough gold."], stage.Texts);
        // The second notice was still there after 1 second and must be gone after 3.
        stage.Runtime.Advance(2);
        Assert.Empty(stage.Texts);
    }

    [Fact]
    public void AWindowThatIsNotBuiltYetSaysSo()
    {
        stage.Remove("WorshipUI");
        UIManager.Instance.OpenUIAsync("WorshipUI");
        stage.Runtime.Advance(0.5);
        Assert.Equal(["Not open yet."], stage.Texts);
    }

    [Theory]
    [InlineData(1, 1, "Critical!", "+5,000")]
    [InlineData(10, 0, "Bought gold 10 times", "+5,000")]
    [InlineData(10, 2, "Bought gold 10 times, including 2 Crit", "+5,000")]
    public void BoughtGoldStaysUntilItIsClicked(int count, int criticalCount, string line, string number)
    {
        Message.Instance.sendBuyGoldNotice(count, 5000, criticalCount);
        // Five seconds outlast a plain notice, so what still stands here can only go by the click.
        stage.Runtime.Advance(5);
        Assert.Equal(["Purchased!", line, number], stage.Texts);
        stage.Click(0, 0);
        Assert.Empty(stage.Texts);
    }

    [Fact]
    public void ACriticalPurchaseFlashesForASecond()
    {
        Message.Instance.sendGoldCriticalNotice(3);
        stage.Runtime.Advance(0.9);
        Assert.Contains("3", stage.Texts);
        stage.Runtime.Advance(0.2);
        Assert.Empty(stage.Texts);
    }
}
