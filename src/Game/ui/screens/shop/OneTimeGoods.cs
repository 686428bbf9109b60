/*
 * Runs a shop whose articles can each be bought once, for the shop type set in mShopType. Ask
 * requests the articles, and the answer fills the grid along with the player's points. A click
 * checks the lock and the price, remembers the article and opens a prompt, whose confirmation
 * sends the purchase. The result is matched against the remembered article before the list is
 * asked for again and the reward shown.
 */
using ClientCore;
using Engine;
using static ClientCore.DisposableShop.Type;

namespace Game;

/// <summary>The articles of a shop that are there once each, and that points open which are not spent.</summary>
public sealed partial class OneTimeGoods : Component
{
    /// <summary>
    /// The two differ only in what they say when points are too few; which is used depends on
    /// T_Dungeon.
    /// </summary>
    private static readonly Refusals<SysError> ofCampaign = Refuse("Star Amount Limit");
    private static readonly Refusals<SysError> ofOthers = Refuse("Stage number restriction");

    public DisposableShop.Type mShopType;
    public GridLayout mCommodityGrid = null!;
    public SceneObject mCommoElement = null!;
    public UGUI_Arena_ExchangeShopArticleBuyPromptPage mShowArticleBuyPromptDialogObj = null!;

    /// <summary>
    /// Set on a click that passes the checks; it links the prompt, the request and the result.
    /// </summary>
    private DisposableShop.Commodity? mCureentWantBuyComdity;

    private static Client? Client => GameUpdate.Instance.Client;

    public void Ask()
    {
        Client?.getDisposableCommodities((int)mShopType);

        // What an article brings depends on who is there already.
        ClientData.CardsData.getCards(false);
    }

    [Hears(nameof(Client.OnGetDisposableCommodities))]
    public void ongetdisposabelcommodity(DisposableShop.Type shopType, int curPoint, List<DisposableShop.Commodity> commodities)
    {
        if (shopType != mShopType)
            return;
        // Articles still on sale come first; the sort is stable, so each group keeps the server's
        // order.
        UIManager.Instance.Fill(mCommodityGrid, mCommoElement, "article", commodities.OrderBy(static c => c.Soldout), (dungenStarShopElement cell, DisposableShop.Commodity commodity) =>
            cell.Attach(commodity, curPoint, mShopType != T_Dungeon));
    }

    public void onClickBuyCommodity(dungenStarShopElement script)
    {
        if (script.mComodity is not { } commodity)
            return;
        if (script.IsLocked)
        {
            Message.Instance.sendNotice($"You need {commodity.PointLimitation} stars of the {(mShopType == T_Dungeon ? "campaign" : "crusade")} for this.");
            return;
        }

        if (!Purse.CanPay(commodity.Price))
            return;
        mCureentWantBuyComdity = commodity;
        mShowArticleBuyPromptDialogObj.ShowArticleWhenBuyDisableShop(commodity, onClickRealBuyItem);
    }

    public void onClickRealBuyItem()
    {
        if (mCureentWantBuyComdity is { } article)
            Client?.buyDisposableCommodity((int)mShopType, article.ID);
    }

    [Hears(nameof(Client.OnBuyDisposableCommodity))]
    public void onbuydisosabelcommodity(DisposableShop.Type shopType, int commodityID, SysError result)
    {
        // The type is checked before Tell, so a refusal for another shop type is not told here.
        if (shopType == mShopType && (mShopType == T_Dungeon ? ofCampaign : ofOthers).Tell(result))
            return;
        // With nothing chosen the ID is null and never equals commodityID, so below this point the
        // article is there.
        if (shopType != mShopType || commodityID != mCureentWantBuyComdity?.ID)
        {
            GameUpdate.Instance.LeaveUntold(this);
            return;
        }

        mShowArticleBuyPromptDialogObj.ClearCallBack();
        Ask();
        Message.Instance.SendGetRewardPrompt([ClientData.CardsData.Got(mCureentWantBuyComdity.Reward)], type: UGUI_GetRewardPromptBoxUI.mBoxType.GT_Exchange);
    }

    private static Refusals<SysError> Refuse(string tooFewPoints) => new("Failed to purchase!")
    {
        [SysError.E_NoEnoughLevel] = "Level Restriction",
        [SysError.E_NoEnoughNum] = tooFewPoints,
        [SysError.E_NoEnoughResource] = "Not enough resources, cannot buy.",
        [SysError.E_InvalidIndex] = "Goods do not exist.",
        [SysError.E_Soldout] = "Sold out.",
    };
}
