/*
 * Holds the fixed data of one item, read once from a table row and not settable afterwards. On the
 * wire a template travels only as its kind and id, and build looks the rest up again in
 * ItemTemplateSet. The set also uses an empty template as its answer for unknown items.
 */
namespace ClientCore;

/// <summary>One item of the item tables.</summary>
public sealed class ItemTemplate
{
    /// <summary>
    /// Leaves the defaults below in place: unknown kind, id -1 and empty texts and lists.
    /// ItemTemplateSet relies on this for its empty row.
    /// </summary>
    public ItemTemplate()
    {
    }

    public ItemTemplate(TabFile table, int row)
    {
        // The -1 fallback for kind and id matches the defaults of the empty template, whereas 0
        // would be a main weapon.
        ItemType = (Item.Type)table.getInteger(row, 0, -1);
        ID = table.getInteger(row, 1, -1);
        Name = table.getString(row, 2);
        LevelLimitation = table.getInteger(row, 3);
        Level = table.getInteger(row, 4);
        MaxNum = table.getInteger(row, 5);
        SellPrice = table.getInteger(row, 6);
        Quality = table.getInteger(row, 7);
        Star = table.getInteger(row, 8);
        EnchantLevel = table.getInteger(row, 9);
        RefiningLevel = table.getInteger(row, 10);
        TierID = table.getInteger(row, 11);
        Attributes = ReadAttributes(table, row);
        // Takes columns 22 to 26 as they are, without dropping zeros, so a template read from a
        // table has five entries here.
        Skills = [.. Enumerable.Range(22, 5).Select(col => table.getInteger(row, col))];
        IconUrl = table.getString(row, 27);
        IconName = table.getString(row, 28);
        // The table holds a line break as a backslash followed by the letter n, which becomes a
        // real one here.
        Description = table.getString(row, 29).Replace(@"\n", "\n");
    }

    public Item.Type ItemType { get; } = Item.Type.T_Unknown;
    public int ID { get; } = -1;
    public string Name { get; } = "";
    public int LevelLimitation { get; }
    public int Level { get; }
    public int MaxNum { get; }
    public int SellPrice { get; }
    public int Quality { get; }
    public int Star { get; }
    public int EnchantLevel { get; }
    public int RefiningLevel { get; }

    /// <summary>The equipment tier that the item belongs to, 0 when none.</summary>
    public int TierID { get; }
    /// <summary>
    /// Kept in an ordered dictionary, so that the attributes stay in the order of their columns.
    /// </summary>
    public IReadOnlyDictionary<MagicAttribute, int> Attributes { get; } = new OrderedDictionary<MagicAttribute, int>();
    public IReadOnlyList<int> Skills { get; } = [];
    public string IconUrl { get; } = "";
    public string IconName { get; } = "";
    public string Description { get; } = "";

    /// <summary>A row that travels as kind and id: <c>w.List(Items, n, ItemTemplate.build);</c></summary>
    public static void build(Wire w, ref ItemTemplate item)
    {
        (var type, var id) = w.Reading ? default : (item.ItemType, item.ID);
        // When writing, these calls send the keys taken from the item. When reading, they fill
        // them, which has to happen before the lookup below. A pair that the tables do not know
        // yields the empty template, so sending that on writes -1 for both instead of the pair
        // received.
        w.Enum32(ref type);
        w.Int32(ref id);
        if (w.Reading)
            item = ItemTemplateSet.Instance.getItemTemplate(type, id);
    }

    public override string ToString() => Name;

    private static OrderedDictionary<MagicAttribute, int> ReadAttributes(TabFile table, int row)
    {
        OrderedDictionary<MagicAttribute, int> attributes = [];
        // Columns 12 to 21 form five pairs of attribute name and value: 12 with 13, 14 with 15, up
        // to 20 with 21.
        for (var col = 12; col < 22; col += 2)
        {
            var key = MagicAttributeConverter.convert(table.getString(row, col));
            // Pairs whose name is not recognised are skipped. When a name occurs twice, the later
            // value replaces the earlier one.
            if (key != MagicAttribute.MA_Unknown)
                attributes[key] = table.getInteger(row, col + 1);
        }
        return attributes;
    }
}
