/*
 * Lists the articles of the dungeon shop and carries a purchase from the press on an article,
 * through a prompt, to the server and back. onClickBuyCommodity checks what the player can pay and
 * keeps the choice in mCureentWantBuyComdity; onClickRealBuyItem sends its ID, and
 * onbuydisosabelcommodity compares the answer with it. A success asks for the list again, so the
 * grid is built anew from the server's answer instead of being changed in place.
 */
using ClientCore;
using Engine;
using static ClientCore.DisposableShop.Type;

namespace Game;

// The articles, each of which is there once.
public partial class StarOrLevelShopAndRankUI
{
    private const string Failure = "Failed to purchase!";

    private static readonly Refusals<SysError> refusals = new(Failure)
    {
        [SysError.E_NoEnoughLevel] = "Level Restriction",
        [SysError.E_NoEnoughNum] = "Star Amount Limit",
        [SysError.E_NoEnoughResource] = "Not enough resources, cannot buy.",
        [SysError.E_InvalidIndex] = "Goods does not exist.",
        [SysError.E_Soldout] = "Sold out.",
    };

    public GridLayout mCommodityGrid = null!;
    public SceneObject mCommoElement = null!;
    public SceneObject mOwnStarsPart = null!;
    public Label mOwnTotalStars = null!;
    public SceneObject mShowArticleBuyPromptDialogObj = null!;
    public Image mDiscriPageGoldIcon = null!;
    public Image mDicriPageGemIcon = null!;

    private DisposableShop.Commodity? mCureentWantBuyComdity;

    [Hears(nameof(Client.OnGetDisposableCommodities))]
    public void ongetdisposabelcommodity(DisposableShop.Type shopType, int curPoint, List<DisposableShop.Commodity> commodities)
    {
        // The answers for other shops arrive through the same event and must not replace these
        // articles.
        if (shopType != T_Dungeon)
            return;
        mOwnTotalStars.Text = $"{curPoint}";
        mCommoElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mCommodityGrid);
        // False sorts before true and the sort is stable, so what can still be bought comes first,
        // in the order of the server, and sold out articles follow.
        foreach (var commodity in commodities.OrderBy(static c => c.Soldout))
            UIManager.Instance.AddChildElementByTemplete(mCommoElement).Get<dungenStarShopElement>()!.Attach(commodity, curPoint, false);
        UIManager.Instance.ReCalculateGridRect(mCommodityGrid);
    }

    public void onClickBuyCommodity(dungenStarShopElement script)
    {
        if (script.mComodity is not { } commodity)
            return;
        if (script.IsLocked)
        {
            Message.Instance.sendNotice($"You need {commodity.PointLimitation} stars of the campaign for this.");
            return;
        }

        // A price that is no NReward counts as 0 and passes both checks below. With 40 gems and a
        // price of 50 the player is sent to buy gems; with exactly 50 the prompt opens.
        var price = (commodity.Price as NReward)?.Value ?? 0;
        if (commodity.Price.Type == AttributeType.AT_Gems && Global.player?.Gems < price)
        {
            BuyResourcesMessage.Instance.NoEnoughGems(null);
            return;
        }

        if (commodity.Price.Type == AttributeType.AT_Gold && Global.player?.Gold < price)
        {
            BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Gold, false, null);
            return;
        }

        // Must be set before the prompt can be confirmed, because onClickRealBuyItem gets no
        // argument and reads the article from here.
        mCureentWantBuyComdity = commodity;
        mShowArticleBuyPromptDialogObj.SetActive(true);
        mDiscriPageGoldIcon.SetActive(commodity.Price.Type == AttributeType.AT_Gold);
        mDicriPageGemIcon.SetActive(commodity.Price.Type == AttributeType.AT_Gems);
        mShowArticleBuyPromptDialogObj.Get<UGUI_Arena_ExchangeShopArticleBuyPromptPage>()!.ShowArticleWhenBuyDisableShop(commodity, onClickRealBuyItem);
    }

    public void onClickRealBuyItem()
    {
        if (mCureentWantBuyComdity is { } article)
            Client?.buyDisposableCommodity((int)T_Dungeon, article.ID);
    }

    [Hears(nameof(Client.OnBuyDisposableCommodity))]
    public void onbuydisosabelcommodity(DisposableShop.Type shopType, int commodityID, SysError result)
    {
        if (shopType != T_Dungeon)
            return;
        // A refusal ends here, before ClearCallBack, so the article stays chosen and the prompt
        // keeps its callback.
        if (refusals.Tell(result))
            return;

        mShowArticleBuyPromptDialogObj.Get<UGUI_Arena_ExchangeShopArticleBuyPromptPage>()!.ClearCallBack();
        // Without a chosen article the ID compares as different too, so the reward below is read
        // only from an article that is there.
        if (commodityID != mCureentWantBuyComdity?.ID)
            return;

        // It may be a hero.
        ClientData.CardsData.CardsDataChange();
        AskForArticles();
        Message.Instance.SendGetRewardPrompt([mCureentWantBuyComdity.Reward], null, 24, UGUI_GetRewardPromptBoxUI.mBoxType.GT_Exchange);
    }

    private static void AskForArticles() => Client?.getDisposableCommodities((int)T_Dungeon);
}
