using System.Text.Json;

namespace World;

/// <summary>A pack that comes with a new level. Its time begins when the player first sees it, and the next one waits until then.</summary>
public sealed class LevelOffers(Resident player) : Feature(player), IRunsEvents
{
    private const int ID = 55;

    /// <summary>What the player was told last; windows buy without saying what.</summary>
    private Pack? told;

    /// <summary>The city asks for it by itself.</summary>
    public IEnumerable<ClientCore.Activity> Running => [];

    private OfferRules Rules => World.Content.Find<OfferRules>("offers") ?? new OfferRules();

    public object? Describe(int id)
    {
        if (id != ID)
            return null;
        told = Current ?? Begin();
        return told is null ? new { IsValid = false } : new
        {
            IsValid = true,
            LeftTime = (int)Math.Ceiling((State.EndTimes[KeyOf(told)] - World.Clock.Now).TotalSeconds),
            Price = told.Diamonds,
            CurGems = BoughtFor(told),
            Gems = told.TopUp,
            Rewards = EventBoard.Form(told.Rewards)
        };
    }

    public object? Act(int id, JsonElement action)
    {
        if (id != ID)
            return null;
        if (told is null || told != Current)
            return EventBoard.Refuse("This offer is over.");
        return BoughtFor(told) < told.TopUp
            ? EventBoard.Refuse($"You have to buy {told.TopUp - BoughtFor(told)} more diamonds for this.")
            : EventBoard.Sell(Player, KeyOf(told), told);
    }

    private static string KeyOf(Pack pack) => $"level offer {pack.Level}";

    private Pack? Current => Rules.Levels.Find(pack => State.EndTimes.GetValueOrDefault(KeyOf(pack)) > World.Clock.Now && Player.Bought(KeyOf(pack), pack) == 0);

    /// <summary>Only the highest level counts: whoever has passed several at once needs none of the others.</summary>
    private Pack? Begin()
    {
        if (Rules.Levels.FindLast(pack => pack.Level <= State.Player.Level) is not { } pack || !State.EndTimes.TryAdd(KeyOf(pack), World.Clock.Now.AddHours(Rules.LevelHours)))
            return null;
        return pack;
    }

    /// <summary>The diamonds that the player has bought since the offer began.</summary>
    private int BoughtFor(Pack pack) =>
        State.TopUps.Where(order => order.Time > State.EndTimes[KeyOf(pack)].AddHours(-Rules.LevelHours)).Sum(static order => order.Gems);
}
