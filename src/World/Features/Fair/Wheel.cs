/*
 * Runs a wheel whose jackpot and winners lie in the world's WheelLife, shared by players and
 * neighbours. Both turn it through the static Turn, which raises the jackpot, draws a sector,
 * records the news and pushes it to residents who are present. A player's turns are also counted
 * in State.Counts under the contest's key for the round, and his points follow from that count.
 * Points open articles in the shop but aren't used up by buying, and the ranking comes from
 * Contest.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>The wheel of fortune. Its jackpot and the list of winners belong to all who turn it, neighbours among them.</summary>
public sealed class Wheel(Resident player) : FairGame<WheelRules, FairRound>(player)
{
    /// <summary>
    /// A constant, so that the static RulesOf can use it as well as File.
    /// </summary>
    private const string Rules = "fair/wheel";
    private const int Shown = 20;
    private const int FirstWinners = 12;

    protected override string File => Rules;

    protected override FairRound Kept { get => State.Fair.Wheel; set => State.Fair.Wheel = value; }

    public static WheelRules? RulesOf(World world) => world.Content.Find<WheelRules>(Rules);

    /// <summary>Lets a neighbour turn it now and then.</summary>
    public static void CatchUp(World world)
    {
        // Next(3) gives 0, 1 or 2, so about one call in three has a neighbour turn the wheel.
        if (RulesOf(world) is { } rules && rules.IsOpenAt(world.Clock.Now.DateTime) && world.Random.Next(3) == 0)
            LetNeighbourTurn(world, rules);
    }

    protected override object Describe(WheelRules rules, FairRound round)
    {
        var life = World.State.Get<WheelLife>();
        // Fills the list of winners before it is shown. The loop ends only because every turn adds
        // to Winners through Tell; these are real turns that move the jackpot, so they come before
        // the rewards are read.
        while (life.Winners.Count < FirstWinners)
            LetNeighbourTurn(World, rules);
        // FindIndex gives -1 for a player who isn't ranked, which is sent as it is; index 0
        // becomes rank 1.
        var ranking = Contest.Rank(World, rules);
        var place = ranking.FindIndex(row => row.Account == Player.Account);
        var points = PointsOf(rules);
        // Taken holds the IDs of bought articles here. For the rank rewards, At is the last rank a
        // reward covers: with At 3 it fits i from 0 to 2, ranks 1 to 3. Find takes the first
        // match, so Places must be in ascending order.
        return new
        {
            Rewards = rules.Sectors.Select(sector => new { Rewards = EventBoard.Form(RewardsOf(sector, life)), isPrizepool = sector.IsJackpot ? 1 : 0 }),
            FreeNum = FreeTries(rules),
            Once = rules.Price,
            Ten = rules.TenPrice,
            Integral = points,
            Rank = place < 0 ? -1 : place + 1,
            Records = life.Winners,
            Shop = new
            {
                Integral = points,
                Rewards = rules.Articles.Select(article => new
                {
                    Index = article.ID,
                    Price = article.Price[0].ToJson(),
                    Reward = EventBoard.Form(article.Rewards),
                    Status = round.Taken.Contains(article.ID) ? 0 : points >= article.Points ? 1 : 2,
                    IntegralLimit = article.Points
                })
            },
            RankInfo = ranking.Take(Shown).Select(row => new object[] { row.Points, row.Name }),
            RankRewards = Enumerable.Range(0, Shown).Select(i => new object[] { i + 1, EventBoard.Form(rules.Places.Find(places => i < places.At)?.Rewards ?? []) })
        };
    }

    protected override object Act(WheelRules rules, FairRound round, JsonElement action) => (action.At("type").Int(), action.At("param").Int()) switch
    {
        (1, 1 or 10) and var (_, times) => Turn(rules, times),
        (2, var id) when rules.Articles.Find(article => article.ID == id) is { } article => Buy(rules, round, article),
        _ => EventBoard.Refuse("Unknown error")
    };

    private static void LetNeighbourTurn(World world, WheelRules rules) =>
        Turn(world, rules, world.Neighbours.All[world.Random.Next(world.Neighbours.All.Count)].Name);

    /// <returns>The sector, from 1, and what it has won.</returns>
    private static (int Sector, List<Reward> Rewards) Turn(World world, WheelRules rules, string who)
    {
        var life = world.State.Get<WheelLife>();
        // The jackpot grows before the draw, so a winner gets his own turn's share too: from 0,
        // with a least jackpot of 1000 and 10 a turn, it becomes 1010.
        life.Jackpot = Math.Max(life.Jackpot, rules.LeastJackpot) + rules.JackpotATurn;
        var sector = world.Random.Choose(rules.Sectors, sector => sector.Weight);
        // This must come before the reset below, or a jackpot win would pay only the least amount.
        var rewards = RewardsOf(sector, life);
        if (sector.IsJackpot)
            life.Jackpot = rules.LeastJackpot;
        var news = life.Tell($"{who} has won {string.Join(", ", rewards.Select(NameOf))}{(sector.IsJackpot ? ", the whole jackpot!" : ".")}");
        foreach (var present in world.Residents.Where(one => one.IsPresent))
            present.Push(new S2C_BroadcastTurntableRecord { Msg = news });
        return (rules.Sectors.IndexOf(sector) + 1, rewards);
    }

    /// <summary>
    /// A jackpot sector pays the current jackpot in gems; its own Rewards are ignored.
    /// </summary>
    private static List<Reward> RewardsOf(WheelRules.Sector sector, WheelLife life) =>
        sector.IsJackpot ? [new NReward(AttributeType.AT_Gems, life.Jackpot)] : sector.Rewards;

    private static string NameOf(Reward reward) =>
        reward is IReward item ? $"{ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID).Name} x{item.ItemNum}" : $"{reward}";

    private object Turn(WheelRules rules, int times)
    {
        if (!Pay(rules, times))
            return EventBoard.NoDiamonds;
        // The key depends on the round, so a new round starts without points and the old count
        // stays under its own key.
        var key = Contest.KeyOf(rules, rules.RoundAt(Now));
        State.Counts[key] = State.Counts.GetValueOrDefault(key) + times;
        // ToList makes the turns happen once. The result is read for both sectors and rewards, and
        // a lazy sequence would turn the wheel again, moving the jackpot and sending news each
        // time.
        var turns = Enumerable.Range(0, times).Select(_ => Turn(World, rules, State.Player.Name)).ToList();
        return new { Error = 0, ErrorMsg = "", Index = turns.Select(turn => turn.Sector), Rewards = EventBoard.Form(Player.Grant(turns.SelectMany(turn => turn.Rewards))) };
    }

    private object Buy(WheelRules rules, FairRound round, OneTimeArticle article)
    {
        // Points are only a threshold and aren't deducted. The price is spent after both checks,
        // so a refusal costs nothing.
        if (PointsOf(rules) < article.Points)
            return EventBoard.Refuse($"This opens with {article.Points:N0} points.");
        if (round.Taken.Contains(article.ID))
            return EventBoard.Refuse("You have bought this already.");
        if (!Player.Spend(article.Price))
            return EventBoard.Refuse(article.Price[0].Type == AttributeType.AT_Gold ? "Not enough Gold" : "Not enough Diamonds");
        round.Taken.Add(article.ID);
        return new { Error = 0, ErrorMsg = "", Index = Array.Empty<int>(), Rewards = EventBoard.Form(Player.Grant(article.Rewards)) };
    }

    /// <summary>
    /// Turns are stored, not points: 10 turns at 5 points each make 50.
    /// </summary>
    private int PointsOf(WheelRules rules) => State.Counts.GetValueOrDefault(Contest.KeyOf(rules, rules.RoundAt(Now))) * rules.Points;
}
