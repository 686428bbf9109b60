/*
 * Sells the player chests and keys from the lottery page: the shop's offers are kept in
 * `mVipCommoditys`, `openBuyBoxAndKeyPage` looks up the one that fits the current chest, and a
 * purchase loads the offers anew.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

// Chests and keys from the shop.
public partial class UGUI_BagUI
{
    public UGUI_VIPShopDetail mBuyBoxAndKeyPage = null!;

    private List<VipShop.Commodity> mVipCommoditys = [];

    /// <summary>
    /// Keeps only chests and keys from the first page of the shop; without any page the list is
    /// empty, not null.
    /// </summary>
    [Hears]
    public void onGetVipCommodities(List<VipShop.Page> pages) =>
        mVipCommoditys = pages.FirstOrDefault()?.Commodities.FindAll(static c => c.Reward is IReward { ItemType: T_Lottery or T_LotteryKey }) ?? [];

    public void openBuyBoxAndKeyPage(bool isBox)
    {
        if (mCurLotteryItemTemplate is not { } chest)
            return;
        // The key is found through the ID of its chest.
        var article = isBox ? chest : KeyOf(chest.ID);
        if (mVipCommoditys.Find(c => c.Reward is IReward item && item.ItemType == article.ItemType && item.ItemID == article.ID) is { } offer)
            mBuyBoxAndKeyPage.Offer(offer);
        else
            Message.Instance.sendNotice("The shop has none now.");
    }

    public void closeBuyBoxAndKeyPage() => mBuyBoxAndKeyPage.SetActive(false);

    public void onClickBuyBoxAndKey()
    {
        if (!isPrizeDrawn)
            mBuyBoxAndKeyPage.Buy();
    }

    [Hears(nameof(Client.OnBuyVipCommodity))]
    public void onBuyVipCommondity(SysError result, Reward? reward)
    {
        // True means that the refusal has been told, so the page stays open.
        if (Refusals.VipShop.Tell(result))
            return;
        Message.Instance.sendNotice("Purchased!");
        Client?.getVipCommodities();
        closeBuyBoxAndKeyPage();
        updateLotteryBoxAndKeyNumber();
    }
}
