using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>A pack that comes with a new level. Its time begins when the player first sees it, and the next one waits until then.</summary>
public sealed class LevelOffers(Resident player) : Feature(player), IRunsEvents
{
    /// <summary>What the player was told last; the window buys without saying what.</summary>
    private Pack? told;

    /// <summary>The city asks for it by itself.</summary>
    public IEnumerable<Activity> Running => [];

    private LevelPacks Rules => World.Content.Find<LevelPacks>("level-packs") ?? new LevelPacks();

    private Pack? Current => Rules.Packs.Find(pack => State.EndTimes.GetValueOrDefault(KeyOf(pack)) > World.Clock.Now && !Player.HasClaimed(KeyOf(pack)));

    public object? Describe(int id)
    {
        if (id != EventID.LevelOffer)
            return null;
        SendUnclaimed();
        told = Current ?? Begin();
        return told is null ? new { IsValid = false } : new
        {
            IsValid = true,
            LeftTime = (int)Math.Ceiling((State.EndTimes[KeyOf(told)] - World.Clock.Now).TotalSeconds),
            told.Price,
            CurGems = BoughtFor(told),
            Gems = told.TopUp,
            Rewards = EventBoard.Form(told.Rewards)
        };
    }

    public object? Act(int id, JsonElement action)
    {
        if (id != EventID.LevelOffer)
            return null;
        if (told is not { } pack || pack != Current)
            return EventBoard.Refuse("This offer is over.");
        if (BoughtFor(pack) < pack.TopUp)
            return EventBoard.Refuse($"You have to buy {pack.TopUp - BoughtFor(pack):N0} more diamonds for this.");
        if (!Player.Spend(AttributeType.AT_Gems, pack.Price))
            return EventBoard.NoDiamonds;
        return EventBoard.Claim(Player, KeyOf(pack), pack.Rewards);
    }

    private static string KeyOf(Pack pack) => $"level pack {pack.Level}";

    /// <summary>Only the highest level counts: whoever has passed several at once needs none of the others.</summary>
    private Pack? Begin() =>
        Rules.Packs.FindLast(pack => pack.Level <= State.Player.Level) is { } pack && State.EndTimes.TryAdd(KeyOf(pack), World.Clock.Now.AddHours(Rules.Hours)) ? pack : null;

    /// <summary>A pack that costs nothing more was earned with the diamonds, and comes by letter once its time is over.</summary>
    private void SendUnclaimed()
    {
        foreach (var pack in Rules.Packs.Where(pack => pack.Price == 0 && State.EndTimes.TryGetValue(KeyOf(pack), out var end) && end <= World.Clock.Now
            && BoughtFor(pack) >= pack.TopUp && State.Claimed.Add(KeyOf(pack))))
            Player.Feature<Letters>().Deliver("An offer for you", EventBoard.Unclaimed, pack.Rewards);
    }

    /// <summary>The diamonds that the player has bought while the offer was there.</summary>
    private int BoughtFor(Pack pack)
    {
        var end = State.EndTimes[KeyOf(pack)];
        return State.TopUps.Where(order => order.Time > end.AddHours(-Rules.Hours) && order.Time <= end).Sum(static order => order.Gems);
    }
}
