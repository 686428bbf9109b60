using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Cards that bring something on every day of a month, to be claimed on that day.</summary>
public sealed class MonthCards(Resident player) : Feature(player), IRunsEvents
{
    public IEnumerable<Activity> Running => All.Count == 0
        ? []
        : [EventBoard.Entry(World, EventID.MonthCards, "Monthly cards", All.Exists(CanClaim))];

    private List<MonthCard> All => World.Content.Find<List<MonthCard>>("month-cards") ?? [];

    public object? Describe(int id) => id != EventID.MonthCards || All.Count == 0 ? null : new
    {
        Rewards = All.Select(card => new { card.Type, ValidDays = DaysOf(card), Status = CanClaim(card) ? 1 : 0, Rewards = EventBoard.Form(card.Rewards) })
    };

    public object? Act(int id, JsonElement action)
    {
        if (id != EventID.MonthCards)
            return null;
        if (All.Find(card => card.Type == action.At("Type").Int()) is not { } card || DaysOf(card) == 0)
            return EventBoard.Refuse("This card is over.");
        if (!CanClaim(card))
            return EventBoard.Refuse("You have claimed this today already.");
        Player.CountToday(KeyOf(card));
        return EventBoard.Give(Player, card.Rewards);
    }

    /// <summary>Begins the card that a product is, if it is one.</summary>
    public void Begin(IAPProduct.Type product)
    {
        if (All.Find(card => card.Product == product) is { } card)
            Begin(card, 1);
    }

    /// <summary>Begins cards that lay in the bag.</summary>
    public bool Use(Item item, int num)
    {
        if (num < 1 || num > item.Num || All.Find(card => card.Item[0] is IReward own && own.IsOf(item)) is not { } card)
            return false;
        Player.RemoveItem(item, num);
        Begin(card, num);
        return true;
    }

    /// <summary>Tells how long the card is still good, if there is one.</summary>
    public void Tell()
    {
        if (CountDays() is { Days: > 0 } told)
            Player.Push(told);
    }

    /// <summary>The player's whole past has moved with the clock, and the cards last as long as they did.</summary>
    internal void Move(int days)
    {
        foreach (var key in All.Select(KeyOf).Where(State.Counts.ContainsKey))
            State.Counts[key] += days;
    }

    /// <summary>Another one begins when the first one ends.</summary>
    private void Begin(MonthCard card, int times)
    {
        State.Counts[KeyOf(card)] = World.Clock.Today.DayNumber + DaysOf(card) + card.Days * times;
        Tell();
    }

    private S2C_GetMonthCardValidDays CountDays(C2S_GetMonthCardValidDays? request = null) => new() { Days = All.Select(DaysOf).FirstOrDefault() };

    /// <summary>The days on which the card can still be claimed, today among them. What is kept is the day after the last one.</summary>
    private int DaysOf(MonthCard card) => Math.Max(0, State.Counts.GetValueOrDefault(KeyOf(card)) - World.Clock.Today.DayNumber);

    private bool CanClaim(MonthCard card) => DaysOf(card) > 0 && Player.Today(KeyOf(card)) == 0;

    private static string KeyOf(MonthCard card) => $"month card {card.Type}";
}
