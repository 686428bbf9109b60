using ClientCore;

namespace World;

/// <summary>An event whose first places are rewarded when it is over.</summary>
/// <param name="placeOf">The place of a player now, from 1; 0 for whoever has none.</param>
internal sealed class RankPrizes(Func<Resident, int> placeOf) : EventKind
{
    public RankPrizes(RankSystem.RankType kind) : this(player => new Ladder(player.World, kind).RankOf(player.Seen.Player.UUID))
    {
    }

    public override object Describe(EventRound round)
    {
        var first = 0;
        return new
        {
            Rewards = round.Script.Rows.Select(row =>
            {
                var begin = first;
                first = row.At;
                return new { BeginRank = begin, EndRank = row.At - 1, Rewards = EventBoard.Form(row.Rewards) };
            }).ToArray()
        };
    }

    public override (string Words, List<Reward> Rewards) Close(EventRound round) =>
        placeOf(round.Player) is > 0 and var place && round.Script.Rows.Find(row => place <= row.At) is { } prize
            ? ($"You came in at place {place}. This is for you.", prize.Rewards)
            : ("", []);
}
