/*
 * Checks the bytes of shops, VIP levels and products sold for money, and the text shown for a
 * product. The tests are independent of each other and compare through Golden.Record.
 */
namespace ClientCore.Tests;

public class ShopTests
{
    /// <summary>
    /// The refresh time 1260 is ec040000, followed by the refresh price of 50 gems. In a commodity
    /// the number of exchange materials comes before price and reward, the materials after them.
    /// The reward is an item, kind 08, so it has four numbers where the price has one.
    /// </summary>
    [Fact]
    public void AShop() => Golden.Record(
        """
        05 01 02000000 03000000 01000000 ec040000 01 32000000
        01 04000000 05000000 01 00 06000000 08 05000000 07000000 08000000 09000000 01 0a000000
        """,
        new Shop.Info
        {
            Type = Shop.Type.T_SeasonPoint,
            RefreshCount = 2,
            OwnValue = 3,
            RefreshTime = [1260],
            RefreshCost = new NReward(AttributeType.AT_Gems, 50),
            Commodities =
            [
                new()
                {
                    Soldout = true,
                    LimitLevel = 4,
                    FliterType = 5,
                    Price = new NReward(AttributeType.AT_Gold, 6),
                    Reward = new IReward(AttributeType.AT_Item, Item.Type.T_Material, 7, 8) { ItemNumOwned = 9 },
                    ExchangeMaterials = [new NReward(AttributeType.AT_Gems, 10)],
                },
            ],
        });

    /// <summary>
    /// A line break travels as a backslash and an n. The verbatim string keeps both characters, so
    /// the text is 4 bytes long on the wire, but 3 characters in the record.
    /// </summary>
    [Fact]
    public void AVipLevelHasLineBreaksInItsDescription() => Golden.Record(
        @"01 02 01 01 03000000 04000000 04000000 05000000 'a\nb' 00 06000000",
        new VipInfo
        {
            CurVipLevel = 1,
            NextVipLevel = 2,
            Got = true,
            OriginPrice = 3,
            Price = 4,
            Experience = 5,
            Description = "a\nb",
            Rewards = [new NReward(AttributeType.AT_Gold, 6)],
        });

    [Fact]
    public void AProductForMoney()
    {
        IAPProduct product = new()
        {
            PayType = (PayType)255,
            FirstPay = true,
            ProductType = IAPProduct.Type.NewMonthCard,
            ProductID = "gems",
            Gems = 300,
            ExtraGems = 30,
            Price = 499,
            Channel = 5,
            ExtraRewards = [new NReward(AttributeType.AT_Gold, 6)],
        };
        Golden.Record("ff 01 02 04000000 2c010000 1e000000 f3010000 05000000 01 'gems' 00 06000000", product);
        // The price is in hundredths, so 499 is shown as 4.99; the 30 extra gems are not
        // mentioned.
        Assert.Equal("4.99: 300 Diamonds", $"{product}");
    }
}
