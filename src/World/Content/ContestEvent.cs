namespace World;

/// <summary>An event in which everybody gathers points, and the first get a letter with presents when it ends.</summary>
public abstract class ContestEvent : RecurringEvent
{
    /// <summary>What each try counts on the way to the goals and in the ranking.</summary>
    public int Points;

    /// <summary>What the places up to a number bring when the round is over, from 1.</summary>
    public List<Prize> Places = [];
}
