using ClientCore;
using Engine;

namespace Game;

/// <summary>An article that is there once, and that a number of stars opens.</summary>
public sealed class dungenStarShopElement : Component
{
    public Image? mIcon;
    public Image? mBorderTextureImage;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image? mFragmentImage;

    /// <summary>The grade of a hero's shards.</summary>
    public Image? mQua;
    public Label? mNameLabel;
    public Label? mNumber;
    public Label mCanBuyTimes = null!;
    public Label mPriceLabel = null!;

    /// <summary>Of gold, diamonds, arena coins and challenge coins.</summary>
    public Picture[] mResauces = [];
    public Image mResauceIcon = null!;
    public Image? mResaurceBg;

    /// <summary>Shown with <see cref="mPointLimitLabel"/> while there are too few stars.</summary>
    public SceneObject mLimitState = null!;
    public Label mPointLimitLabel = null!;
    public SceneObject mBuyBtn = null!;
    public Image? mHasBeExchanged;
    public SceneObject? mHasBeChangeedObj;

    /// <summary>Turns grey with the price when the article can't be bought.</summary>
    public Image? mNeedFadeBgOne;
    public Image? mNeedFadeBgTwo;

    public DisposableShop.Commodity? mComodity { get; private set; }

    /// <summary>The player has too few stars.</summary>
    public bool IsLocked { get; private set; }

    /// <param name="CureentPoint">The player's stars.</param>
    /// <param name="isEndLessHonor">For the crusade's shop, which doesn't tell that there is one of each.</param>
    public void Attach(DisposableShop.Commodity commodity, int CureentPoint, bool isEndLessHonor)
    {
        mComodity = commodity;
        setRewadIconAndName(commodity.Reward);
        setPrice(commodity.Price);
        mHasBeExchanged.SetActive(commodity.Soldout);
        mHasBeChangeedObj?.SetActive(commodity.Soldout);

        IsLocked = CureentPoint < commodity.PointLimitation;
        mLimitState.SetActive(IsLocked);
        mPointLimitLabel.Text = $"{commodity.PointLimitation}";
        mCanBuyTimes.Text = IsLocked || isEndLessHonor ? "" : $"Purchase attempts: {(commodity.Soldout ? 0 : 1)}";

        var canBuy = !IsLocked && !commodity.Soldout;
        mBuyBtn.SetActive(canBuy);
        foreach (var ground in (ReadOnlySpan<Image?>)[mNeedFadeBgOne, mNeedFadeBgTwo, mResaurceBg])
            ground?.Look = canBuy ? null : Looks.Grey;
    }

    public void setRewadIconAndName(Reward reward)
    {
        var look = RewardLook.Of(reward);
        look.Show(mIcon, mBorderTextureImage, mFragmentImage, mQua);
        mNameLabel.Show(look.Name);
        mNumber.Show(ItemLook.CountText(look.Amount));
    }

    public void setPrice(Reward priceReward)
    {
        mPriceLabel.Text = $"{(priceReward as NReward)?.Value:N0}";
        var kind = priceReward.Type switch
        {
            AttributeType.AT_Gold => 0,
            AttributeType.AT_Gems or AttributeType.AT_GemsPurchased => 1,
            AttributeType.AT_ArenaCoin => 2,
            AttributeType.AT_ChallengeCoin => 3,
            _ => -1,
        };
        mResauceIcon.OverridePicture = mResauces.ElementAtOrDefault(kind) ?? mResauceIcon.OverridePicture;
    }
}
