using ClientCore;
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
        (hasShowAutoSell, firstTime, isPrizeDrawn, mCurSelItem) = (false, true, false, null);
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = mRightPage.SiblingIndex;
        ForgetRecipe();
        Listen();
        Client?.getVipCommodities();
        foreach (var page in new[] { mAutoSell.Object, mEnSureSellPage.Object, mSelectRewardPage, mLotteryPage, mBuyBoxAndKeyPage.Object, mLeftPage })
            page.SetActive(false);
        mRightPage.SetActive(true);
        t_all.IsOn = true;
        if (ClientData.BagData.IsAllDataUpdated())
            onBagDataChanged();
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        base.OnGetClickBtnMsg(obj);
        switch (obj.Name)
        {
            case "closeBtn":
                UIManager.Instance.CloseUI(Object.Name);
                UIManager.Instance.ClickExcitOneUI("BagUI");
                break;
            case "combineBtn":
                Combine();
                break;
            case "sellBtn":
                setEnsureSellPage();
                break;
            case "sub10":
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

    private void Listen()
    {
        var bag = ClientData.BagData;
        WhileOpen.Add(() => bag.OnBagDataChanged += onBagDataChanged, () => bag.OnBagDataChanged -= onBagDataChanged);
        if (Client is not { } client)
            return;
        WhileOpen.Add(() => client.OnSellItem += onSellItem, () => client.OnSellItem -= onSellItem);
        WhileOpen.Add(() => client.OnUseExpBottle += OnUseExpBottle, () => client.OnUseExpBottle -= OnUseExpBottle);
        WhileOpen.Add(() => client.OnUseItem += onUseItem, () => client.OnUseItem -= onUseItem);
        WhileOpen.Add(() => client.OnGetItemCombineInfo += OnGetItemCombineInfo, () => client.OnGetItemCombineInfo -= OnGetItemCombineInfo);
        WhileOpen.Add(() => client.OnItemCombine += onItemCombine, () => client.OnItemCombine -= onItemCombine);
        WhileOpen.Add(() => client.OnGetSelectionGiftInfo += onGetSelectionGiftInfo, () => client.OnGetSelectionGiftInfo -= onGetSelectionGiftInfo);
        WhileOpen.Add(() => client.OnOpenSelectionGift += onOpenSelectionGift, () => client.OnOpenSelectionGift -= onOpenSelectionGift);
        WhileOpen.Add(() => client.OnNotifyLotteryRewards += onNotifyLotteryRewards, () => client.OnNotifyLotteryRewards -= onNotifyLotteryRewards);
        WhileOpen.Add(() => client.OnNotifyGotRewards += onNotifyGotRewards, () => client.OnNotifyGotRewards -= onNotifyGotRewards);
        WhileOpen.Add(() => client.OnGetVipCommodities += onGetVipCommodities, () => client.OnGetVipCommodities -= onGetVipCommodities);
        WhileOpen.Add(() => client.OnBuyVipCommodity += onBuyVipCommondity, () => client.OnBuyVipCommodity -= onBuyVipCommondity);
    }
}
