/*
 * Opens the bag window in a known state and turns button presses into actions. OpenWindow clears
 * what an earlier visit left, hides the side pages and then fills the list if the bag's data is
 * already there. Later presses arrive in OnGetClickBtnMsg, which starts a sale, a combination or a
 * change of giftCount.
 */
using Engine;

namespace Game;

/// <summary>What the player collects, sells, opens and combines. Equipment, heroes' shards and gems have windows of their own.</summary>
public sealed partial class UGUI_BagUI : UGUI_UIBase
{
    /// <summary>The chosen item.</summary>
    public SceneObject mLeftPage = null!;

    /// <summary>The list.</summary>
    public SceneObject mRightPage = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        (hasShowAutoSell, isPrizeDrawn, proceeds) = (false, false, 0);
        sales.Clear();
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = mRightPage.SiblingIndex;
        mAutoSell.Listen(WhileOpen);
        ForgetRecipe();
        Client?.getVipCommodities();
        foreach (var page in new[] { mAutoSell.Object, mEnSureSellPage.Object, mSelectRewardPage, mLotteryPage, mBuyBoxAndKeyPage.Object, mLeftPage })
            page.SetActive(false);
        mRightPage.SetActive(true);
        t_all.IsOn = true;
        mCurSelItem = mWanted;
        if (ClientData.BagData.IsAllDataUpdated())
            onBagDataChanged();
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        base.OnGetClickBtnMsg(obj);
        // Buttons are told apart by the names of their scene objects, so a renamed object no
        // longer reaches its case.
        switch (obj.Name)
        {
            case "closeBtn":
                LeadBack();
                break;
            case "combineBtn":
                Combine();
                break;
            case "sellBtn":
                setEnsureSellPage();
                break;
            case "sub10":
                // The bare result is passed on: from 3 this is -7, so the range is up to
                // CheckCurSelItemNumEnough.
                CheckCurSelItemNumEnough(giftCount - 10);
                break;
            case "sub1":
                CheckCurSelItemNumEnough(giftCount - 1);
                break;
            case "add1":
                CheckCurSelItemNumEnough(giftCount + 1);
                break;
            case "addMax":
                CheckCurSelItemNumEnough(mCurSelItem?.Num ?? 1);
                break;
        }
    }
}
