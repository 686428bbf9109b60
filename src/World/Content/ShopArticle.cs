using ClientCore;

namespace World;

/// <summary>Something that a shop sells until its goods change. Its limit begins anew with them or, where it says so, every day.</summary>
public sealed class ShopArticle : Deal
{
    /// <summary>The points that the player needs, which are not spent.</summary>
    public int Points;

    /// <summary>What it takes besides the price.</summary>
    public List<Reward> Materials = [];

    public ShopArticle()
    {
        Limit = 1;
        IsDaily = false;
    }
}
