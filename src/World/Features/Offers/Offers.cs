using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Packs that are cheap for some days: a sale of many, a single one, and one of the day.</summary>
public sealed class Offers(Resident player) : Feature(player), IRunsEvents
{
    private const int Sale = 21;
    private const int OfTheDay = 35;

    /// <summary>What the player was told last, by event. Windows about one pack buy without saying which, and midnight may have brought another.</summary>
    private readonly Dictionary<int, Pack> told = [];

    /// <summary>The city has a button for the pack of the day only while its entry has a reward.</summary>
    public IEnumerable<Activity> Running => Events.Where(known => known.ID == Sale || PackOf(known) is not null)
        .Select(known => EventBoard.Entry(World, known, hasReward: known.ID == OfTheDay));

    private IEnumerable<OfferRules.PackEvent> Events => World.Content.Find<OfferRules>("offers")?.Events.Where(known => known.IsOpenAt(Now)) ?? [];

    private DateTime Now => World.Clock.Now.DateTime;

    public object? Describe(int id)
    {
        if (Events.FirstOrDefault(known => known.ID == id) is not { } open)
            return null;
        if (id == Sale)
            return new { Rewards = PacksOf(open).Select(pack => new object[] { $"{open.Packs.IndexOf(pack)}", Describe(open, pack) }) };
        if (PackOf(open) is not { } single)
            return null;
        told[id] = single;
        return new
        {
            Price = single.Diamonds,
            Rewards = EventBoard.Form(single.Rewards),
            Desc1 = $"{single.Diamonds} diamonds instead of {single.OldPrice}",
            Desc2 = $"For everybody who has bought {single.TopUp} diamonds since the first day.",
            EndTime = (int)Math.Ceiling((open.EndAt(Now) - Now).TotalSeconds),
            CurRecharge = State.Player.GemsPurchased,
            NeedRecharge = single.TopUp
        };
    }

    public object? Act(int id, JsonElement action)
    {
        if (Events.FirstOrDefault(known => known.ID == id) is not { } open)
            return null;
        var pack = id == Sale ? open.Packs.ElementAtOrDefault(action.At("Index").Int()) : told.GetValueOrDefault(id);
        if (pack is null || !PacksOf(open).Contains(pack))
            return EventBoard.Refuse("There is another offer now.");
        return State.Player.GemsPurchased < pack.TopUp
            ? EventBoard.Refuse($"You have to buy {pack.TopUp - State.Player.GemsPurchased} more diamonds for this.")
            : EventBoard.Sell(Player, KeyOf(open, pack), pack);
    }

    private object Describe(OfferRules.PackEvent open, Pack pack)
    {
        var bought = Player.Bought(KeyOf(open, pack), pack);
        return new { Price = pack.OldPrice, Rewards = EventBoard.Form(pack.Rewards), Discount = pack.Diamonds, BuyMax = pack.Limit, Bought = bought, Total = pack.Limit - bought };
    }

    private IEnumerable<Pack> PacksOf(OfferRules.PackEvent open) => open.PacksAt(Now, State.Player.Level);

    /// <summary>The pack of an event that has only one, while the player can still buy it.</summary>
    private Pack? PackOf(OfferRules.PackEvent open) => PacksOf(open).FirstOrDefault(pack => Player.Bought(KeyOf(open, pack), pack) < pack.Limit);

    private string KeyOf(OfferRules.PackEvent open, Pack pack) => $"{open.KeyAt(Now)}{open.Packs.IndexOf(pack)}";
}
