using ClientCore;

namespace World;

/// <summary>Chests and keys for diamonds, some of them for VIP players alone.</summary>
public sealed class VipCounter(Resident player) : Feature(player)
{
    private List<VipArticle> Articles => World.Content.Find<List<VipArticle>>("vip-shop") ?? [];

    private S2C_GetVipCommodities Get(C2S_GetVipCommodities request) => new()
    {
        Pages =
        [
            new VipShop.Page
            {
                ID = 1,
                Commodities =
                [
                    .. Articles.Select(article => new VipShop.Commodity
                    {
                        ID = article.ID,
                        VipLevel = article.VipLevel,
                        LimitNum = article.Limit,
                        BoughtNum = Player.Bought(KeyOf(article), article),
                        RefreshType = article.IsDaily ? VipShop.RefreshType.RT_Daily : VipShop.RefreshType.RT_Normal,
                        Price = article.Price[0],
                        DiscountPrice = article.Price[0],
                        Reward = article.Rewards[0]
                    })
                ]
            }
        ]
    };

    private S2C_BuyVipCommodity Buy(C2S_BuyVipCommodity request)
    {
        var article = Articles.Find(known => known.ID == request.CommodityID);
        var result = article is null ? SysError.E_InvalidIndex
            : State.Player.VipLevel < article.VipLevel ? SysError.E_NoEnoughVipLevel
            : Player.Buy(KeyOf(article), article, request.Num) is var bought and not SysError.E_Soldout ? bought
            : SysError.E_NoEnoughNum;
        return new S2C_BuyVipCommodity
        {
            Result = result,
            Reward = result == SysError.E_Ok ? Reward.Times(article!.Rewards, request.Num).First() : null
        };
    }

    private static string KeyOf(VipArticle article) => $"vip {article.ID}";
}
