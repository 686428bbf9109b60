using ClientCore;

namespace Game;

/// <summary>The same for articles of all shops. Whoever lacks gold or diamonds is offered some.</summary>
public sealed class UGUI_Arena_ExchangeShopArticleBuyPromptPage : UGUI_Endless_ExchangeShopArticleBuyPromptPage
{
    private Reward? mPrice;

    /// <summary>Shows an article of a shop where each is there once.</summary>
    public void ShowArticleWhenBuyDisableShop(DisposableShop.Commodity commodity, pOnButtonClickCallBack? theOnOKButtonClickCallBack) =>
        Show(commodity.Reward, commodity.Price, theOnOKButtonClickCallBack);

    /// <summary>Shows an article of a guild's shop.</summary>
    public void ShowArticleBuyGuildShopPrompty(GuildShop.Commodity commodity, pOnButtonClickCallBack? theOnOKButtonClickCallBack) =>
        Show(commodity.Reward, commodity.Price, theOnOKButtonClickCallBack);

    public override void onOKButtonClick()
    {
        if (mPrice is not null && Purse.CanPay(mPrice))
            base.onOKButtonClick();
    }

    private protected override void Show(Reward reward, Reward price, pOnButtonClickCallBack? buy)
    {
        mPrice = price;
        base.Show(reward, price, buy);
    }
}
