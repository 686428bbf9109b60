using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells all of an article before one of it is bought. It rests in the window of a shop until then.</summary>
public class UGUI_Endless_ExchangeShopArticleBuyPromptPage : UGUI_OpenAndCloseAnimationWindow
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

    public delegate void pOnButtonClickCallBack();

    /// <summary>Shows an article of a shop whose goods change.</summary>
    public void ShowArticleBuyPrompty(Shop.Commodity commodity, pOnButtonClickCallBack? theOnOKButtonClickCallBack) =>
        Show(commodity.Reward, commodity.Price, theOnOKButtonClickCallBack);

    /// <summary>Ends the question.</summary>
    public void ClearCallBack()
    {
        mOnOKButtonClick = null;
        Object.SetActive(false);
    }

    /// <summary>The shop hides the page once the article is bought.</summary>
    public virtual void onOKButtonClick() => mOnOKButtonClick?.Invoke();

    public void onClickExit() => ClearCallBack();

    private protected virtual void Show(Reward reward, Reward price, pOnButtonClickCallBack? buy)
    {
        mOnOKButtonClick = buy;
        var look = RewardLook.Of(reward);
        look.Show(mArticleIconImage, mBorderTextureImage, mFrag, mQua);
        mArticleNameLabel.Text = look.Name;
        var got = ClientData.CardsData.Got(reward);
        mArticleInfoLabel.Text = got == reward ? look.Description : $"You have this hero already. {RewardLook.Of(got).Amount} shards come instead.";
        mArticleAmountLabel.Text = $"Purchase: {look.Amount:N0}";
        mOwnAmountLabel.Text = Purse.CountOf(reward) is { } owned ? $"Owned {owned:N0}" : "";
        mArticleConsumeArenaCoinValueLabel.Text = $"{Purse.AmountOf(price):N0}";
        mPriceImage.Show(RewardLook.Of(price).Icon);

        // Over the resource bar, which came last so far.
        Object.SiblingIndex = int.MaxValue;
        Appear();
    }
}
