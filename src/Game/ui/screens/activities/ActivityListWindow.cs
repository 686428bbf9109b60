using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A window with a list of events, and a page for the one that the player has chosen. It asks for each event's data, tells what
/// came of what the player did there, and does what the buttons of gift rows say.
/// </summary>
public abstract partial class ActivityListWindow : UGUI_UIBase
{
    public ScrollView activitiesListScroll = null!;
    public GridLayout activitiesListGrid = null!;

    /// <summary>The resting entry of the list.</summary>
    public UGUI_CommonActivityBrief commonActivityBrief = null!;

    /// <summary>The resting page of all events that have none of their own.</summary>
    public ActivityPage? commonActivityDetail;
    public Label currentActivityTime = null!;
    public SceneObject rulePage = null!;
    public ScrollView ruleScroll = null!;
    public Label ruleContent = null!;

    /// <summary>The events from top to bottom.</summary>
    protected List<commonActivityObject> commonActivityItems { get; private set; } = [];

    /// <summary>The event that the player wants to see. Its page follows when the server has answered.</summary>
    protected abstract int Chosen { get; set; }

    /// <summary>The event whose page the player sees.</summary>
    protected commonActivityObject? Shown { get; private set; }

    /// <summary>Its number. It stays behind <see cref="Chosen"/> until the server has answered.</summary>
    protected int ShownID => Shown?.activity.ID ?? 0;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        rulePage.SetActive(false);
        Reload();
    }

    public virtual void ClickSelectActivity(UGUI_CommonActivityBrief activity) => Select(activity.ActivityID);

    /// <summary>Does what a gift row offers.</summary>
    public virtual void ClickGetGift(UGUI_GiftItemElement item)
    {
        switch (item.Action)
        {
            case GiftAction.Purchase when !Purse.CanPay(new NReward(AttributeType.AT_Gems, item.Price)):
                break;
            case GiftAction.Purchase when item.Price > 0:
                var (id, action) = (ShownID, item.JsonString);
                Message.Instance.Ask($"Do you want to spend {item.Price:N0} Diamonds to buy?", () => Act(id, action));
                break;
            case GiftAction.TopUp when item.mProductID.Length > 0:
                GameUpdate.Instance.Buy(item.mProductID);
                break;
            case GiftAction.TopUp:
                GotoRecharge();
                break;
            case GiftAction.Go:
                GoTo(item);
                break;
            default:
                Act(ShownID, item.JsonString);
                break;
        }
    }

    /// <summary>To the store, and back.</summary>
    public void GotoRecharge() => UIManager.Instance.OpenUIAsync("VIPUI");

    /// <summary>Shows how the event goes, or its page again.</summary>
    public void ClickOpenRulePage()
    {
        if (Shown is not { } item)
            return;
        var isOpen = rulePage.IsSwitchedOn;
        rulePage.SetActive(!isOpen);
        item.detailObject.SetActive(isOpen);
        ruleContent.Text = RuleOf(RunBy(item.activity.ID));
        ruleScroll.NormalizedPosition = Vector2.One;
    }

    public void onClickExit() => LeadBack();

    /// <summary>After something that may have changed every page.</summary>
    [Hears(nameof(BuyResourcesMessage.Instance.CallbackFunction))]
    [Hears(nameof(UGUI_VIPUI.GotRewards))]
    public void ResetUpdatedActivities()
    {
        foreach (var item in commonActivityItems)
            item.IsUpToDate = false;
        if (Find(Chosen) is not null)
            Ask(Chosen);
    }

    [Hears]
    public void onGetActivityList(List<Activity> activities)
    {
        var listed = Arrange(activities);
        var (place, isFirst) = (PlaceOfChosen, commonActivityItems.Count == 0);
        foreach (var item in commonActivityItems.Where(item => !listed.Exists(activity => activity.ID == item.activity.ID)))
            Discard(item);
        commonActivityItems = [.. listed.Select(List)];
        if (PlaceOfChosen != place)
            ShowEntry();

        // Whoever reads the rules reads on.
        if (rulePage.IsSwitchedOn && Shown is { IsUpToDate: true } && Find(Chosen) == Shown)
            return;
        Select(IsThere(Chosen) ? Chosen : First);
        if (isFirst && Shown is null)
            ShowEntry();
    }

    [Hears]
    public void onGetActivityInfo(int actID, string jsonString)
    {
        if (Find(actID) is not { } item)
            return;
        if (ActivityAnswer.Read(jsonString) is { } detail)
        {
            Draw(item, detail);
            return;
        }

        // The event is over.
        Discard(item);
        commonActivityItems.Remove(item);
        if (actID == Chosen)
            Select(First);
    }

    [Hears]
    public void onDoActivityAction(int actID, string jsonString)
    {
        if (!Runs(actID))
        {
            GameUpdate.Instance.LeaveUntold(this);
            return;
        }

        var answer = ReadAnswer(actID, jsonString);
        Find(actID)?.detailObject?.OnDone(answer);
        if (answer is not null)
        {
            var rewards = UIManager.Instance.ParseRewards(answer["Rewards"]);
            if (rewards.Count > 0)
                Message.Instance.SendGetRewardPrompt(rewards);
            else if (Find(actID)?.detailObject?.TellsDone != false)
                Message.Instance.sendNotice("Done!");
        }

        // What was paid or given counts on other pages, too. Also after a refusal: what the page offered may be over since midnight.
        foreach (var item in commonActivityItems)
            item.IsUpToDate = false;
        Ask(actID);
    }

    [Hears]
    public void onIAPPayForProduct(PayResult payResult, string productID, string orderSerial, int gems)
    {
        if (payResult == PayResult.PT_Ok)
            ResetUpdatedActivities();
    }

    /// <summary>What the window shows first, and when the chosen event is over; 0 for none.</summary>
    private int First => commonActivityItems.FirstOrDefault()?.activity.ID ?? 0;

    /// <summary>Those of the running events that the window lists, from top to bottom.</summary>
    protected abstract List<Activity> Arrange(List<Activity> activities);

    /// <summary>Whether the player can choose that event.</summary>
    protected virtual bool IsThere(int id) => Find(id) is not null;

    /// <summary>Whether the player can do something in that event here.</summary>
    protected virtual bool Runs(int actID) => Find(actID) is not null;

    protected virtual Json? ReadAnswer(int actID, string jsonString) => ActivityAnswer.ReadDone(jsonString);

    /// <summary>Asks for what an event's page shows.</summary>
    protected virtual void Ask(int id) => Client?.getActivityInfo(RunBy(id));

    protected virtual void Act(int id, string action) => Client?.doActivityAction(RunBy(id), action);

    /// <summary>Leads to where the goal of a row is reached.</summary>
    protected virtual void GoTo(UGUI_GiftItemElement item)
    {
    }

    protected virtual string RuleOf(int id) => ActivityRuleSet.Instance.GetActivityRule(id).RuleContent;

    /// <summary>The event that the server knows, where the list has several entries for one.</summary>
    protected virtual int RunBy(int id) => id;

    /// <summary>The page on which an event is drawn.</summary>
    protected virtual ActivityPage? PageOf(int id, Json detail) => MakePage(commonActivityDetail, id);

    /// <summary>The event's own copy of a resting page.</summary>
    protected static ActivityPage? MakePage(ActivityPage? template, int id) =>
        template is null ? null : UIManager.Instance.AddChildElementByTemplete(template.Object, $"{id}", reuse: true).Get<ActivityPage>();

    protected void Draw(commonActivityObject item, Json detail)
    {
        var id = item.activity.ID;
        if (PageOf(id, detail) is not { } page)
            return;
        if (item.detailObject != page)
            item.detailObject.SetActive(false);

        // A page that was made before is switched on again.
        if (item.detailObject != page || Shown != item || rulePage.IsSwitchedOn)
            page.SetActive(false);
        (item.detailObject, item.Detail, page.Activity, item.IsUpToDate) = (page, detail, item.activity, true);
        page.Attach(RunBy(id), detail.ToString());
        OnDrawn(item);
        if (id == Chosen && (Shown != item || !rulePage.IsSwitchedOn))
            Show(item);
    }

    protected virtual void Select(int id)
    {
        Chosen = id;
        foreach (var item in commonActivityItems)
            item.briefObject.select?.SetActive(item.activity.ID == id);
        if (Find(id) is { IsUpToDate: false })
            Ask(id);
        else
            Show(Find(id));
    }

    /// <summary>Shows an event's page in place of another.</summary>
    protected virtual void Show(commonActivityObject? item)
    {
        rulePage.SetActive(false);
        if (Shown?.detailObject != item?.detailObject)
            Shown?.detailObject.SetActive(false);
        Shown = item;
        item?.detailObject.SetActive(true);
        currentActivityTime.Text = item?.briefObject.ActivityTimeString ?? "";
    }

    /// <summary>A page was drawn, also one that the player doesn't see.</summary>
    protected virtual void OnDrawn(commonActivityObject item) => item.briefObject.SetHint(item.detailObject?.HintState == true);

    /// <summary>Asks for all that the window shows.</summary>
    protected virtual void Reload()
    {
        foreach (var item in commonActivityItems)
            item.IsUpToDate = false;
        Client?.getActivityList();
    }

    protected commonActivityObject? Find(int id) => commonActivityItems.Find(item => item.activity.ID == id);

    private int PlaceOfChosen => commonActivityItems.FindIndex(item => item.activity.ID == Chosen);

    /// <summary>Scrolls the list to the chosen entry.</summary>
    private void ShowEntry()
    {
        var place = PlaceOfChosen;
        var share = place < 0 ? 1 : place / Math.Max(1f, commonActivityItems.Count - 1);
        activitiesListScroll.NormalizedPosition = new Vector2(0, 1 - share);
    }

    private commonActivityObject List(Activity activity, int place)
    {
        var item = Find(activity.ID) ?? new commonActivityObject(
            UIManager.Instance.AddChildElementByTemplete(commonActivityBrief.Object, $"{activity.ID}").Get<UGUI_CommonActivityBrief>()!);
        item.activity = activity;
        item.briefObject.Attach(activity);
        item.briefObject.setFinished(activity.IsAllRewardsObtained);
        item.briefObject.Object.SiblingIndex = commonActivityBrief.Object.SiblingIndex + 1 + place;
        return item;
    }

    private static void Discard(commonActivityObject item)
    {
        item.briefObject.SetActive(false);
        item.briefObject.Object.Destroy();
        item.detailObject.SetActive(false);
    }
}
