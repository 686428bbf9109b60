/*
 * Runs the wheel's window: it shows the activity's details, takes the price check and the request
 * for a turn, and moves the pointer until the result can be shown. Spin creates the WheelSpin and
 * sends the request, OnDone names the sector to stop at, and OnFrame advances the pointer until it
 * rests, then calls StopMovement and ShowRewards. The field spin is set for as long as a turn
 * lasts; meanwhile new details are stored but not shown, and notices wait.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The wheel of fortune: a turn costs a little, or nothing, and always wins something.</summary>
public sealed partial class UGUI_WheelOfFortuneUI : EventWindow
{
    /// <summary>
    /// In seconds, counted from the opening, the last details or the last request, whichever came
    /// latest.
    /// </summary>
    private const double RefreshPause = 360;
    private const int JackpotQuality = 4;

    public SceneObject mPointer = null!;

    /// <summary>Shines from the moment on at which the wheel knows what was won.</summary>
    public SceneObject mSpinEffect = null!;

    /// <summary>What each sector wins, the first right behind the place where the pointer rests.</summary>
    public UGUI_BaseRewardTipsGrid[] rewardItems = null!;
    public Picture jackpotItem = null!;
    public Label mJackpotLabel = null!;

    /// <summary>Tells how much the jackpot holds, while its sector is held.</summary>
    public SceneObject mJackpotTip = null!;
    public Label mJackpotTipLabel = null!;
    public Label mOnceCostLabel = null!;
    public SceneObject mOnceFreeObject = null!;
    public Label mTenCostLabel = null!;
    public Label mPointLabel = null!;
    public Label mRankLabel = null!;
    public SceneObject mShopHint = null!;

    /// <summary>Those that turn the wheel.</summary>
    public Button[] mSpinButtons = null!;

    private Activity? activityBriefInfo;
    private Json? activityDetailInfo;
    /// <summary>
    /// Set by Spin and cleared by StopMovement. Null means that the wheel stands.
    /// </summary>
    private WheelSpin? spin;
    private double theLastTimeGotDetailInfo;
    /// <summary>
    /// A point on the scale of Clock.RealTime, worked out from the time left when ShowPeriod ran.
    /// </summary>
    private double endsAt;

    protected override int ActivityID => EventID.Wheel;

    protected override IEnumerable<Button> Lockable => mSpinButtons;

    /// <summary>
    /// What an earlier opening left behind is cleared before the base opens the window, and the
    /// refresh pause starts anew.
    /// </summary>
    public override void OpenWindow()
    {
        Forget();
        theLastTimeGotDetailInfo = Clock.RealTime;
        base.OpenWindow();
    }

    /// <summary>Whoever leaves while the wheel turns still hears what it has won.</summary>
    public override void CloseWindow()
    {
        // Must come before Forget, which empties achievedRewards; the other way round there would
        // be nothing left to tell. Forget calls Rest again, but spin is null by then, so nothing
        // is told twice.
        Rest();
        base.CloseWindow();
        Forget();
    }

    /// <summary>
    /// While FreeNum is above 0 the price is 0; otherwise it is what Once says.
    /// </summary>
    public void ClickOnceReward()
    {
        if (activityDetailInfo is { } info)
            Spin(1, info["FreeNum"].Int > 0 ? 0 : info["Once"].Int);
    }

    public void ClickTenTimesReward()
    {
        if (activityDetailInfo is { } info)
            Spin(10, info["Ten"].Int);
    }

    public void ClickOpenRulePanel() => onClickRuleBtn();

    public void ClickCloseRulePanel() => onCloseRulePage();

    public void ClickCloseWindow() => onClickExit();

    public void onSepPointerDown() => mJackpotTip.SetActive(true);

    public void onSepPointerUp() => mJackpotTip.SetActive(false);

    protected override void OnFrame()
    {
        base.OnFrame();
        ShowCountdown();
        ShowNotices();
        if (Clock.RealTime - theLastTimeGotDetailInfo > RefreshPause)
        {
            // Set before the answer is there, or each further frame would send the request again.
            theLastTimeGotDetailInfo = Clock.RealTime;
            Client?.getActivityInfo(ActivityID);
        }

        if (spin is null)
            return;
        // Until OnDone has named a sector, the pointer speeds up and then keeps its full speed,
        // and IsOver stays false. A late answer therefore only makes the turn longer.
        spin.Advance(Clock.RealDelta);
        Point(spin.Angle);
        if (!spin.IsOver)
            return;
        // Clears spin first, so that the next frame does not end the same turn again and open the
        // rewards a second time.
        StopMovement();
        ShowRewards();
    }

    protected override void ShowPeriod(Activity entry)
    {
        activityBriefInfo = entry;
        endsAt = Clock.RealTime + entry.LeftTime;
        mActivityTimeText.Text = entry.getFormatedTimeString(Global.hasServerZone);
    }

    protected override void Show(Json activity)
    {
        theLastTimeGotDetailInfo = Clock.RealTime;
        // Stored during a turn as well, because StopMovement fills the window from here once the
        // turn is over.
        activityDetailInfo = activity;

        // It has all that was told before.
        receivedNotices.Clear();

        // Points and winners would tell what the wheel has not shown yet.
        if (spin is null)
            Fill(activity);
    }

    protected override void OnDone(Json answer, List<Reward> rewards)
    {
        // An answer without sectors belongs to something other than a turn, such as a purchase.
        // One that finds no spin comes after the window was closed or reset. Both are left to the
        // base.
        if (answer["Index"].Count == 0 || spin is null)
        {
            base.OnDone(answer, rewards);
            return;
        }

        rewardIndexs = [.. answer["Index"].Select(static sector => sector.Int)];
        achievedRewards = rewards;
        // Only the first sector is reached by turning. For the sectors 3 and 7 the pointer comes
        // to rest at 120 degrees, and StartRewardsEffect then puts it at 300.
        spin.StopAt(rewardIndexs[0]);
        mSpinEffect.SetActive(true);
    }

    protected override void OnRefused()
    {
        // It may have been the shop; what the wheel has won is shown all the same.
        if (achievedRewards.Count == 0)
            StopMovement();
    }

    private void Spin(int times, int price)
    {
        if (!Purse.CanPay(new NReward(AttributeType.AT_Gems, price)))
            return;
        DisableButton();
        // Emptied so that OnRefused can tell a turn without a result, which it has to stop, from
        // one whose rewards are already here.
        achievedRewards = [];
        // Starts from where the pointer is now, and before the request goes out, since OnDone
        // takes sectors only while spin is set.
        spin = new WheelSpin(angle);
        Do(Json.Object(("type", 1), ("param", times)));
    }

    private void Fill(Json info)
    {
        // Pairs cells and sectors by position and ends with the shorter list. A cell shows only
        // the first reward of its sector; a sector without one leaves its cell as it was.
        foreach (var (cell, sector) in rewardItems.Zip(info["Rewards"]))
        {
            if (UIManager.Instance.ParseRewards(sector["Rewards"]) is [var reward, ..])
                Fill(cell, reward, isJackpot: sector["isPrizepool"].Int == 1);
        }

        var isFree = info["FreeNum"].Int > 0;
        mOnceFreeObject.SetActive(isFree);
        mOnceCostLabel.SetActive(!isFree);
        mOnceCostLabel.Text = info["Once"].Text;
        mTenCostLabel.Text = info["Ten"].Text;
        mPointLabel.Text = $"Total Points: {info["Integral"].Int:N0}";
        mRankLabel.Text = info["Rank"].Int == -1 ? "Current Ranking: Not ranked " : $"Current Ranking: No.{info["Rank"].Int} ";
        mShopHint.SetActive(info["Shop"]["Rewards"].Any(static article => article["Status"].Int == 1));
        // Turned round because ShowRecords keeps the last 50 lines and expects the newest at the
        // end.
        ShowRecords([.. info["Records"].Select(static record => record.Text).Reverse()]);
        if (mShopPanel.IsSwitchedOn)
            FillShop(info["Shop"]);
    }

    private void Fill(UGUI_BaseRewardTipsGrid cell, Reward reward, bool isJackpot)
    {
        // Set back to null for ordinary rewards, since the same cells are filled again with each
        // renewal and the jackpot may have moved.
        cell.mSpecialWheel = isJackpot ? this : null;
        if (!isJackpot)
        {
            cell.Attach(reward);
            return;
        }

        cell.mRewardInfoIconImage.ShowPicture(jackpotItem);
        cell.setQuality(JackpotQuality);
        cell.mRewardInfoCountValueLabel.Show("");
        if (reward is NReward { Value: var amount })
            mJackpotLabel.Text = mJackpotTipLabel.Text = ItemLook.CountText(amount);
    }

    private void Point(float degrees)
    {
        // Kept in degrees for the next Spin and for CloseRewardsPanel, while the rotation wants
        // radians: 90 degrees become half of pi.
        angle = degrees;
        mPointer.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180);
    }

    private void StopMovement()
    {
        // Comes before the Fill below, which shows the points and records that Show held back
        // during the turn.
        spin = null;
        mSpinEffect.SetActive(false);
        EnableButton();
        if (activityDetailInfo is { } info)
            Fill(info);
    }

    /// <summary>Ends a turn, tells what it has won, and puts the pointer where it began.</summary>
    private void Rest()
    {
        // Asked before StopMovement clears spin. After a turn that ended by itself spin is null,
        // so its rewards are not told again here.
        if (spin is not null)
            TellRewards(achievedRewards);
        StopMovement();
        Point(0);
    }

    private void Forget()
    {
        (activityBriefInfo, activityDetailInfo) = (null, null);
        (rewardIndexs, achievedRewards) = ([], []);
        receivedNotices.Clear();
        // The details are null by now, so StopMovement inside Rest puts the wheel back without
        // filling the window from old data.
        Rest();
        foreach (var panel in (ReadOnlySpan<SceneObject>)[mRewardsPanel, mJackpotPanel, mShopPanel, mRankPanel, mJackpotTip])
            panel.SetActive(false);
    }
}
