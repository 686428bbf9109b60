/*
 * Fixes the bytes of a dungeon's details, of the outcome of a sweep and of its rewards, and the
 * wording of star conditions. Records are mostly given as a hex text beside the object, with
 * lengths and counts ahead of the texts and lists. Box and star rewards are read directly from
 * bytes, because the point there is how the same status byte is understood. Names such as that of
 * the boss come from the tables that WithTables provides.
 */
namespace ClientCore.Tests;

[WithTables]
public class DungeonTests
{
    /// <summary>
    /// The count of star conditions stands early, right after StarFlags, while those of monsters,
    /// items and extra rewards (2, 1, 1) come after the plain numbers. The name has a one-byte
    /// length and the description a two-byte one, 01 and 0200. RaidsItemType takes four bytes,
    /// unlike the one-byte types at the start.
    /// </summary>
    [Fact]
    public void ADungeonInDetail() => Golden.Record(
        """
        01000000 05 06 02 05000000 01
        02000000 03000000 04000000 01 05000000 06000000 07000000 08000000 08000000 09000000 0a000000
        02000000 01000000 01000000 01 0200
        05000000 1e000000
        29230000 2a230000
        05000000 0b000000
        00 64000000
        'n' 'de'
        """,
        new Dungeon.Detail
        {
            ID = 1,
            Type = Dungeon.Type.T_Purgatory,
            GameType = Dungeon.GameType.GT_Siege,
            Star = 2,
            StarFlags = 5,
            Vitality = 2,
            ChallengeNum = 3,
            MaxChallengeNum = 4,
            CanChallenge = true,
            Experience = 5,
            CardExperience = 6,
            Gold = 7,
            Honours = 8,
            RaidsItemType = Item.Type.T_Lottery,
            RaidsItemID = 9,
            RaidsItemNumOwned = 10,
            StarConditions = [new() { Type = Dungeon.StarConditionType.SCT_TimeLimitation, Value = 30 }],
            Monsters = [9001, 9002],
            Items = [new() { Type = Item.Type.T_Material, ID = 11 }],
            ExtraReward = [new NReward(AttributeType.AT_Gold, 100)],
            Name = "n",
            Description = "de",
        });

    [Fact]
    public void ASweepBringsASettlementOnlyWhenItTookPlace()
    {
        // Without R_Ok the record is a single byte. Nothing of a settlement may be written or
        // expected after it.
        Golden.Record("02", new DungeonRaids.Info { Result = DungeonRaids.Result.R_Not3Star });
        // Counts are mixed in with the plain numbers: the one for scene items stands between 12
        // and 13, and the last one, for Rewards, after 14. The lists themselves follow in the
        // order scene items, card experience, lottery, rewards.
        Golden.Record(
            """
            01
            01000000 02000000 03000000 04000000 05000000 06000000 07000000 08000000 09000000 0a000000 0000003f 0000803f
            00000000 01000000 01 0b000000 0c000000 01000000 0d000000 0e000000 01000000
            01000000 00000000 8d230000 01000000 00000000 00000000 00000000 00000000 00000000 00 00
            29230000 05000000 10000000 0100 3c00 0000003f 0000803e
            01 0f000000
            00 10000000
            """,
            new DungeonRaids.Info
            {
                Result = DungeonRaids.Result.R_Ok,
                Settlement = new()
                {
                    Experience = 1,
                    CardExperience = 2,
                    Gold = 3,
                    Honours = 4,
                    ChallengeCoin = 5,
                    CurSeasonPoint = 6,
                    CurSeasonPointChange = 7,
                    CurGroup = 8,
                    PointToNextGroup = 9,
                    PlayerLevelUpNum = 10,
                    PlayerBeginExpPercent = 0.5f,
                    PlayerEndExpPercent = 1,
                    GoldBySceneObj = 11,
                    GemsBySceneObj = 12,
                    CurHolloksExpulsionScore = 13,
                    CurHolloksExpulsionScoreChaged = 14,
                    ItemsBySceneObj =
                    [
                        new(Item.Type.T_MainWeapon, TestTables.Sword, 1, 1, 0, 0, 0, 0, 0, false) { Attributes = [] },
                    ],
                    CardExpInfo =
                    [
                        new()
                        {
                            // LevelUpNum and CurLevel are two-byte numbers, 0100 and 3c00, between
                            // four-byte fields. The percentage may fall from 0.5 to 0.25 because a
                            // level was gained on the way.
                            CardID = TestTables.Hero,
                            CardStar = 5,
                            CardQuality = 16,
                            LevelUpNum = 1,
                            CurLevel = 60,
                            BeginExpPercent = 0.5f,
                            EndExpPercent = 0.25f,
                        },
                    ],
                    RewardLottery = [new NReward(AttributeType.AT_Gems, 15)],
                    Rewards = [new NReward(AttributeType.AT_Gold, 16)],
                },
            });
    }

    /// <summary>
    /// Status 02 means taken for a box but not yet claimed for stars, so the two readers must not
    /// share one rule. The layouts differ too: a box has its status before a one-byte count, stars
    /// have a four-byte count before the status.
    /// </summary>
    [Fact]
    public void BoxesAndStarsTellDifferentlyThatTheyAreTaken()
    {
        Dungeon.BoxReward box = new();
        box.Sync(new Wire(Golden.Bytes("01000000 02 01 00 05000000")));
        Dungeon.StarReward stars = new();
        stars.Sync(new Wire(Golden.Bytes("0c000000 01000000 02 00 05000000")));

        Assert.Equal((true, false), (box.IsGot, stars.IsGot));
        Assert.Equal("12 - [5 Gold, ] - not claimed", $"{stars}");
    }

    /// <summary>
    /// Life values are hundredths of a percent with the fraction dropped: 8050 shows as 80 and -50
    /// as 0. For SCT_KillBoss the value is a card ID, and -1, which names no card, gives the
    /// general wording. Types without a wording give an empty text, not an error.
    /// </summary>
    [Theory]
    [InlineData(Dungeon.StarConditionType.SCT_TimeLimitation, 90, "Time limit 90 seconds")]
    [InlineData(Dungeon.StarConditionType.SCT_AllHeroLifePercent, 8050, "All heroes' HP > 80%")]
    [InlineData(Dungeon.StarConditionType.SCT_AllHeroLifePercent, -50, "All heroes' HP > 0%")]
    [InlineData(Dungeon.StarConditionType.SCT_TowerLife, 5000, "Your towers' HP at least 50%")]
    [InlineData(Dungeon.StarConditionType.SCT_KillBoss, TestTables.Hero, "Kill Anna")]
    [InlineData(Dungeon.StarConditionType.SCT_KillBoss, -1, "Kill the boss")]
    [InlineData(Dungeon.StarConditionType.SCT_ProtectInSecond, 5, "Protect NPC for 5 sec")]
    [InlineData(Dungeon.StarConditionType.SCT_Count, 5, "")]
    [InlineData(Dungeon.StarConditionType.SCT_Unknown, 5, "")]
    public void StarConditionsInWords(Dungeon.StarConditionType type, int value, string text)
    {
        Dungeon.StarCondition condition = new() { Type = type, Value = value };
        Assert.Equal(text, $"{condition}");
        // In a normal dungeon the finishing condition is empty whatever the star condition is.
        Assert.Equal("", condition.FinishDungeonCondition(Dungeon.GameType.GT_Normal));
    }
}
