using ClientCore;

namespace World;

/// <summary>The slot machine.</summary>
public sealed class SlotRules : FairRules
{
    /// <summary>The grand rewards, of which some are offered at a time.</summary>
    public List<Chance> GrandRewards = [];
    public int Offered;

    /// <summary>The diamonds for other offers.</summary>
    public int RefreshPrice;

    /// <summary>How often a result may be changed for nothing, and the diamonds for each time after that.</summary>
    public int FreeChanges;
    public int ChangePrice;

    public List<Symbol> Symbols = [];

    /// <summary>What a reel may show, and what that pays.</summary>
    public sealed class Symbol : Chance
    {
        /// <summary>The name of its picture among the icons.</summary>
        public string Icon = "";
    }
}
