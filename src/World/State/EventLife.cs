namespace World;

/// <summary>What a player has had of an event, in its last round or on the last day, whichever it counts by.</summary>
public sealed class EventLife
{
    public int Period;
    public Dictionary<int, int> Taken = [];
}
