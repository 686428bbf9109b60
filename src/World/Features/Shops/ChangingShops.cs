/*
 * Runs the shops whose goods are drawn from shelves and lie there until the next change.
 * State.Shops keeps a ShopStock for each shop: which articles lie there, since when, and how many
 * of each were bought. Get lays out new goods when that stock is out of date, Refresh does so at
 * once for a price, and Sell takes from what was laid out last. Articles are kept as numbers into
 * the rules' list, and the client names them by their place in the stock.
 */
using ClientCore;
using static ClientCore.Shop.Type;

namespace World;

/// <summary>Shops whose goods change at some hours of the day, and at once for a price.</summary>
public sealed class ChangingShops(Resident player) : Feature(player)
{
    private Dictionary<Shop.Type, ShopRules> Shops => World.Content.Get<Dictionary<Shop.Type, ShopRules>>("shops");

    /// <summary>The first shop that has one of these things at times.</summary>
    internal Shop.Type SellerOf(ICollection<(Item.Type, int)> things) => Shops
        .Where(shop => shop.Value.Articles.Any(row => row.Article.Rewards[0] is IReward item && things.Contains((item.ItemType, item.ItemID))))
        .Select(shop => shop.Key).FirstOrDefault(Shop.Type.T_Unknown);

    private S2C_GetCommodities Get(C2S_GetCommodities request)
    {
        if (RulesOf(request.ShopType) is not { } rules)
            return new S2C_GetCommodities { Info = { Type = request.ShopType } };
        // Looking into the shop can write to the state: a missing stock, or one from before the
        // last change, is replaced by a new one.
        var stock = StockOf(request.ShopType, rules) is { } known && known.Since == LastChange(rules) ? known : LayOut(request.ShopType, rules);
        // Today's changes, which also pick the price of the next: after two of them it is the
        // third price. Past the end of the list the last price is shown, though Refresh takes no
        // more then.
        var changes = Player.Today(Changed(request.ShopType));
        return new S2C_GetCommodities
        {
            Info = new Shop.Info
            {
                Type = request.ShopType,
                OwnValue = Player.Has(new NReward(rules.Currency, 0)),
                RefreshTime = [.. rules.Hours.Prepend(0).Select(hour => hour * 60)],

                // The number of the next change, not of the last one.
                RefreshCount = changes + 1,
                RefreshCost = rules.Changes.ElementAtOrDefault(changes) ?? rules.Changes.LastOrDefault() ?? new NReward(),
                Commodities = [.. stock.Articles.Select(CommodityOf)]
            }
        };

        // The number points into the rules' articles, not into the stock. A limit of 0 means no
        // limit, so such an article is never sold out.
        Shop.Commodity CommodityOf(int number)
        {
            var (tab, article) = rules.Articles[number];
            return new Shop.Commodity
            {
                Soldout = article.Limit > 0 && stock.Bought.GetValueOrDefault(number) >= article.Limit,
                LimitLevel = article.Points,
                FliterType = tab,
                Price = article.Price[0],
                Reward = article.Rewards[0],
                ExchangeMaterials = article.Materials
            };
        }
    }

    /// <summary>The guild's shop is like the others and tells of its goods in a way of its own.</summary>
    private S2C_GetGuildCommodities Get(C2S_GetGuildCommodities request)
    {
        // Goes through the common Get, so opening the guild's shop renews its stock in the same
        // way. The free changes are the zero prices still ahead: with prices 0, 0, 50 and one
        // change made, one is left.
        var shop = Get(new C2S_GetCommodities { ShopType = T_Guild }).Info;
        return new S2C_GetGuildCommodities
        {
            Info = new GuildShop.Info
            {
                Type = T_Guild,
                OwnValue = shop.OwnValue,
                RefreshTime = shop.RefreshTime,
                RefreshCount = shop.RefreshCount,
                RefreshCost = shop.RefreshCost,
                RemainFreeRefreshCount = Shops[T_Guild].Changes.Skip(Player.Today(Changed(T_Guild))).Count(static price => Resident.AmountOf(price) == 0),
                Commodities = [.. shop.Commodities.Select(static article => new GuildShop.Commodity
                {
                    Soldout = article.Soldout,
                    Price = article.Price,
                    Reward = article.Reward,
                    LevelLimitation = article.LimitLevel
                })]
            }
        };
    }

    private S2C_BuyCommodity Buy(C2S_BuyCommodity request) => new() { Result = Sell(request.ShopType, request.Index, request.Num) };

    private S2C_RefreshCommodities Refresh(C2S_RefreshCommodities request)
    {
        if (RulesOf(request.ShopType) is not { } rules)
            return new S2C_RefreshCommodities();
        // Each change of the day has its own price, and when the list is used up there are no more
        // until tomorrow.
        var result = rules.Changes.ElementAtOrDefault(Player.Today(Changed(request.ShopType))) is not { } price ? SysError.E_NoEnoughNum : Player.Pay([price]);
        if (result == SysError.E_Ok)
        {
            // Only a paid change counts, and it has to be counted after the payment because the
            // count chooses the price.
            Player.CountToday(Changed(request.ShopType));
            LayOut(request.ShopType, rules);
        }
        return new S2C_RefreshCommodities { Result = result };
    }

