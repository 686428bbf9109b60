/*
 * Shows one offer of a pack and keeps what is needed to buy it. Attach fills the row either for
 * diamonds, when product is null, or for the store. UGUI_DailySoldUI then reads the sold-out
 * state, product, price and ID from the row when its button is clicked.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A pack of which players may buy a few until it is renewed.</summary>
public sealed class UGUI_DailySoldElement : Component
{
    /// <summary>
    /// Looked up by GiftType: 0 for tomorrow, 1 for next week, 2 for next month. Another number
    /// gives an empty text.
    /// </summary>
    private static readonly string[] renewals = ["Update Tomorrow", "Update Next Week", "Update Next Month"];

    /// <summary>Stands before a price in diamonds.</summary>
    public SceneObject mGemObject = null!;
    public Label mGiftName = null!;
    public Label mGemText = null!;
    public Label mDollarText = null!;
    public Label mBuyNumber = null!;
    public Label mVipLevel = null!;
    public GridLayout mRewardGrid = null!;
    public SceneObject mReward = null!;
    public Image mTag = null!;
    public SceneObject mSoldOut = null!;
    public Button mBuyButton = null!;

    public int mGiftID { get; private set; }

    /// <summary>In diamonds; 0 for what the store sells.</summary>
    public int mPrice { get; private set; }

    /// <summary>None for what diamonds buy.</summary>
    public IAPProduct? mProduct { get; private set; }

    public bool IsSoldOut { get; private set; }

    public void Attach(Json pack, IAPProduct? product, Picture[] tags)
    {
        (mGiftID, mProduct, mPrice) = (pack["GiftId"].Int, product, product is null ? pack["Price"].Int : 0);
        mGiftName.Text = pack["GiftName"].Text;
        mGemObject.SetActive(product is null);
        mGemText.Text = product is null ? $"{mPrice:N0}" : "";
        // The store's price is counted in hundredths, so 499 becomes $4.99. The invariant culture
        // keeps the point as decimal sign in whatever language the device runs.
        mDollarText.Text = product is null ? "" : string.Create(CultureInfo.InvariantCulture, $"${product.Price / 100m:0.00}");
        mVipLevel.Text = product is null && pack["VipLevel"].Int is > 0 and var level ? $"VIP {level}" : "";
        UIManager.Instance.ShowRewards(mRewardGrid, mReward, UIManager.Instance.ParseRewards(pack["Rewards"]));

        // A GiftStatus outside the array gives null, which hides the mark.
        var tag = tags.ElementAtOrDefault(pack["GiftStatus"].Int);
        mTag.SetActive(tag is not null);
        mTag.ShowPicture(tag);

        // A pack with 2 of 3 bought shows 2/3 and keeps its button. At 3 of 3 the button gives way
        // to the sold-out mark and the text tells when the pack is renewed.
        var (bought, most) = (pack["GiftNum"].Int, pack["GiftMaxNum"].Int);
        IsSoldOut = bought >= most;
        mSoldOut.SetActive(IsSoldOut);
        mBuyButton.SetActive(!IsSoldOut);
        mBuyNumber.Text = IsSoldOut ? renewals.ElementAtOrDefault(pack["GiftType"].Int) ?? "" : $"{bought}/{most}";
    }
}
