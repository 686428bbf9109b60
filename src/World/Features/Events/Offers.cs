using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>An event in which players get things for others, a limited number of times.</summary>
internal sealed class Offers(Func<Offers.Offer, object> entry) : EventKind
{
    /// <summary>Under which the page says what it wants.</summary>
    public string Action { get; init; } = "Index";

    /// <summary>How the page reads the number and the rest.</summary>
    public Func<Offer, object, object> Form { get; init; } = static (offer, entry) => new[] { offer.Row.Key, entry };

    /// <summary>Why a player can't have something yet; null for whoever can.</summary>
    public Func<EventRound, EventScript.Row, string?> Refusal { get; init; } = static (_, _) => null;

    public override object Describe(EventRound round) => new
    {
        Desc = round.Script.Text,
        CurDay = round.Day,
        Rewards = Of(round).Select(offer => Form(offer, entry(offer)))
    };

    public override object Act(EventRound round, JsonElement wish)
    {
        var key = wish.At(Action).Int();
        var times = wish.TryGetProperty("Num", out var number) ? number.Int() : 1;
        if (Of(round).FirstOrDefault(known => known.Row.Key == key) is not { Row: not null } offer || times < 1)
            return EventBoard.Refuse("Unknown error");
        if (!round.IsOpen)
            return EventBoard.Refuse("This event hasn't begun yet.");
        if (Refusal(round, offer.Row) is { } refusal)
            return EventBoard.Refuse(refusal);
        if (offer.Left < times)
            return EventBoard.Refuse("There is no more of this for you.");
        if (round.Player.Pay(offer.Row.Price, times) is var result and not SysError.E_Ok)
            return EventBoard.Refuse(result == SysError.E_NoEnoughGems ? "Not enough Diamonds" : "You don't have enough for this.");
        round.Take(key, times);
        return EventBoard.Give(round.Player, Reward.Times(offer.Row.Rewards, times));
    }

    private IEnumerable<Offer> Of(EventRound round) =>
        round.Script.Rows.Select(row => new Offer(round, row, Math.Max(0, row.Limit - round.Taken(row.Key)), Refusal(round, row) is null));

    /// <param name="Left">How often the player may still have it.</param>
    /// <param name="IsOpen">Whether the player may have it at all.</param>
    internal readonly record struct Offer(EventRound Round, EventScript.Row Row, int Left, bool IsOpen)
    {
        public int Bought => Row.Limit - Left;

        public int[][] Rewards => EventBoard.Form(Row.Rewards);

        /// <summary>In diamonds.</summary>
        public int Price => Row.Price.Sum(Resident.AmountOf);

        /// <summary>1 for what the player can have now, 0 for what there is no more of, else 2.</summary>
        public int Status => Left == 0 ? 0 : IsOpen && Round.IsOpen && Round.Player.CanPay(Row.Price) ? 1 : 2;
    }
}
