using System.Globalization;
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Draws about one hero, for some days. Those who have drawn most when they end get a letter with presents.</summary>
public sealed class StarDraws(Resident player) : Feature(player), IRunsEvents
{
    private const int Shown = 20;

    /// <summary>The most that a neighbour draws in a round.</summary>
    private const int MostDraws = 120;

    public IEnumerable<Activity> Running => EventsOf(World).Where(IsSeen).Select(star => EventBoard.Entry(World, star.ID, star.Name, Begin(star), End(star),
        hasReward: IsFree(star) || star.Goals.Exists(goal => goal.At <= PointsOf(star) && !Player.HasClaimed(KeyOf(star, goal)))));

    private int Today => World.Clock.Today.DayNumber;

    /// <summary>Gives the best of all rounds that are over what they have won.</summary>
    public static void EndRounds(World world)
    {
        var ended = world.State.Get<WorldState>().EndedRounds;
        foreach (var star in EventsOf(world))
        {
            var last = star.RoundAt(world.Clock.Today.DayNumber) - 1;
            for (var round = ended.GetValueOrDefault(star.ID, last); round < last;)
                EndRound(world, star, ++round);
            ended[star.ID] = last;
        }
    }

    public object? Describe(int id)
    {
        if (EventsOf(World).Find(known => known.ID == id) is not { } star || !IsSeen(star))
            return null;
        var passed = Math.Clamp((World.Clock.Now.DateTime - Begin(star)) / (End(star) - Begin(star)), 0, 1);
        var ranking = Rank(World, star, RoundOf(star), passed);
        return new
        {
            CloseLeftTime = SecondsTo(End(star)),
            LeftTime = Math.Max(0, SecondsTo(Begin(star))),
            TimeStr = string.Create(CultureInfo.InvariantCulture, $"{Begin(star):MMMM d} to {End(star).AddDays(-1):MMMM d}"),
            TargetCard = HeroOf(star),
            MinRollCount = star.Pool.StarEvery,
            CurMinRollCount = Drawn(star) % star.Pool.StarEvery,
            score = PointsOf(star),
            Rank = ranking.FindIndex(row => row.Account == Player.Account),
            RankInfo = ranking.Take(Shown).Select(row => new object[] { row.Points, row.Name, "", "", row.Head }),
            RankRewards = star.Places.Select(places => new object[] { new[] { 0, places.At - 1 }, EventBoard.Form(places.Rewards) }),
            ScoreRewards = star.Goals.Select(goal => new object[] { goal.At, Player.HasClaimed(KeyOf(star, goal)), EventBoard.Form(goal.Rewards) }),
            Once = star.Pool.Price,
            Ten = star.Pool.TenPrice,
            FreeNum = IsFree(star) ? 1 : 0,
            Rewards = EventBoard.Form([new NReward(AttributeType.AT_Card, HeroOf(star)), .. Player.Feature<Draws>().LootOf(star.Pool)])
        };
    }

    public object? Act(int id, JsonElement action)
    {
        if (EventsOf(World).Find(known => known.ID == id) is not { } star)
            return null;
        if (!IsOpen(star))
            return EventBoard.Refuse("This draw is closed.");
        return (action.At("type").Int(), action.At("param").Int()) switch
        {
            (1, 1 or 10) and var (_, times) => Draw(star, times),
            (2, var points) => Claim(star, points),
            _ => EventBoard.Refuse("Unknown error")
        };
    }

    private static List<StarEvent> EventsOf(World world) => world.Content.Find<List<StarEvent>>("star-draws") ?? [];

    private static void EndRound(World world, StarEvent star, int round)
    {
        var ranking = Rank(world, star, round, passed: 1);
        foreach (var (place, row) in ranking.Index())
        {
            if (row.Account is null)
                continue;
            var winner = world.ResidentOf(row.Account);
            winner.State.Counts.Remove(KeyOf(star, round));
            winner.State.Claimed.RemoveWhere(key => key.StartsWith(KeyOf(star, round), StringComparison.Ordinal));
            if (star.Places.Find(places => place < places.At) is { } prize)
                winner.Feature<Letters>().Deliver(star.Name, $"You came in at place {place + 1} with {row.Points} points. This is for you.", prize.Rewards);
        }
    }

