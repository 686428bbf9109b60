/*
 * Runs three kinds of gifts for buying diamonds, all read from TopUpRules. The first depends on
 * the total ever purchased and is claimed once; the second counts the days of a round with enough
 * diamonds bought, and can be earned anew each round. Describe and Act choose the kind by event
 * ID, and SendForgotten delivers what was left of the round before. The third is only shown here:
 * ExtrasOf tells callers what a product brings on top.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>What players get who buy diamonds: for the first of them, for buying on several days, and more of some products.</summary>
public sealed class TopUpGifts(Resident player) : Feature(player), IRunsEvents
{
    private const int First = 5;
    private const int OnDays = 65;
    private const int Extra = 47;

    public IEnumerable<Activity> Running
    {
        get
        {
            // Round and KeyOf read Rules without a check for null, so the rules have to be known
            // before either is used.
            if (Rules is not { } rules)
                yield break;
            if (!rules.Goals.TrueForAll(goal => Player.HasClaimed(KeyOf(goal))))
                yield return EventBoard.Entry(World, First, "First top-up", Now.Date, Now.Date.AddDays(1), rules.Goals.Exists(CanClaim));
            if (rules.Days.IsOpenAt(Now))
                yield return EventBoard.Entry(World, rules.Days, rules.Days.Goals.Exists(goal => StatusOf(Round, goal) == 1));
        }
    }

    private TopUpRules? Rules => World.Content.Find<TopUpRules>("top-ups");

    private DateTime Now => World.Clock.Now.DateTime;

    /// <summary>The round of days that is open or comes next.</summary>
    private int Round => Rules!.Days.RoundAt(Now);

    /// <summary>
    /// The patterns match only when there are rules, so without them every ID falls through to
    /// null.
    /// </summary>
    public object? Describe(int id) => (id, Rules) switch
    {
        (First, { } rules) => new
        {
            State.Player.GemsPurchased,
            AllRewards = rules.Goals.Select(goal => new object[] { goal.At, 0, EventBoard.Form(goal.Rewards), Player.HasClaimed(KeyOf(goal)), CanClaim(goal) })
        },
        (OnDays, { Days: var days }) when days.IsOpenAt(Now) => new
        {
            Days = DaysIn(Round),
            GemsPerDay = days.Gems,
            ImageUrl = "",
            Icon = CardTemplateSet.Instance.getCardTemplate(days.Hero).HeadUrl,
            Rewards = days.Goals.Select(goal => new object[] { goal.At, new { Day = goal.At, Rewards = EventBoard.Form(goal.Rewards), Status = StatusOf(Round, goal) } })
        },
        (Extra, { Extras: var extras }) when extras.IsOpenAt(Now) => new
        {
            Rewards = extras.Products.Select(static product => new { ProductID = product.Key, Status = "1", Rewards = EventBoard.Form(product.Value) })
        },
        _ => null
    };

    /// <summary>
    /// Extra has no case, since those rewards are not claimed by an action.
    /// </summary>
    public object? Act(int id, JsonElement action) => (id, Rules) switch
    {
        (First, { } rules) => Claim(rules.Goals.Find(goal => goal.At == action.At("Gems").Int()), CanClaim, KeyOf),
        (OnDays, { Days: var days }) when days.IsOpenAt(Now) =>
            Claim(days.Goals.Find(goal => goal.At == action.At("Day").Int()), goal => StatusOf(Round, goal) == 1, goal => KeyOf(Round, goal)),
        _ => null
    };

    /// <summary>What a product brings on top today.</summary>
    internal List<Reward> ExtrasOf(string product) =>
        Rules is { Extras: var extras } && extras.IsOpenAt(Now) ? extras.Products.GetValueOrDefault(product, []) : [];

    /// <summary>Sends what was earned in the last round and not claimed.</summary>
    internal void SendForgotten()
    {
        if (Rules is not { Days: var days })
            return;
        // Round is the one that is open or comes next, so the one before it is over and its count
        // of days is final.
        foreach (var goal in days.Goals.Where(goal => StatusOf(Round - 1, goal) == 1))
        {
            // Marking the goal as claimed turns its status to 2, so another call does not send the
            // same letter again.
            State.Claimed.Add(KeyOf(Round - 1, goal));
            Player.Feature<Letters>().Deliver(days.Name, $"You bought diamonds on {goal.At} days, and left this behind.", goal.Rewards);
        }
    }

    private static string KeyOf(Prize goal) => $"top-up gift {goal.At}";

    /// <summary>
    /// The round is part of the key, which lets the same goal be claimed again in a later round.
    /// </summary>
    private string KeyOf(int round, Prize goal) => $"{Rules!.Days.KeyOf(round)}{goal.At}";

    /// <summary>
    /// Serves both kinds of goals: the caller passes the test and the key that belong together. A
    /// goal that was not found arrives as null and is refused.
    /// </summary>
    private object Claim(Prize? goal, Predicate<Prize> canClaim, Func<Prize, string> keyOf)
    {
        if (goal is null || !canClaim(goal))
            return EventBoard.Refuse("You cannot claim this now.");
        State.Claimed.Add(keyOf(goal));
        return EventBoard.Give(Player, goal.Rewards);
    }

    private bool CanClaim(Prize goal) => State.Player.GemsPurchased >= goal.At && !Player.HasClaimed(KeyOf(goal));

    /// <summary>
    /// 2 is claimed, 1 can be claimed, 0 is not reached yet.
    /// </summary>
    private int StatusOf(int round, Prize goal) => Player.HasClaimed(KeyOf(round, goal)) ? 2 : DaysIn(round) >= goal.At ? 1 : 0;

    /// <summary>The days of a round on which the player bought enough.</summary>
    private int DaysIn(int round)
    {
        var days = Rules!.Days;
        // Orders are summed by calendar day, so two of 300 on one day satisfy a minimum of 500.
        // The end is exclusive: a round that begins on day 100 and lasts 7 counts days 100 to 106,
        // which need not follow one another.
        return State.TopUps.GroupBy(static order => DateOnly.FromDateTime(order.Time.DateTime).DayNumber)
            .Count(day => day.Key >= days.BeginOf(round) && day.Key < days.BeginOf(round) + days.Lasts && day.Sum(static order => order.Gems) >= days.Gems);
    }
}
