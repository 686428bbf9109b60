using ClientCore;
using Engine;

namespace Game;

/// <summary>The treasure hunt: a light runs along sixteen cells and wins the one where it stops. What is found pays in the hunt's own shop.</summary>
public sealed partial class UGUI_WinTreasureUI : EventWindow
{
    private const double deltaTime = 0.1;
    private const double LeastTime = 2;

    /// <summary>The tabs with their pages.</summary>
    public Image mTreasureTip = null!;
    public Image mShopTip = null!;
    public Picture mSelectSprite = null!;
    public SceneObject mTreasurePage = null!;
    public SceneObject mShopPage = null!;

    /// <summary>In their order along the way.</summary>
    public UGUI_BaseRewardTipsGrid[] mRewards = null!;

    /// <summary>The light.</summary>
    public SceneObject mSelectObject = null!;
    public SceneObject mFreeObject = null!;
    public SceneObject mOnceObject = null!;
    public Label mOncePriceText = null!;
    public Label mTenthPriceText = null!;
    public SceneObject mBoxReward = null!;
    public Image mBoxBar = null!;
    public Label mBoxLabel = null!;

    /// <summary>Those that rest while the light runs.</summary>
    public Button[] mButtons = null!;

    private Json mJson = Json.None;

    /// <summary>Where the light is, and where it will stop; none while it stands.</summary>
    private int curSelectIndex;
    private int? targetIndex;
    private double curTime;
    private double endTime;
    private List<Reward> mTreasureRewards = [];

    protected override int ActivityID => EventID.TreasureHunt;

    protected override IEnumerable<Button> Lockable => mButtons;

    public override void OpenWindow()
    {
        mJson = Json.None;
        Stop();
        Open(mTreasurePage);
        base.OpenWindow();
    }

    public override void OnReconnected()
    {
        base.OnReconnected();
        Stop();
    }

    public void onClickTreasure() => Open(mTreasurePage);

    public void onClickShop() => Open(mShopPage);

    public void onClickOnce() => Hunt(1, mJson["FreeNum"].Int > 0 ? 0 : mJson["Once"].Int);

    public void onClickTenth() => Hunt(10, mJson["Ten"].Int);

    /// <summary>Whoever leaves while the light runs still hears what it has found.</summary>
    public override void onClickExit()
    {
        Stop();
        base.onClickExit();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (targetIndex is null || Clock.RealTime < curTime)
            return;
        mSelectObject.LocalPosition = mRewards[curSelectIndex].Object.LocalPosition;
        if (Clock.RealTime >= endTime && curSelectIndex == targetIndex)
        {
            Stop();
            Fill();
            return;
        }

        curSelectIndex = (curSelectIndex + 1) % mRewards.Length;
        curTime = Clock.RealTime + deltaTime;
    }

    protected override void ShowPeriod(Activity entry) => mActivityTimeText.Text = $"Activity Time\n{entry.getFormatedTimeString(Global.hasServerZone)}";

    protected override void Show(Json activity)
    {
        mJson = activity;
        ShowBoxes();
        if (targetIndex is null)
            Fill();
    }

    protected override void OnDone(Json answer, List<Reward> rewards)
    {
        if (answer["Positions"].Count == 0)
        {
            base.OnDone(answer, rewards);
            return;
        }

        mTreasureRewards = rewards;

        // A place that is not on the way would let the light run for ever.
        targetIndex = Math.Clamp(answer["Positions"][0].Int, 0, mRewards.Length - 1);
        (curTime, endTime) = (Clock.RealTime + deltaTime, Clock.RealTime + LeastTime);
        mSelectObject.SetActive(true);
    }

    protected override void OnRefused()
    {
        if (targetIndex is null)
            EnableButton();
    }

    private void Hunt(int times, int price)
    {
        if (!mJson.Exists || !Purse.CanPay(new NReward(AttributeType.AT_Gems, price)))
            return;
        DisableButton();
        Do(Json.Object(("type", "Lottery"), ("param", times)));
    }

    /// <summary>Ends the way of the light, wherever it is, and tells what it has found.</summary>
    private void Stop()
    {
        if (targetIndex is not null)
            TellRewards(mTreasureRewards);
        targetIndex = null;
        EnableButton();
    }

    private void Open(SceneObject page)
    {
        var isShop = page == mShopPage;
        mTreasurePage.SetActive(!isShop);
        mShopPage.SetActive(isShop);
        mTreasureTip.ShowPicture(isShop ? null : mSelectSprite);
        mShopTip.ShowPicture(isShop ? mSelectSprite : null);
        if (mJson.Exists)
            Fill();
    }

    private void ShowBoxes()
    {
        var most = UGUI_SlotMachineBoxElement.ShowAll(mBoxReward, mJson["CountRewards"], ActivityID);
        mBoxBar.FillAmount = (float)mJson["Count"].Int / most;
        mBoxLabel.Text = $"Treasure Hunt\n{mJson["Count"].Int}/{most}";
    }

    private void Fill()
    {
        if (mShopPage.IsSwitchedOn)
            showShopPage();
        else
            showTreasurePage();
    }

    private void showTreasurePage()
    {
        var isFree = mJson["FreeNum"].Int > 0;
        mFreeObject.SetActive(isFree);
        mOnceObject.SetActive(!isFree);
        mOncePriceText.Text = mJson["Once"].Text;
        mTenthPriceText.Text = mJson["Ten"].Text;
        foreach (var (cell, entry) in mRewards.Zip(mJson["Rewards"]))
        {
            if (UIManager.Instance.ParseRewards(entry[1]) is [var first, ..])
                cell.Attach(first);
        }
    }
}
