namespace World;

/// <summary>Articles that lie together in a shop.</summary>
public sealed class ShopShelf
{
    /// <summary>The group under which the shop's window shows them.</summary>
    public int Tab;

    /// <summary>How many of them lie there at a time, drawn by lot; 0 for all.</summary>
    public int Places;

    public List<ShopArticle> Articles = [];
}
