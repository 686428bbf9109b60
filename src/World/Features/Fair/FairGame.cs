using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>
/// A game of the fair, which is open for some days. Whoever plays often opens chests. What a player has won and not
/// taken when a round is over comes by letter.
/// </summary>
public abstract class FairGame<TRules, TRound>(Resident player) : Feature(player), IRunsEvents
    where TRules : FairRules where TRound : FairRound, new()
{
    public IEnumerable<Activity> Running => Rules is { } rules && EnterRound() is var round && rules.IsSeenAt(Now)
        ? [EventBoard.Entry(World, rules, hasReward: IsWaiting(rules, round))]
        : [];

    /// <summary>The name of the rules in the world's data.</summary>
    protected abstract string File { get; }

    /// <summary>What is kept of the round that the player has played last.</summary>
    protected abstract TRound Kept { get; set; }

    protected DateTime Now => World.Clock.Now.DateTime;

    private TRules? Rules => World.Content.Find<TRules>(File);

    public object? Describe(int id) => Rules is { } rules && id == rules.ID && rules.IsOpenAt(Now) ? Describe(rules, EnterRound()) : null;

    public object? Act(int id, JsonElement action) => Rules is { } rules && id == rules.ID && rules.IsOpenAt(Now) ? Act(rules, EnterRound(), action) : null;

    protected abstract object Describe(TRules rules, TRound round);

    protected abstract object Act(TRules rules, TRound round, JsonElement action);

    /// <summary>Lays out what a new round begins with.</summary>
    protected virtual void Begin(TRules rules, TRound round)
    {
    }

    /// <summary>Whether something is there for nothing, which lights a dot.</summary>
    protected virtual bool IsWaiting(TRules rules, TRound round) =>
        FreeTries(rules) > 0 || rules.Boxes.Exists(box => StatusOf(box, round) == 1);

    /// <summary>What the player could have had in a round that is over.</summary>
    protected virtual IEnumerable<Reward> LeftIn(TRules rules, TRound past) =>
        rules.Boxes.Where(box => StatusOf(box, past) == 1).SelectMany(box => box.Rewards);

    protected int FreeTries(TRules rules) => Math.Max(0, rules.FreeADay - Player.Today(File));

    /// <summary>Pays for one try or ten, unless it is free.</summary>
    protected bool Pay(TRules rules, int times)
    {
        if (times != 1 || FreeTries(rules) == 0)
            return Player.Spend(AttributeType.AT_Gems, times == 1 ? rules.Price : rules.TenPrice);
        Player.CountToday(File);
        return true;
    }

    /// <summary>So many different ones of what can be won.</summary>
    protected List<List<Reward>> Some(IEnumerable<FairRules.Chance> chances, int count)
    {
        List<FairRules.Chance> left = [.. chances];
        List<List<Reward>> chosen = [];
        while (chosen.Count < count)
        {
            var next = World.Random.Choose(left, chance => chance.Weight);
            left.Remove(next);
            chosen.Add(next.Rewards);
        }
        return chosen;
    }

    /// <summary>The chests as the windows read them.</summary>
    protected static IEnumerable<object> Form(TRules rules, TRound round) =>
        rules.Boxes.Select((box, i) => new object[] { i, new { Count = box.At, Rewards = EventBoard.Form(box.Rewards), Status = StatusOf(box, round) } });

    /// <summary>What lies in a chest that the player may open now; nothing for any other.</summary>
    protected static List<Reward>? Open(TRules rules, TRound round, int tries) =>
        rules.Boxes.Find(box => box.At == tries) is { } box && StatusOf(box, round) == 1 && round.Taken.Add(tries) ? box.Rewards : null;

    /// <returns>1 when it can be opened, 0 when it was, 2 when the player hasn't come so far.</returns>
    protected static int StatusOf(Prize box, TRound round) => round.Taken.Contains(box.At) ? 0 : round.Tries >= box.At ? 1 : 2;

    /// <summary>The round that runs; where it is another than the player's last one, he begins it, and what he had left comes by letter.</summary>
    private TRound EnterRound()
    {
        if (World.GoesOn(Kept.Number, Rules!.RoundAt))
            return Kept;
        var past = Kept;
        Kept = new TRound { Number = Rules.RoundAt(Now) };
        Begin(Rules, Kept);
        List<Reward> left = [.. LeftIn(Rules, past)];
        if (left.Count > 0)
            Player.Feature<Letters>().Deliver(Rules.Name, "The event is over. You had left this behind.", Reward.Sum(left));
        return Kept;
    }
}
