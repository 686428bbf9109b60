/*
 * Lists the festival's events, with its goals split into groups that look like events of their
 * own. Reload asks for the goals, setFestivalTargetData sorts them into festivalTargetDict, and
 * Arrange puts one entry for each group in the place of the goals' event. RunBy, Ask and ShowGoals
 * look into that dictionary to tell groups from real events. The crown event stays out of the list
 * and feeds the bar instead.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>The events of the festival. Its goals are listed by groups, and whatever is claimed there fills a bar with boxes.</summary>
public sealed partial class UGUI_FestivalUI : ActivityListWindow
{
    private const int Claimed = 0;
    private const int Claimable = 1;
    private const float LastBoxScale = 1.2f;

    /// <summary>What a page says above its rows.</summary>
    private const float SumHeight = 80;

    /// <summary>
    /// Has to stand above the table below, because static fields are set in the order of the text;
    /// further down, the table would take null from it.
    /// </summary>
    private static readonly GoalWay stages = GoalWay.StageMap(AchieveGuildToDungeon.AGTD_NormalDungeon);

    /// <summary>Where the goals of each group are reached.</summary>
    private static readonly Dictionary<string, GoalWay> ways = new()
    {
        ["Clear Stage"] = stages,
        ["Upgrade Level"] = stages,
        ["Diamond Consumed"] = new("VIPShopUI"),
        ["Gold Consumed"] = GoalWay.Skills,
        ["Upgrade Skill"] = GoalWay.Skills,
        ["Buy Stamina"] = new("MainUI") { Then = static () => BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Vitality, true, null) },
        ["Clear the Trial"] = new("ActiveDungeonUI") { Gates = [new(SOFT_ActiveDungeon, "Unlocks at Lv.{0}.")] },
        ["Arena"] = new("ArenaUI") { Gates = [FeatureGate.Arena] },
        ["Holloks Expulsion"] = GoalWay.Expulsion,
        ["Plunder"] = GoalWay.Plunder,
        ["Death Match"] = GoalWay.DeathMatch,
        ["Real-time Battle"] = GoalWay.DeathMatch,
        ["Team Challenge"] = GoalWay.Siege,
    };

    public Label currentActivityDesc = null!;
    public Label mCurrentGoalText = null!;
    public Image mBigGoalProcess = null!;

    /// <summary>As wide as the bar.</summary>
    public SceneObject mBigGoalTrans = null!;

    /// <summary>The resting box on it.</summary>
    public SceneObject mBigGoalElement = null!;

    /// <summary>
    /// Kept in the window's arguments, so whoever opens the window can choose the first event.
    /// </summary>
    protected override int Chosen { get => expectSelectActivityID; set => expectSelectActivityID = value; }

    /// <summary>
    /// Measures the page's parent instead of using the page's fixed sizes: a room 400 high gives
    /// 400 for the big size and 320 for the small one.
    /// </summary>
    public override void InitUI()
    {
        base.InitUI();
        if (commonActivityDetail is not UGUI_CommonActivityDetail page)
            return;

        // The bar takes some of the room that pages have elsewhere.
        var room = page.Object.Parent!.Get<Rect>()!.Size;
        (page.commonActivityScrollBig, page.commonActivityScrollSmall) = (room, room - new Vector2(0, SumHeight));
    }

    /// <summary>To the heroes who are drawn.</summary>
    public void goToCardDrawPage() => GoalWay.Draws.Take(Object.Name);

    protected override void Reload()
    {
        // Before the list, which needs to know the groups.
        Client?.getActivityInfo(EventID.FestivalGoals);
        base.Reload();
    }

    protected override List<Activity> Arrange(List<Activity> activities)
    {
        // The crown event is dropped from the list below, so its details are asked for here;
        // ShowGoals takes the answer.
        if (activities.Exists(static activity => activity.ID == EventID.FestivalCrown))
            Client?.getActivityInfo(EventID.FestivalCrown);
        // False sorts before true, so the top-ups come first and the rest follow by number. While
        // no groups are known, the goals' event adds nothing to the list.
        return
        [
            .. activities.Where(static activity => IsFestivalAction(activity.ID) && activity.ID is not (EventID.FestivalHidden or EventID.FestivalCrown))
                .OrderBy(static activity => (activity.ID != EventID.FestivalTopUps, activity.ID))
                .SelectMany(static activity => activity.ID == EventID.FestivalGoals ? festivalTargetDict.Select(group => Describe(activity, group.Key, group.Value)) : [activity])
        ];
    }

    /// <summary>
    /// A group's number, such as 1061, is made up in Describe, so it is turned back into the event
    /// to which the goals belong.
    /// </summary>
    protected override int RunBy(int id) => festivalTargetDict.ContainsKey(id) ? EventID.FestivalGoals : id;

    /// <summary>What is known of a group's goals is there at once; the answer may tell more.</summary>
    protected override void Ask(int id)
    {
        if (festivalTargetDict.ContainsKey(id) && Find(id) is { } item)
            DrawGoals(item);
        base.Ask(id);
    }

    /// <summary>
    /// Arrange lets neither of these into the list under its own number, so they are named here;
    /// AskForAll relies on it after a claim.
    /// </summary>
    protected override bool Runs(int actID) => actID is EventID.FestivalGoals or EventID.FestivalCrown || base.Runs(actID);

    /// <summary>
    /// The row carries a group's name, such as "Arena"; a name that the table lacks leads nowhere.
    /// </summary>
    protected override void GoTo(UGUI_GiftItemElement item) => ways.GetValueOrDefault(item.changeToUIString)?.Take(Object.Name);

    protected override void Show(commonActivityObject? item)
    {
        base.Show(item);
        currentActivityDesc.Text = item is null ? "" : $"Event content: {item.Detail["Desc"].Text}";
    }

    [Hears(nameof(Client.OnGetActivityInfo))]
    internal void ShowGoals(int actID, string jsonString)
    {
        if (actID == EventID.FestivalCrown && ActivityAnswer.Read(jsonString) is { } goal)
            ShowBigGoal(goal["GoalNum"].Int, goal["Rewards"]);
        if (actID != EventID.FestivalGoals)
            return;
        // Replaces the whole dictionary, so it must run before the loop, where both the filter and
        // DrawGoals read it.
        setFestivalTargetData(jsonString);
        foreach (var item in commonActivityItems.Where(item => festivalTargetDict.ContainsKey(item.activity.ID)))
        {
            // The others are drawn when the player comes to them.
            if (item.activity.ID == Chosen)
                DrawGoals(item);
            else
                item.IsUpToDate = false;
        }
    }

    /// <summary>Midnight may have ended the festival.</summary>
    [Hears(nameof(Client.OnGetActivityList))]
    private void LeaveAfterTheLastDay(List<Activity> activities)
    {
        // Counts the hidden event and the crown too, unlike Arrange, so the window stays while
        // just one of those is on.
        if (activities.Exists(static activity => IsFestivalAction(activity.ID)))
            return;
        Message.Instance.sendNotice("The festival has ended.");
        LeadBack();
    }

    /// <summary>What was claimed counts for the great goal, and may have finished an event.</summary>
    [Hears(nameof(Client.OnDoActivityAction))]
    private void AskForAll(int actID, string jsonString)
    {
        // The new list goes through Arrange, which asks for the crown event again, and that answer
        // redraws the bar.
        if (Runs(actID))
            Client?.getActivityList();
        else
            GameUpdate.Instance.LeaveUntold(this);
    }

    /// <summary>
    /// Builds the same form as the server's answer, "Desc" and "Rewards", but with one group's
    /// goals. The item's number must be a key of the dictionary, which both callers check first.
    /// </summary>
    private void DrawGoals(commonActivityObject item) =>
        Draw(item, Json.Object(("Desc", festivalTargetDesc), ("Rewards", Json.Array(festivalTargetDict[item.activity.ID]))));

    private void ShowBigGoal(int reached, Json goals)
    {
        var most = UGUI_SlotMachineBoxElement.ShowAll(mBigGoalElement, goals, EventID.FestivalCrown, "GoalNum");
        mCurrentGoalText.Text = $"{reached}";
        // The cast keeps the fraction: 30 reached of 120 fills 0.25 of the bar.
        mBigGoalProcess.FillAmount = (float)reached / most;
        mBigGoalTrans.GetInChildren<UGUI_SlotMachineBoxElement>().LastOrDefault()?.mBoxImage.Rect.Scale = LastBoxScale;
    }

    /// <summary>
    /// Copies the goals' event and puts the group's number, name and marks over it. Statuses 0, 1,
    /// 0 give a reward to claim; 0, 0, 0 mean that all is obtained. setFestivalTargetData makes a
    /// list only when it has a goal to add, so an empty group doesn't count as finished.
    /// </summary>
    private static Activity Describe(Activity activity, int group, List<Json> goals) => new(activity)
    {
        ID = group,
        Name = GetActivityNameByID(group),
        HasReward = goals.Exists(static goal => goal[2].Int == Claimable),
        IsAllRewardsObtained = goals.TrueForAll(static goal => goal[2].Int == Claimed)
    };
}
