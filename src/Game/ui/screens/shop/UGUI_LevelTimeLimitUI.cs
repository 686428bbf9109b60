/*
 * Shows the stored offer on opening and redraws it with whatever answer Show gets later. The
 * static mJsonString carries the last valid answer from one opening to the next. Show turns it
 * into the price, the diamonds counted and needed, and canClaim, which decides what
 * ClickGetRewards does. OnFrame reads the remaining seconds from UGUI_MainUI and closes the window
 * when they run out.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The offer that a new level brings: a pack for whoever buys enough diamonds in time. The city counts its time.</summary>
public sealed partial class UGUI_LevelTimeLimitUI : ActivityWindow
{
    public GridLayout mRewardGrid = null!;
    public SceneObject mRewardElement = null!;
    public Label mGetText = null!;
    public Label mRemainLabel = null!;
    public Label mDescLabel = null!;
    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;
    public SceneObject mGems = null!;
    public Label mGemNumber = null!;

    private int price;
    private int mCurGem;
    private int mNeedGem;
    private bool canClaim;

    protected override int ActivityID => EventID.LevelOffer;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mRulePage.SetActive(false);
        mRuleText.Text = ActivityRuleSet.Instance.GetActivityRule(ActivityID).RuleContent;
        Show(Json.Parse(mJsonString));
    }

    public void ClickGetRewards()
    {
        // Also false when the player can't pay the price, so a lack of either kind leads to
        // topping up.
        if (!canClaim)
        {
            // The city shows the offer again once enough was bought.
            CloseSelf();
            UIManager.Instance.OpenUIAsync("VIPUI");
        }
        else if (price > 0)
        {
            // A pack with a price needs a yes before anything is sent; one without is claimed at
            // once.
            Message.Instance.Ask($"Do you want to spend {price:N0} Diamonds to buy?", () => Do(Json.Object()));
        }
        else
        {
            Do(Json.Object());
        }
    }

    public void onClickRule() => mRulePage.SetActive(true);

    public void onCloseRule() => mRulePage.SetActive(false);

    protected override void Show(Json activity)
    {
        if (!activity["IsValid"].Bool)
        {
            CloseSelf();
            return;
        }

        // Kept after the check, so an invalid answer doesn't replace the stored one.
        mJsonString = activity.ToString();
        (price, mCurGem, mNeedGem) = (activity["Price"].Int, activity["CurGems"].Int, activity["Gems"].Int);
        UIManager.Instance.ShowRewards(mRewardGrid, mRewardElement, UIManager.Instance.ParseRewards(activity["Rewards"]));
        mDescLabel.Text = $"Top up now! Buy a cumulative total of {mNeedGem:N0} diamonds to claim these rewards!";
        mGems.SetActive(price > 0);
        mGemNumber.Text = price > 0 ? $"{price:N0}" : "";
        // Both must hold: with a price of 100, 250 diamonds owned and 400 of 500 bought, this is
        // false. Without a player the comparison with null is false too.
        canClaim = Global.player?.Gems >= price && mCurGem >= mNeedGem;
        mGetText.Text = canClaim ? "Claim" : "Top up";
    }

    protected override void OnDone(Json answer, List<Reward> rewards)
    {
        CloseSelf();
        UGUI_MainUI.mShowedLevelTimeLimit = true;
        base.OnDone(answer, rewards);
    }

    protected override void OnFrame()
    {
        var left = UGUI_MainUI.mLevelTimeLimitTime;
        if (left < 1)
            CloseSelf();
        else
            mRemainLabel.Text = $"Countdown: {UIManager.Instance.ShowTimeBySecond(left)}    Topped-up: {mCurGem:N0}/{mNeedGem:N0}";
    }
}
