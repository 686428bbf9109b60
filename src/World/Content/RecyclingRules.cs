using ClientCore;

namespace World;

/// <summary>What is left of things that nobody needs. What was spent on others comes back by the rules of those who took it.</summary>
public sealed class RecyclingRules
{
    /// <summary>Out of a piece of equipment, by its quality.</summary>
    public Dictionary<int, List<Reward>> Pieces = [];

    /// <summary>For a hero's shard, by its quality.</summary>
    public Dictionary<int, List<Reward>> Shards = [];

    /// <summary>In diamonds, for a hero who begins anew.</summary>
    public int HeroPrice;
}
