using ClientCore;
using Engine;

namespace Game;

/// <summary>An article of a shop whose goods change.</summary>
public class UGUI_Arena_ShopArticleTipsGrid : Component
{
    public Image mArticleIconImage = null!;
    public Image? mBorderTextureImage;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image? mFrag;

    /// <summary>The grade of a hero's shards.</summary>
    public Image? mQua;
    public Label mArticleNameLabel = null!;
    public Label mArticleAmountLabel = null!;
    public Label mArticleConsumeArenaCoinValueLabel = null!;
    public Image mPriceImage = null!;

    /// <summary>What it takes besides the price.</summary>
    public Image? mExchangeMaterialIconImage;
    public Label? mExchangeMaterialIconNumLabel;

    /// <summary>Tells what is missing to open the article, in place of the price.</summary>
    public Label mLevelLimit = null!;
    public SceneObject mPrice = null!;
    public SceneObject? mSoldOutPromptObj;

    private Shop.Commodity? mCommodity;

    public Shop.Commodity? GetCommodity() => mCommodity;

    /// <param name="locked">What is missing to open the article; none for an open one.</param>
    public void Attach(Shop.Commodity commodity, string? locked = null)
    {
        mCommodity = commodity;
        var look = RewardLook.Of(commodity.Reward);
        look.Show(mArticleIconImage, mBorderTextureImage, mFrag, mQua);
        mArticleNameLabel.Text = look.Name;
        mArticleAmountLabel.Text = ItemLook.CountText(look.Amount);
        mArticleConsumeArenaCoinValueLabel.Text = $"{Purse.AmountOf(commodity.Price):N0}";
        mPriceImage.Show(RewardLook.Of(commodity.Price).Icon);
        mLevelLimit.Text = locked ?? "";
        mPrice.SetActive(locked is null);
        Get<Button>()?.IsInteractable = !commodity.Soldout;
        mSoldOutPromptObj?.SetActive(commodity.Soldout);

        var material = commodity.ExchangeMaterials.OfType<IReward>().FirstOrDefault();
        mExchangeMaterialIconImage.SetActive(material is not null);
        mExchangeMaterialIconNumLabel.SetActive(material is not null);
        mExchangeMaterialIconImage.Show(material is null ? null : RewardLook.Of(material).Icon);
        mExchangeMaterialIconNumLabel.Show($"X{material?.ItemNum}");
    }
}
