using ClientCore;

namespace World;

/// <summary>Something that victories in the stages of a chapter may give.</summary>
public sealed class SharedDrop
{
    /// <summary>One for all stages, or several that they give in turn.</summary>
    public List<List<Reward>> Rewards = [];

    /// <summary>In a hundred victories.</summary>
    public int Chance = 100;

    /// <summary>The first stage that gives it, and the last one.</summary>
    public int From = 1;
    public int Until = int.MaxValue;
}
