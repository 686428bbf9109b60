/*
 * Lets the player choose how many of one article to buy, and sends the order. Offer has to come
 * first: it stores the article, fills in its look, locks the buttons if the VIP level is too low,
 * and starts the amount at one. The buttons for more, fewer and the maximum go through
 * setBuyItemNum, which caps the amount and rewrites the texts that depend on it. Buy then sends
 * that amount with the article's ID.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>An article of the VIP shop that is bought several at a time.</summary>
public sealed class UGUI_VIPShopDetail : UGUI_BaseTipsGrid
{
    private const int MostAtOnce = 100;

    public Image? mFrag;
    public Label mItemName = null!;
    public Label mDescText = null!;

    /// <summary>How many are left.</summary>
    public Label mItemLastNum = null!;
    public Label mMinMaxText = null!;
    public Label mBuyText = null!;
    public Label mItemPrice = null!;
    public SceneObject mEnsureBuyBtn = null!;

    /// <summary>Names the VIP level that may buy the article, to players of a lower one.</summary>
    public Label vipNotAchieveNotice = null!;

    /// <summary>Grey and idle for these players.</summary>
    public Image[] needFadeBtnWhenVipNotAchieve = [];

    private VipShop.Commodity offer = new();

    /// <summary>How many the player wants.</summary>
    public int mItemBuyNum { get; private set; }

    /// <summary>
    /// A LimitNum below 1 means that the article has no limit of its own, so MostAtOnce applies.
    /// With a limit of 5 and 2 bought, 3 are left; the result stays at 0 if more were bought than
    /// the limit.
    /// </summary>
    private int Most => offer.LimitNum >= 1 ? Math.Max(0, offer.LimitNum - offer.BoughtNum) : MostAtOnce;

    /// <summary>Shows an article, and asks how many the player wants.</summary>
    public void Offer(VipShop.Commodity commodity)
    {
        offer = commodity;
        var look = RewardLook.Of(offer.Reward);
        look.Show(mIcon, mQualityImage, mFrag, null);
        var name = look.Amount > 1 ? $"{look.Name} x{look.Amount:N0}" : look.Name;
        mItemName.Text = offer.Reward is IReward ? Card.GetContentForOneColorWithPropsQuality(look.Quality, name) : name;
        mDescText.Text = look.Description;
        mPointImage.Show(RewardLook.Of(offer.DiscountPrice).Icon);
        // Without a player the comparison with null is false, so the article stays locked.
        SetOpen(Global.player?.VipLevel >= offer.VipLevel);
        Object.SetActive(true);
        Object.SiblingIndex = int.MaxValue;
        setBuyItemNum(1);
    }

    public void clickAddNum()
    {
        if (mItemBuyNum == MostAtOnce)
            Message.Instance.sendNotice("That is the maximum purchase quantity.");
        setBuyItemNum(mItemBuyNum + 1);
    }

    public void clickReduceNum() => setBuyItemNum(Math.Max(1, mItemBuyNum - 1));

    public void clickMaxNum() => setBuyItemNum(Most);

    public void Buy()
    {
        // The amount is 0 when Most is 0, and then no order goes out.
        if (mItemBuyNum > 0)
            GameUpdate.Instance.Client?.buyVipCommodity(offer.ID, mItemBuyNum);
    }

    private void SetOpen(bool isOpen)
    {
        vipNotAchieveNotice.Text = isOpen ? "" : $"Reach VIP {offer.VipLevel} to buy.";
        mEnsureBuyBtn.SetActive(isOpen);
        foreach (var image in needFadeBtnWhenVipNotAchieve)
        {
            image.Look = isOpen ? null : Looks.Grey;
            image.Get<Button>()?.IsInteractable = isOpen;
        }
    }

    private void setBuyItemNum(int nNum)
    {
        // Caps the upper end only. The floor of 1 in clickReduceNum gives way here when Most is 0.
        mItemBuyNum = Math.Min(nNum, Most);
        mItemLastNum.Text = offer.LimitNum >= 1 ? $"Remaining {Most}" : "";
        mMinMaxText.Text = $"{mItemBuyNum}/{Most}";
        mBuyText.Text = $"Buy {mItemBuyNum}:";
        mItemPrice.Text = $"{mItemBuyNum * Purse.AmountOf(offer.DiscountPrice):N0}";
    }
}
