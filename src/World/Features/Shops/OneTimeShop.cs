/*
 * Shows and sells articles that can be had once. Articles reads a shop's list from the content,
 * PointsIn tells how far the player has come, and Player.Buy and Player.Bought keep the purchases
 * under the name that Key makes. Get and Buy share all three, and ChangingShops asks PointsIn for
 * the crusade.
 */
using ClientCore;

namespace World;

/// <summary>Shops where each article is there once; points open them and are not spent.</summary>
public sealed class OneTimeShop(Resident player) : Feature(player)
{
    private S2C_GetDisposableCommodities Get(C2S_GetDisposableCommodities request) => new()
    {
        ShopType = request.ShopType,
        CurPoint = PointsIn(request.ShopType),
        Commodities =
        [
            .. Articles(request.ShopType).Select(article => new DisposableShop.Commodity
            {
                ID = article.ID,
                LevelLimitation = article.Level,
                PointLimitation = article.Points,
                Soldout = Player.Bought(Key(request.ShopType, article.ID), article) > 0,
                Price = article.Price[0],
                Reward = article.Rewards[0]
            })
        ]
    };

    private S2C_BuyDisposableCommodity Buy(C2S_BuyDisposableCommodity request)
    {
        var article = Articles(request.ShopType).Find(known => known.ID == request.CommodityID);
        // The first check that fails gives the answer, and Player.Buy is reached only when level
        // and points suffice. Of its results only success and sold out are passed on; the rest
        // become a lack of resources.
        var result = article is null ? SysError.E_InvalidIndex
            : State.Player.Level < article.Level ? SysError.E_NoEnoughLevel
            : PointsIn(request.ShopType) < article.Points ? SysError.E_NoEnoughNum
            : Player.Buy(Key(request.ShopType, article.ID), article, out _) is var bought and (SysError.E_Ok or SysError.E_Soldout) ? bought
            : SysError.E_NoEnoughResource;
        if (result == SysError.E_Ok)
            Player.Count(Deed.Purchases);
        return new S2C_BuyDisposableCommodity { ShopType = request.ShopType, CommodityID = request.CommodityID, Result = result };
    }

    /// <summary>The shops of the campaign and of the crusade count the stars won there, the others what their mode has counted.</summary>
    internal int PointsIn(DisposableShop.Type shop) => shop switch
    {
        DisposableShop.Type.T_Dungeon => State.StarsIn(Campaign.Stages),
        DisposableShop.Type.T_OstrevandCrusade => State.StarsIn(Dungeon.Type.T_OstrevandCrusade),
        _ => State.Counts.GetValueOrDefault($"points {shop}")
    };

    /// <summary>
    /// The shop is part of the name, so the same article ID in two shops is counted apart.
    /// </summary>
    private static string Key(DisposableShop.Type shop, int article) => $"{shop} {article}";

    /// <summary>
    /// A shop without content has an empty list: Get shows no goods, and Buy finds no article.
    /// </summary>
    private List<OneTimeArticle> Articles(DisposableShop.Type shop) =>
        World.Content.Get<Dictionary<DisposableShop.Type, List<OneTimeArticle>>>("one-time-shops").GetValueOrDefault(shop) ?? [];
}
