using ClientCore;

namespace World;

/// <summary>Something that a victory may give.</summary>
public sealed class Drop
{
    public List<Reward> Rewards = [];

    /// <summary>In a hundred victories.</summary>
    public int Chance = 100;
}
