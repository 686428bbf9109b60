using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells all of an article before it is bought. It rests in the window of a shop until then.</summary>
public sealed class UGUI_Arena_ExchangeShopArticleBuyPromptPage : UGUI_OpenAndCloseAnimationWindow
{
    public Image? mBorderTextureImage;
    public Image mArticleIconImage = null!;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image mFrag = null!;

    /// <summary>The grade of a hero's shards.</summary>
    public Image? mQua;
    public Label mArticleNameLabel = null!;
    public Label mOwnAmountLabel = null!;
    public Label mArticleInfoLabel = null!;
    public Label mArticleAmountLabel = null!;

    /// <summary>The price, whatever it is paid in.</summary>
    public Label mArticleConsumeArenaCoinValueLabel = null!;
    public Image mPriceImage = null!;

    private pOnButtonClickCallBack? mOnOKButtonClick;
    private Reward? price;

    public delegate void pOnButtonClickCallBack();

    /// <summary>Shows an article of a shop whose goods change.</summary>
    public void ShowArticleBuyPrompty(Shop.Commodity commodity, pOnButtonClickCallBack? theOnOKButtonClickCallBack) =>
        Show(commodity.Reward, commodity.Price, theOnOKButtonClickCallBack);

    /// <summary>Shows an article of a shop where each is there once.</summary>
    public void ShowArticleWhenBuyDisableShop(DisposableShop.Commodity commodity, pOnButtonClickCallBack? theOnOKButtonClickCallBack) =>
        Show(commodity.Reward, commodity.Price, theOnOKButtonClickCallBack);

    /// <summary>Shows an article of a guild's shop.</summary>
    public void ShowArticleBuyGuildShopPrompty(GuildShop.Commodity commodity, pOnButtonClickCallBack? theOnOKButtonClickCallBack) =>
        Show(commodity.Reward, commodity.Price, theOnOKButtonClickCallBack);

    /// <summary>Ends the question.</summary>
    public void ClearCallBack()
    {
        mOnOKButtonClick = null;
        Object.SetActive(false);
    }

    /// <summary>The shop hides the page once the article is bought.</summary>
    public void onOKButtonClick()
    {
        if (price is not null && Purse.CanPay(price))
            mOnOKButtonClick?.Invoke();
    }

    public void onClickExit() => ClearCallBack();

    private void Show(Reward reward, Reward itsPrice, pOnButtonClickCallBack? buy)
    {
        (price, mOnOKButtonClick) = (itsPrice, buy);
        var look = RewardLook.Of(reward);
        look.Show(mArticleIconImage, mBorderTextureImage, mFrag, mQua);
        mArticleNameLabel.Text = look.Name;
        mArticleInfoLabel.Text = look.Description;
        mArticleAmountLabel.Text = $"Purchase: {look.Amount}";
        mOwnAmountLabel.Text = Purse.CountOf(reward) is { } owned ? $"Owned {UIManager.Instance.getNumLagerLakh(owned)}" : "";
        mArticleConsumeArenaCoinValueLabel.Text = $"{Purse.AmountOf(itsPrice)}";
        mPriceImage.Show(RewardLook.Of(itsPrice).Icon);

        // Over the resource bar, which came last so far.
        Object.SiblingIndex = int.MaxValue;
        Appear();
    }
}
