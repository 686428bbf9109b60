/*
 * Tracks the goals and milestone prizes of a player's first seven days and serves them to the
 * event board. Running, Describe and Act first ask FindOrClose for the week, so merely reading the
 * board can end it: once seven days have passed, Close sends what was earned and not claimed by
 * letter. Progress is computed afresh through Progress.Of; what is kept is a set of claim keys for
 * goals, milestones and the finished week. Milestones are paid by the number of finished goals.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>The goals of a player's first seven days. Every day brings new ones; those of earlier days stay.</summary>
public sealed class FirstDays(Resident player) : Feature(player), IRunsEvents
{
    /// <summary>
    /// Act takes this TaskID as a claim of the next milestone instead of a goal.
    /// </summary>
    private const int Ultimate = -1;
    /// <summary>
    /// These three states are the third value in the row that Describe builds for a goal.
    /// </summary>
    private const int Claimed = 0;
    private const int Reached = 1;
    private const int Ahead = 2;
    private const string Name = "Seven days";
    /// <summary>
    /// Key in State.Claimed that ends the week for good; FindOrClose returns nothing once it is
    /// there.
    /// </summary>
    private const string Over = "first week over";

    public IEnumerable<Activity> Running
    {
        get
        {
            if (FindOrClose() is not { } week)
                return [];
            // One claimable goal is enough; otherwise a next milestone must exist and be reached,
            // as && binds tighter than ||.
            var canClaim = week.Goals.Any(CanClaim) || Next(week) is { } next && Finished(week) >= next.At;
            // Begin has a value here, because without a first day Today is int.MaxValue and
            // FindOrClose returns null.
            return [EventBoard.Entry(World, EventID.SevenDays, Name, Begin!.Value, Begin.Value.AddDays(7), canClaim)];
        }
    }

    /// <summary>The player's first day.</summary>
    private DateTime? Begin => Player.Seen.Deeds.GetValueOrDefault(Deed.Days)?.First?.ToDateTime(default);

    /// <summary>From 0. Nobody remembers a first day that is long ago.</summary>
    private int Today => Begin is { } begin ? (World.Clock.Now.Date - begin).Days : int.MaxValue;

    public object? Describe(int id)
    {
        if (id != EventID.SevenDays || FindOrClose() is not { } week)
            return null;
        var next = Next(week);
        // With all milestones claimed, CurReward is empty and AllNum falls back to the last
        // milestone, so the content needs at least one.
        return new
        {
            CurDay = Today,
            Rewards = week.Days.Index().ToDictionary(static day => $"{day.Index}", day => week.Goals.Where(goal => goal.Day == day.Index)
                .GroupBy(static goal => goal.Subject.Type).ToDictionary(static subject => $"{subject.Key}", subject => subject.Select(Describe))),
            CurReward = EventBoard.Form(next?.Rewards ?? []),
            NextReward = Array.Empty<int[]>(),
            LastReward = Array.Empty<int[]>(),
            AllFinishedNum = Finished(week),
            AllNum = (next ?? week.Milestones[^1]).At
        };
    }

    public object? Act(int id, JsonElement action)
    {
        if (id != EventID.SevenDays || FindOrClose() is not { } week)
            return null;
        var task = action.At("TaskID").Int();
        if (task == Ultimate)
            return ClaimNext(week);
        if (week.Goals.FirstOrDefault(known => known.ID == task) is not { } goal)
            return EventBoard.Refuse("Unknown error");
        if (Player.HasClaimed(KeyOf(goal)))
            return EventBoard.Refuse("You have claimed this already.");
        // Days count from 0, so a goal with Day 2 is refused on day 1 with "Open on Day 3".
        if (goal.Day > Today)
            return EventBoard.Refuse($"Open on Day {goal.Day + 1}");
        if (!CanClaim(goal))
            return EventBoard.Refuse("You haven't reached this goal yet.");
        return EventBoard.Claim(Player, KeyOf(goal), goal.Prize.Rewards);
    }

    /// <summary>
    /// Milestones are claimed in list order, as Next yields the first unclaimed one. With At 10 and
    /// 7 goals finished, 3 are missing.
    /// </summary>
    private object ClaimNext(FirstWeek week)
    {
        if (Next(week) is not { } next)
            return EventBoard.Refuse("You have claimed this already.");
        var missing = next.At - Finished(week);
        if (missing > 0)
            return EventBoard.Refuse($"Reach {Texts.Count(missing, "more goal")} for this.");
        return EventBoard.Claim(Player, KeyOf(next), next.Rewards);
    }

    /// <summary>The week, if it still runs; ends it where its time is over.</summary>
    private FirstWeek? FindOrClose()
    {
        // A player without a counted day stops here; Today would be int.MaxValue for him and close
        // a week that never began.
        if (World.Content.Find<FirstWeek>("first-week") is not { } week || Player.Done(Deed.Days) == 0 || Player.HasClaimed(Over))
            return null;
        if (Today < 7)
            return week;
        Close(week);
        return null;
    }

    /// <summary>What was earned and not claimed comes by letter.</summary>
    private void Close(FirstWeek week)
    {
        // Today is 7 or more by now, so goals of days 0 to 6 pass the day check in CanClaim.
        // Milestones are tested one by one and not through Next, so several can be paid at once.
        List<Reward> left =
        [
            .. week.Goals.Where(CanClaim).SelectMany(static goal => goal.Prize.Rewards),
            .. week.Milestones.Where(prize => !Player.HasClaimed(KeyOf(prize)) && Finished(week) >= prize.At).SelectMany(static prize => prize.Rewards)
        ];
        // Added even when nothing is left, so that the week is not closed, and its letter not
        // sent, a second time.
        State.Claimed.Add(Over);
        if (left.Count > 0)
            Player.Feature<Letters>().Deliver(Name, EventBoard.Unclaimed, Reward.Sum(left));
    }

    private object[] Describe(FirstWeek.Goal goal)
    {
        var (done, needed) = ProgressOf(goal);
        return
        [
            goal.ID, goal.Wish,
            Player.HasClaimed(KeyOf(goal)) ? Claimed : done >= needed ? Reached : Ahead, EventBoard.Form(goal.Prize.Rewards), done, needed
        ];
    }

    private Prize? Next(FirstWeek week) => week.Milestones.Find(prize => !Player.HasClaimed(KeyOf(prize)));

    /// <summary>
    /// A claimed goal counts whatever its progress says now, while goals of days to come do not
    /// count even if already reached.
    /// </summary>
    private int Finished(FirstWeek week) => week.Goals.Count(goal => goal.Day <= Today && (Player.HasClaimed(KeyOf(goal)) || IsReached(goal)));

    private bool CanClaim(FirstWeek.Goal goal) => goal.Day <= Today && !Player.HasClaimed(KeyOf(goal)) && IsReached(goal);

    private bool IsReached(FirstWeek.Goal goal) => ProgressOf(goal) is var (done, needed) && done >= needed;

    private (int Done, int Needed) ProgressOf(FirstWeek.Goal goal) => Progress.Of(Player, goal.Subject.Counts, goal.Prize.At);

    private static string KeyOf(FirstWeek.Goal goal) => $"first week {goal.ID}";

    /// <summary>
    /// The threshold identifies a milestone, so two with the same At would share one claim.
    /// </summary>
    private static string KeyOf(Prize milestone) => $"first week all {milestone.At}";
}
