/*
 * Opens the shop page and, over it, the page for selling off treasures when there are any. Both
 * pages are set to listen while the window is open.
 */
using Engine;

namespace Game;

/// <summary>The general shop. It also offers to take what is only worth its price.</summary>
public sealed partial class UGUI_ShopUI : UGUI_UIBase
{
    public UGUI_Arena_ExchangeShopPage mShop = null!;
    public autoSellPage mAutoSell = null!;
    public SceneObject? mUpPartResaurce;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        mShop.Listen(WhileOpen);
        mShop.Open();
        // Closed first, since it is shown again below just when Treasures holds something.
        mAutoSell.clickClosePage();
        mAutoSell.Object.SiblingIndex = int.MaxValue;
        mAutoSell.Listen(WhileOpen);
        if (autoSellPage.Treasures.Count > 0)
            mAutoSell.Show();
    }

    public void onClickExcitUI() => LeadBack();
}
