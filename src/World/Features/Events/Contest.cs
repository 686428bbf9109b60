using ClientCore;

namespace World;

/// <summary>
/// Who has most points in an event. The neighbours gather some every day. When a round is over, the first get a letter
/// with presents, and all that players had gathered there is forgotten.
/// </summary>
public static class Contest
{
    /// <summary>The most tries that a neighbour makes in a round.</summary>
    private const int MostTries = 120;

    /// <summary>Under which a player's tries in a round are counted. What they have claimed there begins with it, too.</summary>
    public static string KeyOf(ContestEvent known, int round) => $"star {known.ID}/{round}";

    /// <summary>Everybody who takes part in the round that is open, the keenest first.</summary>
    public static List<(int Points, string Name, int Head, string? Account)> Rank(World world, ContestEvent known)
    {
        var now = world.Clock.Now.DateTime;
        var (begin, end) = (known.BeginAt(now), known.EndAt(now));
        return Rank(world, known, known.RoundAt(now), Math.Clamp((now - begin) / (end - begin), 0, 1));
    }

    /// <summary>Gives the best of all rounds that are over what they have won.</summary>
    public static void EndRounds(World world)
    {
        var ended = world.State.Get<WorldState>().EndedRounds;
        foreach (var known in ((ContestEvent?[])[.. StarDraws.EventsOf(world), Wheel.RulesOf(world)]).OfType<ContestEvent>())
        {
            var last = known.RoundAt(world.Clock.Now.DateTime) - 1;
            for (var round = ended.GetValueOrDefault(known.ID, last); round < last;)
                EndRound(world, known, ++round);
            ended[known.ID] = last;
        }
    }

    private static void EndRound(World world, ContestEvent known, int round)
    {
        foreach (var (place, row) in Rank(world, known, round, passed: 1).Index())
        {
            if (row.Account is null)
                continue;
            var winner = world.ResidentOf(row.Account);
            if (known is StarEvent star && winner.Feature<StarDraws>().Unclaimed(star, round) is { Count: > 0 } left)
                winner.Feature<Letters>().Deliver(known.Name, EventBoard.Unclaimed, Reward.Sum(left.SelectMany(static prize => prize.Rewards)));
            winner.State.Counts.Remove(KeyOf(known, round));
            winner.State.Claimed.RemoveWhere(key => key.StartsWith(KeyOf(known, round), StringComparison.Ordinal));
            if (known.Places.Find(places => place < places.At) is { } prize)
                winner.Feature<Letters>().Deliver(known.Name, $"You came in at place {place + 1} with {row.Points:N0} points. This is for you.", prize.Rewards);
        }
    }

    private static List<(int Points, string Name, int Head, string? Account)> Rank(World world, ContestEvent known, int round, double passed)
    {
        Random random = new(round * 1000 + known.ID);
        return
        [
            .. world.Residents.Where(one => one.Seen.Counts.ContainsKey(KeyOf(known, round)))
                .Select(one => (one.Seen.Counts[KeyOf(known, round)] * known.Points, one.Seen.Player.Name, one.Seen.Player.HeadIconID, (string?)one.Account))
                .Concat(world.Neighbours.All.Select(other =>
                    ((int)(MostTries * Math.Pow(random.NextDouble(), 4) * passed) * known.Points, other.Name, other.HeadIcon, (string?)null)))
                .Where(row => row.Item1 > 0).OrderByDescending(row => row.Item1)
        ];
    }
}
