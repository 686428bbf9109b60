/*
 * Runs draw events that come back in rounds: a player draws from the event's pool, and the number
 * of draws times the event's points opens goals and decides the ranking. EventBoard asks Running
 * for the list, Describe for the page and Act for a draw or a claim. Counts and claims hang on a
 * key made of event and round, so a new round starts from zero. Contest.EndRounds calls Unclaimed
 * for a finished round before it clears that round's count and claims.
 */
using System.Globalization;
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Draws about one hero, for some days. Those who have drawn most when they end get a letter with presents.</summary>
public sealed class StarDraws(Resident player) : Feature(player), IRunsEvents
{
    private const int Shown = 20;

    public IEnumerable<Activity> Running => EventsOf(World).Where(star => star.IsSeenAt(Now)).Select(star => EventBoard.Entry(World, star,
        hasReward: IsFree(star) || Unclaimed(star, star.RoundAt(Now)).Count > 0));

    private DateTime Now => World.Clock.Now.DateTime;

    public object? Describe(int id)
    {
        // Null tells EventBoard that the number is not known here, and it goes on to the next
        // host.
        if (EventsOf(World).Find(known => known.ID == id) is not { } star || !star.IsSeenAt(Now))
            return null;
        var (begin, end) = (star.BeginAt(Now), star.EndAt(Now));
        var ranking = Contest.Rank(World, star);
        // The end is exclusive, so the text names the day before it: an end at March 8, 0:00 reads
        // "March 7". With StarEvery 10, 23 draws give a CurMinRollCount of 3. Rank counts from 0
        // and is -1 for a player who has not drawn.
        return new
        {
            CloseLeftTime = SecondsTo(end),
            LeftTime = Math.Max(0, SecondsTo(begin)),
            TimeStr = string.Create(CultureInfo.InvariantCulture, $"{begin:MMMM d} to {end.AddDays(-1):MMMM d}"),
            TargetCard = HeroOf(star),
            MinRollCount = star.Pool.StarEvery,
            CurMinRollCount = Drawn(star) % star.Pool.StarEvery,
            score = PointsOf(star),
            Rank = ranking.FindIndex(row => row.Account == Player.Account),
            RankInfo = ranking.Take(Shown).Select(row => new object[] { row.Points, row.Name, "", "", row.Head }),
            RankRewards = star.Places.Select(places => new object[] { new[] { 0, places.At - 1 }, EventBoard.Form(places.Rewards) }),
            ScoreRewards = star.Goals.Select(goal => new object[] { goal.At, Player.HasClaimed(KeyOf(KeyOf(star), goal)), EventBoard.Form(goal.Rewards) }),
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
        // An event that is known but closed gets a refusal and not null, which would send
        // EventBoard on to other hosts.
        if (!star.IsOpenAt(Now))
            return EventBoard.Refuse("This draw is closed.");
        return (action.At("type").Int(), action.At("param").Int()) switch
        {
            (1, 1 or 10) and var (_, times) => Draw(star, times),
            (2, var points) => Claim(star, points),
            _ => EventBoard.Refuse("Unknown error")
        };
    }

    internal static List<StarEvent> EventsOf(World world) => world.Content.Find<List<StarEvent>>("star-draws") ?? [];

    /// <summary>What the player has earned in a round and not taken yet.</summary>
    internal List<Prize> Unclaimed(StarEvent star, int round)
    {
        // The round is a parameter because Contest asks about rounds that are over, while
        // KeyOf(star) knows only the present one.
        var key = Contest.KeyOf(star, round);
        return star.Goals.FindAll(goal => goal.At <= State.Counts.GetValueOrDefault(key) * star.Points && !Player.HasClaimed(KeyOf(key, goal)));
    }

    private object Draw(StarEvent star, int times)
    {
        var pool = star.Pool;
        // Only a single draw can be free. Everything else is paid here, and a failed payment
        // leaves before anything is drawn.
        if (times == 1 && IsFree(star))
            Player.CountToday(KeyOf(star));
        else if (!Player.Spend(pool.Money, times == 1 ? pool.Price : pool.TenPrice))
            return EventBoard.NoDiamonds;
        S2C_CardDraw drawn = new();
        Player.Feature<Draws>().Draw(pool, KeyOf(star), times, drawn, HeroOf(star));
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
        // The points must be exactly those of a goal, since they name it.
        if (star.Goals.Find(goal => goal.At == points) is not { } goal || goal.At > PointsOf(star))
            return EventBoard.Refuse("You need more points.");
        return Player.Claim(KeyOf(KeyOf(star), goal), goal.Rewards) is { } given
            ? new { Error = 0, type = 2, Rewards = EventBoard.Form(given) }
            : EventBoard.Refuse("You have claimed this already.");
    }

    private string KeyOf(StarEvent star) => Contest.KeyOf(star, star.RoundAt(Now));

    /// <summary>
    /// Rounds up, so 0.2 seconds left still count as 1. Times gone by give zero or less.
    /// </summary>
    private int SecondsTo(DateTime time) => (int)Math.Ceiling((time - Now).TotalSeconds);

    private bool IsFree(StarEvent star) => Player.Today(KeyOf(star)) < star.Pool.FreeADay;

    private int Drawn(StarEvent star) => State.Counts.GetValueOrDefault(KeyOf(star));

    private int PointsOf(StarEvent star) => Drawn(star) * star.Points;

    /// <summary>Each round has the next hero of the grade.</summary>
    private int HeroOf(StarEvent star)
    {
        // The round picks the hero: round 7 with 3 heroes takes index 1. An empty grade would
        // divide by zero, and a changed list can change the hero of a running round.
        var heroes = Player.Feature<Draws>().HeroesOf(star.Grade);
        return heroes[star.RoundAt(Now) % heroes.Count];
    }

    /// <summary>
    /// Must begin with the round's key, because Contest forgets claims by that prefix. Goal 50 of
    /// "star 7/3" becomes "star 7/3 50", so another value for At makes a goal count as unclaimed.
    /// </summary>
    private static string KeyOf(string round, Prize goal) => $"{round} {goal.At}";
}