    /// <summary>Everybody who has drawn, the keenest first. The neighbours draw a little every day.</summary>
    private static List<(int Points, string Name, int Head, string? Account)> Rank(World world, StarEvent star, int round, double passed)
    {
        Random random = new(round * 1000 + star.ID);
        return
        [
            .. world.Residents.Where(one => one.Seen.Counts.ContainsKey(KeyOf(star, round)))
                .Select(one => (one.Seen.Counts[KeyOf(star, round)] * star.Points, one.Seen.Player.Name, one.Seen.Player.HeadIconID, (string?)one.Account))
                .Concat(world.Neighbours.All.Select(other =>
                    ((int)(MostDraws * Math.Pow(random.NextDouble(), 4) * passed) * star.Points, other.Name, other.HeadIcon, (string?)null)))
                .Where(row => row.Item1 > 0).OrderByDescending(row => row.Item1)
        ];
    }

    private static string KeyOf(StarEvent star, int round) => $"star {star.ID}/{round}";

    private object Draw(StarEvent star, int times)
    {
        var pool = star.Pool;
        if (times == 1 && IsFree(star))
            Player.CountToday(KeyOf(star, RoundOf(star)));
        else if (!Player.Spend(pool.Money, times == 1 ? pool.Price : pool.TenPrice))
            return EventBoard.Refuse("Not enough Diamonds");
        S2C_CardDraw drawn = new();
        Player.Feature<Draws>().Draw(pool, KeyOf(star, RoundOf(star)), times, drawn, HeroOf(star));
        return new
        {
            Error = 0,
            type = 1,
            Rewards = EventBoard.Form(drawn.Rewards),
            CardChanged = drawn.ConvertedInfos.Select(info => new object[] { new NReward(AttributeType.AT_Card, info.CardID).ToJson(), info.Index })
        };
    }

    private object Claim(StarEvent star, int points)
    {
        if (star.Goals.Find(goal => goal.At == points) is not { } goal || goal.At > PointsOf(star))
            return EventBoard.Refuse("You need more points.");
        return Player.Claim(KeyOf(star, goal), goal.Rewards)
            ? new { Error = 0, type = 2, Rewards = EventBoard.Form(goal.Rewards) }
            : EventBoard.Refuse("You have claimed this already.");
    }

    private int RoundOf(StarEvent star) => star.RoundAt(Today);

    private DateTime Begin(StarEvent star) => DateOnly.FromDayNumber(star.BeginOf(RoundOf(star))).ToDateTime(default);

    private DateTime End(StarEvent star) => Begin(star).AddDays(star.Lasts);

    private int SecondsTo(DateTime time) => (int)Math.Ceiling((time - World.Clock.Now.DateTime).TotalSeconds);

    private bool IsOpen(StarEvent star) => star.BeginOf(RoundOf(star)) <= Today;

    private bool IsSeen(StarEvent star) => star.BeginOf(RoundOf(star)) - star.Announced <= Today;

    private bool IsFree(StarEvent star) => Player.Today(KeyOf(star, RoundOf(star))) < star.Pool.FreeADay;

    private int Drawn(StarEvent star) => State.Counts.GetValueOrDefault(KeyOf(star, RoundOf(star)));

    private int PointsOf(StarEvent star) => Drawn(star) * star.Points;

    /// <summary>Each round has the next hero of the grade.</summary>
    private int HeroOf(StarEvent star)
    {
        var heroes = Player.Feature<Draws>().HeroesOf(star.Grade);
        return heroes[RoundOf(star) % heroes.Count];
    }

    private string KeyOf(StarEvent star, StarEvent.Prize goal) => $"{KeyOf(star, RoundOf(star))} {goal.At}";
}
