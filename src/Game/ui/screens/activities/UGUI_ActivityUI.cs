/*
 * Runs the window that lists the events and shows the page of the chosen one, on top of what
 * ActivityListWindow does. PageOf picks the page for an event, Show switches the parts around it,
 * and OnDrawn moves events with nothing left to claim and asks for the holders of rankings. The
 * number 0 stands for the gift codes, which have no activity, so Show gets null for them. Claims
 * go through ClickGetGift, and ReadAnswer turns the server's answer into data or null.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The activity centre: all events without a window of their own, and at the end of the list the place for gift codes.</summary>
public sealed partial class UGUI_ActivityUI : ActivityListWindow
{
    private const int GiftCodes = 0;

    /// <summary>
    /// The server's Result is the index here. Result 1 is success and has no text, so no notice
    /// appears.
    /// </summary>
    private static readonly string?[] levelGiftAnswers =
    [
        "System error, please try again later.",
        null,
        "Conditions are not met, cannot claim.",
        "You have claimed the reward before, cannot claim repeatedly.",
    ];

    public Label currentActivityName = null!;
    public SceneObject commonActivitiesPage = null!;
    public SceneObject ruleButton = null!;

    /// <summary>Leads to the store.</summary>
    public SceneObject extraBtn = null!;
    public ActivityPage commonActivityText = null!;
    public UGUI_GrowthFundItem growthFundActivity = null!;
    public UGUI_GrowthFundItemNew growthFundActivityNew = null!;
    public ActivityPage? specialOfferActivity;
    public ActivityPage? luckyFlipCard;
    public ActivityPage? dailyRechargeEx;
    public ActivityPage? dailySold;
    public UGUI_ExchangeActivityPromptPage mExchangeActivityPromptPage = null!;

    protected override int Chosen { get => expectSelectActivityID; set => expectSelectActivityID = value; }

    public override void OpenWindow()
    {
        base.OpenWindow();
        updateActiveKeyPanel();
        if (!UGUI_MainUI.HaveOpenedActivityUIToday)
            UGUI_MainUI.WriteLocalActivityUIRecord();
    }

    public override void ClickSelectActivity(UGUI_CommonActivityBrief activity)
    {
        // This is also the way back from the levels of one fund.
        if (activity.ActivityID == EventID.GrowthFunds)
            growthFundActivity.TurnTo(0);
        base.ClickSelectActivity(activity);
    }

    public override void ClickGetGift(UGUI_GiftItemElement item)
    {
        // An exchange first opens the prompt, which gets the row with the reward and limit that
        // ShowExchange stored in it.
        if (item.Action == GiftAction.Exchange)
            mExchangeActivityPromptPage.ShowPage(ShownID, item);
        else
            base.ClickGetGift(item);
    }

    protected override List<Activity> Arrange(List<Activity> activities) => CentreOrder.Arrange(activities);

    /// <summary>
    /// Gift codes have no activity behind them, so 0 is let through here while they are on offer;
    /// other numbers are left to the base.
    /// </summary>
    protected override bool IsThere(int id) => id == GiftCodes && HasGiftCodes || base.IsThere(id);

    /// <summary>
    /// The first matching arm wins, so an event with a page of its own must stand above the general
    /// arm for events with Brings.
    /// </summary>
    protected override ActivityPage? PageOf(int id, Json detail) => id switch
    {
        EventID.GrowthFunds => UGUI_GrowthFundItem.IsFor(detail) ? growthFundActivity : growthFundActivityNew,
        EventID.Sale => specialOfferActivity,
        EventID.FlipCards => luckyFlipCard,
        EventID.TopUpTiers => dailyRechargeEx,
        EventID.DailyBargains or EventID.GrandPacks => MakePage(dailySold, id),
        _ when CentreEvent.Of(id) is { Brings: not null } => MakePage(commonActivityText, id),
        _ => base.PageOf(id, detail),
    };

    protected override Json? ReadAnswer(int actID, string jsonString)
    {
        if (actID != EventID.LevelGifts)
            return base.ReadAnswer(actID, jsonString);
        if (ActivityAnswer.Read(jsonString) is not { } answer)
            return null;
        // A Result outside the table gives null as well, so an unknown code shows no notice but
        // still ends in null below.
        if (levelGiftAnswers.ElementAtOrDefault(answer["Result"].Int) is { } refusal)
            Message.Instance.sendNotice(refusal);
        return answer["Result"].Int == 1 ? answer : null;
    }

    protected override void GoTo(UGUI_GiftItemElement item) => CentreEvent.Of(ShownID)?.Way?.Take(Object.Name);

    protected override string RuleOf(int id)
    {
        // Each of the two pages of the growth funds has its own.
        var rules = base.RuleOf(id).Split('|');
        // With "A|B" the new fund page gets B and the other gets A. A text without a bar gives the
        // same single part to both.
        return Shown?.detailObject == growthFundActivityNew ? rules[^1] : rules[0];
    }

    protected override void Select(int id)
    {
        base.Select(id);
        keyFrame.SetActive(id == GiftCodes);
    }

    protected override void Show(commonActivityObject? item)
    {
        base.Show(item);
        // This must be read before the page is switched on below. Otherwise it would look as if
        // the page had been open already, and the input would not get the focus.
        var isNew = item is null && !keyActivityPage.IsSwitchedOn;
        keyActivityPage.SetActive(item is null && HasGiftCodes);
        if (isNew)
            keyInput.Focus();
        commonActivitiesPage.SetActive(item is not null);
        var id = item?.activity.ID ?? GiftCodes;
        currentActivityName.Text = item?.briefObject.ActivityName ?? "";
        // An event that CentreEvent doesn't know gives null here too, so it keeps its rule button.
        ruleButton.SetActive(CentreEvent.Of(id)?.Brings is null);
        extraBtn.SetActive(CentreEvent.Of(id) is { LeadsToStore: true } && item?.activity.CurStatus != Activity.Status.S_Incomming);
    }

    /// <summary>
    /// The brief's hint is compared with the state of the page just drawn: a lit hint with nothing
    /// to claim means that the event is done. With keyActivity at index 5 the event goes to 4.
    /// </summary>
    protected override void OnDrawn(commonActivityObject item)
    {
        // What has nothing left to claim makes room for the others.
        if (item.briefObject.hint?.Object.IsSwitchedOn == true && item.detailObject?.HintState == false)
            item.briefObject.Object.SiblingIndex = keyActivity.SiblingIndex - 1;
        base.OnDrawn(item);
        AskForHolders(item);
    }
}
