/*
 * Offers daily tasks, adventure goals and achievements, along with boxes that fill with the day's
 * points, and answers requests to list them, claim a goal or open a box. Open decides what is on
 * offer and IsDone what is finished, with progress taken from Progress.Of. Claims of the day are
 * counters read through Player.Today, while the others stay in State.Claimed. EndDay has to run
 * once a day is over but before its counters are cleared, as it looks there for boxes that were
 * not opened.
 */
using System.Globalization;
using ClientCore;
using static ClientCore.Achievement;
using static ClientCore.WhatCanDoType;

namespace World;

/// <summary>Achievements, the tasks of the day with their boxes, and the next aim of the adventure.</summary>
public sealed class Tasks(Resident player) : Feature(player)
{
    /// <summary>
    /// Key in State.Counts for the total of activity points at the last EndDay; points up to there
    /// no longer fill boxes.
    /// </summary>
    private const string Settled = "task points settled";

    /// <summary>Marks what can be claimed.</summary>
    public WhatCanDoType CanDo =>
        (Open(MainType.MT_Normal).Any(IsDone) ? WCDT_AchiNormalReward : default)
        | (Open(MainType.MT_Main).Any(IsDone) ? WCDT_AchiMainReward : default)
        | (Open(MainType.MT_Daily).Any(IsDone) || Rules.Boxes.Exists(box => StatusOf(box) == BoxStatus.Full) ? WCDT_AchiDailyReward : default);

    /// <summary>
    /// List sends these as numbers, 0 to 2, so their order matters to the receiver.
    /// </summary>
    private enum BoxStatus
    {
        Locked,
        Full,
        Empty
    }

    private TaskRules Rules => World.Content.Find<TaskRules>("tasks") ?? new TaskRules();

    private DateTime Now => World.Clock.Now.DateTime;

    private int Points => PointsSince(World.Clock.Today);

    /// <summary>Boxes that were full and never opened come by letter.</summary>
    /// <param name="day">It is over, but what was opened then is still known.</param>
    internal void EndDay(DateOnly day)
    {
        // Read before Settled moves below; afterwards the total equals what is settled and this
        // would be 0.
        var points = PointsSince(day);
        var left = Rules.Boxes.Where(box => points >= box.At && !State.CountsToday.ContainsKey(KeyOf(box))).SelectMany(static box => box.Rewards).ToList();
        if (left.Count > 0)
            Player.Feature<Letters>().Deliver("Daily Quests", EventBoard.Unclaimed, Reward.Sum(left));
        // With 500 points in total and 420 settled, at most 80 count. Once 500 are settled, the
        // same points give 0, so a clock set back to that day does not fill its boxes again.
        State.Counts[Settled] = Player.Done(Deed.ActivityPoints);
    }

    /// <summary>Where the clock goes back behind midnight, the points of that day have had their boxes.</summary>
    private int PointsSince(DateOnly day) => Math.Min(
        Player.Done(Deed.ActivityPoints, day.ToDateTime(default)), Player.Done(Deed.ActivityPoints) - State.Counts.GetValueOrDefault(Settled));

    /// <summary>
    /// Finished goals come first. The sort is stable, so the order of the rules holds among the
    /// finished and among the rest.
    /// </summary>
    private S2C_GetAchievements List(C2S_GetAchievements request) => new()
    {
        MainType = request.MainType,
        DailyPoint = Points,
        DailyRewards = request.MainType == MainType.MT_Daily
            ? [.. Rules.Boxes.Select((box, place) => new DailyActiveReward { BoxIndex = place, Point = box.At, Status = (int)StatusOf(box), Rewards = box.Rewards })]
            : [],
        Achievements = [.. Open(request.MainType).OrderByDescending(IsDone).Select(Describe)]
    };

    private S2C_GetAchievementReward Claim(C2S_GetAchievementReward request)
    {
        // The request carries just an ID, so the lists are searched in turn. R_NotFinished stays
        // for an ID that no list knows.
        S2C_GetAchievementReward reply = new() { AchiID = request.AchiID, Result = Result.R_NotFinished };
        foreach (var list in Enum.GetValues<MainType>())
        {
            if (GoalsOf(list).Find(goal => goal.ID == request.AchiID) is not { } goal)
                continue;
            reply.MainType = list;
            // Open is asked in the last case because a goal can be done and still not be on offer:
            // an earlier one of the same name is unclaimed, or its hours are over. Such a goal
            // keeps R_NotFinished.
            if (IsClaimed(list, goal))
                reply.Result = Result.R_AlreadyGet;
            else if (!IsOpen(list, goal))
                reply.Result = Result.R_LevelLimitation;
            else if (Open(list).Contains(goal) && IsDone(goal))
                (reply.Result, reply.Rewards) = (Result.R_Ok, Give(list, goal));
        }
        return reply;
    }

