/*
 * Drives the star shop window and its ranking page in a signed-in session where the test writes
 * the server's answers itself. Open shows the window and then feeds it a list of articles with 10
 * points; the tests go on to click, feed purchase answers, and read back texts, cells and recorded
 * requests. The ranking comes over the fake web address instead, which the constructor puts into
 * Global.webApiUrl along with the player before a test body runs.
 */
using ClientCore;
using static ClientCore.AttributeType;
using static ClientCore.DisposableShop.Type;

namespace Game.Tests;

/// <summary>The shop of the campaign's stars and their ranking, where the test is the game server.</summary>
public sealed class StarShopTests : IDisposable
{
    private readonly SessionStage game = new();
    private readonly FakeWeb web = new();

    public StarShopTests()
    {
        game.SignIn();
        // The ampersand in UUID is there to show that the ranking request escapes it. The 50 gems
        // just cover the default price in Article, and the 500 gold is the number looked for in
        // "Owned 500".
        Global.player = new Player { UUID = "me&you", Gold = 500, Gems = 50 };
        Global.webApiUrl = web.Address;
    }

    private static string? Question => Message.Instance.Shown?.Box.szContent;

    public void Dispose()
    {
        game.Dispose();
        web.Dispose();
    }

    [Fact]
    public void WhatWasBoughtComesLastAndStarsOpenTheRest()
    {
        // With the 10 points from Open, 11 stars are one too many and 10 are just enough, so the
        // limit is inclusive. Article 1 has the lowest ID but must still come last, as it is sold
        // out.
        var shop = Open(Article(1, soldout: true), Article(2, stars: 11), Article(3, stars: 10));
        var cells = shop.mGoods.mCommodityGrid.Object.GetInChildren<dungenStarShopElement>().ToArray();
        Assert.Equal(
            ["2: locked", "3: for sale", "1: bought"],
            cells.Select(static c => $"{c.mComodity!.ID}: {(c.mBuyBtn.IsSwitchedOn ? "for sale" : c.mLimitState.IsSwitchedOn ? "locked" : "bought")}"));
        // The texts follow the order of the cells: a locked article shows no attempts, one for
        // sale shows 1 and the bought one 0.
        Assert.Equal(["", "Purchase attempts: 1", "Purchase attempts: 0"], cells.Select(static c => c.mCanBuyTimes.Text));
        game.Click("ask");
        Assert.Contains("You need 11 stars of the campaign for this.", game.Texts);
    }

    [Fact]
    public void AnArticleIsBoughtOnceHoweverOftenOneAsks()
    {
        Open(Article(7));
        game.Click("buy");
        // Both presses of the double click must end in a single request, which the last assertion
        // checks by comparing the whole list of purchases with one 7.
        game.DoubleClick("OK");
        game.Until(() => Purchases.Any());
        // The same article number from another shop must be ignored. Were ShopType not compared,
        // the "Sold out." of the tower's shop would show up here.
        game.Receive(new S2C_BuyDisposableCommodity { ShopType = T_EndlessTower, CommodityID = 7, Result = SysError.E_Soldout });
        Assert.DoesNotContain("Sold out.", game.Texts);
        game.Receive(new S2C_BuyDisposableCommodity { ShopType = T_Dungeon, CommodityID = 7, Result = SysError.E_Ok });
        Assert.Contains("Redeemed!", game.Texts);
        Assert.DoesNotContain("Owned 500", game.Texts);
        Assert.Equal([7], Purchases.Select(static p => p.CommodityID));
    }

    [Fact]
    public void WhoHasTheHeroReadsBeforeThatShardsCome()
    {
        ClientData.CardsData.Cards.Add(new Card { ID = TestTables.Hero });
        Open(Article(7, reward: new NReward(AT_Card, TestTables.Hero)));
        game.Click("buy");
        // OK has not been pressed yet, so the player learns of the shards while he can still
        // decline.
        Assert.Contains("You have this hero already. 20 shards come instead.", game.Texts);
    }

