/*
 * Uses the activity centre as a player would, with a test world that answers: codes are redeemed,
 * a fund is bought and claimed, and spending in the store is counted. The tests wait for texts and
 * windows, since the world answers later, and ask the world itself where Diamonds have to be
 * right.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>The activity centre and the growth funds, against the world.</summary>
public sealed class CentreWindowTests : WindowTests
{
    [Fact]
    public void ACodeOfTheNewsBringsItsPresentOnce()
    {
        // The number 0 leads to the page for codes rather than to an event.
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = 0 });
        game.UntilOpen("ActivityUI");
        game.Until(() => Centre.keyActivityPage.IsActive);
        Assert.True(Centre.keyInput.IsFocused);
        game.Click("use");
        game.UntilText("Please enter the redemption code.");
        Centre.keyInput.Text = " harbour ";
        game.Click("use");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        Assert.Equal("", Centre.keyInput.Text);
        // Refused as already redeemed, so blanks and capitals make no difference to a code.
        Centre.keyInput.Text = "Harbour";
        game.Click("use");
        game.UntilText("This account has redeemed it before.");
        Centre.keyInput.Text = "ferryman";
        game.Click("use");
        game.UntilText("Claimed successfully. The reward has been sent to your mailbox. Please check it out.");
    }

    [Fact]
    public void AFundIsBoughtInTheCentreAndPaysAtItsLevels()
    {
        Tell("level 21", "grant 1,500");
        // World and client each hold a VIP level of their own, and both are set before the fund is
        // bought.
        game.Change("Ann", static state => state.Player.VipLevel = 2);
        Global.player!.VipLevel = 2;
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = 6 });
        game.UntilText("Upgrade to get a total of 3,000 diamonds");
        game.Click("buy");
        game.UntilText("Do you want to spend 980 Diamonds to buy Advanced Fund?");
        game.Click("okBtn");
        // At level 21 two levels of the fund are reached.
        game.Until(() => ClaimableLevels == 2);
        // The price of 980 leaves 20 of 1,000 Diamonds; the first claim then adds 200 and one
        // level stays claimable.
        Assert.Equal(20, Ask(static me => me.State.Player.Gems));
        game.Click("claim");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        game.Until(() => ClaimableLevels == 1);
        Assert.Equal(220, Ask(static me => me.State.Player.Gems));
    }

    [Fact]
    public void WhoeverSpendsInTheStoreFindsItCountedInTheCentreBelow()
    {
        Tell("until Market Days", "grant 1,500");
        game.Change("Ann", static state => state.Player.VipLevel = 1);
        Global.player!.VipLevel = 1;

        // A goal that is reached would tell of itself.
        Ask(static me =>
        {
            me.Count(World.Deed.DiamondsSpent, 40);
            return true;
        });
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = EventID.SpentToday });
        game.UntilText("Spent a total of 40 Diamonds today.");
        // The store opens above the centre, which is not opened again: its page has to follow from
        // 40 to 70 through the 30 Diamonds spent here.
        UIManager.Instance.Open(new UGUI_VIPUI.Arguments { currentLevelIndex = 1 });
        game.UntilOpen("VIPUI");
        game.Click("buy");
        game.Click("okBtn");
        game.UntilOpen("GetRewardPromptBoxUI");
        UIManager.Instance.CloseUI("VIPUI");
        game.UntilText("Spent a total of 70 Diamonds today.");
    }

    /// <summary>
    /// Counts the buttons now on view, so it changes only once the world's answer has reached the
    /// page.
    /// </summary>
    private static int ClaimableLevels => Centre.growthFundActivityNew.Object.GetInChildren<UGUI_GrowthFundRewardItem>().Count(static row => row.getButton.IsSwitchedOn);

    private static UGUI_ActivityUI Centre => UIManager.Instance.getUI<UGUI_ActivityUI>("ActivityUI")!;
}
