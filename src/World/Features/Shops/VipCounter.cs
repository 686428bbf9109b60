using ClientCore;

namespace World;

/// <summary>Sells chests, materials and heroes, some of them to VIP players alone.</summary>
public sealed class VipCounter(Resident player) : Feature(player)
{
    /// <summary>When the new day begins at the counter.</summary>
    private static readonly TimeSpan Noon = TimeSpan.FromHours(12);

    private List<VipPage> Pages => World.Content.Find<List<VipPage>>("vip-shop") ?? [];

    private S2C_GetVipCommodities Get(C2S_GetVipCommodities request) => new()
    {
        Pages =
        [
            .. Pages.Select(page => new VipShop.Page
            {
                ID = page.ID,
                Commodities =
                [
                    .. page.Articles.Select(article => new VipShop.Commodity
                    {
                        ID = article.ID,
                        VipLevel = article.VipLevel,
                        LimitNum = LimitOf(article),
                        BoughtNum = IsOwned(article) ? 1 : Player.Bought(KeyOf(page, article), article),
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
        var (page, article) = Pages.SelectMany(static page => page.Articles.Select(article => (page, article))).FirstOrDefault(entry => entry.article.ID == request.CommodityID);
        var result = article is null ? SysError.E_InvalidIndex
            : State.Player.VipLevel < article.VipLevel ? SysError.E_NoEnoughVipLevel
            : IsOwned(article) || article.IsOnlyOne && request.Num > 1 ? SysError.E_OwnedOnlyOne
            : Player.Buy(KeyOf(page, article), article, request.Num) is var bought and not SysError.E_Soldout ? bought
            : SysError.E_NoEnoughNum;
        return new S2C_BuyVipCommodity
        {
            Result = result,
            Reward = result == SysError.E_Ok ? Reward.Times(article!.Rewards, request.Num).First() : null
        };
    }

    private static int LimitOf(VipArticle article) => article.IsOnlyOne ? 1 : article.Limit;

    /// <summary>Whoever has a hero already, from wherever, doesn't need them.</summary>
    private bool IsOwned(VipArticle article) => article.IsOnlyOne && (Player.Has(article.Rewards[0]) > 0 || State.Counts.ContainsKey($"bought vip {article.ID}"));

    private string KeyOf(VipPage page, VipArticle article) => $"vip {article.ID}{PeriodOf(page)}";

    private string PeriodOf(VipPage page)
    {
        var today = DateOnly.FromDateTime(World.Clock.Now.DateTime + Noon);
        return page.Refresh switch
        {
            VipShop.RefreshType.RT_Daily => $" until {today.DayNumber}",
            VipShop.RefreshType.RT_Weekly => $" until {World.Clock.Today.DayNumber / 7 * 7 + 7}",
            _ => ""
        };
    }
}
