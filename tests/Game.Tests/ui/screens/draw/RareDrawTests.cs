/*
 * Checks the VIP draws and the limited event draws, with the test sending the answers and reading
 * the requests. OpenVip and OpenEvent bring a window to the state where its prices and heroes are
 * known, and Receive builds the event's JSON, which tests send again to change one detail. VIP
 * draws travel as C2S_CardDraw, while draws and claims of an event travel as C2S_DoActivityAction
 * with a JSON text. Later answers go to the same open window, so the order of the calls in a test
 * matters.
 */
using ClientCore;
using Engine;
using static ClientCore.CardDraw.Option;

namespace Game.Tests;

/// <summary>The draws that are about a few heroes, where the test is the game server.</summary>
public sealed class RareDrawTests : IDisposable
{
    /// <summary>
    /// The pool contains all three, but Silt and Pella are shown as its best and Nella is not.
    /// Tests rely on that difference.
    /// </summary>
    private const int Silt = 100069;
    private const int Pella = 100070;
    private const int Nella = 100059;

    private readonly SessionStage game = new();

    public RareDrawTests()
    {
        game.SignIn();
        Global.player = new Player { Name = "Anna", Gems = 5000 };
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// One ticket is enough for a single draw, and it is spent without a question. Ten draws take
    /// tickets from ten on; with nine they cost the full 2,700 Diamonds, with no part paid in
    /// tickets.
    /// </summary>
    [Theory]
    [InlineData(0, "300", "2,700", "Make sure you want to use 300 Diamonds to draw cards.", "Make sure you want to use 2,700 Diamonds to draw cards.")]
    [InlineData(9, "x1", "2,700", null, "Make sure you want to use 2,700 Diamonds to draw cards.")]
    [InlineData(10, "x1", "x10", null, "Make sure you want to use 10 tickets to draw cards.")]
    public void TicketsPayForVipDrawsFirst(int tickets, string one, string ten, string? firstQuestion, string question)
    {
        Global.player!.VIPCardDrawTicket = tickets;
        var window = OpenVip();
        Assert.Equal((one, ten), (window.mHighVIPGemsOneCost.Text, window.mHighVIPGemsTenCost.Text));
        game.Click("ten");
        Assert.Equal(question, Message.Instance.Shown!.Box.szContent);
        // The first question has to go before the second press, or the check below would read the
        // old box.
        Message.Instance.Shown?.Dispose();
        window.onClickOnce();
        Assert.Equal(firstQuestion, Message.Instance.Shown?.Box.szContent);
        if (firstQuestion is null)
            game.UntilAsked<C2S_CardDraw>();
    }

    [Fact]
    public void TheBestOfThePoolStandThereInTurn()
    {
        var window = OpenVip();
        Assert.Equal(NameOf(Silt), window.mHeroName.Text);
        game.Click("next");
        Assert.Equal(NameOf(Pella), window.mHeroName.Text);
        // Two heroes stand in turn, so the second step leads round to the first.
        game.Click("next");
        Assert.Equal(NameOf(Silt), window.mHeroName.Text);
        // A pool with none of the best leaves nobody to show, and the featured part must
        // disappear.
        game.Receive(new S2C_GetSystemLoot { SystemType = GameSystemType.GST_CardDrawVip, Rewards = [Hero(Nella)] });
        Assert.False(window.mFeatured.IsActive);
    }

    [Fact]
    public void WhatIsDrawnIsShownAndNothingStaysLocked()
    {
        Global.player!.VIPCardDrawTicket = 1;
        var window = OpenVip();
        game.DoubleClick("once");
        game.UntilAsked<C2S_CardDraw>();
        game.Runtime.Advance(0.2);
        // The double press has had time to arrive twice, yet one request is allowed.
        Assert.Single(game.Requests.OfType<C2S_CardDraw>());
        // While the answer is awaited the buttons are held, and a refusal must release them just
        // as a success does.
        Assert.All(window.mButtons, static button => Assert.True(CanvasRoot.Current.Pointers.IsHeld!(button.Object)));
        game.Receive(new S2C_CardDraw { Result = SysError.E_Cooldown });
        game.Runtime.Advance(0.2);
        Assert.All(window.mButtons, static button => Assert.False(CanvasRoot.Current.Pointers.IsHeld!(button.Object)));
        Message.Instance.Shown?.Dispose();
        UIManager.Instance.CloseUI("MessageBoxUI");

        // Index in ConvertedInfos counts the Rewards from zero: 1 is the 20 shards that stand for
        // Silt, and 2 the 30 shards for Nella. Pella comes as a hero and is not converted.
        game.Receive(new S2C_CardDraw
        {
            Result = SysError.E_Ok,
            Rewards =
            [
                new NReward(AttributeType.AT_Gold, 70), new IReward(AttributeType.AT_Item, Item.Type.T_Fragment, 1001069, 20),
                new IReward(AttributeType.AT_Item, Item.Type.T_Fragment, 1001059, 30), Hero(Pella),
            ],
            ConvertedInfos = [new Reward.ConvertedInfo { Index = 1, CardID = Silt }, new Reward.ConvertedInfo { Index = 2, CardID = Nella }],
            ExtraRewards = [new NReward(AttributeType.AT_JewelFragment, 33)],
        });
        Assert.False(window.mMainPage.IsActive);
        game.Click("skip");
        game.UntilText("Obtained 20 Shards");

        // Nothing is told across the face of somebody who still greets, nor over what comes next.
        game.Runtime.Advance(0.5);
        Assert.DoesNotContain("Converted to", string.Join(' ', game.Texts));
        game.Click("anywhere");
        game.Runtime.Advance(0.1);
        Assert.DoesNotContain("Converted to", string.Join(' ', game.Texts));
        game.UntilText("Obtained 30 Shards");
        game.UntilText("Converted to 30");
        game.Click("anywhere");
        // The press moves on to the next hero, and the note about 30 shards must go with the one
        // it belongs to.
        Assert.DoesNotContain("Converted to", string.Join(' ', game.Texts));
        game.UntilText(NameOf(Pella));
        game.Click("anywhere");
        game.UntilText("10 more");
        game.Runtime.Advance(1);
        Assert.Contains("33", game.Texts);
        window.onClickCloseDrawResult();
        Assert.True(window.mMainPage.IsActive);
        Assert.DoesNotContain("You drew", game.Texts);

        // A success without rewards has nothing to show, so the main page must stay.
        game.Receive(new S2C_CardDraw { Result = SysError.E_Ok });
        game.Runtime.Advance(0.1);
        Assert.True(window.mMainPage.IsActive);
    }

    [Fact]
    public void AnEventTellsItsHeroItsPricesAndWhoDrewMost()
    {
        var window = OpenEvent();
        // The bar is CurMinRollCount over MinRollCount: 7 of 50 is 0.14, told as 14%.
        Assert.Equal((NameOf(Silt), "14%", 0.14f), (window.mHeroName.Text, window.mProcessText.Text, window.mProcessBar.FillAmount));
        Assert.Equal("Start in: 00:01:30", window.mTimeLeftLabel.Text);
        game.Runtime.Advance(1);
        Assert.Equal("Start in: 00:01:29", window.mTimeLeftLabel.Text);
        // Both times run from the same answer. After 91 seconds the start has passed, and 4000 -
        // 91 = 3909 seconds remain until the close, which is 01:05:09.
        game.Runtime.Advance(90);
        Assert.Equal("Close in: 01:05:09", window.mTimeLeftLabel.Text);

        var rows = window.mRankGrid.Object.Children.Where(static row => row.IsSwitchedOn).Select(static row => row.Get<cardDrawLimitRankElement>()!).ToList();
        Assert.Equal(20, rows.Count);
        // The list has 20 rows though two players are ranked, so the third is there with an empty
        // name. The markup in the first name must come through as plain text.
        Assert.Equal(["Sela <b>", "Anna", ""], rows.Take(3).Select(static row => row.mName!.Text));
        // RankRewards give a first and last rank, counted from zero: 0 to 0 has one reward, 1 to 2
        // has two. The fourth row is beyond both ranges and has none.
        Assert.Equal([1, 2, 2, 0], rows.Take(4).Select(static row => row.mRewardGrid!.Object.Children.Count(static cell => cell.IsSwitchedOn)));
        // The server's Rank 1 is counted from zero as well and is shown as 2.
        Assert.Equal(("2", "Points: 70"), (window.mSelfRank.mRankLabel!.Text, window.mSelfRank.mPoint!.Text));
    }

    [Fact]
    public void FreeDrawsOfAnEventAreNotAskedForAndOthersAre()
    {
        var window = OpenEvent(opensIn: 0, free: 1);
        game.Click("once");
        game.UntilAsked<C2S_DoActivityAction>(static action => action.Action == """{"type":1,"param":1}""");
        game.Receive(new S2C_DoActivityAction { ActID = 301, JsonString = """{"Error":1,"ErrorMsg":"The star is late.","Rewards":[]}""" });
        Assert.Contains("The star is late.", game.Texts);
        Assert.All(window.mBackBtns, static button => Assert.True(button.IsInteractable));

        game.Click("ten");
        Assert.Contains("use 1,800 Diamonds", Message.Instance.Shown!.Box.szContent);
        // An answer of no must send nothing, so the free draw from before remains the single
        // request.
        window.onClickTenConfirm(false, false);
        Assert.Single(game.Requests.OfType<C2S_DoActivityAction>());
        Message.Instance.Shown?.Dispose();
        UIManager.Instance.CloseUI("MessageBoxUI");

        // One Diamond less than the price of ten draws, so confirming must end in the notice that
        // Diamonds are missing.
        Global.player!.Gems = 1799;
        window.onClickTenConfirm(true, false);
        game.Receive(new S2C_DoActivityAction { ActID = 301, JsonString = """{"Error":1,"ErrorMsg":"Not enough Diamonds","Rewards":[]}""" });
        game.UntilText("You don't have enough Diamonds");
    }

    [Fact]
    public void PointsAreClaimedOnce()
    {
        var window = OpenEvent();
        game.Click("goals");
        Assert.Contains("Reach 50 points to claim", game.Texts);
        game.DoubleClick("claim");
        game.UntilAsked<C2S_DoActivityAction>();
        game.Runtime.Advance(0.2);
        // The param of a claim is the goal, 50, and not the 70 points the player has.
        Assert.Equal("""{"type":2,"param":50}""", game.Requests.OfType<C2S_DoActivityAction>().Single().Action);
        game.Receive(new S2C_DoActivityAction { ActID = 301, JsonString = """{"Error":0,"type":2,"Rewards":[[1,60]]}""" });
        game.UntilOpen("GetRewardPromptBoxUI");
        // The same event is told again with its goal marked as claimed, which turns the button's
        // text.
        Receive(isClaimed: true);
        Assert.Contains("Claimed", game.Texts);
        Assert.DoesNotContain("Claim", game.Texts);
        Assert.Equal("70/50", window.mPointRewardGrid.Object.Child("50")!.Get<cardDrawLimitRankElement>()!.mPoint!.Text);
    }

    [Fact]
    public void PointRewardsStandInTheirOrderAfterOthersWereShown()
    {
        var window = OpenEvent();
        game.Click("goals");
        // The row for 50 is already there when the goal of 20 arrives, so the new row has to be
        // put before it.
        Receive(goalsBefore: "[20,false,[[1,10]]],");
        Assert.Equal(["20", "50"], window.mPointRewardGrid.Object.Children.Where(static row => row.IsSwitchedOn).Select(static row => row.Name));
    }

    [Fact]
    public void SeveralEventsHaveTabsAndWhatIsIncompleteIsLeftAlone()
    {
        var window = OpenEvent();
        // One event alone needs no tab, so its name is not shown.
        Assert.DoesNotContain("Weekly", game.Texts);
        game.Receive(new S2C_GetActivityList { Activities = [new Activity { ID = 5, Name = "Other" }, new Activity { ID = 301, Name = "Weekly" }, new Activity { ID = 302, Name = "Weekend" }] });
        Assert.Contains("Weekend", game.Texts);
        Assert.DoesNotContain("Other", game.Texts);
        var tab = window.mTipsGrid.Object.Child("302")!.Get<Engine.Rect>()!;
        var middle = tab.PointToCanvas(tab.Area.Center);
        game.Runtime.Advance(0.4);
        game.Click(middle.X, middle.Y);
        game.UntilAsked<C2S_GetActivityInfo>(static info => info.ActID == 302);
        // The chosen event answers without any content, and what was shown before has to stay.
        game.Receive(new S2C_GetActivityInfo { ActID = 302, JsonString = "{}" });
        // This answer belongs to 301, while 302 is now chosen. Its free draw must not reach the
        // buttons.
        Receive(free: 1);
        Assert.DoesNotContain("Free", game.Texts);
        Assert.Equal(NameOf(Silt), window.mHeroName.Text);
    }

    private static NReward Hero(int id) => new(AttributeType.AT_Card, id);

    private static string NameOf(int hero) => CardTemplateSet.Instance.getCardTemplate(hero).Name;

    private UGUI_CardDrawVIPUI OpenVip()
    {
        var window = game.Open<UGUI_CardDrawVIPUI>("CardDrawVIPUI");
        game.Receive(new S2C_GetCardDrawInfo { Infos = [new CardDraw.Info { Option = O_HighVIPGems, Price = 300 }, new CardDraw.Info { Option = O_HighVIPTenGems, Price = 2700 }] });
        // Nella comes first and Silt twice, so the window has to pick the best and drop the repeat
        // itself.
        game.Receive(new S2C_GetSystemLoot { SystemType = GameSystemType.GST_CardDrawVip, Rewards = [Hero(Nella), Hero(Silt), Hero(Pella), Hero(Silt)] });
        return window;
    }

    private UGUI_CardDrawLimitUI OpenEvent(int opensIn = 90, int free = 0)
    {
        var window = game.Open<UGUI_CardDrawLimitUI>("CardDrawLimitUI");
        game.Receive(new S2C_GetActivityList { Activities = [new Activity { ID = 301, Name = "Weekly" }] });
        Receive(opensIn, free);
        return window;
    }

    /// <summary>
    /// The text is pasted together as JSON: goalsBefore must end with a comma because the goal of
    /// 50 follows it, and isClaimed is written out in lower case because C# would print "True".
    /// Single braces belong to the JSON, double ones hold values.
    /// </summary>
    private void Receive(int opensIn = 90, int free = 0, bool isClaimed = false, string goalsBefore = "") => game.Receive(new S2C_GetActivityInfo
    {
        ActID = 301,
        JsonString = $$"""
            {"CloseLeftTime":4000,"LeftTime":{{opensIn}},"TimeStr":"March","TargetCard":{{Silt}},"MinRollCount":50,"CurMinRollCount":7,"score":70,"Rank":1,
            "RankInfo":[[90,"Sela <b>","","",{{Pella}}],[70,"Anna","","",{{Silt}}]],"RankRewards":[[[0,0],[[1,500]]],[[1,2],[[1,300],[0,10]]]],
            "ScoreRewards":[{{goalsBefore}}[50,{{(isClaimed ? "true" : "false")}},[[1,60]]]],"Once":200,"Ten":1800,"FreeNum":{{free}},"Rewards":[[9,{{Silt}}]]}
            """,
    });
}
