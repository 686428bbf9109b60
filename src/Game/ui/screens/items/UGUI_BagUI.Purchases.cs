using ClientCore;
using Engine;
using static ClientCore.Item.Type;
using static ClientCore.SysError;

namespace Game;

// Chests and keys from the shop.
public partial class UGUI_BagUI
{
    private static readonly Refusals<SysError> purchaseRefusals = new()
    {
        [E_NoEnoughVipLevel] = "VIP level is too low, cannot buy this item.",
        [E_NoEnoughNum] = "Failed to purchase, not enough goods in the shop.",
        [E_InvalidIndex] = "The item does not exist.",
        [E_Exceeded] = "The item has expired.",
        [E_OwnedOnlyOne] = "Cannot buy this item repeatedly.",
        [E_Unknown] = "Failed to purchase, please try again later.",
    };

    private const int MostToBuy = 100;

    public UGUI_VIPShopDetail mBuyBoxAndKeyPage = null!;
    public Button mEnsureBuyBtn = null!;
    public Label vipNotAchieveNotice = null!;

    private List<VipShop.Commodity> mVipCommoditys = [];
    private VipShop.Commodity? mCurCommodity;

    private int MostOfCommodity => mCurCommodity is { LimitNum: >= 1 } offer ? Math.Max(0, offer.LimitNum - offer.BoughtNum) : MostToBuy;

    [Hears]
    public void onGetVipCommodities(List<VipShop.Page> pages) =>
        mVipCommoditys = pages.FirstOrDefault()?.Commodities.FindAll(static c => c.Reward is IReward { ItemType: T_Lottery or T_LotteryKey }) ?? [];

    public void openBuyBoxAndKeyPage(bool isBox)
    {
        if (mCurLotteryItemTemplate is not { } chest)
            return;
        var article = isBox ? chest : KeyOf(chest.ID);
        mCurCommodity = mVipCommoditys.Find(c => c.Reward is IReward item && item.ItemType == article.ItemType && item.ItemID == article.ID);
        if (mCurCommodity is not { } offer)
        {
            Message.Instance.sendNotice("The shop has none now.");
            return;
        }

        var isOpen = Global.player?.VipLevel >= offer.VipLevel;
        vipNotAchieveNotice.Text = isOpen ? "" : $"Reach VIP {offer.VipLevel} to buy.";
        mEnsureBuyBtn.SetActive(isOpen);
        mBuyBoxAndKeyPage.SetActive(true);
        mBuyBoxAndKeyPage.mFrag.SetActive(false);
        mBuyBoxAndKeyPage.SetIcon(article.IconName);
        mBuyBoxAndKeyPage.SetQuality(article.Quality);
        mBuyBoxAndKeyPage.mItemName.Text = Card.GetContentForOneColorWithPropsQuality(article.Quality, article.Name);
        mBuyBoxAndKeyPage.mDescText.Text = article.Description;
        setBuyItemNum(1);
    }

    public void closeBuyBoxAndKeyPage() => mBuyBoxAndKeyPage.SetActive(false);

    public void clickAddNum() => setBuyItemNum(mBuyBoxAndKeyPage.mItemBuyNum + 1);

    public void clickReduceNum() => setBuyItemNum(Math.Max(1, mBuyBoxAndKeyPage.mItemBuyNum - 1));

    public void clickMaxNum() => setBuyItemNum(MostOfCommodity);

    public void onClickBuyBoxAndKey()
    {
        if (!isPrizeDrawn && mCurCommodity is { } offer && mBuyBoxAndKeyPage.mItemBuyNum > 0)
            Client?.buyVipCommodity(offer.ID, mBuyBoxAndKeyPage.mItemBuyNum);
    }

    [Hears(nameof(Client.OnBuyVipCommodity))]
    public void onBuyVipCommondity(SysError result, Reward? reward)
    {
        if (purchaseRefusals.Tell(result))
            return;
        Message.Instance.sendNotice("Purchased!");
        Client?.getVipCommodities();
        closeBuyBoxAndKeyPage();
        updateLotteryBoxAndKeyNumber();
    }

    private void setBuyItemNum(int nNum)
    {
        var page = mBuyBoxAndKeyPage;
        page.mItemBuyNum = Math.Min(nNum, MostOfCommodity);
        page.mItemLastNum.Text = mCurCommodity is { LimitNum: >= 1 } ? $"Remaining {MostOfCommodity}" : "";
        page.mMinMaxText.Text = $"{page.mItemBuyNum}/{MostOfCommodity}";
        page.mBuyText.Text = $"Buy {page.mItemBuyNum}:";
        var price = mCurCommodity?.DiscountPrice is IReward item ? item.ItemNum : (mCurCommodity?.DiscountPrice as NReward)?.Value ?? 0;
        page.mItemPrice.Text = $"{page.mItemBuyNum * price}";
    }
}
