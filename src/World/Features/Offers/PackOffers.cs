using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Single packs that are cheap for some time: one for each day, and one for some days of every week.</summary>
public sealed class PackOffers(Resident player) : Feature(player), IRunsEvents
{
    /// <summary>What the player was told last, by event. Windows buy without saying what, and midnight may have brought another pack.</summary>
    private readonly Dictionary<int, Pack> told = [];

    /// <summary>The city has a button for the pack of the day only while its entry has a reward.</summary>
    public IEnumerable<Activity> Running => Events.Where(known => PackOf(known) is not null)
        .Select(known => EventBoard.Entry(World, known, hasReward: known.ID == EventID.PackOfTheDay));

    private List<PackEvent> Events => World.Content.Find<List<PackEvent>>("packs") ?? [];

    private DateTime Now => World.Clock.Now.DateTime;

    public object? Describe(int id)
    {
        if (Events.Find(known => known.ID == id) is not { } sale || PackOf(sale) is not { } pack)
            return null;
        told[id] = pack;
        return new
        {
            pack.Price,
            Rewards = EventBoard.Form(pack.Rewards),
            Desc1 = $"{pack.Price:N0} diamonds instead of {pack.OldPrice:N0}",
            Desc2 = $"For everybody who has ever bought {pack.TopUp:N0} diamonds.",
            EndTime = (int)Math.Ceiling((sale.EndAt(Now) - Now).TotalSeconds),
            CurRecharge = State.Player.GemsPurchased,
            NeedRecharge = pack.TopUp
        };
    }

    public object? Act(int id, JsonElement action)
    {
        if (Events.Find(known => known.ID == id) is not { } sale)
            return null;
        if (PackOf(sale) is not { } pack)
            return EventBoard.Refuse("This offer is over.");
        if (told.GetValueOrDefault(id) != pack)
            return EventBoard.Refuse("There is another offer now.");
        if (State.Player.GemsPurchased < pack.TopUp)
            return EventBoard.Refuse($"You have to buy {pack.TopUp - State.Player.GemsPurchased:N0} more diamonds for this.");
        if (!Player.Spend(AttributeType.AT_Gems, pack.Price))
            return EventBoard.NoDiamonds;
        State.Counts[KeyOf(sale)] = sale.RoundAt(Now);
        return EventBoard.Give(Player, pack.Rewards);
    }

    /// <summary>Under which the last round is kept in which the player has bought.</summary>
    private static string KeyOf(PackEvent sale) => $"pack {sale.ID}";

    /// <summary>What the player can buy there now.</summary>
    private Pack? PackOf(PackEvent sale) =>
        sale.IsOpenAt(Now) && State.Counts.GetValueOrDefault(KeyOf(sale)) != sale.RoundAt(Now) ? sale.PackAt(Now, State.Player.Level) : null;
}
