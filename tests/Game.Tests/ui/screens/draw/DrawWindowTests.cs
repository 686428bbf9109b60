/*
 * Checks the windows for drawing heroes and the window that shows what was drawn, by playing the
 * server against a signed-in client. A test opens a window, feeds it answers through game.Receive,
 * presses buttons by name, and then reads the texts on screen or the C2S requests that came in.
 * Open does the first two steps for the hero window, so a test starts with its offers in place.
 * Tickets, gold and city state live in static members of Global, which tests set before the press
 * that depends on them.
 */
using ClientCore;
using static ClientCore.CardDraw.Option;

namespace Game.Tests;

/// <summary>What draws cost and ask, where the test is the game server.</summary>
public sealed class DrawWindowTests : IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so every case gets a stage of its own, which
    /// Dispose ends.
    /// </summary>
    private readonly SessionStage game = new();

    public DrawWindowTests()
    {
        game.SignIn();
        // Both sums are below the usual prices here, 1,000 gold and 150 or 1,000 Diamonds. Without
        // tickets a gold draw therefore ends at the shop, not in a draw.
        Global.player = new Player { Gold = 500, Gems = 100 };
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Promises change with each ten draws: the 10th brings a Hero, the 20th an S Hero, the 30th a
    /// Hero again. After 25 draws the next mark is 30, so 5 are to go; after 9 or 19 the very next
    /// draw is the sure one.
    /// </summary>
    [Theory]
    [InlineData(0, "Every 10th draw is sure to bring a Hero: 10 to go")]
    [InlineData(9, "Get a Hero this time")]
    [InlineData(10, "Every 20th draw is sure to bring an S Hero: 10 to go")]
    [InlineData(19, "Get an S Hero this time")]
    [InlineData(25, "Every 10th draw is sure to bring a Hero: 5 to go")]
    public void DrawsCountTowardsAHero(int drawn, string promise)
    {
        Open(new CardDraw.Info { Option = O_TenGems, DrawNum = drawn });
        // The texts are joined so that the promise is also found where it is a part of a longer
        // text.
        Assert.Contains(promise, string.Join(' ', game.Texts));
    }

    /// <summary>
    /// Free draws come first, then tickets, then gold. Two free draws show as "2/5", but with 90
    /// seconds to wait the price returns beside a countdown. That reads 00:01:29 because 0.1
    /// seconds have passed and the remaining 89.9 are cut to whole seconds.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 0, "2/5")]
    [InlineData(2, 90, 0, "1,000", "free in 00:01:29")]
    [InlineData(0, 0, 0, "1,000")]
    [InlineData(0, 0, 1, "x1")]
    public void ASingleGoldDrawIsFreeOrTakesATicketOrGold(int free, int wait, int tickets, string cost, string? until = null)
    {
        Global.player!.GoldCardDrawTicket = tickets;
        var window = Open(new CardDraw.Info { Option = O_Gold, FreeNum = free, Colddown = wait, Price = 1000 });
        game.Runtime.Advance(0.1);
        Assert.Equal(cost, window.mJuniorOneCost.Text);
        // A slash stands in the cost just where a draw is free now, and that is when the hint has
        // to be seen.
        Assert.Equal(cost.Contains('/'), window.mJuniorHint.IsActive);
        Assert.Equal(until ?? "", window.mJuniorFreeTimeLabel.mLabel.Text);
    }

    [Fact]
    public void MidnightBringsFreeDrawsToTheOpenWindow()
    {
        var window = Open(new CardDraw.Info { Option = O_Gold, Price = 1000 });
        // Counted after opening, so that the wait below needs a further request, one that follows
        // the new day.
        var asked = Asked();
        UIManager.Instance.OnNewDay();
        game.Until(() => Asked() > asked);
        game.Receive(new S2C_GetCardDrawInfo { Infos = [new CardDraw.Info { Option = O_Gold, FreeNum = 5, Price = 1000 }] });
        Assert.Equal("5/5", window.mJuniorOneCost.Text);

        int Asked() => game.Requests.OfType<C2S_GetCardDrawInfo>().Count();
    }

    /// <summary>
    /// Gold and a single ticket are spent without a question; ten tickets or Diamonds are not. Nine
    /// tickets don't pay for ten draws, so that press falls back to gold and goes straight to the
    /// server.
    /// </summary>
    [Theory]
    [InlineData("TenthJuniorButton", 9, null)]
    [InlineData("TenthJuniorButton", 10, "Make sure you want to use 10 tickets to draw cards.")]
    [InlineData("OnceSeniorButton", 1, null)]
    [InlineData("OnceSeniorButton", 0, "Make sure you want to use 150 Diamonds to draw cards.")]
    public void WhatIsDearIsAskedFor(string button, int tickets, string? question)
    {
        (Global.player!.GoldCardDrawTicket, Global.player.GemsCardDrawTicket) = (tickets, tickets);
        // The wait of 60 seconds still runs, so the single gem draw has to be paid for, with a
        // ticket or with 150 Diamonds.
        Open(new CardDraw.Info { Option = O_Gems, Colddown = 60, Price = 150 });
        game.Click(button);
        Assert.Equal(question, Message.Instance.Shown?.Box.szContent);
        if (question is null)
            game.UntilAsked<C2S_CardDraw>();
    }

    /// <param name="option">The draw.</param>
    /// <param name="tickets">For heroes.</param>
    /// <param name="gearTickets">For equipment.</param>
    /// <param name="cost">What the button tells.</param>
    /// <param name="answer">What comes of its press.</param>
    [Theory]
    [InlineData(O_Gold, 0, 0, "1,000", "GetResShopInfo T_Gold")]
    [InlineData(O_Gold, 3, 0, "x3", "CardDraw O_Gold")]
    [InlineData(O_TenGold, 9, 0, "1,000", "GetResShopInfo T_Gold")]
    [InlineData(O_TenGold, 10, 0, "x10", "Make sure you want to use 10 tickets to draw cards.")]
    [InlineData(O_Gems, 0, 0, "1,000", "You don't have enough Diamonds to proceed, do you want to purchase from the store?")]
    [InlineData(O_EquipTenGold, 10, 9, "1,000", "GetResShopInfo T_Gold")]
    [InlineData(O_EquipTenGems, 0, 12, "x12", "Make sure you want to use 10 tickets to draw cards.")]
    public void TheSameDrawAgainAsksForWhatItTakes(CardDraw.Option option, int tickets, int gearTickets, string cost, string answer)
    {
        (Global.player!.GoldCardDrawTicket, Global.player.GemsCardDrawTicket) = (tickets, tickets);
        (Global.player.GoldEquipDrawTicket, Global.player.GemsEquipDrawTicket) = (gearTickets, gearTickets);
        // Hero tickets and gear tickets don't stand in for each other: ten of the first and nine
        // of the second still leave O_EquipTenGold at 1,000 gold. The label tells how many tickets
        // are held, "x12", while the question tells how many are used, 10.
        var show = game.Open<UGUI_CardDrawResultUI>("CardDrawResultUI");
        show.onCardDraw(option, SysError.E_Ok, [new NReward(AttributeType.AT_Gold, 5)], []);
        // The price comes with this answer, after the result is already on show, so the cost label
        // must follow it.
        game.Receive(new S2C_GetCardDrawInfo { Infos = [new CardDraw.Info { Option = option, Price = 1000 }] });
        Assert.Equal(cost, (option is O_Gold or O_Gems ? show.mOnceCost : show.mTenthCost).Text);
        show.onClickAgainBtn();
        // An answer is either the text of a message box or a request written as its name and
        // option, such as "CardDraw O_Gold". With no box open, the request is waited for.
        if (Message.Instance.Shown?.Box is { } box)
            Assert.Equal(answer, box.szContent);
        else
            game.Until(() => game.Requests.Exists(r => RequestText.Of(r) == answer));
    }

    [Fact]
    public void ARefusedDrawLeavesNothingLocked()
    {
        var window = Open();
        window.Show(O_Gold, [new NReward(AttributeType.AT_Gold, 5)], []);
        // Eight seconds let the showing run to its end, so that the button for another draw can be
        // pressed.
        game.Runtime.Advance(8);
        // One ticket lets the next draw go out without a question and without a visit to the shop.
        Global.player!.GoldCardDrawTicket = 1;
        game.Click("once");
        game.Receive(new S2C_CardDraw { Result = SysError.E_Unknown });
        Assert.Contains("Done", game.Texts);
        Assert.True(window.mButtons[0].IsInteractable);
    }

    /// <summary>Without the window that asked for the draw, the answer to "Again" would come to nobody, and all stay locked.</summary>
    [Theory]
    [InlineData("CardDrawUI")]
    [InlineData("ItemDrawUI")]
    public void WhatWasDrawnIsNotLeftOpenWithoutTheWindowThatDrewIt(string name)
    {
        game.Open<DrawOffers>(name).Show(O_Gold, [new NReward(AttributeType.AT_Gold, 5)], []);
        game.Runtime.Advance(8);
        Assert.Contains("Done", game.Texts);
        // The bag lies over the result when the drawing window is closed beneath it. Leading back
        // from the bag must then not bring up the result again.
        game.Open<UGUI_BagUI>("BagUI");
        UIManager.Instance.CloseUI(name);
        UIManager.Instance.getUI("BagUI")!.LeadBack();
        Assert.Null(UIManager.Instance.getUI("CardDrawResultUI"));
    }

    [Fact]
    public void AFateIsToldInTheCityOnceItsHeroWasSeen()
    {
        Global.isInCityMap = true;
        Open();
        game.Click("OnceJuniorButton");
        game.UntilAsked<C2S_CardDraw>();
        // The fate arrives before the answer to the draw, so it has to wait until its hero has
        // been seen.
        game.Receive(new S2C_NotifyRelationChanged { RelationNames = ["Iron Wall"] });
        game.Receive(new S2C_CardDraw { Result = SysError.E_Ok, Rewards = [Hero(100065)] });
        game.UntilText("Skip");
        game.Click("skip");
        game.UntilText(NameOf(100065));
        Assert.DoesNotContain("Activate Fate Iron Wall", game.Texts);
        game.Click("anywhere");
        game.UntilText("Done");
        game.Runtime.Advance(0.5);
        // Leaving the city before the window closes shows that closing is not enough: the fate
        // waits on until the city is there again.
        Global.isInCityMap = false;
        game.Click("closeBtn");
        game.Runtime.Advance(0.5);
        Assert.DoesNotContain("Activate Fate Iron Wall", game.Texts);
        Global.isInCityMap = true;
        game.UntilText("Activate Fate Iron Wall");
    }

    /// <summary>The world tells of the fate first. Whoever was asked what the draw costs has pressed a button that is gone.</summary>
    [Fact]
    public void NothingTellsWhoComesWhileTheGateIsClosed()
    {
        // Ten tickets make the press ask first, so the draw starts from the question's "okBtn" and
        // not from the button in the window.
        Global.player!.GoldCardDrawTicket = 10;
        Open();
        Global.isInCityMap = true;
        game.Click("TenthJuniorButton");
        game.UntilText("Make sure you want to use 10 tickets to draw cards.");
        game.Click("okBtn");
        game.UntilAsked<C2S_CardDraw>();
        // The city is open and a whole second passes, yet the fate must stay untold while the draw
        // has no answer.
        game.Receive(new S2C_NotifyRelationChanged { RelationNames = ["Iron Wall"] });
        game.Runtime.Advance(1);
        Assert.DoesNotContain("Activate Fate Iron Wall", game.Texts);
        game.Receive(new S2C_CardDraw { Result = SysError.E_Ok, Rewards = [new NReward(AttributeType.AT_Gold, 5), Hero(100065)] });
        game.Until(() =>
        {
            // Asserted inside the condition, so it is checked with every look until the hero's
            // name appears, and a fate shown for a moment in between fails the test.
            Assert.DoesNotContain("Activate Fate Iron Wall", game.Texts);
            return game.Texts.Contains(NameOf(100065));
        });
        game.Click("anywhere");
        game.UntilText("Done");
        game.Runtime.Advance(1);
        game.Click("closeBtn");
        game.UntilText("Activate Fate Iron Wall");
    }

    [Fact]
    public void APoolListsEachHeroOnceTheBestFirst()
    {
        var window = Open();
        game.Click("juniorPreviewBtn");
        game.Until(() => game.Requests.OfType<C2S_GetSystemLoot>().Count() == 2);
        // The better hero is sent between two copies of the other, so neither the order nor the
        // count on screen can come straight from the answer.
        game.Receive(new S2C_GetSystemLoot { SystemType = GameSystemType.GST_CardDrawGold, Rewards = [Hero(100024), Hero(100065), Hero(100024)] });
        string[] names = [NameOf(100065), NameOf(100024)];
        // The filter keeps order and repeats, so this comparison fails for a wrong order as well
        // as for a hero listed twice.
        Assert.Equal(names, game.Texts.Where(names.Contains));
        window.closePreview();
        game.Receive(new S2C_GetSystemLoot { SystemType = GameSystemType.GST_CardDrawGold });
        Assert.Contains("No items can be previewed.", game.Texts);
    }

    [Fact]
    public void TheBestHeroOfTheVipDrawsStandsThereAndTellsMore()
    {
        // The handbook is static and is filled before the press, since the details step through
        // its cards: "next" leads from 100069 to 100065 and "before" leads back.
        UGUI_HandBook.m_HandbookInfo = new Handbook { Cards = [new() { CardID = 100069, ItemID = 1001069 }, new() { CardID = 100065, ItemID = 1001065 }] };
        Open();
        game.Receive(new S2C_GetSystemLoot { SystemType = GameSystemType.GST_CardDrawVip, Rewards = [Hero(100069), Hero(100065)] });
        game.Click("100069");
        game.UntilOpen("HeroDetailInfoUI");
        Assert.Equal("heroes/Slardar", UGUI_HandBookDetailInfo.mHandBookInfo?.tmpTemplate.ModelUrl);
        Assert.Null(UIManager.Instance.getUI("CardDrawUI"));

        game.Click("next");
        Assert.Equal(100065, UGUI_HandBookDetailInfo.mHandBookInfo?.tmpTemplate.ID);
        game.Click("before");
        game.Click("stars");
        game.Click("find");
        game.UntilAsked<C2S_AtlasLoot>();
        // After the step back, the search must be for the item of 100069 again, not for that of
        // the hero seen last.
        Assert.Equal(1001069, game.Requests.OfType<C2S_AtlasLoot>().Single().ItemID);
    }

    /// <summary>
    /// LeftTime comes as text. Of its 61 seconds 60.9 are left after a tenth of a second, which
    /// shows as 00:01:00. A closed promotion and an answer without "Open" both hide the picture but
    /// have different texts.
    /// </summary>
    [Theory]
    [InlineData("""{"Open":true,"ImageUrl":"","LeftTime":"61"}""", true, "Closes in: 00:01:00")]
    [InlineData("""{"Open":false}""", false, "Its heroes reset every 3 days")]
    [InlineData("{}", false, "Rare heroes wait here")]
    public void APromotionOfTheVipDrawsIsToldWhileItLasts(string answer, bool isSeen, string text)
    {
        var window = Open();
        game.Receive(new S2C_GetActivityInfo { ActID = 63, JsonString = answer });
        game.Runtime.Advance(0.1);
        Assert.Equal((isSeen, text), (window.mVIPUpImg.Object.IsActive, window.mVIPUpText.mLabel.Text));
    }

    [Fact]
    public void GiftsWithAHeroEndWithAListOfAll()
    {
        var show = game.Open<UGUI_CardDrawResultUI>("CardDrawResultUI", new UGUI_CardDrawResultUI.Arguments { isGettingCommonRewards = true });
        show.OnGetVIPRewards([new NReward(AttributeType.AT_Gold, 70), Hero(100065), new NReward(AttributeType.AT_Gems, 80)], []);
        game.Runtime.Advance(0.1);
        // Skipping passes over the gold but still stops at the hero; the list of all comes after
        // that greeting.
        game.Click("skip");
        game.UntilText(NameOf(100065));
        game.Click("anywhere");
        game.UntilOpen("GetRewardPromptBoxUI");
        Assert.Equal(["70", "80"], game.Texts.Where(static t => t is "70" or "80"));
        Assert.Null(UIManager.Instance.getUI("CardDrawResultUI"));
        // The flag is static and outlives the window, so it has to be cleared by the time the
        // window is gone.
        Assert.False(UGUI_CardDrawResultUI.isGettingCommonRewards);
    }

    private static NReward Hero(int id) => new(AttributeType.AT_Card, id);

    /// <summary>
    /// Without arguments the answer holds an empty list, which suits tests that don't depend on
    /// prices or free draws.
    /// </summary>
    private UGUI_CardDrawUI Open(params List<CardDraw.Info> infos)
    {
        var window = game.Open<UGUI_CardDrawUI>("CardDrawUI");
        game.Receive(new S2C_GetCardDrawInfo { Infos = infos });
        return window;
    }

    private static string NameOf(int hero) => CardTemplateSet.Instance.getCardTemplate(hero).Name;
}
