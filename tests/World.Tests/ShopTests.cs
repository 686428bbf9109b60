/*
 * Checks what players can buy, what it costs and when limits begin anew. Tests give the player
 * money, stars or levels through me, send orders through the client, and compare the answer codes
 * as well as the balances and counted deeds. Small local Buy functions turn an order into its
 * SysError, so that a row of orders can be written as an array and run in sequence; later orders
 * depend on what earlier ones used up. Time is moved by run.Time, by Clock.Ahead or by the
 * next-day command, and the order of these steps matters.
 */
using ClientCore;

namespace World.Tests;

public sealed class ShopTests : PlayerTests
{
    [Fact]
    public void StaminaComesBackAlsoWhenTheClockHadBeenAhead()
    {
        // Recover notes a time that lies ahead, and then the clock goes back. The second call must
        // start counting from the earlier time, otherwise the 600 that follow would still lie
        // before the noted time and bring nothing instead of 2 points.
        run.Time.Advance(3600);
        me.Recover();
        me.State.Player.Vitality = 0;
        run.Time.Advance(-3600);
        me.Recover();
        Assert.Equal(0, me.State.Player.Vitality);
        run.Time.Advance(600);
        me.Recover();
        Assert.Equal(2, me.State.Player.Vitality);
    }

    [Fact]
    public void StaminaIsSoldAFewTimesADay()
    {
        // Three a day are allowed, and an order is taken whole or not at all: 1 passes, 3 more
        // would make 4 and is refused, 2 fills the limit, and the last 1 is over it.
        Assert.Equal([SysError.E_Ok, SysError.E_NoEnoughNum, SysError.E_Ok, SysError.E_NoEnoughNum], new[] { 1, 3, 2, 1 }.Select(Buy));
        // The price rises within an order: the first two portions cost 30 each and the third 50,
        // so the order for 2 costs 30 + 50 = 80.
        Assert.Equal((70 + 3 * 60, 500 - 30 - 30 - 50), (me.State.Player.Vitality, me.State.Player.Gems));
        // A new day brings back both the full number and the first price.
        run.World.Commands.Run("next-day");
        var offer = Ask<S2C_GetResShopInfo>(() => client.getResShopInfo((int)ResShop.Type.T_Vitality)).Info;
        Assert.Equal((3, 30, 60), (offer.Num, offer.Price, offer.ResNum));

        SysError Buy(int count) => Ask<S2C_BuyRes>(() => client.buyRes((int)ResShop.Type.T_Vitality, count)).Result;
    }

    [Theory]
    [InlineData(99, 30_000)]
    [InlineData(0, 60_000)]
    public void GoldGrowsWithTheLevelAndComesTwiceWithLuck(int roll, int gold)
    {
        me.State.Player.Level = 20;
        // Fixes the chance. Two portions at level 20 bring 15,000 each, and a roll of 0 doubles
        // them to 60,000.
        run.World.Random = new Always(roll);
        var before = me.State.Player.Gold;
        Assert.Equal(SysError.E_Ok, Ask<S2C_BuyRes>(() => client.buyRes((int)ResShop.Type.T_Gold, 2)).Result);
        // The deed counts portions and not orders: one order for two counts as 2.
        Assert.Equal((before + gold, 2), (me.State.Player.Gold, me.Done(Deed.GoldBought)));
    }

    [Fact]
    public void KeysAreSoldForDiamondsSomeOfThemToVipPlayersAlone()
    {
        me.Change(AttributeType.AT_Gems, 5000);
        var gems = me.State.Player.Gems;
        // Three are bought, and eight more would make eleven, which is over the limit. Article 3
        // asks for a VIP level, and 99 doesn't exist.
        Assert.Equal([SysError.E_Ok, SysError.E_NoEnoughNum, SysError.E_NoEnoughVipLevel, SysError.E_InvalidIndex], new[] { (1, 3), (1, 8), (3, 1), (99, 1) }.Select(BuyAtVipCounter));
        var pages = Ask<S2C_GetVipCommodities>(client.getVipCommodities).Pages;
        // Only the three keys are paid for, at 60 each; the refused orders cost nothing.
        Assert.Equal((gems - 180, 3), (me.State.Player.Gems, pages[0].Commodities[0].BoughtNum));

        // What may be bought as often as one likes has its price, however much somebody asks for.
        var endless = pages.SelectMany(static page => page.Commodities).First(static article => article is { LimitNum: 0, VipLevel: 0 });
        // A price times int.MaxValue can exceed the range of an int, and the answer must still be
        // that the means are lacking. A negative number is refused before it could pay the buyer.
        Assert.Equal([SysError.E_NoEnoughMaterial, SysError.E_NoEnoughNum], new[] { (endless.ID, int.MaxValue), (endless.ID, -1) }.Select(BuyAtVipCounter));
    }

