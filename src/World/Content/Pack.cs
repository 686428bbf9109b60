using ClientCore;

namespace World;

/// <summary>Several things that are sold together, for less than each would cost.</summary>
public sealed class Pack
{
    /// <summary>The player's level from which it is offered.</summary>
    public int Level;

    /// <summary>The diamonds that have to be bought in the store first.</summary>
    public int TopUp;

    /// <summary>In diamonds.</summary>
    public int Price;

    /// <summary>What the same things cost elsewhere.</summary>
    public int OldPrice;
    public List<Reward> Rewards = [];
}