    /// <summary>
    /// The first result has a wording of its own, while the second is told with the general failure
    /// text.
    /// </summary>
    [Theory]
    [InlineData(SysError.E_NoEnoughNum, "Star Amount Limit")]
    [InlineData(SysError.E_NoEnoughGuildContribution, "Failed to purchase!")]
    public void ARefusalIsToldAndTheQuestionStays(SysError result, string notice)
    {
        Open(Article(7));
        game.Click("buy");
        game.Click("OK");
        game.Receive(new S2C_BuyDisposableCommodity { ShopType = T_Dungeon, CommodityID = 7, Result = result });
        Assert.Contains(notice, game.Texts);
        // A second press can send a second request only if the question is still open and takes
        // presses again after the refusal.
        game.Click("OK");
        game.Until(() => Purchases.Count() == 2);
    }

    [Fact]
    public void WhoHasTooLittleIsOfferedMore()
    {
        // The price is one gem above the 50 the player owns.
        Open(Article(7, price: new NReward(AT_Gems, 51)));
        game.Click("buy");
        // Some message must be shown, but not the question of the purchase itself, which would
        // name the 500 gold owned.
        Assert.NotNull(Question);
        Assert.DoesNotContain("Owned 500", game.Texts);
    }

    [Fact]
    public void TheRankingGoesOnAtItsEnds()
    {
        // The second one is nobody's.
        web["ranks"] = "{\"ranks\":[" + string.Join(',', Enumerable.Range(1, 14).Select(static i => i == 2 ? "{}" : $"{{\"n\":\"N{i}\",\"s\":{90 - i},\"l\":9}}"))
            + "],\"selfRank\":{\"n\":\"Me\",\"s\":\"3\",\"rank\":\"51\"}}";
        var shop = Open();
        game.Click("rank");
        game.UntilText("N1 ");
        Assert.Contains("&t=5&k=me%26you", web.Requests.Last());
        // A own rank of 51 switches the rank number off and the mark for the unranked on.
        Assert.Equal((false, true), (shop.mSelfInfo.mRank.Object.IsSwitchedOn, shop.mSelfInfo.mNotRankFlag!.IsSwitchedOn));
        // Of 14 entries the empty second one is dropped, which leaves 13, and ten are shown at a
        // time. The others keep their place in the list as rank, so 2 is missing instead of being
        // closed up.
        Assert.Equal("1 3 4 5 6 7 8 9 10 11", Ranks(shop));

        // A place below 0 pulls the list past its lower end and brings the later rows. The last
        // ten of the 13 are 5 to 14, so the two views overlap rather than leaving a short one.
        Scroll(shop, -0.1f);
        Assert.Equal("5 6 7 8 9 10 11 12 13 14", Ranks(shop));
        // Another pull at the very end must change nothing.
        Scroll(shop, -0.1f);
        Assert.Equal("5 6 7 8 9 10 11 12 13 14", Ranks(shop));
        // A place above 1 pulls past the upper end and leads back to the first ten.
        Scroll(shop, 1.1f);
        Assert.Equal("1 3 4 5 6 7 8 9 10 11", Ranks(shop));
    }

    private IEnumerable<C2S_BuyDisposableCommodity> Purchases => game.Requests.OfType<C2S_BuyDisposableCommodity>();

    private static string Ranks(StarOrLevelShopAndRankUI shop) =>
        string.Join(' ', shop.mRanknfo.Object.GetInChildren<rankingElementGrid>().Select(static r => r.mRank.Text));

    private static DisposableShop.Commodity Article(int id, int stars = 0, bool soldout = false, Reward? price = null, Reward? reward = null) => new()
    {
        ID = id,
        PointLimitation = stars,
        Soldout = soldout,
        Price = price ?? new NReward(AT_Gems, 50),
        Reward = reward ?? new NReward(AT_Gold, 1000),
    };

    /// <summary>
    /// Sets the scroll position directly, then lets half a second pass so that the window can react
    /// before the rows are read.
    /// </summary>
    private void Scroll(StarOrLevelShopAndRankUI shop, float place)
    {
        shop.mInfoScrollRect.NormalizedPosition = new(0, place);
        game.Runtime.Advance(0.5);
    }

    private StarOrLevelShopAndRankUI Open(params List<DisposableShop.Commodity> articles)
    {
        var shop = game.Open<StarOrLevelShopAndRankUI>("StarOrLevelShop");
        // The articles are received after the window is open, so it has to fill itself from the
        // answer.
        game.Receive(new S2C_GetDisposableCommodities { ShopType = T_Dungeon, CurPoint = 10, Commodities = articles });
        return shop;
    }
}
