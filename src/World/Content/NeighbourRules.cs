namespace World;

/// <summary>Who lives in the city beside the players.</summary>
public sealed class NeighbourRules
{
    /// <summary>How many are there on the first day.</summary>
    public int Count;

    /// <summary>Every so many days somebody new comes to the city, so that beginners always find their like.</summary>
    public int DaysToNewcomer = 1;

    /// <summary>The names of their guilds; an empty one for those who have none.</summary>
    public List<string> Guilds = [];

    /// <summary>The numbers of those whose teams are told with the rankings and not asked for.</summary>
    public HashSet<int> Robots = [];

    public Dictionary<string, Temper> Tempers = [];
}
