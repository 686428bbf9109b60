/*
 * Checks items, their change notices, combining recipes and the arithmetic of artifacts
 * (T_Halidom) and jewels. Items look up their templates in shared tables, which is why the class
 * carries WithTables and takes ids from TestTables. Some tests compare bytes through Golden,
 * others build items with the constructor and check computed values or sort order. The number -1
 * often marks an answer that the tables cannot give.
 */
namespace ClientCore.Tests;

[WithTables]
public class ItemTests
{
    /// <summary>
    /// Index 7, type 5 and id 999999 (hex 0f423f), for which there is no template, then the
    /// remaining numbers, a combine flag of 02 and an attribute count of zero.
    /// </summary>
    private const string Unknown =
        "07000000 05000000 3f420f00 02000000 01000000 03000000 04000000 05000000 06000000 02 00";

    [Fact]
    public void AnUnknownItemKeepsItsPlaceInTheBag()
    {
        Item item = new();
        item.Sync(new Wire(Golden.Bytes(Unknown)));

        // Without a template the item shows T_Unknown and -1, though the numbers of its own are
        // still read, so that the bag index stays usable.
        Assert.Equal((Item.Type.T_Unknown, -1, ""), (item.ItemType, item.ID, item.ShowName));
        Assert.Equal((7, 2, 2, 1, 3, 4, 5, 6), (item.Index, item.Num, item.NumOwned, item.Star, item.EnchantLevel,
            item.RefiningLevel, item.Experience, item.CombineNeedNum));
        Assert.False(item.CanCombine);
        // Writing gives back the type and id that were received, not T_Unknown and -1. Only the
        // flag differs: 02 was read as false and is written as 00. The replacement hits just the
        // tail, as "02 00" with a space occurs nowhere else.
        Assert.Equal(Golden.Bytes(Unknown.Replace("02 00", "00 00")), Golden.Write(item));
    }

    [Fact]
    public void AnItemMadeHereHasAttributesOfItsOwn()
    {
        Item sword = new(Item.Type.T_MainWeapon, TestTables.Sword, 2, 1, 0, 0, 0, 0, 0, false);
        Assert.Equal("sword x2", $"{sword}");
        Assert.Equal(5, sword.Attributes[MagicAttribute.MA_Attack]);

        // The item must hold a copy of the template's attributes; otherwise this change would
        // reach every sword.
        sword.Attributes[MagicAttribute.MA_Attack] = 6;
        Assert.Equal(5, sword.Template.Attributes[MagicAttribute.MA_Attack]);
    }

    /// <summary>
    /// An item starts with index, type and id, a notice with type, id and index. Both are 38 bytes
    /// long when empty, so a length check would not notice a mix-up.
    /// </summary>
    [Fact]
    public void ANoticeNamesKindAndIdBeforeTheIndex() => Golden.Record(
        "01000000 02000000 03000000 04000000 05000000 06000000 07000000 08000000 09000000 01 01 00000000 0a000000",
        new Item.ModifiedInfo
        {
            ItemType = Item.Type.T_SubWeapon,
            ItemID = 2,
            ItemIndex = 3,
            ItemNum = 4,
            Star = 5,
            EnchantLevel = 6,
            RefiningLevel = 7,
            Experience = 8,
            CombineNeedNum = 9,
            CanCombine = true,
            Attributes = new() { [MagicAttribute.MA_Life] = 10 },
        });

    /// <summary>
    /// The unknown shop is written as ff. The number of dungeons, 01000000, closes the fixed part
    /// of the material, and the dungeon follows with id 1001 (e9030000), star and opened flag.
    /// </summary>
    [Fact]
    public void ARecipeAndWhereItsMaterialsCanBeFound() => Golden.Record(
        """
        01000000 02000000 03000000 00000000 04000000 01000000
        05000000 05000000 06000000 07000000 01 ff 01 00 01 00 01000000
        e9030000 03 01
        """,
        new ItemCombine.Info
        {
            CombineID = 1,
            Level = 2,
            Gold = 3,
            DstItemType = Item.Type.T_MainWeapon,
            DstItemID = 4,
            Materials =
            [
                new()
                {
                    ItemType = Item.Type.T_Material,
                    ItemID = 5,
                    ItemNum = 6,
                    ItemNumOwned = 7,
                    CanCombine = true,
                    LootShop = Shop.Type.T_Unknown,
                    LootCardDraw = true,
                    LootMine = true,
                    LootDungeons = [new() { DungeonID = 1001, Star = 3, Opened = true }],
                },
            ],
        });

