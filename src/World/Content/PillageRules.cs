using ClientCore;

namespace World;

/// <summary>How often players hunt for pieces of artifacts in the mines of others, and what they find there.</summary>
public sealed class PillageRules
{
    /// <summary>The attempts that come back by themselves, and the minutes that each of them takes.</summary>
    public int Attempts;
    public int Pause;

    /// <summary>How strong the teams are whom the player is offered, in hundredths of his own.</summary>
    public int Strength;

    /// <summary>How many times their usual life everybody has in a fight: the time has to matter.</summary>
    public int Endurance;

    /// <summary>How many of a hundred victories bring what is hunted: over somebody of a higher level, of about the player's own, and over all others.</summary>
    public int HighChance;
    public int FairChance;
    public int LowChance;

    /// <summary>What every victory brings beside.</summary>
    public List<Reward> Victory = [];

    /// <summary>What keeps others away from the player's mine: one item, or its price in diamonds, for so many hours.</summary>
    public List<Reward> Guard = [];
    public int GuardPrice;
    public int GuardHours;

    /// <summary>The hours between two attacks of neighbours on a player's mine.</summary>
    public int Unrest;
}
