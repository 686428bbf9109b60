using ClientCore;
using Engine;

namespace Game;

/// <summary>Packs that may be bought again every day, week or month, for diamonds or in the store.</summary>
public sealed class UGUI_DailySoldUI : ActivityPage
{
    public GridLayout mGrid = null!;
    public SceneObject mElement = null!;

    /// <summary>The marks that a pack can have in its corner.</summary>
    public Picture[] mTagSprite = null!;

    private int mCurActID = 70;

    /// <summary>A pack that diamonds and the store sell stands there twice.</summary>
    public override void Attach(int actID, string jsonString)
    {
        mCurActID = actID;
        var packs = (ActivityAnswer.Read(jsonString) ?? Json.None)["Rewards"];
        UIManager.Instance.Fill(mGrid, mElement, "", packs.SelectMany(OffersOf), (UGUI_DailySoldElement row, (Json Pack, IAPProduct? Product) offer) =>
            row.Attach(offer.Pack, offer.Product, mTagSprite));
    }

    public void onClickBuy(UGUI_DailySoldElement row)
    {
        if (row.IsSoldOut)
            return;
        if (row.mProduct is { } product)
        {
            GameUpdate.Instance.Buy(product.ProductID);
            return;
        }

        if (!Purse.CanPay(new NReward(AttributeType.AT_Gems, row.mPrice)))
            return;
        var (activity, action) = (mCurActID, Json.Object(("GiftId", row.mGiftID)).ToString());
        Message.Instance.Ask($"Do you want to spend {row.mPrice:N0} Diamonds to buy {row.mGiftName.Text}?", () => Client?.doActivityAction(activity, action));
    }

    /// <summary>The ways to buy a pack. What the store doesn't have can't be bought there.</summary>
    private static IEnumerable<(Json Pack, IAPProduct? Product)> OffersOf(Json pack)
    {
        if (pack["Price"].Int > 0)
            yield return (pack, null);
        if (GameUpdate.Instance.Products.TryGetValue(pack["ProductId"].Text, out var product))
            yield return (pack, product);
    }
}
