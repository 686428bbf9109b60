/*
 * Fills a purchase window from a ShopModel and lets the player change how many to buy.
 * ShowArticleBuyPrompty keeps the shop and the callback, so it has to run before the click
 * handlers that use them. The count isn't kept here but in the shop's Quantity: the handlers pass
 * a wished number to setBuyItemNum, which stores it and redraws what depends on it. Buying just
 * invokes the callback, which has no parameters, so its owner has to find the count in the same
 * ShopModel.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells all of an article that can be bought several times at once, and asks how often.</summary>
public sealed class UGUI_EndlessTowerShopNewBuyDetail : UGUI_OpenAndCloseAnimationWindow
{
    public Image mArticleIconImage = null!;
    public Image mBorderTextureImage = null!;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image mFrag = null!;

    /// <summary>The grade of a hero's shards.</summary>
    public Image mQua = null!;

    /// <summary>How many one purchase gives.</summary>
    public Label mItemNum = null!;
    public Label mItemName = null!;
    public Label mDescText = null!;
    public Label mItemLastNum = null!;
    public Label mMinMaxText = null!;
    public Label mBuyText = null!;
    public Label mItemPrice = null!;
    public Image mPriceImage = null!;

    /// <summary>What it takes besides the price.</summary>
    public SceneObject mExchangeMaterial = null!;
    public Image mExchangeMaterialIconImage = null!;
    public Label mExchangeMaterialIconNumLabel = null!;

    private pOnButtonClickCallBack? mOnOKButtonClick;
    private ShopModel? shop;

    public delegate void pOnButtonClickCallBack();

    /// <summary>Shows the article that is wanted of a shop.</summary>
    public void ShowArticleBuyPrompty(ShopModel theShop, pOnButtonClickCallBack theOnOKButtonClickCallBack)
    {
        (shop, mOnOKButtonClick) = (theShop, theOnOKButtonClickCallBack);
        var reward = theShop.Article!.Reward;
        var look = RewardLook.Of(reward);
        look.Show(mArticleIconImage, mBorderTextureImage, mFrag, mQua);
        mItemNum.Text = ItemLook.CountText(look.Amount);
        mItemName.Text = look.Name;
        mDescText.Text = look.Description;
        mItemLastNum.Text = Purse.CountOf(reward) is { } owned ? $"Owned {owned:N0}" : "";
        mPriceImage.Show(RewardLook.Of(theShop.Article.Price).Icon);
        // Has to follow the assignment of shop above, which setBuyItemNum writes to. The shop's
        // present Quantity serves as the starting count.
        setBuyItemNum(theShop.Quantity);
        Object.SiblingIndex = int.MaxValue;
        Appear();
    }

    public void clickAddNum()
    {
        // The notice doesn't end the method: the larger number is still handed on, and the labels
        // then show whatever Quantity holds.
        if (shop!.Quantity == ShopModel.MostAtOnce && shop.Kind.MostReached is { } limit)
            Message.Instance.sendNotice(limit);
        setBuyItemNum(shop.Quantity + 1);
    }

    public void clickReduceNum() => setBuyItemNum(shop!.Quantity - 1);

    public void clickMaxNum() => setBuyItemNum(shop!.Most);

    public void onClickBuy() => mOnOKButtonClick?.Invoke();

    public void onClickExit() => Object.SetActive(false);

    private void setBuyItemNum(int nNum)
    {
        shop!.Quantity = nNum;
        // Read back from the shop instead of using nNum, so that the texts match what the model
        // holds. A count of 3 at a price of 1,200 is shown as 3,600.
        var (count, article) = (shop.Quantity, shop.Article!);
        mMinMaxText.Text = $"{count}/{ShopModel.MostAtOnce}";
        mBuyText.Text = string.Format(shop.Kind.Total, count);
        mItemPrice.Text = $"{count * Purse.AmountOf(article.Price):N0}";
        var material = article.ExchangeMaterials.OfType<IReward>().FirstOrDefault();
        mExchangeMaterial.SetActive(material is not null);
        mExchangeMaterialIconImage.Show(material is null ? null : RewardLook.Of(material).Icon);
        // Without a material the product is null, which is no error, and the text is a bare X.
        mExchangeMaterialIconNumLabel.Text = $"X{count * material?.ItemNum}";
    }
}
