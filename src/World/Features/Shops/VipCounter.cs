/*
 * Shows the pages of the VIP shop and sells from them. Get and Buy both begin with Open, which
 * drops the purchase counters of each page whose day or week is over, so that limits are never
 * judged by an old period. The period last seen is kept in State.Counts beside the purchases, and
 * KeyOf ties an article to its counter.
 */
using ClientCore;

namespace World;

/// <summary>Sells chests, materials and heroes, some of them to VIP players alone.</summary>
public sealed class VipCounter(Resident player) : Feature(player)
{
    /// <summary>When the new day begins at the counter.</summary>
    private static readonly TimeSpan Noon = TimeSpan.FromHours(12);

    private S2C_GetVipCommodities Get(C2S_GetVipCommodities request) => new()
    {
        Pages =
        [
            .. Open().Select(page => new VipShop.Page
            {
                ID = page.ID,
                Commodities =
                [
                    .. page.Articles.Select(article => new VipShop.Commodity
                    {
                        ID = article.ID,
                        VipLevel = article.VipLevel,
                        LimitNum = LimitOf(article),
                        BoughtNum = IsOwned(article) ? 1 : Player.Bought(KeyOf(article), article),
                        RefreshType = page.Refresh,
                        OnlyOne = article.IsOnlyOne,
                        Price = article.Price[0],
                        DiscountPrice = article.Price[0],
                        Reward = article.Rewards[0]
                    })
                ]
            })
        ]
    };

    private S2C_BuyVipCommodity Buy(C2S_BuyVipCommodity request)
    {
        List<Reward> given = [];
        var article = Open().SelectMany(static page => page.Articles).FirstOrDefault(article => article.ID == request.CommodityID);
        // The first check that fails decides. An article to be had only once is refused when it is
        // owned and also when more than one is asked for. Sold out is told as too few left.
        var result = article is null ? SysError.E_InvalidIndex
            : State.Player.VipLevel < article.VipLevel ? SysError.E_NoEnoughVipLevel
            : IsOwned(article) || article.IsOnlyOne && request.Num > 1 ? SysError.E_OwnedOnlyOne
            : Player.Buy(KeyOf(article), article, out given, request.Num) is var bought and not SysError.E_Soldout ? bought
            : SysError.E_NoEnoughNum;
        if (result == SysError.E_Ok)
            Player.Count(Deed.Purchases, request.Num);
        // The reply has room for one reward, and it is empty when nothing was bought.
        return new S2C_BuyVipCommodity { Result = result, Reward = given.FirstOrDefault() };
    }

    /// <summary>
    /// Being the only one beats whatever limit the article states.
    /// </summary>
    private static int LimitOf(VipArticle article) => article.IsOnlyOne ? 1 : article.Limit;

    /// <summary>Whoever has a hero already, from wherever, doesn't need them.</summary>
    private bool IsOwned(VipArticle article) => article.IsOnlyOne && (Player.Has(article.Rewards[0]) > 0 || Player.Bought(KeyOf(article), article) > 0);

    private static string KeyOf(VipArticle article) => $"vip {article.ID}";

    /// <summary>The pages. Where a new day or week has begun since the player was here last, so have the limits.</summary>
    private List<VipPage> Open()
    {
        var pages = World.Content.Find<List<VipPage>>("vip-shop") ?? [];
        foreach (var page in pages)
        {
            // A page that never refreshes has period 0, the same as a missing count, so its
            // purchases are never dropped.
            var (key, period) = ($"vip page {page.ID}", PeriodOf(page));
            if (State.Counts.GetValueOrDefault(key) == period)
                continue;
            State.Counts[key] = period;
            // The counter's name is built by hand here and has to change together with KeyOf.
            foreach (var article in page.Articles)
                State.Counts.Remove($"bought {KeyOf(article)}");
        }
        return pages;
    }

    /// <summary>
    /// Adding twelve hours moves the change of the daily period to noon: 11:59 still belongs to the
    /// old one, 12:00 to the next. Weeks are whole sevens of day numbers, and as day 0 was a
    /// Monday, they change on Mondays.
    /// </summary>
    private int PeriodOf(VipPage page) => page.Refresh switch
    {
        VipShop.RefreshType.RT_Daily => DateOnly.FromDateTime(World.Clock.Now.DateTime + Noon).DayNumber,
        VipShop.RefreshType.RT_Weekly => World.Clock.Today.DayNumber / 7,
        _ => 0
    };
}
