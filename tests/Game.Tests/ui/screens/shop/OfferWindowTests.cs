/*
 * Plays the windows that sell packs and hand out gifts, with purchases and claims settled by the
 * world. The constructor moves the world to a day that suits the offers, and each test then opens
 * its window, clicks, and waits for a text or another window before it looks at the result.
 * Diamonds come in through TopUp, which delivers an order on the world's side and clears the
 * prompt that follows. Checks read the world's state through Ask and the window's own fields
 * through Window, so both sides have to agree.
 */
using World;

namespace Game.Tests;

/// <summary>Packs for some days and gifts for bought diamonds, as the world sells and gives them.</summary>
public sealed class OfferWindowTests : WindowTests
{
    /// <summary>
    /// At least one day passes, even if the world starts on a Tuesday, because the condition is
    /// checked after the step.
    /// </summary>
    public OfferWindowTests() : base("VIPUI")
    {
        // A Tuesday, on which all offers run.
        do
            Tell("next-day");
        while (Ask(static me => me.World.Clock.Today.DayOfWeek) != DayOfWeek.Tuesday);
    }

    [Fact]
    public void TheFirstDiamondsBringAHeroAndTheNextGiftFollows()
    {
        Open("InitialRechargeUI", "First Top-Up Reward");
        game.Click("claim");
        game.UntilOpen("VIPUI");
        // The claim without a top-up has led to the VIP window. Both are closed so that the next
        // opening starts afresh with the 60 diamonds counted.
        UIManager.Instance.CloseUI("VIPUI");
        UIManager.Instance.CloseUI("InitialRechargeUI");
        TopUp(60);
        Open("InitialRechargeUI", "Claim");
        // A double click must not claim twice: the window goes on to the next goal, 60 of 980, and
        // stays there.
        game.DoubleClick("claim");
        game.UntilText("Topped-up: 60/980");
        game.Click("OK-Button");
        Assert.Equal((false, true), (Window<UGUI_InitialRechargeUI>().mTipObjects[0].IsSwitchedOn, Ask(static me => me.State.Cards.Exists(static card => card.ID == 100008))));

        // With the 60 from before this makes 3340, enough for the goal of 980 and for the one of
        // 3280, so the two remaining gifts can be claimed one after the other.
        TopUp(3280);
        UIManager.Instance.CloseUI("InitialRechargeUI");
        Open("InitialRechargeUI", "Claim");
        game.Click("claim");
        game.UntilText("For 3,280 in all");
        game.Click("OK-Button");

        // After the last one, there is nothing left to show.
        game.Click("claim");
        game.Until(static () => !IsOpen("InitialRechargeUI"));
    }

    [Fact]
    public void WhoeverClaimsTheLastGiftFirstStillGetsTheOthers()
    {
        TopUp(3280);
        Open("InitialRechargeUI", "Claim");
        game.Click("third");
        // The answer to this request must not throw the player back to an earlier page while the
        // third one is being looked at.
        Window<UGUI_InitialRechargeUI>().RequestRewardsInfo();
        game.Runtime.Advance(0.5);
        Assert.True(Window<UGUI_InitialRechargeUI>().mPage2.IsActive);
        game.Click("claim");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        // With the last gift gone, the window turns to the first one that is still unclaimed, and
        // after that one to the second.
        game.Until(() => Window<UGUI_InitialRechargeUI>().mPage0.IsActive);

        UIManager.Instance.CloseUI("InitialRechargeUI");
        Open("InitialRechargeUI", "First Top-Up Reward");
        game.Click("claim");
        game.Until(() => Window<UGUI_InitialRechargeUI>().mPage1.IsActive);
    }

    [Fact]
    public void ThePackOfTheDayIsTheOneThatWasSeen()
    {
        Open("RecommendCommodityUI", "Buy");
        game.Until(() => Window<UGUI_RecommendCommodityUI>().mNumText.Text.Length > 0);
        var (gems, seen) = (Ask(static me => me.State.Player.Gems), Window<UGUI_RecommendCommodityUI>().mNumText.Text);

        // Nobody tells the window of the new day before the click.
        Tell("pings off");
        // The order matters: with pings still on, the client could hear of the new day and the
        // click would no longer meet an outdated offer.
        Tell("next-day");
        game.Click("buy");
        game.UntilText("There is another offer now.");
        Assert.Equal(gems, Ask(static me => me.State.Player.Gems));
        // The refusal also brings the new offer. Its price is read only after the label has
        // changed, or the old price would be compared with the purse below.
        game.Until(() => Window<UGUI_RecommendCommodityUI>().mNumText.Text != seen);
        var price = int.Parse(Window<UGUI_RecommendCommodityUI>().mNumText.Text);
        // Two clicks, one payment: the gems fall by the price once. The window stays open beneath
        // the reward and closes after its OK.
        game.DoubleClick("buy");
        game.UntilOpen("GetRewardPromptBoxUI");
        Assert.Equal((gems - price, true), (Ask(static me => me.State.Player.Gems), IsOpen("RecommendCommodityUI")));
        game.Click("OK-Button");
        game.Until(static () => !IsOpen("RecommendCommodityUI"));
    }

