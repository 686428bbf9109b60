using System.Text.Json.Serialization;

namespace World;

/// <summary>Several things that are sold together, for less than each would cost.</summary>
public sealed class Pack : Deal
{
    /// <summary>What the same things cost elsewhere, in diamonds.</summary>
    public int OldPrice;

    /// <summary>The player's level from which it is offered.</summary>
    public int Level;

    /// <summary>The diamonds that have to be bought in the store first.</summary>
    public int TopUp;

    /// <summary>What it costs, in diamonds.</summary>
    [JsonIgnore]
    public int Diamonds => Price.Sum(Resident.AmountOf);

    public Pack()
    {
        Limit = 1;
        IsDaily = false;
    }
}
