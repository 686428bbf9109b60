namespace World;

/// <summary>What lies in a shop for one player until it changes. Articles are numbered as the shop's rules list them.</summary>
public sealed class ShopStock
{
    /// <summary>When all shops changed last before it was laid out, by the world's clock.</summary>
    public DateTime Since;
    public List<int> Articles = [];

    /// <summary>How many the player has bought of each.</summary>
    public Dictionary<int, int> Bought = [];
}
