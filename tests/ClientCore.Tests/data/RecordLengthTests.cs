namespace ClientCore.Tests;

public class RecordLengthTests
{
    public static TheoryData<int, IRecord> Lengths => new()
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
    };

    /// <summary>Lengths with all texts and lists empty.</summary>
    [Theory]
    [MemberData(nameof(Lengths))]
    public void EmptyRecordsHaveTheirLength(int length, IRecord record) =>
        Assert.Equal(length, Golden.Write(record).Length);
}
