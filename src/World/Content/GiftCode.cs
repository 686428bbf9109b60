using ClientCore;

namespace World;

/// <summary>A word that brings every player a present, once.</summary>
public sealed class GiftCode
{
    public string Code = "";
    public List<Reward> Rewards = [];

    /// <summary>Only the first player who enters it gets something.</summary>
    public bool ForOne;

    /// <summary>The letter with which the present comes; none gives it at once.</summary>
    public string Letter = "";
}