    /// <summary>Sells what the player has seen, also when the goods should have changed since.</summary>
    private SysError Sell(Shop.Type shop, int index, int count)
    {
        // The index is a place in the stock as it was laid out. The stock isn't renewed here, or
        // the index could mean another article than the one on the player's screen.
        if (count < 1 || RulesOf(shop) is not { } rules || StockOf(shop, rules) is not { } stock || index < 0 || index >= stock.Articles.Count)
            return SysError.E_InvalidIndex;
        var number = stock.Articles[index];
        var article = rules.Articles[number].Article;
        var bought = stock.Bought.GetValueOrDefault(number);
        // Points only have to be reached and aren't taken. What they are differs by shop, and so
        // does the error.
        if (PointsIn(shop) < article.Points)
            return shop switch
            {
                T_SeasonPoint => SysError.E_NoEnoughPvPSeasonPoint,
                T_VesmarSearch => SysError.E_NoEnoughVesmarSearchLevel,
                _ => SysError.E_NoEnoughLevel
            };
        // With a limit of 5 and 3 bought, asking for 3 is too many, while at 5 bought the article
        // is sold out. Subtracting keeps a huge count from overflowing.
        if (article.Limit > 0 && count > article.Limit - bought)
            return bought < article.Limit ? SysError.E_NoEnoughNum : SysError.E_Soldout;
        // Price and materials are paid in one call, before anything is written down or given. Two
        // of its errors reach the client as a plain lack of resources.
        if (Player.Pay([.. article.Price, .. article.Materials], count) is var result and not SysError.E_Ok)
            return result is SysError.E_NoEnoughMaterial or SysError.E_NoEnoughGuildContribution ? SysError.E_NoEnoughResource : result;
        stock.Bought[number] = bought + count;
        Player.Count(Deed.Purchases, count);
        Player.Grant(Reward.Times(article.Rewards, count));
        return SysError.E_Ok;
    }

    private ShopRules? RulesOf(Shop.Type shop) => Shops.GetValueOrDefault(shop);

    /// <summary>What lies there for the player; none where the rules have changed so much that nobody can tell.</summary>
    private ShopStock? StockOf(Shop.Type shop, ShopRules rules) =>
        State.Shops.GetValueOrDefault(shop) is { } stock && stock.Articles.Concat(stock.Bought.Keys).All(number => number < rules.Articles.Count) ? stock : null;

    /// <summary>
    /// Names the day's counter of changes; Get and Refresh must use the same one.
    /// </summary>
    private static string Changed(Shop.Type shop) => $"changed {shop}";

    /// <summary>What the player has reached where a shop asks for it.</summary>
    private int PointsIn(Shop.Type shop) => shop switch
    {
        T_OstrevandCrusade => Player.Feature<OneTimeShop>().PointsIn(DisposableShop.Type.T_OstrevandCrusade),
        T_SeasonPoint => State.Player.PvPSeasonPoint,
        T_Guild => World.Guilds.Of(State.Player.UUID)?.Level ?? 0,
        T_VesmarSearch => Player.Feature<CitySearch>().Level,
        _ => State.Counts.GetValueOrDefault($"points {shop}")
    };

    private DateTime LastChange(ShopRules rules)
    {
        var now = World.Clock.Now.DateTime;
        // Midnight is put in front so that there is a time already past at any hour. The hours
        // must be in ascending order, since the last one that has passed wins: with 12 and 18 it
        // is 12:00 at 13:30.
        return rules.Hours.Prepend(0).Select(hour => now.Date.AddHours(hour)).Last(time => time <= now);
    }

    /// <summary>
    /// Draws new goods and puts them in place of the old stock. Since is the last regular change
    /// even after a paid one, so Get keeps these goods until the next regular hour.
    /// </summary>
    private ShopStock LayOut(Shop.Type shop, ShopRules rules)
    {
        List<int> articles = [];
        var first = 0;
        foreach (var shelf in rules.Shelves)
        {
            // Numbers run on from shelf to shelf: shelves of 3 and 4 articles have 0 to 2 and 3 to
            // 6. They must agree with the order of the rules' articles.
            int[] numbers = [.. Enumerable.Range(first, shelf.Articles.Count)];
            first += numbers.Length;
            // A shelf with places shows that many articles drawn at random, one without shows them
            // all. Sorting afterwards brings the drawn ones back into the order of the rules.
            if (shelf.Places > 0)
                World.Random.Shuffle(numbers);
            articles.AddRange(numbers.Take(shelf.Places > 0 ? shelf.Places : numbers.Length).Order());
        }
        var before = StockOf(shop, rules);
        ShopStock stock = new() { Since = LastChange(rules), Articles = articles };
        // Within a day, purchases of daily articles outlast a change, so changing the goods
        // doesn't renew their limit. The other limits start afresh with each stock, and on a new
        // day all do.
        if (before?.Since.Date == stock.Since.Date)
            stock.Bought = before.Bought.Where(bought => rules.Articles[bought.Key].Article.IsDaily).ToDictionary();
        return State.Shops[shop] = stock;
    }
}
