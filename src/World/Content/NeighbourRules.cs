namespace World;

/// <summary>Who lives in the city beside the players.</summary>
public sealed class NeighbourRules
{
    public int Count;

    /// <summary>The names of their guilds; an empty one for those who have none.</summary>
    public List<string> Guilds = [];

    /// <summary>The numbers of those whose teams are told with the rankings and not asked for.</summary>
    public HashSet<int> Robots = [];

    public Dictionary<string, Temper> Tempers = [];
}
