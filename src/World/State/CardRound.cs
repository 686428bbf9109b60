using ClientCore;

namespace World;

/// <summary>The lucky cards as they lie before the player.</summary>
public sealed class CardRound : FairRound
{
    /// <summary>What is on each of them.</summary>
    public List<List<Reward>> Cards = [];

    /// <summary>The places of those that are turned.</summary>
    public HashSet<int> Turned = [];
}
