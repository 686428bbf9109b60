/*
 * Plays the slot machine from the choice of the big reward to the claim, and compares the reels
 * with the world. The base class moves on to a day when the game runs and opens the window, so the
 * tests begin by waiting for its first text. Results and offers are kept by the world, which is
 * why they must outlast a new request or a reopened window.
 */
namespace Game.Tests;

/// <summary>The slot machine, against the world.</summary>
public sealed class SlotsWindowTests() : FairWindowTests<World.Slots>("SlotMachineUI")
{
    [Fact]
    public void AResultCanBeChangedAndStaysUntilItIsClaimed()
    {
        // Whoever has chosen nothing chooses first.
        game.UntilText("Free Attempts: 1");
        game.Click("rock");
        game.UntilText("Take this one");
        game.Click("confirm");
        game.Until(() => Window.mBigReward.Object.IsActive && !Window.mSelectPage.IsActive);

        // With a reward chosen, the same button now starts the reels, and the result stays hidden
        // while they turn.
        game.Click("rock");
        game.Until(() => Window.IsBusy);
        Assert.False(Window.mRewardPage.IsActive);

        // A chest that can't be opened doesn't stop the reels.
        game.Until(() => !Window.mRockPage.IsActive);
        Window.onDoActivityAction(61, """{"Error":1,"ErrorMsg":"Rock more often to open this."}""");
        Assert.True(Window.IsBusy);

        // The purse tells what was won only when the reels stand.
        Global.player!.Gold = 7654;
        // Reports the new gold by hand while the reels turn. The text must wait, as it would give
        // the result away.
        Window.Object.GetInChildren<UGUI_UpPartResource>().First().onNotifyModified(ClientCore.ModifiedAttributeType.MAT_Gold, 1, 7654);
        Assert.DoesNotContain("7,654", game.Texts);
        game.Until(() => Window.mRewardPage.IsActive && !Window.IsBusy);
        game.Runtime.Advance(0.1);
        Assert.Contains("7,654", game.Texts);
        // Both sides are written as picture paths in reel order, so a wrong symbol or a wrong
        // place shows up.
        Assert.Equal(Reels, Ask(static me => string.Join(' ', me.State.Fair.Slots.Reels.Select(static symbol => $"Icon/{symbol}"))));

        // The first change runs without a question, and the second one asks for 30 diamonds.
        // Cancelling leaves the result unclaimed for the steps below.
        game.Click("change");
        game.Until(() => Window.IsBusy);
        game.Until(() => !Window.IsBusy);
        game.Click("change");
        game.UntilText("Do you want to use 30 diamonds to change?");
        game.Click("cancelBtn");

        // The window is closed and opened again, and the unclaimed result must come back at once
        // as the reward page.
        UIManager.Instance.CloseUI("SlotMachineUI");
        UIManager.Instance.OpenUIAsync("SlotMachineUI");
        game.Until(() => Window.mRewardPage.IsActive);
        game.Click("claim");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        game.Until(() => Window.mRockPage.IsActive && !Window.mBigReward.Object.IsActive);
    }

    [Fact]
    public void TheMarkedOfferStaysMarkedUntilThereAreOthers()
    {
        Tell("grant 1,100");
        game.UntilText("Free Attempts: 1");
        game.Click("rock");
        game.UntilText("Take this one");
        Window.onSelectReward(Offers.Last());
        // Loads the activity again with the same offers, which must not move the mark from place
        // 2.
        GameUpdate.Instance.Client!.getActivityInfo(61);
        game.Runtime.Advance(0.2);
        Assert.Equal([2], Marked);

        game.Click("refresh");
        game.UntilText("Do you want to use 20 diamonds to refresh?");
        game.Click("okBtn");
        // New offers do reset the mark, and it goes back to place 0.
        game.Until(static () => !Marked.Contains(2));
        Assert.Equal([0], Marked);
    }

    private static IEnumerable<SlotOffer> Offers => Window.mSelectGrid.Object.GetInChildren<SlotOffer>();

    private static IEnumerable<int> Marked => Offers.Where(static offer => offer.mSelectObject.IsSwitchedOn).Select(static offer => offer.Place);

    /// <summary>
    /// Takes the picture at index 1 of each reel as the one that counts for the result.
    /// </summary>
    private static string Reels => string.Join(' ', Window.mImgItems.Select(static reel => reel.imgs[1].ShownPicture?.Path));

    private static UGUI_SlotMachineUI Window => UIManager.Instance.getUI<UGUI_SlotMachineUI>("SlotMachineUI")!;
}
