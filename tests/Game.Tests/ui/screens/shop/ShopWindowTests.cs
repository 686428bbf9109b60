/*
 * Tests the shop windows with the server played by hand: Requests holds what the client has sent,
 * and Receive feeds it an answer. A test therefore opens a window, gives it a stock, clicks, waits
 * for the request and only then answers. Purchases boils the sent requests down to shop, place and
 * number, which is what the server would act on. Article, OneTime and Open build the stocks, so
 * that a test names only the values it is about.
 */
using ClientCore;
using static ClientCore.AttributeType;
using static ClientCore.Shop.Type;

namespace Game.Tests;

/// <summary>The windows of shops whose goods change, where the test is the game server.</summary>
public sealed class ShopWindowTests : IDisposable
{
    private readonly SessionStage game = new();

    public ShopWindowTests()
    {
        game.SignIn();
        // The purse behind all tests: 500 gold shows as "Owned 500" in the question, and 350 coins
        // pay for three articles at 100.
        Global.player = new Player { Gold = 500, Gems = 50, EndlessTowerPoint = 350 };
    }

    /// <summary>
    /// Evaluated anew at each reading, so it can be polled until a request has gone out.
    /// </summary>
    private IEnumerable<(Shop.Type, int, int)> Purchases => game.Requests.OfType<C2S_BuyCommodity>().Select(static p => (p.ShopType, p.Index, p.Num));

    public void Dispose() => game.Dispose();

    [Fact]
    public void WhatIsBoughtIsFoundByItsPlaceInTheWholeStock()
    {
        var shop = Open(Article(1), Article(2), Article(1));
        // The first shelf shows the articles at 0 and 2. The cells keep these numbers as names,
        // and the purchase has to send 2, not the 1 that counts only what is visible.
        Assert.Equal(["0", "2"], Cells(shop.mShop));
        game.Click("2");
        // A double click still sends a single purchase.
        game.DoubleClick("OK");
        game.Until(() => Purchases.Any());
        Assert.Equal([(T_Normal, 2, 1)], Purchases);

        // What another shop says isn't about this one.
        game.Receive(new S2C_GetCommodities { Info = { Type = T_Arena } });
        Assert.Equal(["0", "2"], Cells(shop.mShop));
        game.Receive(new S2C_BuyCommodity { Result = SysError.E_Ok });
        Assert.Contains("Purchased!", game.Texts);
        // The question shows what the player owns, so the missing text means that it has closed
        // after the purchase.
        Assert.DoesNotContain("Owned 500", game.Texts);
        game.Click("honour_2");
        Assert.Equal(["1"], Cells(shop.mShop));
        Assert.DoesNotContain("Refresh", game.Texts);
    }

    [Fact]
    public void ARefusalIsToldAndTheQuestionStays()
    {
        Open(Article(1));

        // Another shop's refusal isn't told here.
        game.Client.buyCommodity((int)T_Arena, 0, 1);
        game.Receive(new S2C_BuyCommodity { Result = SysError.E_Soldout });
        Assert.DoesNotContain("This item has been sold out.", game.Texts);

        game.Click("0");
        game.Click("OK");
        game.Receive(new S2C_BuyCommodity { Result = SysError.E_Soldout });
        Assert.Contains("This item has been sold out.", game.Texts);
        // The question is still open, so the player can see what was refused.
        Assert.Contains("Owned 500", game.Texts);
    }

    [Fact]
    public void OthersComeAtOnceForAPriceThatThePlayerHas()
    {
        Open(Article(1));
        game.Click("refresh");
        Assert.Matches(@"costs 20 Diamonds.*used: 2\)", string.Join(' ', game.Texts));
        game.Click("okBtn");
        game.UntilAsked<C2S_RefreshCommodities>();
        game.Receive(new S2C_RefreshCommodities { Result = SysError.E_Ok });
        Assert.Contains("Refreshed!", game.Texts);

        // One diamond short of the cost of 20. The single request counted below is the one from
        // before, so this click has sent none.
        Global.player!.Gems = 19;
        game.Click("refresh");
        Assert.Single(game.Requests.OfType<C2S_RefreshCommodities>());
        Assert.DoesNotContain("used:2", string.Join(' ', game.Texts));
    }

    /// <summary>Whoever looks from the price to the purse reads two numbers of one kind.</summary>
    [Fact]
    public void PricesHaveSeparatorsAsThePurseHas()
    {
        var shop = Open(Article(1, AT_Gold, 45000)).mShop;
        Assert.Contains("45,000", game.Texts);
        game.Click("0");
        Assert.Equal("45,000", shop.mShowArticleBuyPromptDialogObj.mArticleConsumeArenaCoinValueLabel.Text);
    }

    [Fact]
    public void AnOpenShopGetsTheGoodsOfTheNextHour()
    {
        // The clock starts at 8:00, before the first change at 540 minutes, which is 9:00.
        game.Root.onServerTime(2027, 3, 1, 8, 0, 0, 0);
        var shop = Open(Article(1)).mShop;
        game.Receive(new S2C_GetCommodities { Info = { Type = T_Normal, RefreshTime = [540, 720], Commodities = [Article(1)] } });
        // Opening the shop may have asked already, so the test counts from here.
        var asked = game.Requests.OfType<C2S_GetCommodities>().Count();
        // One second before the change nothing may be asked, even after some time to send it.
        shop.onServerTime(2027, 3, 1, 8, 59, 59, 0);
        game.Runtime.Advance(0.5);
        Assert.Equal(asked, game.Requests.OfType<C2S_GetCommodities>().Count());
        // The session's clock and the shop are both told of the new hour before the shop is
        // expected to ask for new goods.
        game.Root.onServerTime(2027, 3, 1, 9, 0, 4, 0);
        shop.onServerTime(2027, 3, 1, 9, 0, 4, 0);
        game.Until(() => game.Requests.OfType<C2S_GetCommodities>().Count() > asked);
    }

