using ClientCore;

namespace World;

/// <summary>Something that is for sale.</summary>
public class Deal
{
    public List<Reward> Price = [];
    public List<Reward> Rewards = [];

    /// <summary>How often a player may buy it; 0 is as often as they like.</summary>
    public int Limit;

    /// <summary>The limit begins anew every day.</summary>
    public bool IsDaily = true;
}