    private S2C_GetAchiDailyReward OpenBox(C2S_GetAchiDailyReward request)
    {
        if (Rules.Boxes.Find(box => box.At == request.Point) is not { } box || StatusOf(box) != BoxStatus.Full)
            return new S2C_GetAchiDailyReward { Result = SysError.E_Cannot };
        // From here on StatusOf says Empty, so a second request for the box is refused.
        Player.CountToday(KeyOf(box));
        return new S2C_GetAchiDailyReward { Result = SysError.E_Ok, Rewards = Player.Grant(box.Rewards) };
    }

    private List<TaskRules.Goal> GoalsOf(MainType list) => list switch
    {
        MainType.MT_Daily => Rules.Daily,
        MainType.MT_Main => Rules.Adventure,
        _ => Rules.Achievements
    };

    /// <summary>What the player sees there: of goals that follow each other, only the next one.</summary>
    private IEnumerable<TaskRules.Goal> Open(MainType list)
    {
        // Claimed goals fall away before the first of each name is kept, so goals that follow each
        // other must stand in that order in the rules.
        var waiting = GoalsOf(list).Where(goal => !IsClaimed(list, goal) && IsOpen(list, goal) && !IsMissed(goal));
        return list == MainType.MT_Daily ? waiting : waiting.DistinctBy(static goal => goal.Name);
    }

    /// <summary>
    /// Adventure goals are open whatever their System says.
    /// </summary>
    private bool IsOpen(MainType list, TaskRules.Goal goal) =>
        list == MainType.MT_Main || Player.HasOpened(goal.System);

    /// <summary>
    /// Daily claims lapse with the day's counters, the others last.
    /// </summary>
    private bool IsClaimed(MainType list, TaskRules.Goal goal) => list == MainType.MT_Daily ? Player.Today(KeyOf(goal)) > 0 : Player.HasClaimed(KeyOf(goal));

    private bool IsMissed(TaskRules.Goal goal) => goal.Until > 0 && Now.Hour >= goal.Until;

    /// <summary>
    /// Until above 0 marks a goal that needs no deed, just the right hour. From 12 and Until 14
    /// make it done from 12:00 to 13:59; from 14:00 on IsMissed hides it.
    /// </summary>
    private bool IsDone(TaskRules.Goal goal) => goal.Until > 0 ? Now.Hour >= goal.From : ProgressOf(goal) is var (done, needed) && done >= needed;

    /// <summary>
    /// Tasks of the day count from midnight, the others from the player's beginning.
    /// </summary>
    private (int Done, int Needed) ProgressOf(TaskRules.Goal goal) => Progress.Of(Player, goal.Type, goal.At, Rules.Daily.Contains(goal) ? Now.Date : null);

    private List<Reward> Give(MainType list, TaskRules.Goal goal)
    {
        if (list == MainType.MT_Daily)
            Player.CountToday(KeyOf(goal));
        else
            State.Claimed.Add(KeyOf(goal));
        return Player.Grant(goal.Rewards);
    }

    /// <summary>
    /// Text is a format string whose {0} takes the subject; HowFar adds the hours or the progress
    /// behind a bar.
    /// </summary>
    private Achievement Describe(TaskRules.Goal goal) => new()
    {
        ID = goal.ID,
        AchiType = goal.Type,
        AchiValue = goal.At,
        Name = goal.Name,
        Description = string.Format(CultureInfo.InvariantCulture, goal.Text, SubjectOf(goal)) + HowFar(goal),
        Finished = IsDone(goal),
        CanFinish = !IsDone(goal),
        Rewards = goal.Rewards
    };

    /// <summary>Follows the words, where there is more than one step.</summary>
    private string HowFar(TaskRules.Goal goal) => goal.Until > 0 ? $"|{goal.From}:00 - {goal.Until}:00"
        : Rules.Adventure.Contains(goal) ? ""
        : ProgressOf(goal) is var (done, needed) ? $"|{done}/{needed}" : "";

    /// <summary>
    /// For stages and chapters At is an ID, so a name is shown in its place; elsewhere it is the
    /// amount itself.
    /// </summary>
    private object SubjectOf(TaskRules.Goal goal) => goal.Type switch
    {
        Achievement.Type.T_FinishDungeonSpecial or Achievement.Type.T_FinishHeroDungeonSpecial => DungeonSet.Instance.getDungeon(goal.At).Name,
        Achievement.Type.T_FinishDungeonGroup or Achievement.Type.T_FinishHeroDungeonGroup => World.Content.Campaign.Find(goal.At)?.Name ?? "",
        _ => goal.At
    };

    /// <summary>
    /// Whether it was opened is asked first, since the points that filled a box remain afterwards.
    /// </summary>
    private BoxStatus StatusOf(Prize box) =>
        Player.Today(KeyOf(box)) > 0 ? BoxStatus.Empty : Points >= box.At ? BoxStatus.Full : BoxStatus.Locked;

    private static string KeyOf(TaskRules.Goal goal) => $"task {goal.ID}";

    private static string KeyOf(Prize box) => $"task box {box.At}";
}