    [Fact]
    public void ACellMaySellOneAtATimeWhereOthersAskHowMany()
    {
        var shop = game.Open<UGUI_OstrevandCrusadeShopUI>("OstrevandCrusadeShopUI");
        game.Receive(new S2C_GetCommodities { Info = { Type = T_OstrevandCrusade, OwnValue = 350, Commodities = [Article(0, AT_ChallengeCoin, 100)] } });
        // Calls the handler with the cell itself instead of clicking on it. That opens the
        // question with an OK and buys one, although the coins would pay for three.
        shop.onArticleClick(shop.mShop.mArticleInfoGroup.Object.Child("0")!.Get<UGUI_Arena_ShopArticleTipsGrid>()!);
        game.Click("OK");
        game.Until(() => Purchases.Any());
        Assert.Equal([(T_OstrevandCrusade, 0, 1)], Purchases);
        game.Receive(new S2C_BuyCommodity { Result = SysError.E_Ok });
        Assert.False(shop.mShop.mShowArticleBuyPromptDialogObj.Object.IsActive);
    }

    [Fact]
    public void StarsOpenTheArticlesOfTheCrusadeAndSeveralAreBoughtAtOnce()
    {
        var shop = game.Open<UGUI_OstrevandCrusadeShopUI>("OstrevandCrusadeShopUI");
        game.Receive(new S2C_GetDisposableCommodities
        {
            ShopType = DisposableShop.Type.T_OstrevandCrusade,
            CurPoint = 12,
            Commodities = [OneTime(10, isSoldOut: true), OneTime(12), OneTime(20)],
        });
        game.Receive(new S2C_GetCommodities
        {
            Info = { Type = T_OstrevandCrusade, OwnValue = 350, Commodities = [Article(0, AT_ChallengeCoin, 100), Article(0, AT_ChallengeCoin, 100, 15)] },
        });
        Assert.True(shop.mHonorHint.Object.IsActive);
        Assert.Contains("15 stars to unlock", game.Texts);
        game.Click("1");
        Assert.DoesNotContain("1/99", game.Texts);
        game.Click("0");
        // 350 coins at 100 each give three articles for 300, and the purchase sends that number in
        // one request.
        game.Click("most");
        Assert.Contains("300", game.Texts);
        game.Click("buy");
        game.Until(() => Purchases.Any());
        Assert.Equal([(T_OstrevandCrusade, 0, 3)], Purchases);

        game.Click("exit");
        // Opened again, the question starts at one and not at the three chosen before.
        game.Click("0");
        Assert.Contains("1/99", game.Texts);
        // The coins fall by 301 from 350 to 49, and the label has to follow while the question is
        // open.
        game.Receive(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_EndlessTowerPoint, Value = -301, AbsValue = 49 });
        Assert.Equal("49", shop.mShop.mPlayerArenaCoinValueLabel.Text);

        game.Click("exit");
        game.Click("honor");
        Assert.Contains("1 item can be redeemed.", game.Texts);
        Assert.False(shop.mShop.mShopPanel.IsActive);
    }

    /// <summary>
    /// Gives the names of the cells in the page, which are the places of their articles in the
    /// whole stock.
    /// </summary>
    private static IEnumerable<string> Cells(UGUI_Arena_ExchangeShopPage page) =>
        page.mArticleInfoGroup.Object.GetInChildren<UGUI_Arena_ShopArticleTipsGrid>().Select(static cell => cell.Object.Name);

    /// <summary>
    /// Prices in gems bring gold, and prices in any other currency bring two pieces of a material.
    /// The points go into the level limit, where 0 leaves the article open to everyone.
    /// </summary>
    private static Shop.Commodity Article(int shelf, AttributeType currency = AT_Gems, int price = 50, int points = 0) =>
        new()
        {
            FliterType = shelf, LimitLevel = points, Price = new NReward(currency, price),
            Reward = currency == AT_Gems ? new NReward(AT_Gold, 1000) : new IReward(AT_Item, Item.Type.T_Material, 30001, 2)
        };

    /// <summary>
    /// The points serve as the ID as well, so articles in one stock need different points.
    /// </summary>
    private static DisposableShop.Commodity OneTime(int points, bool isSoldOut = false) =>
        new() { ID = points, PointLimitation = points, Soldout = isSoldOut, Price = new NReward(AT_Gems, 50), Reward = new NReward(AT_Gold, 1000) };

    /// <summary>
    /// The stock is received after the window has opened, as an answer to it would be. Its refresh
    /// cost of 20 gems is what the tests of the refresh button count on.
    /// </summary>
    private UGUI_ShopUI Open(params List<Shop.Commodity> articles)
    {
        var shop = game.Open<UGUI_ShopUI>("ShopUI");
        game.Receive(new S2C_GetCommodities
        {
            Info = { Type = T_Normal, RefreshCount = 3, RefreshCost = new NReward(AT_Gems, 20), Commodities = articles },
        });
        return shop;
    }
}