    /// <summary>
    /// The worth grows from 100 at level 1 to 135 at level 4. A level beyond the table gives -1,
    /// and an item that is no artifact gives 0.
    /// </summary>
    [Theory]
    [InlineData(Item.Type.T_Halidom, TestTables.Halidom, 1, 100)]
    [InlineData(Item.Type.T_Halidom, TestTables.Halidom, 4, 135)]
    [InlineData(Item.Type.T_Halidom, TestTables.Halidom, 5, -1)]
    [InlineData(Item.Type.T_MainWeapon, TestTables.Sword, 1, 0)]
    public void ArtifactsAreWorthMoreWithEachLevel(Item.Type type, int id, int level, int worth) =>
        Assert.Equal(worth, new Item(type, id, 1, 1, 0, level, 0, 0, 0, false).HalidomExperience);

    [Fact]
    public void ArtifactLevelsNeedExperience()
    {
        // Levels 1 to 3 have an entry; level 0 and level 4 give -1.
        Assert.Equal([-1, 10, 21, 40, -1],
            Enumerable.Range(0, 5).Select(level => HalidomSystem.EnchantExp.Instance.getExperience(3, level)));

        HalidomSystem.EnchantExtraExp extra = new();
        // The id is in the second column. A worth of 0 counts as no entry, so id 8 gives -1.
        extra.loadConfig("x\tid\tworth\n\t7\t50\n\t8\t0\n");
        Assert.Equal((50, -1), (extra.getParam(7), extra.getParam(8)));
    }

    /// <summary>
    /// With 100 life and enchant level 2 the value is 225, and refining level 1 makes it 325; a
    /// level of -1 adds nothing. MA_CriticalEffect and MA_StealLife keep their value whatever the
    /// levels. The last number depends on the attribute too: the same input gives 401 for life but
    /// 1 for hit.
    /// </summary>
    [Theory]
    [InlineData(MagicAttribute.MA_CriticalEffect, 300, 3, 2, 300, 301)]
    [InlineData(MagicAttribute.MA_Life, 100, -1, 0, 100, 101)]
    [InlineData(MagicAttribute.MA_Life, 100, 2, 1, 325, 1001)]
    [InlineData(MagicAttribute.MA_Life, 100, 2, -1, 225, 401)]
    [InlineData(MagicAttribute.MA_Hit, 100, 2, -1, 225, 1)]
    [InlineData(MagicAttribute.MA_StealLife, 100, 2, 1, 100, 101)]
    public void ArtifactAttributesGrowWithTheirLevels(
        MagicAttribute attribute, int value, int enchant, int refining, int powered, int even)
    {
        Assert.Equal(powered, Item.calHalidomAttribute(attribute, value, enchant, refining));
        Assert.Equal(even, Item.getHalidomAttributeNum(attribute, value, enchant, refining));
    }

    [Fact]
    public void LessRefinedJewelsStandFirst()
    {
        // The jewels differ in enchant and refining level only, so nothing else can decide their
        // order.
        Item Jewel(int enchant, int refining) => new(Item.Type.T_Jewel, 1, 1, 0, 0, enchant, refining, 0, 0, false);
        List<Item> jewels = [Jewel(1, 2), Jewel(1, 1), Jewel(2, 3)];

        jewels.Sort(Item.SortJewelByLevel);
        // The higher enchant level goes first (2, with refining 3); at equal enchant level the
        // lower refining goes first, 1 before 2.
        Assert.Equal([3, 1, 2], jewels.Select(jewel => jewel.RefiningLevel));
        jewels.Sort(Item.SortJewelByQualityReverse);
        // With equal quality this order is the exact reverse of the one above.
        Assert.Equal([2, 1, 3], jewels.Select(jewel => jewel.RefiningLevel));
    }
}
