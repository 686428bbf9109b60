using ClientCore;

namespace World;

/// <summary>What somebody is like: how they grow, whom they lead, and how they fight.</summary>
public sealed class Temper
{
    /// <summary>How many have it, beside the shares of the others.</summary>
    public int Share = 1;

    /// <summary>The levels that they win in a day at first. They slow down on their way.</summary>
    public double Pace;

    /// <summary>How far they come of all that was still ahead of them when the world began.</summary>
    public double Peak;

    /// <summary>How much of what can be done for their heroes at their level they do.</summary>
    public double Care = 1;

    /// <summary>How often they go when there is a fight to be had, up to 1 for always.</summary>
    public double Zeal = 1;

    /// <summary>How many places above their own they dare to attack.</summary>
    public int Reach = 1;

    /// <summary>The seconds that they need to answer what happens in a battle.</summary>
    public double Reaction = 0.5;

    /// <summary>The share of their life with which they fall back.</summary>
    public double Retreat;

    /// <summary>How often they step aside from a heavy blow that they see coming, up to 1 for always.</summary>
    public double Caution;

    /// <summary>What each three of their heroes are good at. The first one leads.</summary>
    public List<Card.SubType> Trio = [];
}
