using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Events with goals that are claimed once each.
public sealed partial class UGUI_CommonActivityDetail
{
    private const int DaysInARow = 9;

    private static readonly Dictionary<int, GoalKind> goals = new()
    {
        [3] = new(null) { List = "Info", Condition = static goal => ActivityConditionDescribe(3, goal.Key.Text, "") },
        [7] = new("Gems")
        {
            Sum = static page => $"Topped up {page["Recharged"].Int} Diamonds",
            Condition = static goal => ActivityConditionDescribe(7, goal.Key.Text, ""),
        },
        [8] = new("Gems")
        {
            Sum = static page => $"Spent <color=#af0c00>{page["Consumed"].Text}</color> Diamonds",
            Condition = static goal => ActivityConditionDescribe(8, goal.Key.Text, ""),
        },
        [DaysInARow] = new("Day")
        {
            Sum = static _ => "Each day on which you top up enough has a present.",
            Second = static _ => "Several days in a row have one more.",
            Condition = static goal => ActivityConditionDescribe(DaysInARow, goal.Entry["Recharge"].Text, NextOf(goal.Entry["Day"])),
            IsRow = static goal => goal.Entry["Day"].Int >= 0,
        },
        [10] = new("Day")
        {
            Sum = static page => $"Day <color=#af0c00>{page["CurDay"].Text}</color>",
            Second = static page => $"Top up for {CountDaysInARow(page["Rewards"])} Diamonds straight day(s).",
            Condition = static goal => ActivityConditionDescribe(10, goal.Entry["ProductID"].Text.Split('_').ElementAtOrDefault(1) ?? "", NextOf(goal.Entry["Day"])),
        },
        [12] = new("Day") { Condition = static goal => ActivityConditionDescribe(12, NextOf(goal.Key), "") },
        [14] = new("BattlePoint")
        {
            Sum = static page => $"Current Team Vemt:<color=#af0c00>{page["BattlePoint"].Text}</color>",
            Condition = static goal => ActivityConditionDescribe(14, goal.Entry["BattlePoint"].Text, ""),
        },
        [18] = new("Index") { Sum = static page => $"Achieved fate {page["RelationNum"].Text}", Condition = static goal => goal.Entry["Desc"].Text },
        [23] = new("Gems")
        {
            Sum = static page => $"Spent a total of {page["Consumed"].Text} Diamonds today.",
            Condition = static goal => ActivityConditionDescribe(23, goal.Key.Text, ""),
        },
        [24] = new("Gems")
        {
            Sum = static page => $"Topped up a total of {page["Recharged"].Int} Diamonds today.",
            Condition = static goal => ActivityConditionDescribe(24, goal.Key.Text, ""),
        },
        [25] = new("ID")
        {
            Sum = static page => $"Diamond Equipment Draw {page["CardDrawCnt"].Text} times", Condition = static goal => goal.Entry["Desc"].Text, Offers = RareDraws,
        },
        [RareDraws] = new("ID")
        {
            Sum = static page => $"Rare Draw {page["CardDrawCnt"].Text} times", Condition = static goal => goal.Entry["Desc"].Text, Offers = RareDraws,
        },
        [31] = new("VipLevel")
        {
            Name = "VIPLevel", Condition = static goal => $"<color=#FFF920>VIP {goal.Key.Int}</color>", Order = SortByClaimed, IsMadeAnew = true,
            Show = static (row, _) => row.condition.FontSize = LargeFont,
        },
        [42] = new(null) { List = "Info", Name = "TaskID", Condition = static goal => ActivityConditionDescribe(42, goal.Entry["TaskDesc"].Text, ""), Order = SortByStatus_2 },
        [51] = new("Vitality")
        {
            Condition = static goal => $"Stamina cost: {goal.Key.Int} (Now {goal.Page["Consumed"].Int})", Offers = RareDraws, KeepsPlaces = true,
        },
        [52] = new("CardID") { Condition = static _ => "", Show = ShowHero },
        [53] = new("Count")
        {
            Condition = static goal => $"Plunder {goal.Key.Int} times (Now {goal.Page["Count"].Int})", Offers = RareDraws, KeepsPlaces = true,
        },
        [54] = new("Count")
        {
            Condition = static goal => $"Join Hollok Battle {goal.Key.Int} times (Now {goal.Page["Count"].Int})", Offers = RareDraws, KeepsPlaces = true,
        },
        [62] = new("Day") { Condition = static goal => ActivityConditionDescribe(62, NextOf(goal.Key), "") },
        [SingleTopUps] = new("Gems")
        {
            Name = "Gems", Condition = static _ => "", Order = static (_, _) => 0, Offers = SingleTopUps, IsMadeAnew = true, Show = ShowProduct,
        },
        [102] = new("Day") { Condition = static _ => "", Show = static (row, goal) => TellDay(row, goal.Key) },
        [104] = new("Day")
        {
            Condition = static goal => $"Top up {goal.Entry["Gems"][0].Int} Diamonds at one time.", Offers = 104, Show = ShowOneOfSeveralDays,
        },
        [105] = new("Day")
        {
            Condition = static goal => $"Spend a total of {goal.Entry["Consumed"].Int}/{goal.Entry["Gems"][0].Text} Diamonds today.", Show = ShowOneOfSeveralDays,
        },
        [109] = new("GoalNum") { Condition = static goal => $"Reach the target amount <color=#fffc00>{goal.Page["GoalNum"].Int}/{goal.Key.Int}</color>" },
    };

