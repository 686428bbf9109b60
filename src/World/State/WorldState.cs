namespace World;

/// <summary>What the world itself remembers, beside its players and what these share.</summary>
public sealed class WorldState
{
    /// <summary>Orders, mails and battles are numbered through.</summary>
    public int LastNumber;

    /// <summary>When the world was last awake.</summary>
    public DateTimeOffset Now;

    /// <summary>The day on which somebody came here first. Its people grow from then on.</summary>
    public DateOnly FirstDay;

    /// <summary>The last round of each star draw whose winners have been told.</summary>
    public Dictionary<int, int> EndedRounds = [];

    /// <summary>The day whose events are not over yet.</summary>
    public DateOnly EventDay;
}
