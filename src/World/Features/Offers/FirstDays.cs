/*
 * Offers one pack for each day played, by its position in the content's list. StatusOf decides for
 * the listing, the window and the claim alike, and the keys in State.Claimed keep a pack from
 * being given twice.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>A pack for each of the first days on which a player comes, however many lie between them.</summary>
public sealed class FirstDays(Resident player) : Feature(player), IRunsEvents
{
    private const int ID = 12;

    public IEnumerable<Activity> Running
    {
        get
        {
            var today = World.Clock.Now.Date;
            // All is also true for an empty list, so there is no entry without packs.
            return Packs.Index().All(pack => Player.HasClaimed(KeyOf(pack.Index))) ? []
                : [EventBoard.Entry(World, ID, "Welcome", today, today.AddDays(1), Packs.Index().Any(pack => StatusOf(pack.Index) == 1))];
        }
    }

    private List<List<Reward>> Packs => World.Content.Find<List<List<Reward>>>("first-days") ?? [];

    public object? Describe(int id) => id != ID || Packs.Count == 0 ? null : new
    {
        Rewards = Packs.Select((pack, day) => new object[] { day, new { Rewards = EventBoard.Form(pack), Status = StatusOf(day) } })
    };

    public object? Act(int id, JsonElement action)
    {
        if (id != ID)
            return null;
        var day = action.At("Day").Int();
        if (Packs.ElementAtOrDefault(day) is not { } pack || StatusOf(day) != 1)
            return EventBoard.Refuse("You cannot claim this now.");
        State.Claimed.Add(KeyOf(day));
        return EventBoard.Give(Player, pack);
    }

    private static string KeyOf(int day) => $"first days {day}";

    /// <summary>
    /// Days count from 0: after three days played, packs 0, 1 and 2 have status 1, pack 3 has 0,
    /// and claimed ones have 2.
    /// </summary>
    private int StatusOf(int day) => Player.HasClaimed(KeyOf(day)) ? 2 : Player.Done(Deed.Days) > day ? 1 : 0;
}
