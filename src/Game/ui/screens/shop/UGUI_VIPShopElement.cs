using ClientCore;
using Engine;

namespace Game;

/// <summary>An article of the VIP shop.</summary>
public sealed class UGUI_VIPShopElement : UGUI_BaseTipsGrid
{
    public Label mItemName = null!;

    /// <summary>How much of it one purchase brings.</summary>
    public Label mItemNum = null!;
    public Image? mFrag;
    public SceneObject mSoldOut = null!;

    /// <summary>The player has what nobody needs twice.</summary>
    public SceneObject mSoldObj = null!;

    /// <summary>Names the VIP level that may buy it.</summary>
    public SceneObject mVip = null!;
    public Label mVipLabel = null!;
    public Label mSoldPrice = null!;

    /// <summary>None is left.</summary>
    public static bool IsGone(VipShop.Commodity article) => article.LimitNum >= 1 && article.BoughtNum >= article.LimitNum;

    public void Attach(VipShop.Commodity article)
    {
        var look = RewardLook.Of(article.Reward);
        look.Show(mIcon, mQualityImage, mFrag, null);
        mItemName.Text = article.Reward is IReward ? Card.GetContentForOneColorWithPropsQuality(look.Quality, look.Name) : look.Name;
        mItemNum.Text = look.Amount > 1 ? ItemLook.CountText(look.Amount) : "";
        mSoldObj.SetActive(IsGone(article) && article.OnlyOne);
        mSoldOut.SetActive(IsGone(article) && !article.OnlyOne);
        mPointImage.Show(RewardLook.Of(article.DiscountPrice).Icon);
        mSoldPrice.Text = $"{Purse.AmountOf(article.DiscountPrice):N0}";
        mVip.SetActive(article.VipLevel >= 1);
        mVipLabel.Text = $"VIP {article.VipLevel}";
    }
}
