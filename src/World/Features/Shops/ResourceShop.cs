/*
 * Sells resources for gems at prices that depend on how many purchases were made today. PricesLeft
 * is the heart of it: it cuts the offer's prices to the player's limit and skips those used up,
 * and both Get and Pay read from it. Buy pays through Pay, then draws the criticals and hands out
 * the amount. Pay is public for purchases whose goods are given elsewhere.
 */
using ClientCore;

namespace World;

/// <summary>Gold, stamina and the like for diamonds, a few times a day.</summary>
public sealed class ResourceShop(Resident player) : Feature(player)
{
    private const int WithoutVip = 3;

    private S2C_GetResShopInfo Get(C2S_GetResShopInfo request)
    {
        if (Find(request.Type) is not { } offer)
            return new S2C_GetResShopInfo { Info = { Type = request.Type } };
        int[] prices = [.. PricesLeft(request.Type, offer)];
        return new S2C_GetResShopInfo
        {
            Info = new ResShop.Info
            {
                Type = request.Type,
                Num = prices.Length,
                MaxNum = Limit(offer),
                ResNum = AmountOf(offer),
                Price = prices.FirstOrDefault(),
                MaxBuyNum = prices.Length,
                MaxBuyPrice = prices.Sum()
            }
        };
    }

    /// <summary>Takes the price of some purchases. What they give beyond the player's attributes is the matter of others.</summary>
    public SysError Pay(ResShop.Type type, int count)
    {
        if (Find(type) is not { } offer || count < 1)
            return SysError.E_Unknown;
        // Comes out shorter than count when the day's limit is near, which is refused below. With
        // 20, 20, 40 left, two purchases cost 40.
        int[] prices = [.. PricesLeft(type, offer).Take(count)];
        var result = offer.Privilege is { } privilege && !Player.HasPrivilege(privilege) ? SysError.E_NoEnoughVipLevel
            : prices.Length < count ? SysError.E_NoEnoughNum
            : !Player.Spend(AttributeType.AT_Gems, prices.Sum()) ? SysError.E_NoEnoughGems
            : SysError.E_Ok;
        // Counting moves the start of PricesLeft, so it must follow the payment.
        if (result == SysError.E_Ok)
            Player.CountToday(Key(type), count);
        return result;
    }

    private S2C_BuyRes Buy(C2S_BuyRes request)
    {
        S2C_BuyRes reply = new() { Type = request.Type };
        // Paying comes last in this condition, so nothing is taken for an offer that is missing or
        // neither gives nor counts anything.
        if (Find(request.Type) is not { } offer || (offer.Gives is null && !offer.IsCounted) || (reply.Result = Pay(request.Type, request.Count)) != SysError.E_Ok)
            return reply;
        if (request.Type is ResShop.Type.T_Vitality or ResShop.Type.T_Gold)
            Player.Count(request.Type == ResShop.Type.T_Gold ? Deed.GoldBought : Deed.VitalityBought, request.Count);
        reply.BuyCount = request.Count;
        // Each purchase draws for itself. The draw is 0 to 99, so the chance is in percent, with 0
        // for never and 100 for always.
        reply.CriticalCount = Enumerable.Range(0, request.Count).Count(_ => World.Random.Next(100) < offer.CriticalChance);
        // A critical purchase counts twice: three purchases of 500 with one critical give 2000.
        var total = AmountOf(offer) * (request.Count + reply.CriticalCount);
        reply.TotalValue = total;
        // An offer that is only counted changes no attribute here.
        if (offer.Gives is { } kind)
            Player.Change(kind, total);
        return reply;
    }

    /// <summary>How much of something the player has bought today.</summary>
    public int BoughtToday(ResShop.Type type) => Find(type) is { } offer ? Player.Today(Key(type)) * AmountOf(offer) : 0;

    private static string Key(ResShop.Type type) => $"resources {type}";

    private ResourceOffer? Find(ResShop.Type type) =>
        World.Content.Get<Dictionary<ResShop.Type, ResourceOffer>>("resources").GetValueOrDefault(type);

    /// <summary>
    /// Each VIP level allows one more purchase a day, but never more than there are prices.
    /// </summary>
    private int Limit(ResourceOffer offer) => Math.Min(offer.Prices.Count, WithoutVip + State.Player.VipLevel);

    /// <summary>
    /// Grows with the level: 100 and 10 per level make 150 at level 5.
    /// </summary>
    private int AmountOf(ResourceOffer offer) => offer.Amount + offer.PerLevel * State.Player.Level;

    private IEnumerable<int> PricesLeft(ResShop.Type type, ResourceOffer offer) =>
        offer.Prices.Take(Limit(offer)).Skip(Player.Today(Key(type)));
}
