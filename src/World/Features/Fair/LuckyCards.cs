/*
 * Runs a card game in which cards are drawn from the rules' weighted chances and turned face up
 * for tickets. The base class enters the round and calls Begin, which deals the first cards; Act
 * then sends each action to turning, opening a chest, buying tickets or dealing anew. Turned holds
 * places in Cards, so the two change together, while Tries goes on counting across deals within a
 * round and decides which chests can be opened.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Eight cards, which the player turns one by one. When all are turned, new ones cost nothing.</summary>
public sealed class LuckyCards(Resident player) : FairGame<CardRules, CardRound>(player)
{
    /// <summary>
    /// The rules need at least this many chances, since Some takes each drawn one out of the pool.
    /// </summary>
    private const int Dealt = 8;
    private const int MostTickets = 100;

    protected override string File => "fair/cards";

    protected override CardRound Kept { get => State.Fair.Cards; set => State.Fair.Cards = value; }

    protected override void Begin(CardRules rules, CardRound round) => Deal(rules, round);

    protected override object Describe(CardRules rules, CardRound round) => new
    {
        FlipCost = rules.Ticket[0].ToJson(),
        FlipItemPrice = rules.Price,
        RandomRewards = round.Cards.Select((card, i) => new object[] { round.Turned.Contains(i), EventBoard.Form(card) }),
        ResetPrice = PriceOfDeal(rules, round),
        FlipCount = round.Tries,
        AccRewards = rules.Boxes.Select(box => new { Count = box.At, Status = StatusOf(box, round), Rewards = EventBoard.Form(box.Rewards) })
    };

    protected override object Act(CardRules rules, CardRound round, JsonElement action) => action.At("Type").Text() switch
    {
        "Flip" => Turn(rules, round, action.At("Index").Int()),
        "AccReward" => Open(rules, round, action.At("Count").Int()) is { } rewards ? EventBoard.Give(Player, rewards) : EventBoard.Refuse("Turn more cards to open this."),
        "BuyFlipItem" => BuyTickets(rules, action.At("Count").Int()),
        "Reset" => DealAnew(rules, round),
        _ => EventBoard.Refuse("Unknown error")
    };

    /// <summary>
    /// With 8 of 8 cards turned the price is 0; with 7 of 8 it is the full DealPrice.
    /// </summary>
    private static int PriceOfDeal(CardRules rules, CardRound round) => round.Turned.Count == round.Cards.Count ? 0 : rules.DealPrice;

    private object Turn(CardRules rules, CardRound round, int place)
    {
        // The place comes from the request, so its range is checked before it is used as an index.
        if (place < 0 || place >= round.Cards.Count || round.Turned.Contains(place))
            return EventBoard.Refuse("This card is turned already.");
        // Spending comes after the check of the place, so a refused card costs no ticket.
        if (!Player.Spend(rules.Ticket))
            return EventBoard.Refuse("You don't have enough tickets.");
        round.Turned.Add(place);
        round.Tries++;
        return EventBoard.Give(Player, round.Cards[place]);
    }

    private object BuyTickets(CardRules rules, int count)
    {
        // The lower bound keeps a zero or negative count out of the price and the number of
        // tickets given.
        if (count is < 1 or > MostTickets)
            return EventBoard.Refuse("That is the maximum purchase quantity.");
        return Player.Spend(AttributeType.AT_Gems, count * rules.Price) ? EventBoard.Give(Player, Reward.Times(rules.Ticket, count)) : EventBoard.NoDiamonds;
    }

    private object DealAnew(CardRules rules, CardRound round)
    {
        // Spend is called for a free deal too, with an amount of 0.
        if (!Player.Spend(AttributeType.AT_Gems, PriceOfDeal(rules, round)))
            return EventBoard.NoDiamonds;
        Deal(rules, round);
        return EventBoard.Give(Player, []);
    }

    /// <summary>
    /// Turned must be emptied with the new cards, or places from the old deal would count as turned
    /// in the new one.
    /// </summary>
    private void Deal(CardRules rules, CardRound round) => (round.Cards, round.Turned) = (Some(rules.Cards, Dealt), []);
}
