/*
 * Gives one-time prizes for two events, one measured by purchased diamonds and the other by days
 * played. Both share the same path: GoalsOf reads the prizes from the content, CanClaim compares
 * progress with a prize's At, and Claim hands it out under the key from KeyOf, which marks it as
 * taken.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>What the first bought diamonds and the first days in this world bring, once in a life.</summary>
public sealed class Beginnings(Resident player) : Feature(player), IRunsEvents
{
    private static readonly (int ID, string Name)[] names = [(EventID.FirstTopUp, "First top-up"), (EventID.FirstDays, "Welcome")];

    /// <summary>
    /// An event is listed while a prize is unclaimed, even if none can be claimed yet. Without
    /// prizes in the content Exists is false, and the event stays away.
    /// </summary>
    public IEnumerable<Activity> Running => names.Where(known => GoalsOf(known.ID).Exists(goal => !Player.HasClaimed(KeyOf(known.ID, goal))))
        .Select(known => EventBoard.Entry(World, known.ID, known.Name, GoalsOf(known.ID).Exists(goal => CanClaim(known.ID, goal))));

    public object? Describe(int id) => id switch
    {
        // Its window closes when there is nothing more to claim.
        EventID.FirstTopUp when GoalsOf(EventID.FirstTopUp).Exists(goal => !Player.HasClaimed(KeyOf(EventID.FirstTopUp, goal))) => new
        {
            State.Player.GemsPurchased,
            AllRewards = GoalsOf(EventID.FirstTopUp).Select(goal => new object[]
            {
                goal.At, 0, EventBoard.Form(goal.Rewards), Player.HasClaimed(KeyOf(EventID.FirstTopUp, goal)), CanClaim(EventID.FirstTopUp, goal)
            })
        },
        EventID.FirstDays => new
        {
            Rewards = GoalsOf(EventID.FirstDays).Select(goal => new object[]
            {
                goal.At - 1, new { Rewards = EventBoard.Form(goal.Rewards), Status = Player.HasClaimed(KeyOf(EventID.FirstDays, goal)) ? 2 : CanClaim(EventID.FirstDays, goal) ? 1 : 0 }
            })
        },
        _ => null
    };

    /// <summary>
    /// The client counts days from 0 and the prizes from 1: Describe sends At - 1, and a claim for
    /// day 0 looks for the prize with At 1.
    /// </summary>
    public object? Act(int id, JsonElement action) => id switch
    {
        EventID.FirstTopUp => Claim(EventID.FirstTopUp, action.At("Gems").Int()),
        EventID.FirstDays => Claim(EventID.FirstDays, action.At("Day").Int() + 1),
        _ => null
    };

    /// <summary>
    /// At is part of the key under which a claim is remembered, so changing it in the content makes
    /// the prize claimable again.
    /// </summary>
    private static string KeyOf(int id, Prize goal) => $"beginning {id}/{goal.At}";

    private List<Prize> GoalsOf(int id) => World.Content.Find<Dictionary<int, List<Prize>>>("beginnings")?.GetValueOrDefault(id) ?? [];

    private object Claim(int id, int at)
    {
        if (GoalsOf(id).Find(goal => goal.At == at) is not { } goal || !CanClaim(id, goal))
            return EventBoard.Refuse("You cannot claim this now.");
        return EventBoard.Claim(Player, KeyOf(id, goal), goal.Rewards);
    }

    private bool CanClaim(int id, Prize goal) =>
        (id == EventID.FirstDays ? Player.Done(Deed.Days) : State.Player.GemsPurchased) >= goal.At && !Player.HasClaimed(KeyOf(id, goal));
}
