/*
 * Sells tickets through the detail page, which opens with the cost reward and its unit price;
 * buying closes it and sends the chosen count.
 */
using ClientCore;
using Engine;

namespace Game;

// Tickets for diamonds.
public partial class UGUI_LuckyFlipCard
{
    public UGUI_VIPShopDetail mDetailPages = null!;

    public void OnClickOpenBuyTicketUI()
    {
        if (cost is null)
            return;
        effect.SetActive(false);
        mDetailPages.Offer(new VipShop.Commodity { Reward = cost, DiscountPrice = new NReward(AttributeType.AT_Gems, mJson["FlipItemPrice"].Int) });
    }

    public void OnClickBuyTickets()
    {
        var count = mDetailPages.mItemBuyNum;
        OnClickBuyBlackBack();
        // The purse is checked for the total, so 3 tickets at 50 need 150 diamonds.
        if (Purse.CanPay(new NReward(AttributeType.AT_Gems, count * mJson["FlipItemPrice"].Int)))
            Do(Json.Object(("Type", "BuyFlipItem"), ("Count", count)));
    }

    public void OnClickBuyBlackBack() => mDetailPages.SetActive(false);
}
