using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>The events that stand in files of their own. What each of them counts and gives is a row there.</summary>
public sealed class WorldEvents(Resident player) : Feature(player), IRunsEvents
{
    public IEnumerable<Activity> Running
    {
        get
        {
            EndDays(World);
            return Known.Select(script => (Script: script, HasReward: EventKinds.Of(script).HasReward(RoundOf(script)))).Select(known => known.Script.IsForGood
                ? EventBoard.Entry(World, known.Script.ID, known.Script.Name, known.HasReward)
                : EventBoard.Entry(World, known.Script, known.HasReward));
        }
    }

    /// <summary>Ends the days that are over: what players have won or not claimed by then comes by mail.</summary>
    public static void EndDays(World world)
    {
        var state = world.State.Get<WorldState>();
        var today = world.Clock.Today;
        if (state.EventDay == default)
            state.EventDay = today;
        for (var ended = 0; state.EventDay < today && ended < World.Season; ended++, state.EventDay = state.EventDay.AddDays(1))
        {
            var end = state.EventDay.AddDays(1).ToDateTime(default).AddTicks(-1);
            foreach (var script in ScriptsOf(world).Where(script => !script.IsForGood && script.IsOpenAt(end)))
            {
                var kind = EventKinds.Of(script);
                if (!kind.IsDaily && script.EndAt(end) > end.AddTicks(1))
                    continue;
                foreach (var player in world.Residents.Where(player => player.Exists && IsFor(player, script)))
                {
                    var (words, rewards) = kind.Close(new EventRound(player, script, kind, end));
                    if (rewards.Count > 0)
                        player.Feature<Letters>().Deliver(script.Name, words, rewards);
                }
            }
        }
        state.EventDay = today;
    }

    public object? Describe(int id) => Find(id) is { } script ? EventKinds.Of(script).Describe(RoundOf(script)) : null;

    public object? Act(int id, JsonElement action) => Find(id) is { } script ? EventKinds.Of(script).Act(RoundOf(script), action) : null;

    /// <summary>An amount, and what an event adds to it while it runs.</summary>
    public int Raise(int id, int amount) =>
        Find(id) is { } script && RoundOf(script).IsOpen ? (int)Math.Min(int.MaxValue, amount * (100L + script.Percent) / 100) : amount;

    /// <summary>What an event adds to a product of the store while it runs.</summary>
    public List<Reward> ExtrasOf(string product) =>
        Find(EventID.ProductExtras) is { } script && RoundOf(script).IsOpen ? script.Rows.Find(row => row.Product == product)?.Rewards ?? [] : [];

    /// <summary>Those that players see now. What never ends is over for whoever has had all of it.</summary>
    private IEnumerable<EventScript> Known => ScriptsOf(World).Where(script => IsFor(Player, script) && (script.IsForGood
        ? script.Rows.Exists(row => RoundOf(script).Taken(row.Key) == 0)
        : script.IsSeenAt(World.Clock.Now.DateTime)));

    private static bool IsFor(Resident player, EventScript script) => player.Seen.Player.Level >= script.Level;

    private static IReadOnlyList<EventScript> ScriptsOf(World world) => world.Content.All<EventScript>("events");

    /// <summary>An event that is open or announced.</summary>
    private EventScript? Find(int id)
    {
        EndDays(World);
        return Known.FirstOrDefault(script => script.ID == id);
    }

    private EventRound RoundOf(EventScript script) => new(Player, script, EventKinds.Of(script), World.Clock.Now.DateTime);
}
