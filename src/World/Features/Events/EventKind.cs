using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>How all events of one number work.</summary>
public abstract class EventKind
{
    /// <summary>Only what is done today counts, and with a new day all begins anew.</summary>
    public bool IsDaily { get; init; }

    /// <summary>What the event's page reads.</summary>
    public abstract object Describe(EventRound round);

    /// <summary>Whether something waits for the player that costs nothing.</summary>
    public virtual bool HasReward(EventRound round) => false;

    public virtual object Act(EventRound round, JsonElement action) => EventBoard.Refuse("Unknown error");

    /// <summary>What the player still gets when the round is over, or the day where each is for itself, and a word about it.</summary>
    public virtual (string Words, List<Reward> Rewards) Close(EventRound round) => ("", []);
}
