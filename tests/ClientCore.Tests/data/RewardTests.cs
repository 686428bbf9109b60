/*
 * Checks rewards in their forms: bytes, the text and JSON notation, and the wording shown to
 * players. A reward starts with its kind, which decides whether an item with type, id and numbers
 * follows or just an amount. Mails carry the same rewards as JSON.
 */
namespace ClientCore.Tests;

[WithTables]
public class RewardTests
{
    /// <summary>
    /// Holds two rewards in a row, to show that reading the first stops exactly where the second
    /// begins.
    /// </summary>
    private sealed class Pair : IRecord
    {
        public List<Reward> Rewards = [];

        /// <summary>
        /// The number of rewards is fixed at 2 and is not part of the bytes; Reward.build creates
        /// the fitting class for each.
        /// </summary>
        public void Sync(Wire w) => w.List(Rewards, 2, Reward.build);
    }

    /// <summary>
    /// Kind 08 is an item with four numbers. Kind c8 (200) has no name in the enum here, yet it is
    /// read as a plain amount, 500.
    /// </summary>
    [Fact]
    public void ItemsAndAmountsFollowEachOther() => Golden.Record(
        "08 04000000 e9030000 05000000 0c000000   c8 f4010000",
        new Pair
        {
            Rewards =
            [
                new IReward { ItemType = Item.Type.T_Halidom, ItemID = 1001, ItemNum = 5, ItemNumOwned = 12 },
                new NReward((AttributeType)200, 500),
            ],
        });

    /// <summary>
    /// Equal kind, type and id are added up: 1 + 3 = 4 and 5 + 6 = 11. Types 8 and 9 share the id
    /// 2001004 but stay apart, and the order is that of first appearance.
    /// </summary>
    [Fact]
    public void ChestsAndTheirKeysAreSummedApart()
    {
        var sum = Reward.Sum(Reward.ParseList("8,8,2001004,1;0,5;8,9,2001004,2;8,8,2001004,3;0,6"));
        Assert.Equal([[8, 8, 2001004, 4], [0, 11], [8, 9, 2001004, 2]], sum.Select(static reward => reward.ToJson()));
    }

    /// <summary>
    /// The four lengths come before the texts; 23000000 is 35, the length of the JSON. An amount
    /// becomes [kind, amount] and an item [kind, type, id, number]. ValidTime 90000 is 905f0100.
    /// </summary>
    [Fact]
    public void AMailsRewardsAreJson() => Golden.Record(
        """
        01000000 e107 06 1e 17 3b 00 905f0100 02000000 01000000 02000000 23000000
        'u1' 'h' 'hi' '{"Rewards":[[0,1000],[8,5,3001,2]]}'
        """,
        new Mail
        {
            Flag = 1,
            CreateTimeYear = 2017,
            CreateTimeMonth = 6,
            CreateTimeDay = 30,
            CreateTimeHour = 23,
            CreateTimeMinute = 59,
            ValidTime = 90000,
            UUID = "u1",
            Head = "h",
            Body = "hi",
            Rewards =
            [
                new NReward(AttributeType.AT_Gold, 1000),
                new IReward(AttributeType.AT_Item, Item.Type.T_Material, 3001, 2),
            ],
        });

    /// <summary>
    /// Cards and special equipment give no text at all, while an unknown kind still shows its
    /// number.
    /// </summary>
    [Theory]
    [InlineData(AttributeType.AT_Gold, "500 Gold")]
    [InlineData(AttributeType.AT_GuildHonours, "500 Workshop EXP")]
    [InlineData(AttributeType.AT_Card, "")]
    [InlineData(AttributeType.AT_SpecialEquipment, "")]
    [InlineData((AttributeType)200, "500")]
    public void AmountsNameTheirKind(AttributeType kind, string text) =>
        Assert.Equal(text, new NReward(kind, 500).ToString());
}
