using ClientCore;

namespace World;

/// <summary>What members can give their guild once a day, and the boxes that open for all of them when enough has come together.</summary>
public sealed class DonationRules
{
    /// <summary>Counted from 1, as boxes are.</summary>
    public List<Kind> Kinds = [];
    public List<Box> Boxes = [];

    /// <param name="Price">Gold or diamonds.</param>
    /// <param name="Guild">What the guild gains by it.</param>
    /// <param name="Member">What the giver gains to spend in the guild's shop.</param>
    public sealed record Kind(List<Reward> Price, int Guild, int Member);

    /// <param name="Needs">What all members have contributed on that day.</param>
    public sealed record Box(int Needs, List<Reward> Rewards);
}
