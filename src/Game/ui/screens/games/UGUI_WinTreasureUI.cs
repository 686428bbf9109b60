/*
 * Runs the treasure hunt's window with its two pages, the hunt and the shop, both filled from
 * mJson. Hunt checks the price and sends the request, OnDone lets RunLight carry the light to the
 * cell that was drawn, and only then are the rewards told and the page filled anew. Show stores
 * new details at once but leaves the open page alone while the window is busy.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The treasure hunt: a light runs along sixteen cells and wins the one where it stops. What is found pays in the hunt's own shop.</summary>
public sealed partial class UGUI_WinTreasureUI : EventWindow
{
    /// <summary>
    /// Seconds that the light waits before each step; with sixteen cells a lap takes about 1.6.
    /// </summary>
    private const double deltaTime = 0.1;
    /// <summary>
    /// Seconds that the light runs at least, before it may stop at its target.
    /// </summary>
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

    /// <summary>
    /// Json.None until Show has brought details. Hunt and Open check Exists for that reason.
    /// </summary>
    private Json mJson = Json.None;

    /// <summary>Where the light is.</summary>
    private int curSelectIndex;

    protected override int ActivityID => EventID.TreasureHunt;

    protected override IEnumerable<Button> Lockable => mButtons;

    public override void OpenWindow()
    {
        // Cleared before Open, which would otherwise fill the page with the details of the last
        // visit.
        mJson = Json.None;
        Open(mTreasurePage);
        base.OpenWindow();
    }

    public void onClickTreasure() => Open(mTreasurePage);

    public void onClickShop() => Open(mShopPage);

    public void onClickOnce() => Hunt(1, mJson["FreeNum"].Int > 0 ? 0 : mJson["Once"].Int);

    public void onClickTenth() => Hunt(10, mJson["Ten"].Int);

    protected override void ShowPeriod(Activity entry) => mActivityTimeText.Text = $"Activity Time\n{entry.getFormatedTimeString(Global.hasServerZone)}";

    protected override void Show(Json activity)
    {
        mJson = activity;
        // The boxes follow the new count even while the light runs; the page waits, and OnDone's
        // callback fills it afterwards.
        ShowBoxes();
        if (!IsBusy)
            Fill();
    }

    protected override void OnDone(Json answer, List<Reward> rewards)
    {
        // An answer without positions is not a hunt's, so the base handles it. Of several
        // positions only the first guides the light, while TellRewards gets the whole list of
        // rewards.
        if (answer["Positions"].Count == 0)
        {
            base.OnDone(answer, rewards);
            return;
        }

        // A place that is not on the way would let the light run for ever.
        Watch(Run(RunLight(Math.Clamp(answer["Positions"][0].Int, 0, mRewards.Length - 1))), () =>
        {
            TellRewards(rewards);
            Fill();
        });
    }

    private void Hunt(int times, int price)
    {
        // Before the details are there the price reads from an empty Json, so nothing may be sent
        // on the strength of it.
        if (!mJson.Exists || !Purse.CanPay(new NReward(AttributeType.AT_Gems, price)))
            return;
        Do(Json.Object(("type", "Lottery"), ("param", times)));
    }

    private IEnumerator<Wait?> RunLight(int target)
    {
        mSelectObject.SetActive(true);
        // The loop has no condition of its own and ends only at the target. Stopping skips the
        // step forward, so curSelectIndex stays on the cell won and the next run begins there.
        // From cell 0 the light is at about cell 3 after 2 seconds; a target of 5 takes two more
        // steps, one of 2 almost another lap.
        for (var end = Clock.RealTime + LeastTime; ; curSelectIndex = (curSelectIndex + 1) % mRewards.Length)
        {
            yield return Wait.RealSeconds(deltaTime);
            mSelectObject.LocalPosition = mRewards[curSelectIndex].Object.LocalPosition;
            if (Clock.RealTime >= end && curSelectIndex == target)
                yield break;
        }
    }

    private void Open(SceneObject page)
    {
        // The pages are switched before Fill, which looks at mShopPage to decide what to fill.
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
        // ShowAll returns the count at which the bar is full. The cast comes before the division,
        // so 30 of 120 gives 0.25 and not a whole number.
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
        // Cells and entries are paired in order up to the shorter list. An entry without a
        // readable reward leaves its cell unchanged.
        foreach (var (cell, entry) in mRewards.Zip(mJson["Rewards"]))
        {
            if (UIManager.Instance.ParseRewards(entry[1]) is [var first, ..])
                cell.Attach(first);
        }
    }
}
