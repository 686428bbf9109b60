/*
 * Covers the collection screens and the small text tables beside them. The first tests fix the
 * byte layout of hall of fame and handbook records, whose counts precede their lists, and the
 * order in which collections are sorted. The others load tab-separated text through loadConfig or
 * LoadConfig and query the result, including keys that the table lacks.
 */
namespace ClientCore.Tests;

[WithTables]
public class CollectionTests
{
    /// <summary>
    /// Level -1 is a signed byte, ff, and NextLevelToActiveSkill takes two bytes. A reward is one
    /// byte of type and four of amount, while an attribute uses four bytes for each.
    /// </summary>
    [Fact]
    public void AHeroesLevelOfFame() => Golden.Record(
        """
        01000000 02000000 03 01 01 ff 00 01 00 02 00 01 01 0500
        00 06000000   00000000 07000000   08000000 09000000   01 0a000000   0b000000 01 0c000000
        """,
        new HallOfFame.CardLevelInfo
        {
            CardID = 1,
            Gold = 2,
            LevelLimitation = 3,
            CanUpgrade = true,
            CurLevel = -1,
            NextLevelToActiveSkill = 5,
            Materials = [new NReward(AttributeType.AT_Gold, 6)],
            CurMagicAttributes = new() { [(MagicAttribute)0] = 7 },
            CurSkills = [8, 9],
            NextRewards = [new NReward(AttributeType.AT_Gems, 10)],
            AllSkills = [new() { mSkillID = 11, mActived = true, mActiveLevel = 12 }],
        });

    /// <summary>
    /// Cards and CardsActived share one list: each card ID is followed by its flag, so 4 is
    /// followed by 01 and 5 by 00.
    /// </summary>
    [Fact]
    public void ACollectionOfHeroes() => Golden.Record(
        "01000000 ff 02000000 0000003f 01 03000000 00 00 01 02 01 04000000 01 05000000 00 00000000 06000000",
        new HallOfFame.Handbook
        {
            ID = 1,
            Type = HallOfFame.HandbookType.HBT_Unknown,
            Stage = 2,
            Score = 0.5f,
            ActiveType = HallOfFame.HandbookActiveType.HBAT_HallOfFameLevel,
            ActiveParam = 3,
            CanActive = true,
            Cards = [4, 5],
            CardsActived = new() { [4] = true, [5] = false },
            MagicAttributes = new() { [(MagicAttribute)0] = 6 },
        });

    [Fact]
    public void CollectionsThatCanBeActivatedComeFirst()
    {
        List<HallOfFame.Handbook> books =
        [
            new() { ID = 1, Actived = true },
            new() { ID = 2, Score = 2 },
            new() { ID = 3, Score = 1 },
            new() { ID = 4, Score = 9, CanActive = true },
        ];
        // CanActive beats any score, so 4 leads; then the lower score goes first, 3 before 2, and
        // the activated collection 1 comes last.
        books.Sort(HallOfFame.Handbook.sortByActive);
        Assert.Equal([4, 3, 2, 1], books.Select(book => book.ID));
    }

    [Fact]
    public void TheHandbookCountsBothListsFirst()
    {
        Handbook book = new()
        {
            Cards = [new() { Owned = true, CardID = TestTables.Hero, ItemID = 1, ItemNum = 30, ItemNumOwned = 2, Skills = [3] }],
            Items = [new() { ItemType = Item.Type.T_MainWeapon, ItemID = TestTables.Sword }],
        };
        Golden.Record(
            """
            01000000 01000000
            01 29230000 01000000 1e000000 02000000 00*16 01 03000000   00000000 8d230000
            """,
            book);
        Assert.Equal(("Anna 2/30", "sword"), ($"{book.Cards[0]}", $"{book.Items[0]}"));
    }

    /// <summary>
    /// The start level counts and the target does not: from 2 to 4 gives 20 + 30 = 50. The second
    /// load leaves the rows of levels 2 and 3 in place, and levels without a row restore 0.
    /// </summary>
    [Fact]
    public void RisingSeveralLevelsAddsUpTheStamina()
    {
        TeamUpgradeSet set = new();
        set.loadConfig("level\tstamina\n1\t10\n2\t20\n3\t30\n");
        set.loadConfig("level\tstamina\n1\t99\n");
        Assert.Equal(50, set.calcLevelUpFinalVality(2, 4));
        Assert.Equal((0, 0), (set.getRestoreVitalityByLevel(0), set.getRestoreVitalityByLevel(4)));
    }

    [Fact]
    public void RulesBreakTheirLines()
    {
        ActivityRuleSet set = new();
        // The table holds a backslash and an n, as the C# literal escapes the backslash; loading
        // turns the pair into a real line break.
        set.loadConfig("id\trule\n5\ta\\nb\n");
        Assert.Equal("a\nb", set.GetActivityRule(5).RuleContent);
        Assert.Equal(-1, set.GetActivityRule(6).ActivityID);
    }

    [Fact]
    public void RandomNamesFitTheirField()
    {
        // The seed makes the 1000 draws repeatable. "Bo" alone has two letters, one short of the
        // lower limit.
        RandomNameMgr names = new(new Random(1));
        names.LoadConfig("\"Bo\"\r\n", 0);
        Assert.All(Enumerable.Range(0, 1000).Select(_ => names.RandomName()), name => Assert.InRange(name.Length, 3, 16));
    }
}
