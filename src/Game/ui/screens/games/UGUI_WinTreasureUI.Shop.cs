/*
 * Lists the articles of the hunt's shop and sends a purchase once the player has confirmed it.
 * showShopPage builds a cell for each article from mJson and names it by the article's number.
 * onClickBuyItem reads that name back into curBuyItemID, and onConfirmBuyItem sends it.
 */
using ClientCore;
using Engine;

namespace Game;

// The hunt's shop, which takes what the hunt finds.
public partial class UGUI_WinTreasureUI
{
    private const int None = -1;

    public GridLayout mShopGrid = null!;
    public SceneObject mShopElement = null!;

    /// <summary>How much the player has of what the shop takes.</summary>
    public Label mCurOwnText = null!;

    /// <summary>
    /// Carries the article from the click to the confirmation, whose callback is told only what was
    /// clicked.
    /// </summary>
    private int curBuyItemID = None;

    /// <param name="cell">The article, named as its number.</param>
    public void onClickBuyItem(UGUI_BaseRewardTipsGrid cell)
    {
        // Relies on the name that showShopPage gave the cell; int.Parse throws if it is not a
        // number.
        curBuyItemID = int.Parse(cell.Object.Name);
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = $"Do you want to spend {cell.mAttriLabel!.Text} Crystal Gems to buy?", callback = onConfirmBuyItem });
    }

    public void onConfirmBuyItem(bool isClickOk, bool isSelect)
    {
        if (isClickOk && curBuyItemID != None)
            Do(Json.Object(("type", "Buy"), ("param", curBuyItemID)));
    }

    private void showShopPage()
    {
        UIManager.Instance.ClearNoActiveChildElment(mShopGrid);
        // False sorts before true, so articles whose fourth entry is true come first; the sort is
        // stable and otherwise keeps the order received.
        foreach (var article in mJson["Shop"].OrderBy(static article => !article[3].Bool))
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mShopElement, article[0].Text).Get<UGUI_BaseRewardTipsGrid>()!;
            if (UIManager.Instance.ParseRewards(article[2]) is [var first, ..])
                cell.Attach(first);
            if (UIManager.Instance.ParseRewards(article[1]) is [var price, ..])
                cell.mAttriLabel.Show($"{Purse.AmountOf(price):N0}");
            var isThere = article[3].Bool;
            cell.mLock?.SetActive(!isThere);
            cell.mExtraObject?.SetActive(isThere);
        }

        // The first article's price decides which currency is counted; a count of null shows as 0.
        if (UIManager.Instance.ParseRewards(mJson["Shop"][0][1]) is [var money, ..])
            mCurOwnText.Text = $"{Purse.CountOf(money) ?? 0:N0}";
    }
}
