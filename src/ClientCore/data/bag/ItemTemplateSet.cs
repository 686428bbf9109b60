/*
 * Finds item templates by kind and id, jewels by quality and refining level, and the members of an
 * equipment tier. Index builds all three lookups from the same rows. A failed search for an item
 * or jewel returns a shared empty template, so callers test its id for -1 instead of testing for
 * null; the search by tier does return null.
 */
namespace ClientCore;

/// <summary>All item tables together; each of them is loaded in turn.</summary>
public sealed class ItemTemplateSet() : TableSet<ItemTemplateSet, ItemTemplate>(
    (table, row) => new ItemTemplate(table, row), streaming: true)
{
    /// <summary>
    /// One instance serves all failed lookups, which works because a template has no setters.
    /// </summary>
    private static readonly ItemTemplate mNull = new();

    private IReadOnlyDictionary<(int Quality, int RefiningLevel), ItemTemplate> mJewels =
        new Dictionary<(int, int), ItemTemplate>();
    private Dictionary<int, List<ItemTemplate>> mTierItems = [];

    public IReadOnlyDictionary<Item.Type, IReadOnlyDictionary<int, ItemTemplate>> Items { get; private set; } =
        new Dictionary<Item.Type, IReadOnlyDictionary<int, ItemTemplate>>();

    /// <summary>The item's row, or an empty one with the id -1.</summary>
    public ItemTemplate getItemTemplate(Item.Type itemType, int itemID) =>
        Items.GetValueOrDefault(itemType)?.GetValueOrDefault(itemID) ?? mNull;

    /// <summary>
    /// Looks through both jewel kinds at once, since the key does not contain the kind.
    /// </summary>
    public ItemTemplate getJewelTemplateByQualityAndRefine(int quality, int refineLevel) =>
        mJewels.GetValueOrDefault((quality, refineLevel), mNull);

    /// <summary>The items of an equipment tier, or null when it has none.</summary>
    public IReadOnlyList<ItemTemplate>? getItemTemplateByTierID(int tierID) => mTierItems.GetValueOrDefault(tierID);

    /// <summary>
    /// Replaces the three lookups as a whole, so rows must contain everything that is to be found
    /// afterwards.
    /// </summary>
    protected override void Index(IReadOnlyList<ItemTemplate> rows)
    {
        Dictionary<Item.Type, IReadOnlyDictionary<int, ItemTemplate>> items = [];
        foreach (var kind in rows.GroupBy(row => row.ItemType))
            items[kind.Key] = LastOfEach(kind, row => row.ID);
        // Published only once every kind is filled in, so Items does not show a half-built state.
        Items = items;
        // Two jewels with the same quality and refining level share a key, even when their kinds
        // differ, and only one of them can be found.
        mJewels = LastOfEach(
            rows.Where(row => row.ItemType is Item.Type.T_Jewel or Item.Type.T_JewelSpecial),
            row => (row.Quality, row.RefiningLevel));
        // Groups all rows, so items without a tier gather under the key 0, and rows repeating an
        // id stay in the list.
        mTierItems = rows.GroupBy(row => row.TierID).ToDictionary(tier => tier.Key, tier => tier.ToList());
    }
}
