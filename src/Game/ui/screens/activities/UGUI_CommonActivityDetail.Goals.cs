/*
 * Shows the pages of events with goals to claim. The goals table describes every such event as a
 * GoalKind, and ShowGoals turns that description and the server's page into rows: it sorts the
 * entries, reads each into a Goal, and fills in text, claim string, status and rewards. What is
 * special about an event is a function in its table entry, such as ShowHero or IsMissed. Presents
 * for several days in a row carry a negative Day, and ShowDaysInARow puts one of them in a
 * separate panel.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Events with goals that are claimed once each.
public sealed partial class UGUI_CommonActivityDetail
{
    /// <summary>
    /// The key is the event's number. The name given to the constructor goes into the claim string
    /// and has to be the one the server reads; Name and List say where the page keeps the goals. An
    /// entry with a negative Day is kept out of the TopUpsInARow rows by IsRow, since it belongs to
    /// the panel for days in a row.
    /// </summary>
    private static readonly Dictionary<int, GoalKind> goals = new()
    {
        [EventID.LevelGifts] = new(null) { List = "Info", Condition = static goal => ActivityConditionDescribe(EventID.LevelGifts, goal.Key.Text, "") },
        [EventID.DiamondsBought] = new("Gems")
        {
            Sum = static page => $"Topped up {page["Recharged"].Int:N0} Diamonds",
            Condition = static goal => ActivityConditionDescribe(EventID.DiamondsBought, goal.Key.Text, ""),
        },
        [EventID.DiamondsSpent] = new("Gems")
        {
            Sum = static page => $"Spent <color=#af0c00>{page["Consumed"].Int:N0}</color> Diamonds",
            Condition = static goal => ActivityConditionDescribe(EventID.DiamondsSpent, goal.Key.Text, ""),
        },
        [EventID.TopUpsInARow] = new("Day")
        {
            Sum = static _ => "Each day on which you top up enough has a present.",
            Second = static _ => "Several days in a row have one more.",
            Condition = static goal => ActivityConditionDescribe(EventID.TopUpsInARow, goal.Entry["Recharge"].Text, NextOf(goal.Entry["Day"])),
            IsRow = static goal => goal.Entry["Day"].Int >= 0,
            IsOver = IsTopUpMissed,
        },
        [EventID.LargeTopUps] = new("Day")
        {
            Sum = static page => $"Day <color=#af0c00>{page["CurDay"].Text}</color>",
            Second = static page => $"Topped up Diamonds for {Texts.Count(CountDaysInARow(page["Rewards"]), "straight day")}.",
            Condition = static goal => ActivityConditionDescribe(EventID.LargeTopUps, goal.Entry["ProductID"].Text.Split('_').ElementAtOrDefault(1) ?? "", NextOf(goal.Entry["Day"])),
            IsOver = IsTopUpMissed,
        },
        [EventID.FirstDays] = new("Day") { Condition = static goal => ActivityConditionDescribe(EventID.FirstDays, NextOf(goal.Key), "") },
        [EventID.StrongTeam] = new("BattlePoint")
        {
            Sum = static page => $"Current Team Vemt: <color=#af0c00>{page["BattlePoint"].Int:N0}</color>",
            Condition = static goal => ActivityConditionDescribe(EventID.StrongTeam, goal.Entry["BattlePoint"].Text, ""),
        },
        [EventID.Fates] = new("Index") { Sum = static page => $"Achieved fates: {page["RelationNum"].Text}", Condition = static goal => goal.Entry["Desc"].Text },
        [EventID.SpentToday] = new("Gems")
        {
            Sum = static page => $"Spent a total of {page["Consumed"].Int:N0} Diamonds today.",
            Condition = static goal => ActivityConditionDescribe(EventID.SpentToday, goal.Key.Text, ""),
        },
        [EventID.BoughtToday] = new("Gems")
        {
            Sum = static page => $"Topped up a total of {page["Recharged"].Int:N0} Diamonds today.",
            Condition = static goal => ActivityConditionDescribe(EventID.BoughtToday, goal.Key.Text, ""),
        },
        [EventID.EquipmentDraws] = new("ID")
        {
            Sum = static page => $"Diamond Equipment Draws: {page["CardDrawCnt"].Text}", Condition = static goal => goal.Entry["Desc"].Text, Offers = EventID.RareDraws,
        },
        [EventID.RareDraws] = new("ID")
        {
            Sum = static page => $"Diamond Draws: {page["CardDrawCnt"].Text}", Condition = static goal => goal.Entry["Desc"].Text, Offers = EventID.RareDraws,
        },
        [EventID.VipGifts] = new("VipLevel")
        {
            Name = "VIPLevel", Condition = static goal => $"<color=#FFF920>VIP {goal.Key.Int}</color>", Order = SortByClaimed,
            Show = static (row, _) => row.condition.FontSize = LargeFont,
        },
        [EventID.Tasks] = new(null) { List = "Info", Name = "TaskID", Condition = static goal => ActivityConditionDescribe(EventID.Tasks, goal.Entry["TaskDesc"].Text, ""), Order = SortByStatus_2 },
        [EventID.Stamina] = new("Vitality")
        {
            Condition = static goal => $"Stamina cost: {goal.Key.Int:N0} (Now {goal.Page["Consumed"].Int:N0})", Offers = EventID.RareDraws, KeepsPlaces = true,
        },
        [EventID.WantedHeroes] = new("CardID") { Condition = static _ => "", Show = ShowHero },
        [EventID.Plunders] = new("Count")
        {
            Condition = static goal => $"Plunder {Texts.Count(goal.Key.Int, "time")} (Now {goal.Page["Count"].Int})", Offers = EventID.RareDraws, KeepsPlaces = true,
        },
        [EventID.BossFights] = new("Count")
        {
            Condition = static goal => $"Join Hollok Battle {Texts.Count(goal.Key.Int, "time")} (Now {goal.Page["Count"].Int})", Offers = EventID.RareDraws, KeepsPlaces = true,
        },
        [EventID.DaysHere] = new("Day") { Condition = static goal => ActivityConditionDescribe(EventID.DaysHere, NextOf(goal.Key), "") },
        [EventID.SingleTopUps] = new("Gems")
        {
            Name = "Gems", Condition = static _ => "", Order = static (_, _) => 0, Offers = EventID.SingleTopUps, Show = ShowProduct,
        },
        [EventID.FestivalPresents] = new("Day") { Condition = static _ => "", Show = static (row, goal) => TellDay(row, goal.Key) },
        [EventID.FestivalTopUps] = new("Day")
        {
            Condition = static goal => $"Top up {goal.Entry["Gems"][0].Int:N0} Diamonds at one time.", Offers = EventID.FestivalTopUps, Show = ShowOneOfSeveralDays, IsOver = IsMissed,
        },
        [EventID.FestivalSpending] = new("Day")
        {
            Condition = static goal => $"Spend a total of {goal.Entry["Consumed"].Int:N0}/{goal.Entry["Gems"][0].Int:N0} Diamonds today.", Show = ShowOneOfSeveralDays, IsOver = IsMissed,
        },
        [EventID.FestivalCrown] = new("GoalNum") { Condition = static goal => $"Reach the target amount <color=#fffc00>{goal.Page["GoalNum"].Int:N0}/{goal.Key.Int:N0}</color>" },
    };

    /// <summary>
    /// Draws the single top-ups from data that the caller hands in. Begin comes first, before any
    /// row is made.
    /// </summary>
    public void setActivity67(Json jsonData)
    {
        Begin();
        ShowGoals(goals[EventID.SingleTopUps], jsonData);
    }

    /// <summary>
    /// Works for every entry of the goals table, so a new event of this sort needs an entry and no
    /// new method, as long as its goals fit the shapes that GoalKind.Read knows.
    /// </summary>
    private void ShowGoals(GoalKind kind, Json detail)
    {
        ShowSums(kind.Sum?.Invoke(detail), kind.Second?.Invoke(detail));
        // OrderBy is stable and puts false before true, so goals that are over go to the end and
        // both groups keep the order from Sort. Index comes after the filter, so that places run
        // 0, 1, 2 without gaps for entries left out.
        foreach (var (place, goal) in Sort(detail[kind.List], kind.Order).Select(element => kind.Read(detail, element)).Where(kind.IsRow).OrderBy(kind.IsOver).Index())
        {
            var row = InstantiateCommonItem(goal.Key.Text);
            row.condition.Text = kind.Condition(goal);
            // This string is what a claim sends. Without an action name it is the bare number of
            // the goal.
            row.JsonString = kind.Action is { } name ? ActionOf(name, goal.Key) : goal.Key.Text;
            SetCommonItemStatus(row, goal.Entry, kind.Offers);
            SetCommonItemRewards(row, goal.Entry, false);
            // Both words go on the same label, so a goal that can't be reached any more differs
            // from one still ahead only by this text.
            row.unreached?.Get<Label>()?.Text = kind.IsOver(goal) ? "Missed" : "Not yet";
            // Runs after status and rewards are set, because some of these functions overrule
            // them: ShowOneOfSeveralDays replaces the marks of the row.
            kind.Show?.Invoke(row, goal);
            // Events that keep places skip this, so a row doesn't jump away under the player when
            // it is claimed.
            if (!kind.KeepsPlaces)
                row.Object.SiblingIndex = place;
        }
    }

    /// <summary>The number of the day for people, who count from 1.</summary>
    private static string NextOf(Json day) => $"{day.Int + 1}";

    /// <summary>
    /// False sorts before true, so claimed entries go last. Two entries that are both claimed, or
    /// both not, compare as equal.
    /// </summary>
    private static int SortByClaimed(Json left, Json right) => (left["Status"].Int == Claimed).CompareTo(right["Status"].Int == Claimed);

    /// <summary>The days in a row that end with the last one on which the player topped up.</summary>
    private static int CountDaysInARow(Json rewards)
    {
        // Last starts at 0 and days are counted from 1, so a first top-up on day 1 already counts
        // as following on.
        var (row, last) = (0, 0);
        // Only days with a claimed or claimable present count, and they must be in ascending
        // order. Day values 0, 1 and 3 become 1, 2 and 4: the row grows to 2, then the gap sets it
        // back to 1, which is the result. Without such days it is 0.
        foreach (var day in rewards.Where(static entry => entry[1]["Status"].Int is Claimed or CanClaim).Select(static entry => entry[1]["Day"].Int + 1).Order())
            (row, last) = (day == last + 1 ? row + 1 : 1, day);
        return row;
    }

    /// <summary>What days in a row bring: the first such present that was not claimed, or else the last.</summary>
    private void ShowDaysInARow(Json detail)
    {
        // A negative Day marks a present for several days in a row, as opposed to the present of
        // one day.
        var targets = Sort(detail["Rewards"], SortByStatus).FindAll(static entry => entry[1]["Day"].Int < 0);
        // A template may have no such panel, and a page may have no such presents; the panel is
        // then left as it is.
        if (mDailyTopupTargetObject is not { } panel || targets.Count == 0)
            return;
        var target = targets.Find(static entry => entry[1]["Status"].Int != Claimed) ?? targets[^1];
        panel.SetActive(true);
        // No other event offers the same, so −1 is passed, which is also what GoalKind.Offers has
        // by default.
        SetCommonItemStatus(panel, target[1], -1);
        SetCommonItemRewards(panel, target[1], false);
        // The length of the row is stored as one less and negated: Day −1 asks for 1 + 1 = 2 days,
        // Day −2 for 3.
        panel.condition.Text = $"Top up {1 - target[1]["Day"].Int} days in a row to receive the reward. (Topped-up days: {detail["TotalPayDay"].Text})";
        panel.JsonString = ActionOf("Day", target[0]);
        // The list gives up as much height as the panel takes. The height is taken off the present
        // size, so this counts on the list having its full size beforehand.
        scrollRect.Object.Get<Rect>()!.Size -= new Vector2(0, panel.Object.Get<Rect>()!.Height);
    }

    /// <summary>
    /// The key of such a goal is the number of a hero card, and its condition text is empty, so the
    /// picture and the name say what is wanted.
    /// </summary>
    private static void ShowHero(UGUI_GiftItemElement row, Goal goal)
    {
        row.mConditionItem.SetActive(true);
        row.mConditionItem?.Attach(new NReward(AttributeType.AT_Card, goal.Key.Int));
        // The fields for the holder of a place are used here for the hero's name and what to do.
        row.ShowHolder(CardTemplateSet.Instance.getCardTemplate(goal.Key.Int).Name, "Have this hero with you");
        row.arrow?.SetActive(true);
    }

    /// <summary>
    /// The row keeps the product's ID, because here the goal is one certain purchase. The key is
    /// the number of Diamonds and is shown as a count.
    /// </summary>
    private static void ShowProduct(UGUI_GiftItemElement row, Goal goal)
    {
        row.mProductID = goal.Entry["ProductID"].Text;
        row.mSingleTopup?.SetActive(true);
        row.mSingleTopupText.Show($"x{goal.Key.Int}");
    }

    /// <summary>Of other days than today only the presents are left. Whatever was to be done there is over, or still to come.</summary>
    private static void ShowOneOfSeveralDays(UGUI_GiftItemElement row, Goal goal)
    {
        TellDay(row, goal.Key);
        // With TotalDay 3, an unclaimed day 2 and a day 4 are both marked as unreached. ShowGoals
        // has already written "Missed" on day 2 and "Not yet" on day 4. Day 3 keeps its usual
        // status.
        if (goal.Key.Int != goal.Page["TotalDay"].Int && goal.Entry["Status"].Int is not (Claimed or CanClaim))
            ShowMarks(row, isUnreached: true);
    }

    /// <summary>
    /// Today itself is never missed: with TotalDay 3, day 2 is and day 3 isn't. A past day whose
    /// present can still be claimed isn't missed either.
    /// </summary>
    private static bool IsMissed(Goal goal) => goal.Key.Int < goal.Page["TotalDay"].Int && goal.Entry["Status"].Int is not (Claimed or CanClaim);

    /// <summary>These rows count their days from 0, and their page from 1.</summary>
    private static bool IsTopUpMissed(Goal goal) => goal.Entry["Day"].Int + 1 < goal.Page["CurDay"].Int && goal.Entry["Status"].Int is not (Claimed or CanClaim);
}