    [Fact]
    public void TheVipCountersLimitsBeginAnewAtNoonAndOnMondays()
    {
        const int daily = 1;
        const int weekly = 21;
        const int onlyOne = 46;
        me.Grant(Reward.ParseList("1,9000;8,5,103064,400"));
        me.State.Player.VipLevel = 5;

        // Monday, eleven o'clock.
        var now = run.World.Clock.Now.DateTime;
        // Day number 0 was a Monday, so DayNumber % 7 is 0 on Mondays and 6 on Sundays. The jump
        // is thus 8 to 14 days: from a Wednesday it is 14 - 2 = 12, which ends on a Monday. Adding
        // the difference to Ahead sets the clock to eleven there.
        run.World.Clock.Ahead += now.Date.AddDays(14 - DateOnly.FromDateTime(now).DayNumber % 7).AddHours(11) - now;
        Assert.Equal([SysError.E_Ok, SysError.E_NoEnoughNum, SysError.E_Ok, SysError.E_NoEnoughNum], new[] { (daily, 10), (daily, 1), (weekly, 5), (weekly, 1) }.Select(BuyAtVipCounter));
        Assert.Equal([SysError.E_OwnedOnlyOne, SysError.E_Ok, SysError.E_OwnedOnlyOne], new[] { (onlyOne, 2), (onlyOne, 1), (onlyOne, 1) }.Select(BuyAtVipCounter));
        // Ten, five and one: pieces are counted, and refused orders are not.
        Assert.Equal(16, me.Done(Deed.Purchases));
        // Now it is one o'clock. Noon has renewed the daily article, but the weekly one stays used
        // up.
        run.World.Clock.Ahead += TimeSpan.FromHours(2);
        Assert.Equal([SysError.E_Ok, SysError.E_NoEnoughNum], new[] { (daily, 10), (weekly, 1) }.Select(BuyAtVipCounter));
        // The next Monday renews the weekly article, while the one that can be owned only once
        // stays closed.
        run.World.Clock.Ahead += TimeSpan.FromDays(7);
        Assert.Equal([SysError.E_Ok, SysError.E_OwnedOnlyOne], new[] { (weekly, 5), (onlyOne, 1) }.Select(BuyAtVipCounter));

        // Nobody pays for a hero who has come from elsewhere.
        me.AddCard(100071);
        Assert.Equal(SysError.E_OwnedOnlyOne, BuyAtVipCounter((onlyOne + 1, 1)));
    }

    [Fact]
    public void StarsOpenArticlesThatAreThereOnce()
    {
        Assert.Equal(SysError.E_NoEnoughNum, Buy(1));
        // Four stages with three stars each make twelve stars, which open articles 1 and 2.
        me.State.Stars = new() { [1001001] = 7, [1001002] = 7, [1001003] = 7, [1001004] = 7 };
        me.Change(AttributeType.AT_Gold, 7000);
        Assert.Equal([SysError.E_Ok, SysError.E_Soldout, SysError.E_Ok], new[] { 1, 1, 2 }.Select(Buy));
        Assert.Equal(2, me.Done(Deed.Purchases));
        // With full stars everywhere, only the level can be the reason for the refusal of article
        // 6.
        foreach (var stage in DungeonSet.Instance.Dungeons.Keys)
            me.State.Stars[stage] = 7;
        me.State.Player.Level = 14;
        Assert.Equal(SysError.E_NoEnoughLevel, Buy(6));

        SysError Buy(int article) => Ask<S2C_BuyDisposableCommodity>(() => client.buyDisposableCommodity((int)DisposableShop.Type.T_Dungeon, article)).Result;
    }

