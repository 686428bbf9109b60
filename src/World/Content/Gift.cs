using ClientCore;

namespace World;

/// <summary>What lies in an item that is opened.</summary>
public sealed class Gift
{
    /// <summary>The item itself.</summary>
    public List<Reward> Item = [];

    /// <summary>All of it is given.</summary>
    public List<Reward> Holds = [];

    /// <summary>One of these is drawn or, from a gift of choice, chosen.</summary>
    public List<Reward> OneOf = [];
}
