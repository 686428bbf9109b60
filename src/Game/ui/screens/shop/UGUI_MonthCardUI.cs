/*
 * Handles two cards with the same code by index: 0 is the card, 1 the advanced one. Sides and
 * mProducts follow that order, while the server's Type counts from 1. OpenWindow puts both sides
 * in a waiting state and attaches the products. Show then fills each side from the server's
 * answer, which settles whether it can be claimed or bought. Claim sends the Type back, and a
 * change in purchased diamonds asks for a new answer.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Sells cards that bring something on every day of a month, and gives what today brings.</summary>
public sealed partial class UGUI_MonthCardUI : ActivityWindow
{
    private const int Days = 30;

    /// <summary>A card can be bought again in its last days.</summary>
    private const int DaysToRenew = 3;

    /// <summary>The card and the advanced one, each with a price.</summary>
    public UGUI_VIPProduct[] mProducts = [];

    public Label mTimeLabel = null!;
    public Button mClaimBtn = null!;
    public SceneObject mClaimed = null!;
    public GridLayout mRewardGrid = null!;
    public SceneObject mRewardElement = null!;
    public SceneObject mBuyObject = null!;
    public Button mBuyCardBtn = null!;
    public SceneObject mCannotBuyDesc = null!;

    public Label mNewTimeLabel = null!;
    public Button mNewClaimBtn = null!;
    public SceneObject mNewClaimed = null!;
    public GridLayout mNewRewardGrid = null!;
    public SceneObject mNewRewardElement = null!;
    public SceneObject mNewBuyObject = null!;
    public Button mBuyNewCardBtn = null!;
    public SceneObject mCannotBuyNewDesc = null!;

    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;

    protected override int ActivityID => EventID.MonthCards;

    /// <summary>
    /// Built anew on each read, so a Side can't keep state between calls; it just refers to the
    /// window's widgets.
    /// </summary>
    private Side[] Sides =>
    [
        new("Card", mTimeLabel, mClaimBtn, mClaimed, mRewardGrid, mRewardElement, mBuyObject, mBuyCardBtn, mCannotBuyDesc),
        new("Adv. Card", mNewTimeLabel, mNewClaimBtn, mNewClaimed, mNewRewardGrid, mNewRewardElement, mNewBuyObject, mBuyNewCardBtn, mCannotBuyNewDesc),
    ];

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        // Until Show has run, the buy buttons are visible but can't be pressed.
        foreach (var side in Sides)
            side.Offer(isOpen: true, isKnown: false);
        mRulePage.SetActive(false);
        mRuleText.Text = ActivityRuleSet.Instance.GetActivityRule(ActivityID).RuleContent;
        if (NtModule.Instance?.Products is null)
            return;
        foreach (var product in GameUpdate.Instance.Products.Values)
        {
            // The difference of the two enum values serves as the index, so NewMonthCard has to
            // stay right after MonthCard.
            if (product.ProductType is IAPProduct.Type.MonthCard or IAPProduct.Type.NewMonthCard)
                mProducts[product.ProductType - IAPProduct.Type.MonthCard].Attach(product);
        }
    }

    public void onClickClaimBtn() => Claim(0);

    public void onClickNewClaimBtn() => Claim(1);

    public void onClickRule()
    {
        mRulePage.SetActive(true);
        mRulePage.SiblingIndex = int.MaxValue;
    }

    public void onClickCloseRule() => mRulePage.SetActive(false);

    public void onClickClose() => LeadBack();

    /// <summary>A card that was bought is good at once.</summary>
    [Hears]
    public void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        if (attrType == ModifiedAttributeType.MAT_GemsPurchased)
            Client?.getActivityInfo(ActivityID);
    }

    protected override void Show(Json activity)
    {
        foreach (var card in activity["Rewards"])
        {
            var number = card["Type"].Int - 1;
            // A Type other than 1 or 2 has no side and is skipped: 3 becomes index 2, 0 becomes
            // -1, and both yield null.
            if (Sides.ElementAtOrDefault(number) is not { } side)
                continue;
            var days = card["ValidDays"].Int;
            // A running card whose Status isn't 1 counts as claimed. With 10 days and Status 1 the
            // claim button shows; with 0 days neither the button nor the mark does.
            var isClaimed = days > 0 && card["Status"].Int != 1;
            side.Time.Text = $"{side.Name} Effective Days: {Math.Max(0, days)}";
            side.Claim.SetActive(days > 0 && !isClaimed);
            side.Claimed.SetActive(isClaimed);
            // Open with 3 days left or fewer, and so also when no card runs; at 4 days the note
            // that it can't be bought takes its place.
            side.Offer(isOpen: days <= DaysToRenew, isKnown: true);

            var rewards = UIManager.Instance.ParseRewards(card["Rewards"]);
            UIManager.Instance.ShowRewards(side.Grid, side.Element, rewards);
            // Takes the last diamonds among the rewards, or 0 if there are none. 100 a day are
            // told as 3,000 in 30 days.
            var gems = rewards.FindLast(static reward => reward.Type == AttributeType.AT_Gems) is { } diamonds ? Purse.AmountOf(diamonds) : 0;
            mProducts[number].mDescribeText.Show($"Claim up to      {Days * gems:N0}\nin {Days} days");
        }
    }

    private void Claim(int number) => Do(Json.Object(("Type", number + 1)));

    /// <summary>What the window shows of one card.</summary>
    private sealed record Side(
        string Name, Label Time, Button Claim, SceneObject Claimed, GridLayout Grid, SceneObject Element,
        SceneObject Buy, Button BuyBtn, SceneObject CannotBuy)
    {
        /// <param name="isKnown">The server has told that it can be bought.</param>
        public void Offer(bool isOpen, bool isKnown)
        {
            Buy.SetActive(isOpen);
            CannotBuy.SetActive(!isOpen);
            BuyBtn.IsInteractable = isOpen && isKnown;
        }
    }
}