    [Fact]
    public void GoodsChangeAtTheirHoursAndForAPrice()
    {
        me.Change(AttributeType.AT_Gold, 100_000);
        me.Change(AttributeType.AT_Gems, 1000);
        var stock = Goods();
        Assert.Equal((1, 10, 18), (stock.RefreshCount, ((NReward)stock.RefreshCost).Value, stock.Commodities.Count));

        var (gold, gems) = (me.State.Player.Gold, me.State.Player.Gems);
        // An article sells once, and a place outside the list and a count of zero are both
        // invalid.
        Assert.Equal([SysError.E_Ok, SysError.E_Soldout, SysError.E_InvalidIndex, SysError.E_InvalidIndex], new[] { (2, 1), (2, 1), (99, 1), (3, 0) }.Select(Buy));
        // The price may be in gold or in gems, so the difference is taken from the balance that it
        // names. The stock was read before the purchase and still tells the price.
        var price = (NReward)stock.Commodities[2].Price;
        Assert.Equal(price.Value, price.Type == AttributeType.AT_Gold ? gold - me.State.Player.Gold : gems - me.State.Player.Gems);
        Assert.Equal([2], Goods().Commodities.Index().Where(article => article.Item.Soldout).Select(article => article.Index));
        Assert.Equal(1, me.Done(Deed.Purchases));

        gems = me.State.Player.Gems;
        Assert.Equal(SysError.E_Ok, Ask<S2C_RefreshCommodities>(() => client.refreshCommodities((int)Shop.Type.T_Normal)).Result);
        // The paid change takes 10 gems, raises the count to 2 and replaces the article that was
        // sold out.
        Assert.Equal((gems - 10, 2, false), (me.State.Player.Gems, Goods().RefreshCount, Goods().Commodities.Exists(article => article.Soldout)));

        Assert.Equal(SysError.E_Ok, Buy((0, 1)));
        // Goods must not be called between this step and the purchases below, because asking for
        // the list is what brings the new day's stock.
        run.World.Commands.Run("next-day");

        // What is on the screen is still for sale, once.
        Assert.Equal([SysError.E_Soldout, SysError.E_Ok], new[] { (0, 1), (1, 1) }.Select(Buy));
        Assert.Equal((1, false), (Goods().RefreshCount, Goods().Commodities.Exists(article => article.Soldout)));

        // What is there for a day doesn't come back with the next hour.
        run.World.Clock.Ahead += TimeSpan.FromHours(10) - run.World.Clock.Now.TimeOfDay;
        me.Change(AttributeType.AT_Honours, 600);
        var daily = Goods().Commodities.FindIndex(static article => article.Price is NReward { Type: AttributeType.AT_Honours, Value: 300 });
        // Two pieces at 300 use up the 600 honours.
        Assert.Equal(SysError.E_Ok, Buy((daily, 2)));
        run.World.Clock.Ahead += TimeSpan.FromHours(3);
        Assert.True(Goods().Commodities[daily].Soldout);

        // Each change costs what was said before it.
        foreach (var cost in new[] { 10, 10, 20 })
        {
            gems = me.State.Player.Gems;
            Assert.Equal(cost, ((NReward)Goods().RefreshCost).Value);
            Ask<S2C_RefreshCommodities>(() => client.refreshCommodities((int)Shop.Type.T_Normal));
            Assert.Equal(gems - cost, me.State.Player.Gems);
        }

        Shop.Info Goods() => Ask<S2C_GetCommodities>(() => client.getCommodities((int)Shop.Type.T_Normal)).Info;
        SysError Buy((int Place, int Count) wish) =>
            Ask<S2C_BuyCommodity>(() => client.buyCommodity((int)Shop.Type.T_Normal, wish.Place, wish.Count)).Result;
    }

    [Theory]
    [InlineData(Item.Type.T_Fragment, 1001061, Shop.Type.T_Normal)]
    [InlineData(Item.Type.T_Fragment, 1001060, Shop.Type.T_Arena)]
    [InlineData(Item.Type.T_MainWeapon, 1001003, Shop.Type.T_Normal)]
    [InlineData(Item.Type.T_Fragment, 1001002, Shop.Type.T_Unknown)]
    [InlineData(Item.Type.T_Halidom, 6003000, Shop.Type.T_SeasonPoint)]
    public void WhoLooksForAThingIsToldWhereItIsFound(Item.Type kind, int id, Shop.Type shop)
    {
        var found = Ask<S2C_AtlasLoot>(() => client.atlasLoot(kind, id)).Loot;
        // Shards are also found in card draws and main weapons in equipment draws. T_Unknown is
        // the answer for shards that no shop is named for.
        Assert.Equal((shop, kind == Item.Type.T_Fragment, kind == Item.Type.T_MainWeapon), (found.LootShop, found.LootCardDraw, found.LootEquipDraw));
        // Halidoms alone point to the mine and to pillage.
        Assert.Equal((kind == Item.Type.T_Halidom, kind == Item.Type.T_Halidom), (found.LootMine, found.LootPillage));
    }

    /// <summary>Only the draws for VIP players have her shards.</summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void NobodyIsSentToDrawsThatAreClosedToHim(int vip, bool isThere)
    {
        me.State.Player.VipLevel = vip;
        Assert.Equal(isThere, Ask<S2C_AtlasLoot>(() => client.atlasLoot(Item.Type.T_Fragment, 1001015)).Loot.LootCardDraw);
    }

