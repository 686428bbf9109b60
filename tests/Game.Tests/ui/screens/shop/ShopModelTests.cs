/*
 * Checks the rules that ShopModel applies to a stock without any window or server. Each test
 * builds a model for one type of shop, hands it a stock with Take and reads back a text, a
 * quantity, a position or an order. Want has to follow Take, because it picks an article by its
 * position in that stock.
 */
using ClientCore;
using static ClientCore.AttributeType;
using static ClientCore.Shop.Type;

namespace Game.Tests;

/// <summary>What a shop's window works out by itself.</summary>
public sealed class ShopModelTests : IDisposable
{
    private readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(T_Arena, "540 720 1260", 10, "12:00 today")]
    [InlineData(T_Arena, "540 720 1260", 22, "9:00 tomorrow")]
    [InlineData(T_Arena, "0 720", 13, "0:00 tomorrow")]
    [InlineData(T_Arena, "", 13, "")]
    [InlineData(T_Normal, "0 720", 9, "Today 12:00")]
    [InlineData(T_SeasonPoint, "0 540", 13, "Items reset at 00:00")]
    public void TheNextChangeIsTold(Shop.Type type, string times, int hour, string text)
    {
        ShopModel shop = new(type);
        // Empty entries are dropped, so an empty string gives an empty list instead of failing in
        // the parser.
        shop.Take(new Shop.Info { Type = type, RefreshTime = [.. times.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)] });
        Assert.Equal(text, shop.NextChange(hour));
    }

    [Theory]
    [InlineData(350, 100, 0, 3)]
    [InlineData(350, 100, 3, 2)]
    [InlineData(50, 100, 0, 1)]
    [InlineData(100000, 1, 0, 99)]
    [InlineData(50, 0, 0, 99)]
    public void NobodyWantsMoreThanTheyCanPay(int coins, int price, int ore, int most)
    {
        // 350 coins pay for three at 100 each, but seven pieces of ore at three apiece only for
        // two. The result stays within 1 and 99, even when the purse holds too little or the price
        // is 0.
        Global.player = new Player { EndlessTowerPoint = coins };
        ClientData.BagData.GetAllItems().Add(new Item(Item.Type.T_Material, 1001012, 7, 0, 0, 0, 0, 0, 0, false));
        ShopModel shop = new(T_OstrevandCrusade);
        Shop.Commodity article = new() { Price = new NReward(AT_ChallengeCoin, price) };
        if (ore > 0)
            article.ExchangeMaterials = [new IReward(AT_Item, Item.Type.T_Material, 1001012, ore)];
        shop.Take(new Shop.Info { Type = T_OstrevandCrusade, Commodities = [article] });
        shop.Want(0);
        shop.Quantity = 1000;
        Assert.Equal(most, shop.Quantity);
    }

    [Theory]
    [InlineData(1001012, 100, false, 0)]
    [InlineData(1001013, 100, false, -1)]
    [InlineData(1001012, 120, false, -1)]
    [InlineData(1001012, 100, true, -1)]
    public void WhatIsWantedStaysWantedUntilSomethingElseLiesThere(int item, int price, bool isSoldOut, int position)
    {
        ShopModel shop = new(T_OstrevandCrusade);
        shop.Take(StockOf(1001012, 100, isSoldOut: false));
        shop.Want(0);
        // A new stock keeps the choice only if the same item lies there at the same price and
        // isn't sold out; otherwise the position becomes -1.
        shop.Take(StockOf(item, price, isSoldOut));
        Assert.Equal(position, shop.Position);

        static Shop.Info StockOf(int item, int price, bool isSoldOut) => new()
        {
            Type = T_OstrevandCrusade,
            Commodities = [new() { Reward = new IReward(AT_Item, Item.Type.T_Material, item, 1), Price = new NReward(AT_ChallengeCoin, price), Soldout = isSoldOut }],
        };
    }

    [Theory]
    [InlineData(T_Arena, "0 2 4 1 3")]
    [InlineData(T_OstrevandCrusade, "0 1 2 3 4")]
    public void SomeShopsShowLastWhatIsSoldOut(Shop.Type type, string places)
    {
        ShopModel shop = new(type);
        // Articles 1 and 3 are sold out. Where these go last, both groups keep their own order,
        // and the positions still name the places in the stock.
        shop.Take(new Shop.Info { Type = type, Commodities = [.. Enumerable.Range(0, 5).Select(static i => new Shop.Commodity { Soldout = i % 2 == 1, Reward = new IReward() })] });
        Assert.Equal(places, string.Join(' ', shop.Shown.Select(static entry => entry.Position)));
    }
}
