/*
 * Goes through the windows of timed chests, packs, top-ups and first-week goals against a running
 * world. Tell, Ask and Change move the world's time or alter the player there; the tests then
 * click and wait until the answer has reached the window. The helpers at the end search the open
 * window at each use, so they follow rebuilt rows but need that window to be open.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>What a short visit brings, as the windows show it against the world.</summary>
public sealed class DailyWindowTests : WindowTests
{
    public DailyWindowTests() : base("VIPUI")
    {
    }

    [Fact]
    public void AChestIsOpenedOnceItsTimeHasCome()
    {
        UIManager.Instance.OpenUIAsync("OnlineReward");
        game.UntilText("Rewards will be claimable after");
        game.Click("closed");
        game.UntilText("Stay online for 10 min to claim rewards");
        // The time is in seconds, and 2000 of them are a good 33 minutes, enough for two chests.
        Tell("later 2000");
        // Only the world's time has moved, so the game has to ask again before it can show the
        // chests as open.
        GameUpdate.Instance.Client!.getActivityInfo(33);
        game.Until(() => Boxes().Count(static box => box.imageOpen.IsSwitchedOn) == 2);
        UIManager.Instance.getUI<UGUI_OnlineReward>("OnlineReward")!.ClickBlackBg();
        game.DoubleClick("open");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        // The double click must empty the first chest alone; the second stays open and unclaimed.
        game.Until(() => Boxes() is [var first, var second, ..] && first.imageEmpty.IsSwitchedOn && second.imageOpen.IsSwitchedOn);
    }

    [Fact]
    public void AChestOpensWhileThePlayerWaitsForIt()
    {
        // 540 seconds are one minute short of the 10 minutes of the first chest.
        Tell("later 540");
        UIManager.Instance.OpenUIAsync("OnlineReward");
        game.UntilText("Rewards will be claimable after 00:00:");
        // The world and the game are both moved by the missing 60 seconds. Nothing is asked for
        // here, so the chest must open by itself.
        Tell("later 60");
        game.Runtime.Advance(60);
        game.Until(() => Boxes()[0].imageOpen.IsSwitchedOn);
        game.UntilText("There are unclaimed rewards. More will be claimable after 00:");
    }

    [Fact]
    public void WhoeverLeavesTheCalendarAtOnceIsNotBroughtBack()
    {
        SceneManager.Instance.mMapType = MapType.MT_City;
        // Answers are held back while the calendar is opened and closed, so that they come in for
        // a window already gone. The second after that gives them time to reopen it by mistake.
        game.HasPromptAnswers = false;
        GameUpdate.Instance.OfferPresents();
        UIManager.Instance.OpenUIAsync("SignUI");
        UIManager.Instance.CloseUI("SignUI");
        game.HasPromptAnswers = true;
        game.Runtime.Advance(1);
        Assert.Null(UIManager.Instance.getUI("SignUI"));
    }

    [Fact]
    public void APackIsBoughtUntilItIsSoldOut()
    {
        game.Change("Ann", static state => state.Player.Gems = 1000);
        // The game holds its own count of gems beside the world's, so both are set to the same
        // 1000.
        Global.player!.Gems = 1000;
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = 70 });
        game.UntilText("School Bag");
        Row("School Bag").mBuyButton.Press();
        game.UntilText("Do you want to spend 30 Diamonds to buy School Bag");
        game.Click("okBtn");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        game.UntilText("Update Tomorrow");
        // Buying the one pack out must leave the other for sale.
        Assert.Equal((true, false), (Row("School Bag").IsSoldOut, Row("Breakfast").IsSoldOut));
    }

    [Fact]
    public void APackOfTheStoreIsPaidForOnce()
    {
        GameUpdate.Instance.Client!.iapGetAllProducts((int)PayType.PT_Internal);
        // The price "$0.99" comes with the list of products, so the list must be there before the
        // window opens.
        game.Until(static () => GameUpdate.Instance.Products.Count > 0);
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = 71 });
        game.UntilText("$0.99");
        Row("Day Pack").mBuyButton.Press();
        game.UntilText("Do you want to pay $0.99 of play money?");
        game.Click("okBtn");
        game.UntilText("Update Tomorrow");
        // Counts the orders in the world's state, where a payment delivered twice would show.
        Assert.Equal(1, Ask(static me => me.State.TopUps.Count(static order => order.ProductID == "vesmar.pack.day")));
    }

    [Fact]
    public void ADayOfTopUpsIsClaimedWhereItsChestIsLetGo()
    {
        Tell("level 12", "until Two Purses");
        Ask(static me =>
        {
            // The top-up is delivered in the world itself, without a purchase in the game. The
            // true is returned because Ask wants a result.
            me.Feature<Store>().Deliver(new Order { ProductID = "vesmar.gems.60" });
            return true;
        });
        game.UntilText("Topped up diamonds");
        game.Click("OK-Button");
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = 58 });
        game.UntilText("Activated");
        var page = (UGUI_DailyRechargeExElement)UIManager.Instance.getUI<UGUI_ActivityUI>("ActivityUI")!.dailyRechargeEx!;
        // The first tier has a chest to claim: status 1, with the hint lit. The second tier is at
        // 2, and a claimed chest goes to 0.
        Assert.Equal((true, 1), (page.HintState, Chests()[0].mStatus));
        Assert.Equal([true, false], page.mTierHints.Select(static dot => dot.IsSwitchedOn));
        page.showPage(1);
        Assert.Equal(2, Chests()[0].mStatus);
        page.showPage(0);
        // A press and its release are both needed, as the chest is claimed on letting go. The null
        // stands for event data that is not used here.
        Chests()[0].OnPointerDown(null!);
        Chests()[0].OnPointerUp(null!);
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Until(() => Chests()[0].mStatus == 0);
        Assert.False(page.HintState);

        List<UGUI_CommonBoxClickElement> Chests() => [.. page.Object.GetInChildren<UGUI_CommonBoxClickElement>()];
    }

    [Fact]
    public void MidnightRenewsTheOpenWindowOfAnEvent()
    {
        UIManager.Instance.OpenUIAsync("SevenDaysGoalUI");
        game.UntilText("Remaining Time: 6 Days");
        Tell("next-day");
        // Called by hand to play midnight for a window that stays open: it must count down from 6
        // days to 5 without being reopened.
        UIManager.Instance.OnNewDay();
        game.UntilText("Remaining Time: 5 Days");
    }

    [Fact]
    public void GoalsOfTheFirstWeekAreClaimedOrLedTo()
    {
        Tell("level 6");
        UIManager.Instance.OpenUIAsync("SevenDaysGoalUI");
        game.UntilText("Reach level 6");
        game.UntilText("Remaining Time: 6 Days");
        game.DoubleClick("claim");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        // A claimed goal moves to the end of the list, so the mark is looked for on the last item.
        game.Until(() => Window.itemsGrid.Object.GetInChildren<UGUI_SevenDaysGoalItem>().Last().getedImage.IsSwitchedOn);
        game.Click("day5");
        game.UntilText("Open on Day 5");
        Tell("next-day");
        GameUpdate.Instance.Client!.getActivityInfo(22);
        // The second day can be chosen only after the new activity info has arrived, so the choice
        // is repeated until it takes. Index 1 is day 2.
        game.Until(() =>
        {
            Window.ClickSelectDay(2);
            return Window.topSelectImages[1].IsSwitchedOn;
        });
        game.UntilText("Enhance equipment by 5 levels");
    }

    [Fact]
    public void TheFirstWeekOpensWhereSomethingWaits()
    {
        Tell("level 6");
        Tell("next-day");
        UIManager.Instance.OpenUIAsync("SevenDaysGoalUI");
        game.UntilText("Reach level 6");
        // Day 2 is open by now, but the goal of level 6 on day 1 is still unclaimed, so the window
        // begins there.
        Assert.Equal([true, false], Window.topSelectImages.Take(2).Select(static mark => mark.IsSwitchedOn));
    }

    private static List<UGUI_OnlineRewardItem> Boxes() => [.. UIManager.Instance.getUI("OnlineReward")!.Object.GetInChildren<UGUI_OnlineRewardItem>()];

    private static UGUI_SevenDaysGoalUI Window => UIManager.Instance.getUI<UGUI_SevenDaysGoalUI>("SevenDaysGoalUI")!;

    /// <summary>
    /// First throws when no row has the name, so wait for the name to be shown before calling this.
    /// </summary>
    private static UGUI_DailySoldElement Row(string name) => UIManager.Instance.getUI("ActivityUI")!.Object.GetInChildren<UGUI_DailySoldElement>().First(row => row.mGiftName.Text == name);
}
