/*
 * Fixes the byte layouts of the upgrade previews for heroes, equipment, jewels and special
 * equipment, and the labels of special equipment qualities. The hex constants and the properties
 * below them describe the same pieces twice, once as bytes and once as objects, so a change to one
 * needs the same change to its partner. The tests insert these pieces into larger records, which
 * makes the order of counts and lists stand out.
 */
namespace ClientCore.Tests;

/// <summary>The previews of growth, whose counts, lists and attributes stand in an order of their own each.</summary>
public class GrowthTests
{
    /// <summary>
    /// Matches NewChange: the four source values, then the four target values.
    /// </summary>
    private const string Change =
        "01000000 02000000 03000000 04000000 05000000 06000000 07000000 08000000";
    /// <summary>
    /// Matches NewOre. The 07 is the shop type; the zeros around it are fields that NewOre leaves
    /// unset.
    /// </summary>
    private const string Ore = "05000000 04000000 03000000 02000000 00 07 00 00 00 00 00000000";
    /// <summary>
    /// Matches Life: attribute type 0, then the value 7. Attack8 is type 1 with the value 8.
    /// </summary>
    private const string Life7 = "00000000 07000000";
    private const string Attack8 = "01000000 08000000";

    /// <summary>
    /// Builds a new object on each access, as the properties below do, so no two records share one.
    /// </summary>
    private static Card.AttrChangeInfo NewChange => new()
    {
        SrcLife = 1,
        SrcAttack = 2,
        SrcPhysicsDefense = 3,
        SrcMagicDefense = 4,
        DstLife = 5,
        DstAttack = 6,
        DstPhysicsDefense = 7,
        DstMagicDefense = 8,
    };

    private static MaterialInfo NewOre => new()
    {
        ItemType = Item.Type.T_Material,
        ItemID = 4,
        ItemNum = 3,
        ItemNumOwned = 2,
        LootShop = Shop.Type.T_SummitArena,
    };

    private static OrderedDictionary<MagicAttribute, int> Life => new() { [MagicAttribute.MA_Life] = 7 };
    private static OrderedDictionary<MagicAttribute, int> Attack => new() { [MagicAttribute.MA_Attack] = 8 };

    [Fact]
    public void Heroes()
    {
        // The change comes before the materials here and in the next record, but at the very end
        // of the refinery record.
        Golden.Record($"01 64000000 0a000000 00 01 02 {Change} {Ore} 0b000000 0c000000",
            new CardUpgrade.Info
            {
                CanUpgrade = true,
                Gold = 100,
                LevelLimitation = 10,
                ChangeInfo = NewChange,
                Materials = [NewOre],
                Skills = [11, 12],
            });
        Golden.Record($"01 64000000 01 01 01000000 {Change} {Ore} 03 01 0b000000 0c000000",
            new CardWaken.Info
            {
                CanWaken = true,
                Gold = 100,
                IsMax = true,
                ChangeInfo = NewChange,
                Materials = [NewOre],
                Skills = [new() { Star = 3, Enabled = true, SrcSkillID = 11, SkillID = 12 }],
            });
        // The key 13 of the refining preview is written as a float, 00005041, just like its value
        // 1.5.
        Golden.Record($"29230000 01 64000000 00 01 01 {Ore} 00005041 0000c03f {Change}",
            new CardRefinery.Info
            {
                CardID = TestTables.Hero,
                CanRefining = true,
                Gold = 100,
                Materials = [NewOre],
                RefiningPreviewInfo = new() { [13] = 1.5f },
                ChangeInfo = NewChange,
            });
        // The count of cards takes one byte and the length of the name four; both precede the
        // name, and each card is an ID with its flag.
        Golden.Record("01000000 02000000 03000000 04000000 02 02000000 'ab' 05000000 01 06000000 00",
            new CardRelation
            {
                Quality = 1,
                AttrType = MagicAttribute.MA_PhysicsDefense,
                AttrValue = 3,
                AttrMaxValue = 4,
                Name = "ab",
                Cards = new() { [5] = true, [6] = false },
            });
    }

