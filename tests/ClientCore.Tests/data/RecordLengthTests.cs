/*
 * Checks how many bytes a record takes when its texts and lists are empty. The table in Records
 * pairs lengths with new records, Lengths hands it to the theory, and the test writes the record
 * and compares the length. A field added to or removed from a record's Sync has to change its
 * number here.
 */
namespace ClientCore.Tests;

[WithTables]
public class RecordLengthTests
{
    /// <summary>
    /// xUnit reads this property to find the test cases, so it can't rely on WithTables and borrows
    /// the tables itself.
    /// </summary>
    public static TheoryData<int, IRecord> Lengths
    {
        get
        {
            // Asked for before any test begins.
            using var loan = TestTables.All.Lend();
            // The records are created while the loan is still held; it is given back only after
            // this expression has been evaluated.
            return Records;
        }
    }

    /// <summary>
    /// The numbers can be checked by hand: a player is 32 numbers of four bytes and four single
    /// bytes, 132 in all, and an item is 9 * 4 + 2 = 38. Shop.Info counts five bytes for its
    /// refresh price even though none is set. Only SingleRecord takes its length from its own
    /// getSize, so that row checks that method against Sync.
    /// </summary>
    private static TheoryData<int, IRecord> Records => new()
    {
        { 134, new Card() },
        { 22, new Card.MetaData() },
        { 24, new Card.ExperienceInfo() },
        { 13, new Card.SpiritAttrInfo() },
        { 38, new Item() },
        { 38, new Item.ModifiedInfo() },
        { 19, new Item.AtlasLoot() },
        { 26, new MaterialInfo() },
        { 90, new Skill() },
        { 68, new Dungeon.Detail() },
        { 8, new Dungeon.StarCondition() },
        { 8, new Dungeon.Loot() },
        { 8, new Dungeon.EscapePoint() },
        { 6, new LootDungeon() },
        { 13, new SceneObjReward() },
        { 8, new TimeInfo() },
        { 13, new Team() },
        { 9, new Player.MainTeamSlotInfo() },
        { 1, new Player.ExtraHeadIconInfo() },
        { 132, new Player() },
        { 10, new CardWaken.SkillInfo() },
        { 25, new CardCombine.Info() },
        { 21, new CardDraw.Info() },
        { 22, new EquipSystem.EnchantInfo() },
        { 12, new EquipSystem.RefiningOption() },
        { 6, new EquipSystem.UpgradeStarInfo.SkillInfo() },
        { 14, new EquipSystem.MasterInfo() },
        { 11, new JewelSystem.SlotGroup() },
        { 16, new JewelSystem.EnchantInfo() },
        { 12, new JewelSystem.UpgradeStarInfo() },
        { 22, new HalidomSystem.RefiningInfo() },
        { 24, new SpecialEquipmentSystem.UpgradeInfo() },
        { 21, new SpecialEquipmentSystem.UpgradeResult() },
        { 19, new Shop.Info() },
        { 25, new ResShop.Info() },
        { 8, new ChallengeDungeon.BonusCard() },
        { 16, new BattleRecord() },
        { BattleRecord.SingleRecord.getSize(), new BattleRecord.SingleRecord() },
        { 28, new Arena.Info() },
        { 20, new GuildBattle.GuildBattleTeamMember() },
        { 13, new MineSystem.MineSlotInfo() },
        { 24, new PillageSystem.ProtectInfo() },
        { 16, new StatueSystem.StatueInfo() },
        { 9, new SystemOnOffManager.SDungeonOpenInfo() },
    };

    /// <summary>Lengths with all texts and lists empty.</summary>
    [Theory]
    [MemberData(nameof(Lengths))]
    public void EmptyRecordsHaveTheirLength(int length, IRecord record) =>
        Assert.Equal(length, Golden.Write(record).Length);
}