    [Fact]
    public void ThePackOfTheWeekIsForThoseWhoHaveToppedUp()
    {
        Open("TimeLimitCommodityUI", "Remaining Time: ");
        game.Click("buy");
        game.UntilText("Cumulative top-up total must be more than $1 to purchase.");
        game.Click("cancelBtn");
        UIManager.Instance.CloseUI("TimeLimitCommodityUI");
        // The same click that was refused before goes through once something has been topped up.
        TopUp(980);
        Open("TimeLimitCommodityUI", "Remaining Time: ");
        game.Click("buy");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Until(static () => !IsOpen("TimeLimitCommodityUI"));
    }

    [Fact]
    public void ThePackForALevelIsClaimedInTime()
    {
        Tell("level 16");
        // The time left and the offer's data are static fields that the window reads, so they are
        // set before it opens.
        UGUI_MainUI.mLevelTimeLimitTime = 1_000_000;
        UGUI_LevelTimeLimitUI.mJsonString = """{"IsValid":true}""";
        Open("LevelTimeLimitUI", "Topped-up: 0/60");
        TopUp(60);
        // Asks for the activity anew, as the open window still shows 0 of 60 from before the
        // top-up.
        GameUpdate.Instance.Client!.getActivityInfo(55);
        game.UntilText("Claim");
        game.Click("claim");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        Assert.False(IsOpen("LevelTimeLimitUI"));

        // With so little time left the window must close by itself, without a click.
        UGUI_MainUI.mLevelTimeLimitTime = 2;
        UIManager.Instance.OpenUIAsync("LevelTimeLimitUI");
        game.Until(static () => !IsOpen("LevelTimeLimitUI"));
    }

    [Fact]
    public void TheFirstDaysOpenPacks()
    {
        Open("SevenOpenPackUI", "Log in 7 days");
        game.Click("claim");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        game.Until(static () => Window<UGUI_SevenOpenPackUI>().mGrid.Object.GetInChildren<DayGoalRow>().First().claimed.IsSwitchedOn);
    }

    [Fact]
    public void DaysWithATopUpCount()
    {
        // The constructor stopped on a Tuesday, whose day number leaves 1 or 8 when divided by 14.
        // So this loop passes either no day or a whole week.
        while (Ask(static me => me.World.Clock.Today.DayNumber % 14) != 1)
            Tell("next-day");
        TopUp(60);
        Open("AccumulativeTopupUI", "Completed Top-up Days: 1");
        game.DoubleClick("claim");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        game.Until(static () => Window<UGUI_AccumulativeTopupUI>().mGrid.Object.GetInChildren<DayGoalRow>().First().claimed.IsSwitchedOn);
        game.Click("more");
        game.UntilOpen("VIPUI");
    }

    [Fact]
    public void WhatASaleHasNoMoreOfLiesBehindTheRest()
    {
        game.Change("Ann", static state => state.Player.Gems = 1000);
        // The world and the client each hold a purse. The world's is changed behind the client's
        // back, so the client's copy is set to match.
        Global.player!.Gems = 1000;
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = 21 });
        game.UntilText("Purchase");
        var first = Cells().First().JsonString;
        // The article is followed by its data and not by its place, since the place changes when
        // it is sold out. Each round remembers the button's text and waits for another one;
        // otherwise the next round could act on the count from before the purchase.
        while (Cells().First(cell => cell.JsonString == first) is { button.IsInteractable: true, buttonText.Text: var left })
        {
            game.Click("buy");
            game.UntilOpen("GetRewardPromptBoxUI");
            game.Click("OK-Button");
            game.Until(() => !IsOpen("GetRewardPromptBoxUI") && Cells().First(cell => cell.JsonString == first).buttonText.Text != left);
        }

        Assert.Equal((first, true), (Cells().Last().JsonString, Cells().Last().soldOut.IsSwitchedOn));
        // Only the client's purse is emptied; the world's keeps what the purchases left.
        Global.player!.Gems = 1;
        game.Click("buy");
        game.UntilText("You don't have enough Diamonds");

        static IEnumerable<UGUI_SpecialOfferRewardItem> Cells() => Window<UGUI_ActivityUI>().specialOfferActivity!.Object.GetInChildren<UGUI_SpecialOfferRewardItem>();
    }

    private static bool IsOpen(string window) => UIManager.Instance.getUI(window) is not null;

    /// <summary>
    /// The window's name is the type's name without its prefix, so UGUI_ActivityUI is looked up as
    /// ActivityUI. The window must be open, as the result is taken to be not null.
    /// </summary>
    private static T Window<T>() where T : UIBase => UIManager.Instance.getUI<T>(typeof(T).Name["UGUI_".Length..])!;

    private void Open(string window, string text)
    {
        UIManager.Instance.OpenUIAsync(window);
        game.UntilText(text);
    }

    /// <summary>
    /// Returns only when the reward prompt is gone, so that the caller's next click meets the
    /// window below. The amount has to be one for which a product exists, such as 60, 980 or 3280.
    /// </summary>
    private void TopUp(int gems)
    {
        Ask(me =>
        {
            me.Feature<Store>().Deliver(new Order { ProductID = $"vesmar.gems.{gems}" });
            return true;
        });
        game.UntilText("Topped up diamonds");
        game.Click("OK-Button");
        game.Until(static () => !IsOpen("GetRewardPromptBoxUI"));
    }
}