    public void setActivity67(Json jsonData) => ShowGoals(goals[SingleTopUps], jsonData);

    private void ShowGoals(GoalKind kind, Json detail)
    {
        ShowSums(kind.Sum?.Invoke(detail), kind.Second?.Invoke(detail));
        if (kind.IsMadeAnew)
        {
            giftItem.SetActive(false);
            UIManager.Instance.ClearNoActiveChildElment(grid);
        }

        foreach (var (place, goal) in Sort(detail[kind.List], kind.Order).Select(element => kind.Read(detail, element)).Where(kind.IsRow).Index())
        {
            var row = InstantiateCommonItem(goal.Key.Text);
            row.condition.Text = kind.Condition(goal);
            row.JsonString = kind.Action is { } name ? ActionOf(name, goal.Key) : goal.Key.Text;
            SetCommonItemStatus(row, goal.Entry, kind.Offers);
            SetCommonItemRewards(row, goal.Entry, false);
            kind.Show?.Invoke(row, goal);
            if (!kind.KeepsPlaces)
                row.Object.SiblingIndex = place;
        }
    }

    /// <summary>The number of the day for people, who count from 1.</summary>
    private static string NextOf(Json day) => $"{day.Int + 1}";

    private static int SortByClaimed(Json left, Json right) => (left["Status"].Int == Claimed).CompareTo(right["Status"].Int == Claimed);

    /// <summary>The days in a row that end with the last one on which the player topped up.</summary>
    private static int CountDaysInARow(Json rewards)
    {
        var (row, last) = (0, 0);
        foreach (var day in rewards.Where(static entry => entry[1]["Status"].Int is Claimed or CanClaim).Select(static entry => entry[1]["Day"].Int + 1).Order())
            (row, last) = (day == last + 1 ? row + 1 : 1, day);
        return row;
    }

    /// <summary>What days in a row bring: the first such present that was not claimed, or else the last.</summary>
    private void ShowDaysInARow(Json detail)
    {
        var targets = Sort(detail["Rewards"], SortByStatus).FindAll(static entry => entry[1]["Day"].Int < 0);
        if (mDailyTopupTargetObject is not { } panel || targets.Count == 0)
            return;
        var target = targets.Find(static entry => entry[1]["Status"].Int != Claimed) ?? targets[^1];
        panel.SetActive(true);
        SetCommonItemStatus(panel, target[1], -1);
        SetCommonItemRewards(panel, target[1], false);
        panel.condition.Text = $"Top up {1 - target[1]["Day"].Int} days in a row to receive the reward.(Topped-up {detail["TotalPayDay"].Text} days)";
        panel.JsonString = ActionOf("Day", target[0]);
        scrollRect.Object.Get<Rect>()!.Size -= new Vector2(0, panel.Object.Get<Rect>()!.Height);
    }

    private static void ShowHero(UGUI_GiftItemElement row, Goal goal)
    {
        row.mConditionItem.SetActive(true);
        row.mConditionItem?.Attach(new NReward(AttributeType.AT_Card, goal.Key.Int));
        row.ShowHolder(CardTemplateSet.Instance.getCardTemplate(goal.Key.Int).Name, "Have this hero with you");
        row.arrow?.SetActive(true);
    }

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
        var today = goal.Page["TotalDay"].Int;
        row.unreached?.Get<Label>()?.Text = goal.Key.Int < today ? "Missed" : "Not yet";
        if (goal.Key.Int != today && goal.Entry["Status"].Int is not (Claimed or CanClaim))
            ShowMarks(row, isUnreached: true);
    }
}
