using System.Globalization;
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>An event with goals, each of which pays once.</summary>
/// <param name="action">Under which the page says which goal it is about; without a name it says nothing else.</param>
/// <param name="sum">Under which the page reads how far the player is.</param>
internal class Goals(string action, string sum, Func<EventRound, int> total) : EventKind
{
    private const int Claimed = 0;
    private const int Reached = 1;
    private const int Ahead = 2;

    /// <summary>How far the player is with a goal; as far as with all of them where nothing else is said.</summary>
    public Func<EventRound, EventScript.Row, int> Progress { get; init; } = (round, _) => total(round);

    /// <summary>What the page reads of a goal beside its number.</summary>
    public Func<Goal, object> Entry { get; init; } = static goal => new { goal.Status, goal.Rewards };

    /// <summary>How it reads the number and the rest.</summary>
    public Func<Goal, object, object> Form { get; init; } = static (goal, entry) => new[] { goal.Key, entry };

    /// <summary>Under which the page finds the goals.</summary>
    public string List { get; init; } = "Rewards";

    /// <summary>What the first goal's number is less than what stands in its row: some pages count from 0.</summary>
    public int Less { get; init; }

    /// <summary>How the page hears of a claim.</summary>
    public Func<int, EventRound, List<Reward>, object> Answer { get; init; } = static (status, round, rewards) => status switch
    {
        Reached => EventBoard.Give(round.Player, rewards),
        Claimed => EventBoard.Refuse("You have claimed this already."),
        _ => EventBoard.Refuse("You haven't reached this goal yet.")
    };

    public override object Describe(EventRound round) => new Dictionary<string, object>
    {
        ["Desc"] = round.Script.Text,
        ["CurDay"] = round.Day,
        [sum] = total(round),
        [List] = Of(round).Select(goal => Form(goal, Entry(goal)))
    };

    public override bool HasReward(EventRound round) => Of(round).Any(static goal => goal.Status == Reached);

    public override object Act(EventRound round, JsonElement wish)
    {
        var key = (action == "" ? wish : wish.At(action)).Int();
        if (Of(round).FirstOrDefault(known => known.Key == key) is not { Row: not null } goal)
            return EventBoard.Refuse("Unknown error");
        if (goal.Status == Reached)
            round.Take(key);
        return Answer(goal.Status, round, goal.Row.Rewards);
    }

    /// <summary>Some goals are reached without doing anything, so whoever was not here gets nothing.</summary>
    public override (string Words, List<Reward> Rewards) Close(EventRound round) => round.Done(Deed.Days) == 0 ? ("", []) :
        (EventBoard.Unclaimed, [.. Of(round).Where(static goal => goal.Status == Reached).SelectMany(static goal => goal.Row.Rewards)]);

    private IEnumerable<Goal> Of(EventRound round) => round.Rows.Select(row =>
    {
        var (key, done) = (row.Key - Less, Progress(round, row));
        return new Goal(round, key, row, done, round.Taken(key) > 0 ? Claimed : round.IsOpen && done >= Math.Max(1, row.At) ? Reached : Ahead);
    });

    internal readonly record struct Goal(EventRound Round, int Key, EventScript.Row Row, int Done, int Status)
    {
        public int[][] Rewards => EventBoard.Form(Row.Rewards);

        /// <summary>What is to be done, and how much of that is.</summary>
        public string Words => $"{Wish} ({Math.Min(Done, Row.At):N0}/{Row.At:N0})";

        public string Wish => string.Format(CultureInfo.InvariantCulture, Row.Text, Row.At);
    }
}
