namespace World;

/// <summary>An order of everybody that fights change, the best first, and how far the world has brought it.</summary>
public sealed class Places
{
    /// <summary>The UUIDs of players and neighbours.</summary>
    public List<string> Order = [];

    /// <summary>The day whose places will be rewarded.</summary>
    public DateOnly Day;

    /// <summary>Up to when the neighbours have fought, in minutes of the day.</summary>
    public int Minute;

    /// <summary>Who is being attacked: by whom, and until when at the latest.</summary>
    public Dictionary<string, Attack> Attacked = [];

    public sealed record Attack(string By, DateTimeOffset Until);
}
