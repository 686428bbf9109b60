using ClientCore;

namespace World;

/// <summary>What guilds are like, and those that the city has by itself.</summary>
public sealed class GuildRules
{
    /// <summary>The diamonds that a new one costs.</summary>
    public int Price;

    /// <summary>Whoever has left one stays without for so long.</summary>
    public int RejoinHours;

    /// <summary>How many guilds somebody may have applied to at a time.</summary>
    public int MostApplications;
    public int VicePresidents;
    public int Officers;

    /// <summary>One entry a level, the first one first.</summary>
    public List<Step> Levels = [];

    /// <summary>By name.</summary>
    public Dictionary<string, CityGuild> City = [];

    /// <summary>What is contributed until a level is complete, 0 at the highest, and how many members there are at most.</summary>
    public sealed record Step(int Experience, int Members);

    public sealed class CityGuild
    {
        public string Notice = "";
        public GuildSystem.GuildJoinType JoinType = GuildSystem.GuildJoinType.GT_Nomal;
        public int LimitLevel;
    }

    public Step At(int level) => Levels[Math.Clamp(level, 1, Levels.Count) - 1];
}
