using ClientCore;

namespace World;

/// <summary>The lucky cards.</summary>
public sealed class CardRules : FairRules
{
    /// <summary>What may lie under a card. Each is dealt once at a time.</summary>
    public List<Chance> Cards = [];

    /// <summary>What turning a card takes; the price is that of one of these.</summary>
    public List<Reward> Ticket = [];

    /// <summary>The diamonds for new cards before all are turned.</summary>
    public int DealPrice;
}