    [Fact]
    public void Equipment()
    {
        Golden.Record(
            $"""
            00 01000000 02000000 03000000 01000000 01000000 01000000 00000000 {Life7} {Attack8}
            06000000 05000000 09000000
            """,
            new EquipSystem.RefiningInfo
            {
                ItemIndex = 1,
                CurExperience = 2,
                MaxExperience = 3,
                OldAttributes = Life,
                NewAttributes = Attack,
                Options = [new() { ItemType = Item.Type.T_Experience, ItemID = 5, Experience = 9 }],
            });
        // Both name lengths and both attribute counts come first. Then each name is followed by
        // its own attributes: 'a' with life, 'bc' with attack.
        Golden.Record($"01 0a 02 00 01000000 02000000 01 01 'a' {Life7} 'bc' {Attack8}",
            new HalidomSystem.MasterInfo
            {
                Type = HalidomSystem.MasterType.MT_Refining,
                Value = 10,
                HalidomNum = 2,
                OldName = "a",
                OldAttributes = Life,
                NewName = "bc",
                NewAttributes = Attack,
            });
        // SelfCost has two bytes. The count of ExtraInfo has four, unlike the three one-byte
        // counts before it, and each extra entry carries its own attribute count.
        Golden.Record(
            $"""
            01000000 00 02000000 03000000 0400 01 01 01 01000000 {Ore} {Life7} {Attack8}
            05000000 06000000 01000000 {Life7}
            """,
            new HalidomSystem.RefiningInfo
            {
                ItemIndex = 1,
                Gold = 2,
                Gems = 3,
                SelfCost = 4,
                Materials = [NewOre],
                CurAttributes = Life,
                NextAttributes = Attack,
                ExtraInfo = [new() { Level = 5, SkillID = 6, Attributes = Life }],
            });
    }

    [Fact]
    public void Jewels()
    {
        // After the type come the counts 02 01 01 for level limits, jewels and attributes.
        // OpenLevel and the limits are signed two-byte numbers, so -1 is ffff there but ffffffff
        // for SkillID.
        Golden.Record($"02 02 01 01 03 1400 ffffffff 0100 ffff 01 00 01 00 00 {Life7}",
            new JewelSystem.SlotGroup
            {
                Type = JewelSystem.SlotType.ST_Advanced,
                SpecialNum = 3,
                OpenLevel = 20,
                SkillID = -1,
                CardLevelLimitations = [1, -1],
                Jewels = [new() { SlotIndex = 1, CanEquip = true }],
                Attributes = Life,
            });
        // The skill keys are single bytes, each followed by a four-byte ID, whereas the jewel is a
        // plain four-byte number.
        Golden.Record("01000000 02 01 01 29230000 02 2a230000 03000000",
            new JewelSystem.SkillInfo { ID = 1, Skills = new() { [1] = 9001, [2] = 9002 }, Jewels = [3] });
    }

    [Fact]
    public void SpecialEquipment()
    {
        // The counts do not follow the order of the lists. The 02 for NewSkills is the fourth of
        // five counts, yet those skills are written last, and the material stands between the old
        // and the new values.
        Golden.Record(
            $"""
            01 01 00 01000000 02000000 03000000 04000000 01 01 01 02 01
            {Life7} 0b000000 00 05000000 {Attack8} 0c000000 0d000000
            """,
            new SpecialEquipmentSystem.UpgradeInfo
            {
                Valid = true,
                Obtained = true,
                ItemID = 1,
                CardID = 2,
                Star = 3,
                Quality = 4,
                OldAttributes = Life,
                OldSkills = [11],
                Materials = [new NReward(AttributeType.AT_Gold, 5)],
                NewAttributes = Attack,
                NewSkills = [12, 13],
            });
        // A failed result still has its full length, with 20 zero bytes after the ff.
        Golden.Record("ff 00*16 00*4", new SpecialEquipmentSystem.UpgradeResult { Result = SysError.E_Unknown });
    }

    /// <summary>
    /// The scale is shorter than that of heroes: green starts at 1, purple at 5, orange at 7 and
    /// red at 10, so 9 gives orange +2, where a hero of quality 9 is still blue. The first quality
    /// of a colour has no suffix, and red uses another shade than it does for heroes.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "<color=#FFFFFF>axe</color>")]
    [InlineData(2, 1, "<color=#02c530>axe+1</color>")]
    [InlineData(5, 3, "<color=#c236e0>axe</color>")]
    [InlineData(9, 4, "<color=#ec6f00>axe+2</color>")]
    [InlineData(10, 5, "<color=#f42633>axe</color>")]
    public void QualitiesOfSpecialEquipment(int quality, int frame, string label)
    {
        Assert.Equal(frame, SpecialEquipmentSystem.GetSEQualityBorderNamePrefix(quality));
        Assert.Equal(label, SpecialEquipmentSystem.GetQualityNameLabel("axe", quality));
    }
}
