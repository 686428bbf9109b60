/*
 * Runs a slot machine whose state moves in a circle: choose a grand reward, start, change the
 * reels as often as wanted, claim, choose again. Reels that aren't empty mean a win that waits to
 * be claimed, and most steps check this first. Nothing is granted before Claim; until then
 * RewardsOf reckons the win anew from the reels, the offers and the choice. Claim empties the
 * reels and lays out new offers, and a win left unclaimed when the round ends is handed to the
 * base class through LeftIn.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>The slot machine. What it shows is the player's as soon as it is claimed, and may be changed until then.</summary>
public sealed class Slots(Resident player) : FairGame<SlotRules, SlotRound>(player)
{
    private const int ReelCount = 6;
    /// <summary>
    /// Only reels that all show this icon win the chosen grand reward, and Change leaves it
    /// standing.
    /// </summary>
    private const string Top = "Icon_JewelFragment";

    protected override string File => "fair/slots";

    protected override SlotRound Kept { get => State.Fair.Slots; set => State.Fair.Slots = value; }

    /// <summary>
    /// An unclaimed win lights the dot as well as free tries and chests do.
    /// </summary>
    protected override bool IsWaiting(SlotRules rules, SlotRound round) => round.Reels.Count > 0 || base.IsWaiting(rules, round);

    /// <summary>
    /// The past round still has its reels, offers and choice, so its unclaimed win is reckoned as
    /// Claim would do it, grand reward included.
    /// </summary>
    protected override IEnumerable<Reward> LeftIn(SlotRules rules, SlotRound past) => [.. base.LeftIn(rules, past), .. RewardsOf(rules, past)];

    protected override void Begin(SlotRules rules, SlotRound round) => Offer(rules, round);

    /// <summary>
    /// ResetLeftTime is the time to the next midnight in whole seconds, rounded up: 29.5 seconds
    /// before midnight it is 30.
    /// </summary>
    protected override object Describe(SlotRules rules, SlotRound round) => new
    {
        FreeNum = FreeTries(rules),
        rules.Price,
        FreeModifyNum = FreeChanges(rules, round),
        ModifyPrice = rules.ChangePrice,
        ResetLeftTime = (int)Math.Ceiling((Now.Date.AddDays(1) - Now).TotalSeconds),
        CurSelected = round.Chosen,
        AllImages = Images(rules.Symbols.Select(symbol => symbol.Icon)),
        CurImages = Images(round.Reels),
        ImageRewards = EventBoard.Form(RewardsOf(rules, round)),
        CountRewards = Form(rules, round),
        Count = round.Tries,
        BigRewards = round.Offers.Select((offer, i) => new object[] { i, EventBoard.Form(offer) }),
        rules.RefreshPrice,
        AllBigRewards = EventBoard.Form(rules.GrandRewards.SelectMany(grand => grand.Rewards))
    };

    /// <summary>
    /// The guard lets through only places that exist in Offers, so Chosen can index the list later;
    /// any other place ends as an unknown error.
    /// </summary>
    protected override object Act(SlotRules rules, SlotRound round, JsonElement action) => (action.At("type").Text(), action.At("param").Int()) switch
    {
        ("select", var offer) when offer >= 0 && offer < round.Offers.Count => Select(round, offer),
        ("refresh", _) => Refresh(rules, round),
        ("start", _) => Start(rules, round),
        ("modify", _) => Change(rules, round),
        ("get", _) => Claim(rules, round),
        ("countget", var tries) => Open(rules, round, tries) is { } rewards ? Give("countget", rewards) : EventBoard.Refuse("Rock more often to open this."),
        _ => EventBoard.Refuse("Unknown error")
    };

    private static object Select(SlotRound round, int offer)
    {
        // The choice decides what a grand win pays, so it stays fixed while reels wait to be
        // claimed.
        if (round.Reels.Count > 0)
            return EventBoard.Refuse("Claim what you have won first.");
        round.Chosen = offer;
        return Done("select");
    }

    private static object Done(string type) => new { Error = 0, ErrorMsg = "", type };

    private static IEnumerable<object> Images(IEnumerable<string> symbols) => symbols.Select((symbol, i) => new object[] { i, symbol });

    /// <summary>
    /// Changes counts paid changes too and can pass the free ones: 2 free and 3 made would give -1,
    /// which becomes 0.
    /// </summary>
    private static int FreeChanges(SlotRules rules, SlotRound round) => Math.Max(0, rules.FreeChanges - round.Changes);

    /// <summary>
    /// TrueForAll is true for an empty list, so without the count RewardsOf would look up Offers at
    /// -1 when nothing has been chosen.
    /// </summary>
    private static bool IsGrand(SlotRound round) => round.Reels.Count > 0 && round.Reels.TrueForAll(static symbol => symbol == Top);

    /// <summary>What the reels pay as they stand.</summary>
    private static List<Reward> RewardsOf(SlotRules rules, SlotRound round) => Reward.Sum(
    [
        .. round.Reels.SelectMany(symbol => rules.Symbols.Find(known => known.Icon == symbol)?.Rewards ?? []),
        .. IsGrand(round) ? round.Offers[round.Chosen] : []
    ]);

    private static object Result(SlotRules rules, SlotRound round, string type) => new
    {
        Error = 0,
        ErrorMsg = "",
        type,
        Images = Images(round.Reels),
        Rewards = EventBoard.Form(RewardsOf(rules, round)),
        FreeModifyNum = FreeChanges(rules, round),
        ModifyPrice = rules.ChangePrice
    };

    private void Offer(SlotRules rules, SlotRound round)
    {
        round.Offers = Some(rules.GrandRewards, rules.Offered);
        // -1 stands for no choice. The old place would point into the list that has just been
        // replaced.
        round.Chosen = -1;
    }

    private object Refresh(SlotRules rules, SlotRound round)
    {
        if (round.Reels.Count > 0)
            return EventBoard.Refuse("Claim what you have won first.");
        if (!Player.Spend(AttributeType.AT_Gems, rules.RefreshPrice))
            return EventBoard.NoDiamonds;
        Offer(rules, round);
        return Done("refresh");
    }

    private object Start(SlotRules rules, SlotRound round)
    {
        if (round.Reels.Count > 0)
            return EventBoard.Refuse("Claim what you have won first.");
        // From here on Chosen is a valid place in Offers, which RewardsOf relies on for a grand
        // win.
        if (round.Chosen < 0)
            return EventBoard.Refuse("Choose a grand reward first.");
        // Paying is the last check, so a refused start uses up neither gems nor a free try.
        if (!Pay(rules, 1))
            return EventBoard.NoDiamonds;
        (round.Reels, round.Changes) = ([.. Enumerable.Range(0, ReelCount).Select(_ => Draw(rules))], 0);
        // Only starts count towards the chests; changes don't.
        round.Tries++;
        return Result(rules, round, "start");
    }

    private object Change(SlotRules rules, SlotRound round)
    {
        // When each reel shows the top icon, a change would redraw none of them, so the player
        // isn't charged for it.
        if (round.Reels.Count == 0 || IsGrand(round))
            return EventBoard.Refuse("There is nothing to change.");
        // While a free change is left, the second half isn't evaluated and nothing is spent.
        if (FreeChanges(rules, round) == 0 && !Player.Spend(AttributeType.AT_Gems, rules.ChangePrice))
            return EventBoard.NoDiamonds;
        // Top icons stay and the others are drawn again, so a change never lowers their number:
        // with 4 of 6 on top, 2 reels are redrawn, and each may show its old icon again.
        round.Reels = [.. round.Reels.Select(symbol => symbol == Top ? symbol : Draw(rules))];
        round.Changes++;
        return Result(rules, round, "modify");
    }

    private object Claim(SlotRules rules, SlotRound round)
    {
        if (round.Reels.Count == 0)
            return EventBoard.Refuse("There is nothing to claim.");
        // The rewards must be reckoned before the reels are emptied and Offer replaces the offers
        // and the choice they depend on.
        var rewards = RewardsOf(rules, round);
        round.Reels = [];
        Offer(rules, round);
        return Give("get", rewards);
    }

    private object Give(string type, List<Reward> rewards) => new { Error = 0, ErrorMsg = "", type, Rewards = EventBoard.Form(Player.Grant(rewards)) };

    /// <summary>
    /// Symbols aren't taken out of the pool, so the same one can stand on several reels.
    /// </summary>
    private string Draw(SlotRules rules) => World.Random.Choose(rules.Symbols, symbol => symbol.Weight).Icon;
}
