/*
 * Shows the seven-day goals by day and subject, and claims their rewards. Show stores the server's
 * answer in goals, and ChangeActivityDay redraws tabs, dots and list from it and from the selected
 * day and subject. Clicks on tabs only change that selection and redraw. Claims go through Claim,
 * which sends them one by one while together gathers the outcomes. The time left comes separately,
 * from the activity list, and OnFrame counts it down.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The goals of a player's first seven days. Each day has a few subjects with goals of their own; many reached goals bring more.</summary>
public sealed partial class UGUI_SevenDaysGoalUI : ActivityWindow
{
    private const int Day = 86_400;
    private const int Reached = 1;

    /// <summary>One a day.</summary>
    public SceneObject[] topSelectImages = null!;
    public SceneObject[] topHints = null!;

    /// <summary>One a subject.</summary>
    public Image[] leftImages = null!;
    public Picture leftImageSelected = null!;
    public SceneObject[] leftHints = null!;
    public Label[] theFirstActivityName = null!;

    public Label activityTime = null!;
    public SceneObject rulePanel = null!;
    public Label ruleContent = null!;
    public ScrollView itemsScroll = null!;
    public GridLayout itemsGrid = null!;
    public SceneObject itemTemplate = null!;

    /// <summary>What many reached goals bring, and how many there are.</summary>
    public UGUI_BaseRewardTipsGrid ultimateRewardItem = null!;
    public Button ultimateRewardBtn = null!;
    public Image mProgressImage = null!;
    public Label mProgressText = null!;

    public Button mClaimAll = null!;

    /// <summary>
    /// Claim tells it how many answers to expect, and each answer adds its rewards, so that several
    /// claims can be told as one.
    /// </summary>
    private readonly ClaimedTogether together = new();
    /// <summary>
    /// Keyed by day from 0, then by subject number, with a list of goals below. In a goal, place 0
    /// holds its number and place 2 its status.
    /// </summary>
    private Json goals = Json.None;

    /// <summary>The day of the event, from 1; 0 before the server has told it.</summary>
    private int currentActivityDay;
    /// <summary>
    /// From 1; 0 until the first answer lets FirstPage choose.
    /// </summary>
    private int currentSelectedDay;
    /// <summary>
    /// The place of the tab among the day's subjects, not the subject's number.
    /// </summary>
    private int currentSelectedItemIndex;

    /// <summary>When the event ends; none before the server has told it.</summary>
    private double? endTime;
    private int shownTime;

    protected override int ActivityID => EventID.SevenDays;

    public override void OpenWindow()
    {
        (goals, currentActivityDay, currentSelectedDay, currentSelectedItemIndex) = (Json.None, 0, 0, 0);
        // Keeps OnFrame from counting down to the end known from an earlier opening.
        endTime = null;
        activityTime.Text = "";
        rulePanel.SetActive(false);
        ruleContent.Text = ActivityRuleSet.Instance.GetActivityRule(ActivityID).RuleContent;
        base.OpenWindow();
        WhileOpen.Add(together.Tell);
        // Brings LeftTime to onGetActivityList; the answer that Show reads is not used for the
        // time left.
        Client?.getActivityList();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
    }

    /// <summary>Stamina and gold that were bought may have been a goal.</summary>
    [Hears(nameof(BuyResourcesMessage.Instance.CallbackFunction))]
    public void UpdateActivity() => Client?.getActivityInfo(ActivityID);

    /// <summary>Tells how much time is left.</summary>
    [Hears]
    public void onGetActivityList(List<Activity> activities)
    {
        // LeftTime is counted from now, so it is turned into a clock time that OnFrame can measure
        // against. If the event isn't listed, the known end stays.
        if (activities.Find(known => known.ID == ActivityID) is { } entry)
            (endTime, shownTime) = (Clock.RealTime + entry.LeftTime, -1);
    }

    /// <param name="day">From 1.</param>
    public void ClickSelectDay(int day)
    {
        // A second click on the same day keeps the chosen subject; another day starts at its
        // first.
        if (day == currentSelectedDay)
            return;
        if (day > currentActivityDay)
        {
            Message.Instance.sendNotice($"Open on Day {day}");
            return;
        }

        (currentSelectedDay, currentSelectedItemIndex) = (day, 0);
        ChangeActivityDay();
    }

    public void ClickSelectItem(int index)
    {
        if (index == currentSelectedItemIndex)
            return;
        currentSelectedItemIndex = index;
        ChangeActivityDay();
    }

    public void ClickRequestRewards(UGUI_SevenDaysGoalItem goal) => Claim([goal.JsonString]);

    /// <summary>Claims what was reached on all days.</summary>
    public void ClickClaimAll() => Claim([.. Claimable.Select(static goal => Json.Object(("TaskID", goal[0].Int)))]);

    /// <summary>
    /// Goes from the tab's place to the subject's number, and from there to its way.
    /// </summary>
    public void ClickGo() => SevenDaysSubject.Of(SubjectsOf(currentSelectedDay).ElementAtOrDefault(currentSelectedItemIndex).Type)?.Way.Take(Object.Name);

    /// <summary>
    /// The server knows the big reward by -1 in place of a goal's number.
    /// </summary>
    public void ClickRequestUltimateReward() => Claim([Json.Object(("TaskID", -1))]);

    public void ClickRule() => rulePanel.SetActive(!rulePanel.IsSwitchedOn);

    public void ClickExit() => LeadTo("MainUI");

    protected override void Show(Json activity)
    {
        (goals, currentActivityDay) = (activity["Rewards"], activity["CurDay"].Int + 1);
        // Only the first answer after opening chooses a page. Later ones, such as after a claim,
        // leave the player where they were.
        if (currentSelectedDay == 0)
            (currentSelectedDay, currentSelectedItemIndex) = FirstPage();
        ShowUltimateReward(activity);
        ChangeActivityDay();
        mClaimAll.IsInteractable = Claimable.Any();
    }

    protected override void OnDone(Json answer, List<Reward> rewards) => together.Add(rewards);

    /// <summary>
    /// A refused claim adds an empty list, so that the number of outcomes still reaches what Claim
    /// announced.
    /// </summary>
    protected override void OnRefused() => together.Add([]);

    /// <summary>The week is over.</summary>
    protected override void ShowNothing() => ClickExit();

    protected override void OnFrame()
    {
        base.OnFrame();
        if (endTime is not { } end)
            return;
        var left = Clock.SecondsUntil(end);
        if (left == shownTime)
            return;
        shownTime = left;
        // With 93784 seconds left, this gives 1 day and 02:03:04.
        activityTime.Text = $"Remaining Time: {Texts.Count(left / Day, "Day")} {left % Day / 3600:00}:{left % 3600 / 60:00}:{left % 60:00}";
    }

    /// <summary>Claimable goals first, then those ahead, then claimed ones.</summary>
    private static IEnumerable<Json> SortByStatus(Json goals) =>
        goals.OrderBy(static goal => goal[2].Int switch { 0 => 2, 2 => 1, _ => 0 }).ThenBy(static goal => goal[0].Int);

    private static bool HasReward(Json goals) => goals.Any(IsClaimable);

    private static bool IsClaimable(Json goal) => goal[2].Int == Reached;

    /// <summary>
    /// Worked out from goals at each use. Days ahead are left out, and before the first answer the
    /// range is empty.
    /// </summary>
    private IEnumerable<Json> Claimable => Enumerable.Range(1, currentActivityDay).SelectMany(SubjectsOf).SelectMany(static subject => subject.Goals).Where(IsClaimable);

    private void Claim(Json[] wishes)
    {
        // The number is announced before the first claim is sent, so that no outcome can come in
        // uncounted.
        together.Expect(wishes.Length);
        foreach (var wish in wishes)
            Do(wish);
    }

    private List<(int Type, Json Goals)> SubjectsOf(int day)
    {
        // Days count from 1 here and from 0 in the answer, so day 3 is read under "2". The tabs
        // follow the order of the keys, which must be whole numbers for int.Parse.
        var subjects = goals[$"{day - 1}"];
        return [.. subjects.Keys.Select(type => (int.Parse(type), subjects[type]))];
    }

    /// <summary>The latest day and subject with something to claim, otherwise today's first.</summary>
    private (int Day, int Subject) FirstPage()
    {
        // Goes back from the current day, or the last day with a tab. With rewards waiting on days
        // 2 and 4 of 5, it returns day 4 and the first of its subjects that has one.
        for (var day = Math.Min(currentActivityDay, topSelectImages.Length); day > 0; day--)
        {
            if (SubjectsOf(day).FindIndex(static subject => HasReward(subject.Goals)) is >= 0 and var subject)
                return (day, subject);
        }

        // Past the last tab there is no page for today, so day 1 is shown: with seven tabs, day 9
        // leads there.
        return (currentActivityDay <= topSelectImages.Length ? currentActivityDay : 1, 0);
    }

    private void ChangeActivityDay()
    {
        foreach (var (i, mark) in topSelectImages.Index())
            mark.SetActive(i + 1 == currentSelectedDay);
        // A day that hasn't begun gets no dot, whatever its goals say.
        foreach (var (i, dot) in topHints.Index())
            dot.SetActive(i < currentActivityDay && SubjectsOf(i + 1).Exists(static subject => HasReward(subject.Goals)));

        var subjects = SubjectsOf(currentSelectedDay);
        // Tabs without a subject lose their name and dot. The arrays of names and dots must be at
        // least as long as leftImages, whose index they share.
        foreach (var (i, tab) in leftImages.Index())
        {
            tab.ShowPicture(i == currentSelectedItemIndex ? leftImageSelected : null);
            theFirstActivityName[i].Text = i < subjects.Count ? SevenDaysSubject.Of(subjects[i].Type)?.Name ?? "" : "";
            leftHints[i].SetActive(i < subjects.Count && HasReward(subjects[i].Goals));
        }

        UIManager.Instance.Fill(itemsGrid, itemTemplate, "", SortByStatus(subjects.ElementAtOrDefault(currentSelectedItemIndex).Goals ?? Json.None),
            static (UGUI_SevenDaysGoalItem cell, Json goal) => cell.Attach(goal));
        // Set after the list is filled, so that a new page doesn't keep the scroll position of the
        // last one.
        itemsScroll.NormalizedPosition = Vector2.One;
    }

    private void ShowUltimateReward(Json activity)
    {
        // The next reward comes first; the current one stands in when there is no next.
        var next = UIManager.Instance.ParseRewards(activity["NextReward"]).Concat(UIManager.Instance.ParseRewards(activity["CurReward"])).FirstOrDefault();
        ultimateRewardItem.SetActive(next is not null);
        if (next is not null)
        {
            ultimateRewardItem.Attach(next);
            if (UIManager.Instance.ParseRewards(activity["LastReward"]) is [var last, ..])
                ultimateRewardItem.mRewardInfoCountValueLabel.Show($"{Purse.AmountOf(last)}");
            // Reads back the label's text to put words before it, so Attach must have set the
            // reward first.
            ultimateRewardItem.mRewardNameAndCountLabel.Show($"Next Rewards {ultimateRewardItem.mRewardNameAndCountLabel?.Text}");
        }

        var (finished, all) = (activity["AllFinishedNum"].Int, activity["AllNum"].Int);
        // Can be claimed only when there is a reward to show and the count is full: 20/20 passes,
        // 19/20 doesn't.
        ultimateRewardBtn.IsInteractable = next is not null && finished >= all;
        // The divisor is at least 1, so 0 of 0 leaves the bar empty instead of dividing by zero.
        mProgressImage.FillAmount = (float)finished / Math.Max(1, all);
        mProgressText.Text = $"{finished}/{all}";
    }
}
