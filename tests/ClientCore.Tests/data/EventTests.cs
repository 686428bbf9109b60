/*
 * Covers the timed events, training, mines, activities and achievements. Most tests pair a hex
 * text with the object it describes, where dictionaries with the same keys are merged into one
 * list and lengths come before the texts. Two theories check rules instead of layouts: the extra
 * capacity a mine gets from battle points, and the one activity whose reward flag is dropped.
 * WithTables provides the hero and item data that the mine record relies on.
 */
namespace ClientCore.Tests;

[WithTables]
public class EventTests
{
    /// <summary>
    /// The lengths stand in another order than the texts: 03 for the icon comes first, then 04 for
    /// the name and 0100 for the description, yet the icon text is last.
    /// </summary>
    [Fact]
    public void ATechnologyTellsItsIconLast() => Golden.Record(
        "01000000 02000000 03000000 04000000 05000000 08 06000000 03 04 0100 'name' 'd' 'ico'",
        new VesmarSearch.Technology
        {
            ID = 1,
            Level = 2,
            PrevID = 3,
            NextID = 4,
            TechnologyPoint = 5,
            Type = VesmarSearch.TechnologyType.TT_CampType_0_Resist,
            Value = 6,
            Name = "name",
            Description = "d",
            Icon = "ico",
        });

    /// <summary>
    /// Values has no count in front of it; its three numbers sit directly between the flags and
    /// CurValue, so the layout depends on there being three.
    /// </summary>
    [Fact]
    public void ATaskOfTheSearch() => Golden.Record(
        "01000000 02 00 01 03000000 04000000 05000000 06000000 01000000 0200 00 07000000 'de'",
        new VesmarSearch.Task
        {
            ID = 1,
            Type = VesmarSearch.TaskType.TT_PassSpecifyDungeonWith3Star,
            CanFinish = true,
            Values = [3, 4, 5],
            CurValue = 6,
            Rewards = [new NReward(AttributeType.AT_Gold, 7)],
            Description = "de",
        });

    /// <summary>
    /// The damage of 1L &lt;&lt; 32 does not fit into 32 bits and so proves that the field has
    /// eight bytes; LastBossDamage has eight as well, while the scores have four. The boss times
    /// are two-byte numbers, 1230 being ce04. A date takes eight bytes, beginning with the year as
    /// e107. The counts 01 02 01 belong to the recommended cards, the dungeons and the finished
    /// dungeons.
    /// </summary>
    [Fact]
    public void TheExpulsionOfTheBoss() => Golden.Record(
        """
        01 00 01000000 ce04 1405 e107 03 05 00 00 00 00 e107 03 06 00 00 00 00 02 03 04000000 05000000
        0000000001000000 06000000 0700000000000000 08000000 01 02 01
        29230000 0000003f 0a000000 01 0b000000 00 0c000000
        """,
        new HolloksExpulsion.Info
        {
            Valid = true,
            BossCardID = 1,
            BossBeginTime = 1230,
            BossEndTime = 1300,
            BeginTime = new() { Year = 2017, Month = 3, Day = 5 },
            EndTime = new() { Year = 2017, Month = 3, Day = 6 },
            CurChallengeNum = 2,
            MaxChallengeNum = 3,
            AwardDungeonLeftTime = 4,
            AwardDungeonID = 5,
            SelfDamageNumber = 1L << 32,
            SelfCreditNumber = 6,
            LastBossDamage = 7,
            LastBossScore = 8,
            RecommendCards = new() { [TestTables.Hero] = 0.5f },
            Dungeons = new() { [10] = true, [11] = false },
            FinishedDungeons = [12],
        });

