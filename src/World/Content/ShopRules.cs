using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>A shop whose goods change, as <c>content/world/shops.json</c> has it.</summary>
public sealed class ShopRules
{
    /// <summary>What its window shows the player's amount of.</summary>
    public AttributeType Currency;

    /// <summary>The hours at which the goods change, besides midnight.</summary>
    public List<int> Hours = [];

    /// <summary>What it costs to have others at once: the first time a day, the second … There are no more changes than prices.</summary>
    public List<Reward> Changes = [];

    public List<ShopShelf> Shelves = [];

    /// <summary>All articles, in the order in which players' stocks number them, with the groups that show them.</summary>
    [JsonIgnore]
    public IReadOnlyList<(int Tab, ShopArticle Article)> Articles =>
        field ??= [.. Shelves.SelectMany(shelf => shelf.Articles.Select(article => (shelf.Tab, article)))];
}
