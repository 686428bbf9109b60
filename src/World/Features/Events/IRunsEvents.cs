using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>A feature that runs events. Each event has a number of its own, and a window that knows what stands in its JSON.</summary>
public interface IRunsEvents
{
    /// <summary>Those that the list of events names now.</summary>
    IEnumerable<Activity> Running { get; }

    /// <summary>What the window reads; null for an event of somebody else, or one that rests.</summary>
    object? Describe(int id);

    /// <summary>Does what the player wants to do there, and says what came of it; null for an event of somebody else.</summary>
    object? Act(int id, JsonElement action);
}
