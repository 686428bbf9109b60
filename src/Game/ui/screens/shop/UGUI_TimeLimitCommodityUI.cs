/*
 * Shows a pack with its conditions and remaining time, and sends the purchase if enough was topped
 * up. Show stores the two recharge amounts that onClickBuy compares, and starts the time meter.
 * When the amount falls short, onClickBuy asks whether to top up and onBuyMoreGem takes the reply.
 * The meter's callback and ShowNothing leave through onClickExit, as the player does.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A pack that is sold for some days, to whoever has bought enough diamonds.</summary>
public sealed partial class UGUI_TimeLimitCommodityUI : ActivityWindow
{
    public Label mDesc1 = null!;
    public Label mDesc2 = null!;
    public Label mPriceText = null!;
    public GridLayout mGrid = null!;
    public SceneObject mRewardItemElement = null!;
    public UGUI_TimeMeterComponent mTimeMeter = null!;

    private int mCurRecharge;
    private int mNeedRecharge;

    protected override int ActivityID => EventID.PackForADay;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
    }

    public void onClickBuy()
    {
        // The field is 0 until an answer has come, and a press before that does nothing.
        if (mNeedRecharge < 1)
            return;
        if (mCurRecharge >= mNeedRecharge)
        {
            // What is sold is what the window shows.
            Client?.doActivityAction(ActivityID, "");
            return;
        }

        // The message tells the missing part in money: with 500 needed and 200 counted, 300 is
        // divided by Global.moneyFactor and shown with at most two decimals.
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            type = eMessageBoxType.MB_BothWithoutSel,
            szContent = $"Purchase conditions are not met. Cumulative top-up total must be more than ${(mNeedRecharge - mCurRecharge) / Global.moneyFactor:0.##} to purchase.",
            szOkBtnText = "Top Up",
            szCancelBtnText = "Cancel",
            callback = onBuyMoreGem,
        });
    }

    public void onBuyMoreGem(bool isClickOK, bool isSelect)
    {
        if (isClickOK)
            UIManager.Instance.OpenUIAsync("VIPUI");
    }

    public void onClickExit() => LeadBack();

    protected override void Show(Json activity)
    {
        (mDesc1.Text, mDesc2.Text, mPriceText.Text) = (activity["Desc1"].Text, activity["Desc2"].Text, $"{activity["Price"].Int:N0}");
        (mCurRecharge, mNeedRecharge) = (activity["CurRecharge"].Int, activity["NeedRecharge"].Int);
        UIManager.Instance.ShowRewards(mGrid, mRewardItemElement, UIManager.Instance.ParseRewards(activity["Rewards"]));
        // The meter gets the window's object and a method name, so onTimeMeterCall is reached by
        // name and not by a direct call.
        mTimeMeter.SetMeter("Remaining Time: ", "Timeout, cannot buy.", activity["EndTime"].Int, Object, nameof(onTimeMeterCall));
    }

    protected override void ShowNothing() => onClickExit();

    /// <summary>A top-up counts at once.</summary>
    [Hears]
    private void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        // A change of the diamonds asks for the activity again, so that Show can renew
        // mCurRecharge; other attributes are ignored.
        if (attrType == ModifiedAttributeType.MAT_Gems)
            Client?.getActivityInfo(ActivityID);
    }

    private void onTimeMeterCall(SceneObject meter) => onClickExit();
}
