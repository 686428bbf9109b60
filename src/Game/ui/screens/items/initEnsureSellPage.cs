/*
 * Fills the page that asks how many of an item to sell. Show writes what does not depend on the
 * count and starts at 1; SetCount rewrites the rest.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Asks how many of an item to sell.</summary>
public sealed class initEnsureSellPage : Component
{
    public UGUI_BaseTipsGrid mSellPageGrid = null!;
    public Label mSellPageName = null!;
    public Label mSellPageOwnNum = null!;
    public Label mSellPagePerPrice = null!;
    public Label mSellPageSetSellNum = null!;
    public Label mSellPageTotalPrice = null!;

    public void Show(Item item)
    {
        Object.SetActive(true);
        mSellPageName.Text = item.Name;
        mSellPageOwnNum.Text = $"Amount: {item.Num}";
        mSellPagePerPrice.Text = $"{item.SellPrice:N0}";
        SetCount(item, 1);
    }

    /// <summary>
    /// Shows the count as given, so its range is up to the caller. For 3 of 10 items at 250 each it
    /// writes "3/10" and "750".
    /// </summary>
    public void SetCount(Item item, int count)
    {
        mSellPageSetSellNum.Text = $"{count}/{item.Num}";
        mSellPageTotalPrice.Text = $"{item.SellPrice * count:N0}";
    }

    public void onClickCloseEnsurePage() => Object.SetActive(false);
}
