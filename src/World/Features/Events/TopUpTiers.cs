using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>
/// An event whose goals are days on which the player buys enough diamonds. There are several tiers of them, each with an
/// amount of its own, and a day counts for all that it reaches.
/// </summary>
internal sealed class TopUpTiers : EventKind
{
    private const int Reached = 1;

    public override object Describe(EventRound round) => new
    {
        CurGems = BoughtOn(round, round.Day),
        Rewards = round.Script.Rows.GroupBy(static row => row.At).Select(tier => new object[]
        {
            tier.Key,
            tier.Count(),
            tier.Select(row => new { row.Day, Status = StatusOf(round, row), Rewards = EventBoard.Form(row.Rewards) })
        })
    };

    public override bool HasReward(EventRound round) => Left(round).Any();

    public override object Act(EventRound round, JsonElement wish)
    {
        var (gems, day) = (wish.At("Gems").Int(), wish.At("Day").Int());
        if (round.Script.Rows.Find(known => known.At == gems && known.Day == day) is not { } row)
            return EventBoard.Refuse("Unknown error");
        switch (StatusOf(round, row))
        {
            case Reached:
                round.Take(row.Key);
                return EventBoard.Give(round.Player, row.Rewards);
            case 0:
                return EventBoard.Refuse("You have claimed this already.");
            default:
                return EventBoard.Refuse("You haven't reached this goal yet.");
        }
    }

    public override (string Words, List<Reward> Rewards) Close(EventRound round) =>
        (EventBoard.Unclaimed, [.. Left(round).SelectMany(static row => row.Rewards)]);

    private static IEnumerable<EventScript.Row> Left(EventRound round) => round.Script.Rows.Where(row => StatusOf(round, row) == Reached);

    /// <returns>1 when it can be claimed, 0 when it was, 2 when the player hasn't come so far.</returns>
    private static int StatusOf(EventRound round, EventScript.Row row) =>
        round.Taken(row.Key) > 0 ? 0 : Enumerable.Range(1, round.Day).Count(day => BoughtOn(round, day) >= row.At) >= row.Day ? Reached : 2;

    private static int BoughtOn(EventRound round, int day) => round.TopUpsOn(day).Sum(static order => order.Gems);
}
