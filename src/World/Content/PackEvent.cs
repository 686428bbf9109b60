namespace World;

/// <summary>Sells one pack at a time, and another one in the next round.</summary>
public sealed class PackEvent : RecurringEvent
{
    public List<Pack> Packs = [];

    /// <summary>The pack of the round that is open or comes next, one of those for the highest level that the player has reached.</summary>
    public Pack? PackAt(DateTime now, int level) => Packs.Where(pack => pack.Level <= level).GroupBy(static pack => pack.Level)
        .MaxBy(static group => group.Key)?.ToList() is { } suitable ? suitable[RoundAt(now) % suitable.Count] : null;
}