    /// <summary>
    /// Three pairs of dictionaries are merged. A lock is written as type, value and locked flag,
    /// and an attribute as its type, current 10 and maximum 20. For the costs, each option gives
    /// the count for one and the count for ten, then the rewards. The option itself is not written,
    /// so its position decides: 01 00 belongs to O_Normal and 00 01 to O_Medium. Empty lists must
    /// therefore remain as entries.
    /// </summary>
    [Fact]
    public void TrainingCostsForEachGrade() => Golden.Record(
        """
        01000000 01 00 01 01 01 02
        05000000 e9030000 01   02 0a000000 14000000
        01 00 00 05000000   00 01 01 06000000
        """,
        new TrainingSystem.TrainingGroup
        {
            ID = 1,
            Locked = true,
            Actived = true,
            Locks = new() { [TrainingSystem.LockType.LT_Dungeon] = 1001 },
            LocksLocked = new() { [TrainingSystem.LockType.LT_Dungeon] = true },
            CurrentAttributes = new() { [(MagicAttribute)2] = 10 },
            MaxAttributes = new() { [(MagicAttribute)2] = 20 },
            CostForOne = new()
            {
                [TrainingSystem.Option.O_Normal] = [new NReward(AttributeType.AT_Gold, 5)],
                [TrainingSystem.Option.O_Medium] = [],
            },
            CostForTen = new()
            {
                [TrainingSystem.Option.O_Normal] = [],
                [TrainingSystem.Option.O_Medium] = [new NReward(AttributeType.AT_Gems, 6)],
            },
        });

    /// <summary>
    /// The card ends with 00005841, which is 13.5: the aptitude is not set in the MetaData but
    /// comes from the hero table. ID is a single byte here, and a fragment is only an item type and
    /// ID.
    /// </summary>
    [Fact]
    public void AMineTellsItsHeroesBeforeItsFragments() => Golden.Record(
        """
        01 02000000 03000000 04000000 05000000 06000000 07000000 08000000 02 01 01 01 'm'
        09000000 29230000 03 06 1e000000 0a000000 00005841   00000000 8d230000
        """,
        new MineSystem.MineInfo
        {
            ID = 1,
            Quality = 2,
            Capacity = 3,
            ExtraCapacity = 4,
            BattlePoint = 5,
            Time = 6,
            UsedTime = 7,
            EndTime = 8,
            Status = MineSystem.MineStatus.MS_Finished,
            Name = "m",
            Cards = [new(new Card.MetaData { Index = 9, ID = TestTables.Hero, Star = 3, Quality = 6, Level = 30, BattlePoint = 10 })],
            Fragments = [ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_MainWeapon, TestTables.Sword)],
        });

    [Theory]
    [InlineData(500, 0, 1000)]
    [InlineData(1000, 5, 3000)]
    [InlineData(2999, 5, 3000)]
    [InlineData(9000, 10, -1)]
    public void StrongHeroesFindMoreInAMine(int battlePoint, int capacity, int next)
    {
        // The rows are out of order and 1000 occurs twice, with the later capacity 5 winning. A
        // threshold counts as soon as it is reached, so 1000 gives 5 and 2999 still does. Below
        // the first threshold the capacity is 0, and above the last the next one is -1.
        MineSystem.BattlePointToExtraCapacity set = new();
        set.loadConfig("power\tcapacity\n3000\t10\n1000\t4\n1000\t5\n");
        Assert.Equal((capacity, next), (set.getExtraCapacity(battlePoint, out var nextPoint), nextPoint));
    }

    [Theory]
    [InlineData(46, true)]
    [InlineData(47, false)]
    public void OneEventNeverAnnouncesItsRewards(int id, bool announced)
    {
        // ID 47 must lose the flag on both routes, when read from bytes and when copied by the
        // constructor, while its neighbour 46 keeps it on both.
        Activity read = new();
        read.Sync(new Wire(Golden.Write(new Activity { ID = id, HasReward = true, Name = "a" })));
        Assert.Equal((announced, announced),
            (read.HasReward, new Activity(new Activity { ID = id, HasReward = true }).HasReward));
    }

    [Fact]
    public void AnEventAndAnAchievement()
    {
        Golden.Record("01 01 05000000 00*16 06000000 07000000 02000000 01 'ev'",
            new Activity
            {
                CurStatus = Activity.Status.S_Open,
                HasReward = true,
                ID = 5,
                PassedTime = 6,
                LeftTime = 7,
                IsAllRewardsObtained = true,
                Name = "ev",
            });
        // The three text lengths, 1, 2 and 3, directly follow the ID as four-byte integers, and
        // the reward comes after the texts.
        Golden.Record("01000000 01000000 02000000 03000000 0c000000 04000000 05000000 00 01 01 'n' 'de' 'ico' 00 06000000",
            new Achievement
            {
                ID = 1,
                AchiType = Achievement.Type.T_Level,
                AchiValue = 4,
                Level = 5,
                Finished = true,
                Name = "n",
                Description = "de",
                Icon = "ico",
                Rewards = [new NReward(AttributeType.AT_Gold, 6)],
            });
    }
}
