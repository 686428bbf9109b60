using ClientCore;

namespace World;

/// <summary>The treasure hunt.</summary>
public sealed class HuntRules : FairRules
{
    /// <summary>What lies on the way, in its order.</summary>
    public List<Chance> Cells = [];

    /// <summary>What every hunt brings besides.</summary>
    public List<Reward> Always = [];

    public List<Article> Articles = [];

    public sealed class Article : Deal
    {
        public int ID;
    }
}