    [Fact]
    public void SomeArticlesTakeStarsAndMaterialsToo()
    {
        const int crusade = (int)Shop.Type.T_OstrevandCrusade;
        var goods = Ask<S2C_GetCommodities>(() => client.getCommodities(crusade)).Info.Commodities;
        var place = goods.FindIndex(article => article is { LimitLevel: 24, ExchangeMaterials.Count: 1 });
        me.Change(AttributeType.AT_ChallengeCoin, 1000);
        Assert.Equal(SysError.E_NoEnoughLevel, Buy(3));
        // Eight stages with three stars each reach the 24 of LimitLevel, which is measured in
        // stars here although the refusal speaks of a level.
        for (var level = 301001; level <= 301008; level++)
            me.State.Stars[level] = 0b111;
        Assert.Equal(SysError.E_NoEnoughResource, Buy(3));
        // Three pieces take 6 of these 7 materials and 150 of the 1000 coins, so 1 and 850 remain.
        me.Grant(new IReward(AttributeType.AT_Item, Item.Type.T_Material, 1001012, 7));
        Assert.Equal(SysError.E_Ok, Buy(3));
        Assert.Equal((850, 1, 3, 3), (me.State.Player.EndlessTowerPoint, me.Has(goods[place].ExchangeMaterials[0]), me.Has(goods[place].Reward), me.Done(Deed.Purchases)));

        SysError Buy(int count) => Ask<S2C_BuyCommodity>(() => client.buyCommodity(crusade, place, count)).Result;
    }

    [Fact]
    public void ArticlesOfTheSeasonAskForItsPoints()
    {
        const int season = (int)Shop.Type.T_SeasonPoint;
        var goods = Ask<S2C_GetCommodities>(() => client.getCommodities(season)).Info.Commodities;
        var place = goods.FindIndex(static article => article.LimitLevel > 0);
        // Grants exactly the price, so that points are the only thing lacking.
        me.Grant([goods[place].Price]);
        me.State.Player.PvPSeasonPoint = goods[place].LimitLevel - 1;
        Assert.Equal(SysError.E_NoEnoughPvPSeasonPoint, Buy());
        // One point more reaches the limit itself, which is enough.
        me.State.Player.PvPSeasonPoint++;
        Assert.Equal(SysError.E_Ok, Buy());

        SysError Buy() => Ask<S2C_BuyCommodity>(() => client.buyCommodity(season, place, 1)).Result;
    }

    [Fact]
    public void BoughtDiamondsRaiseTheVipLevelAndEachLevelSellsOneGift()
    {
        List<VipInfo.Result> results = [];
        client.OnGetVipReward += (_, result, _, _) => results.Add(result);
        List<VipInfo> levels = [];
        client.OnGetAllVipInfo += (_, infos) => levels = infos;
        List<int> risen = [];
        client.OnNotifyModified += (kind, _, now) => risen.AddRange(kind == ModifiedAttributeType.MAT_VipLevel ? [now] : []);
        // 59 alone doesn't raise the level. With 1000 more it goes straight to 3 and is told once.
        me.Feature<Vip>().Credit(59);
        me.Feature<Vip>().Credit(1000);
        // Read after the credits, so that the difference below holds only the price of the gift.
        var gems = me.State.Player.Gems;
        foreach (var level in new[] { 3, 4, 3, 0, 99 })
            client.getVipReward(level);
        // Sent last, so its answer comes after those for the gifts, and waiting for it is enough
        // for both lists.
        client.getAllVipInfo();
        run.Until(() => levels.Count > 0);
        Assert.Equal([3], risen);
        Assert.Equal([VipInfo.Result.VRR_Ok, VipInfo.Result.VRR_LevelLimitation, VipInfo.Result.VRR_Got, VipInfo.Result.VRR_Failed, VipInfo.Result.VRR_Failed], results);
        Assert.Equal((16, gems - levels[3].Price), (levels.Count, me.State.Player.Gems));
        Assert.Equal([3], levels.Where(level => level.Got).Select(level => level.CurVipLevel));
    }

    [Fact]
    public void AHeroInAGiftPackWhoIsThereAlreadyLeavesShards()
    {
        const int maren = 100060;
        me.State.Player.VipLevel = 4;
        // The hero must be there before the gift is bought; then entry 0 of the rewards holds
        // shards, and ConvertedInfos names the hero they stand for.
        me.AddCard(maren);
        var gift = Ask<S2C_GetVipReward>(() => client.getVipReward(4));
        Assert.Equal([(0, maren)], gift.ConvertedInfos.Select(static info => (info.Index, info.CardID)));
        Assert.Equal(((IReward)gift.Rewards[0]).ItemNum, me.Has(gift.Rewards[0]));
        Assert.Single(me.State.Cards, static hero => hero.ID == maren);
    }

    /// <summary>
    /// Takes the order as one tuple, so that it can be handed to Select as it is.
    /// </summary>
    private SysError BuyAtVipCounter((int Article, int Count) wish) => Ask<S2C_BuyVipCommodity>(() => client.buyVipCommodity(wish.Article, wish.Count)).Result;
}
