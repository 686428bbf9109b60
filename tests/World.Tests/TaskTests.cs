/*
 * Plays through daily tasks, reward boxes, timed presents and achievements by sending client
 * requests and reading the replies. The constructor puts the clock to noon and gives the player
 * the level that opens quests, and the tests count on both. Deeds, stars or level are then set
 * directly on the player, while the helpers at the end list, find, claim and open through the
 * client. Each helper asks again, so it shows the state at that moment, and the order of calls
 * within an assertion matters.
 */
using ClientCore;

namespace World.Tests;

/// <summary>What players are asked to do, as a client sees and claims it.</summary>
public sealed class TaskTests : PlayerTests
{
    private const int Purchase = 1015;
    private const int Breakfast = 1001;
    private const int FirstStage = 1_001_001;

    /// <summary>It is noon, and the player has just heard of tasks.</summary>
    public TaskTests()
    {
        // The difference may be negative: at 15:30 the clock goes back three and a half hours, so
        // the date stays the same.
        run.World.Clock.Ahead += run.World.Clock.Now.Date.AddHours(12) - run.World.Clock.Now.DateTime;
        me.State.Player.Level = run.World.Content.Get<Unlocks>("unlocks").Levels[SystemOnOffManager.ESystemOnOffType.SOFT_Quest];
    }

    [Fact]
    public void TasksOfADayPayOnceAndTheirPointsOpenBoxes()
    {
        Assert.Equal(Achievement.Result.R_NotFinished, Claim(Purchase));
        Assert.Equal((0, 0), (List(Achievement.MainType.MT_Daily).DailyPoint, Box(30).Status));
        me.Count(Deed.Purchases);
        me.Count(Deed.Stages, 3);
        Assert.Equal("Win 5 stages|3/5", Find(1011)!.Description);
        // Finished tasks stand in front, which is also what the loop in EveryDotGoesOut relies on.
        Assert.True(List(Achievement.MainType.MT_Daily).Achievements[0].Finished);
        Assert.Equal(Achievement.Result.R_Ok, Claim(Purchase));
        Assert.Equal(Achievement.Result.R_AlreadyGet, Claim(Purchase));
        // A claimed task leaves the list, yet claiming it again still gets an answer of its own.
        Assert.Null(Find(Purchase));
        Assert.Equal(10, List(Achievement.MainType.MT_Daily).DailyPoint);

        Assert.Equal(SysError.E_Cannot, Open(30));
        // The claim brought 10 points, too few for the box at 30. With 20 more its status goes
        // from 0 to 1, and opening it makes that 2.
        me.Grant(new NReward(AttributeType.AT_AchiDailyPoint, 20));
        Assert.Equal(1, Box(30).Status);
        var before = me.State.Player.Gems;
        // The tuple is evaluated from left to right, so the first opening succeeds and the second
        // is refused. The gems below prove that the box paid 10 once.
        Assert.Equal((SysError.E_Ok, SysError.E_Cannot), (Open(30), Open(30)));
        Assert.Equal((before + 10, 2), (me.State.Player.Gems, Box(30).Status));

        // What was done yesterday is over, claimed or not.
        run.World.Commands.Run("next-day");
        Assert.Equal((0, 0), (List(Achievement.MainType.MT_Daily).DailyPoint, Box(30).Status));
        Assert.Equal("Win 5 stages|0/5", Find(1011)!.Description);
        Assert.Equal(Achievement.Result.R_NotFinished, Claim(Purchase));
    }

    /// <summary>Also when the clock is put back behind midnight.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void AFullBoxThatNobodyOpenedComesByOneLetter(int daysAway)
    {
        me.Grant(new NReward(AttributeType.AT_AchiDailyPoint, 60));
        Assert.Equal(SysError.E_Ok, Open(30));
        // Box 30 has been opened already, so the letter must hold the rewards of box 60 and no
        // others. They are kept here, before the day ends.
        var full = Box(60).Rewards;
        // Taken as steps from noon, 13 hours lead to 01:00 of the next day, and the later ones go
        // back to 23:00 and forward to 01:00 twice. Crossing midnight again must neither bring the
        // points back nor send a second letter.
        foreach (var hours in (int[])[24 * daysAway + 13, -2, 2, -2, 2])
        {
            run.Time.Put(TimeSpan.FromHours(hours));
            Assert.Equal((0, 0), (List(Achievement.MainType.MT_Daily).DailyPoint, Box(60).Status));
            var letter = Assert.Single(me.State.Mails, static mail => mail.Head == "Daily Quests");
            Assert.Equal(full.Select(static reward => reward.ToJson()), letter.Rewards.Select(static reward => reward.ToJson()));
        }
    }

    /// <summary>No box is out of reach for those who do all that they can.</summary>
    [Fact]
    public void TheTasksOfTheFirstLevelAreEnoughForAllBoxes()
    {
        var day = List(Achievement.MainType.MT_Daily);
        var points = day.Achievements.SelectMany(static task => task.Rewards).OfType<NReward>().Where(static reward => reward.Type == AttributeType.AT_AchiDailyPoint);
        // Adds up the day points of the tasks listed at the level where quests open. The sum has
        // to reach the dearest box, and anything above it is fine.
        Assert.InRange(points.Sum(static reward => reward.Value), day.DailyRewards.Max(static box => box.Point), int.MaxValue);
    }

    [Fact]
    public void PresentsWaitForTheirHours()
    {
        // At noon the first present is not listed and cannot be claimed, the second can be taken,
        // and the third is listed with its hours but has to wait.
        Assert.Null(Find(Breakfast));
        Assert.Equal(Achievement.Result.R_NotFinished, Claim(Breakfast));
        Assert.Equal(Achievement.Result.R_NotFinished, Claim(Breakfast + 2));
        Assert.EndsWith("|17:00 - 23:00", Find(Breakfast + 2)!.Description, StringComparison.Ordinal);
        Assert.Equal(Achievement.Result.R_Ok, Claim(Breakfast + 1));
        // Noon plus five hours is 17:00, the very start of the third present's hours.
        run.World.Clock.Ahead += TimeSpan.FromHours(5);
        Assert.Equal(Achievement.Result.R_Ok, Claim(Breakfast + 2));
    }

    [Fact]
    public void AchievementsComeOneAfterTheOther()
    {
        me.State.Player.Level = 16;
        // The progress shown stops at the goal: level 16 reads as 10/10, not 16/10.
        Assert.Equal("Reach level 10|10/10", Find(1, Achievement.MainType.MT_Normal)!.Description);
        // The second achievement is refused until the first has been claimed. After that the same
        // level is enough for it, but not for the third, which needs 20.
        Assert.Equal(Achievement.Result.R_NotFinished, Claim(2));
        Assert.Equal((Achievement.Result.R_Ok, Achievement.Result.R_Ok, Achievement.Result.R_NotFinished), (Claim(1), Claim(2), Claim(3)));
        Assert.Equal("Reach level 20|16/20", Find(3, Achievement.MainType.MT_Normal)!.Description);
        Assert.Equal(Achievement.Result.R_LevelLimitation, Claim(181 + 60));

        Assert.Equal("Clear The Broken Gate", List(Achievement.MainType.MT_Main).Achievements.Single().Description);
        me.State.Stars[FirstStage] = 1;
        Assert.Equal(Achievement.Result.R_Ok, Claim(2001));
        Assert.Equal("Clear Pots and Clubs", List(Achievement.MainType.MT_Main).Achievements.Single().Description);
    }

    [Fact]
    public void HardStagesCountForThemselves()
    {
        var chapters = DungeonSet.Instance.Dungeons.Values.ToLookup(static stage => (stage.DungeonType, stage.GroupID), static stage => stage.ID);
        var (road, hard, next) = (chapters[(Dungeon.Type.T_Normal, 1)].ToList(), chapters[(Dungeon.Type.T_Hero, 1)].ToList(), chapters[(Dungeon.Type.T_Normal, 2)].First());
        // All of the first chapter but its first stage, the whole hard chapter and one stage of
        // the second chapter are cleared. If the first chapter had 10 stages, that would make 9 +
        // 1 = 10 normal ones, but 9 of 10 for the chapter itself.
        foreach (var stage in road.Skip(1).Concat(hard).Append(next))
            me.State.Stars[stage] = 1;
        Assert.Equal((road.Count, 99), Progress.Of(me, Achievement.Type.T_FinishDungeon, 99));
        Assert.Equal((hard.Count, 99), Progress.Of(me, Achievement.Type.T_FinishHeroDungeon, 99));
        Assert.Equal((road.Count - 1, road.Count), Progress.Of(me, Achievement.Type.T_FinishDungeonGroup, 1));
        Assert.Equal((hard.Count, hard.Count), Progress.Of(me, Achievement.Type.T_FinishHeroDungeonGroup, 1));
        Assert.Equal([0, 1], new[] { road[0], road[1] }.Select(stage => Progress.Of(me, Achievement.Type.T_FinishDungeonSpecial, stage).Done));
    }

    /// <summary>Whoever names a goal that nobody counts hears of it here.</summary>
    [Fact]
    public void AllGoalsAreCountedAndHaveNumbersOfTheirOwn()
    {
        var rules = run.World.Content.Get<TaskRules>("tasks");
        var goals = rules.Daily.Concat(rules.Achievements).Concat(rules.Adventure).ToList();
        // A claim names nothing but the number, so no two goals of the three lists may share one.
        Assert.Equal(goals.Count, goals.DistinctBy(static goal => goal.ID).Count());
        // Daily goals are counted from today's date, the others without a date. Goals with an
        // Until are left out.
        Assert.All(goals.Where(static goal => goal.Until == 0), goal => Assert.True(Progress.Of(me, goal.Type, goal.At, rules.Daily.Contains(goal) ? run.World.Clock.Now.Date : null).Needed > 0));
    }

    [Fact]
    public void EveryDotGoesOut()
    {
        const WhatCanDoType Tasks = WhatCanDoType.WCDT_AchiDailyReward | WhatCanDoType.WCDT_AchiNormalReward | WhatCanDoType.WCDT_AchiMainReward;
        me.State.Player.Level = 60;
        me.State.Stars[FirstStage] = 1;
        foreach (var deed in Enum.GetValues<Deed>())
            me.Count(deed, 100_000);
        // The constant and the class share a name. Between the angle brackets a type is expected,
        // so there it means the class.
        Assert.Equal(Tasks, me.Feature<Tasks>().CanDo);
        foreach (var list in Enum.GetValues<Achievement.MainType>())
        {
            // The list is fetched again after each claim, since the claimed task goes and a
            // successor may take its place. If it stayed, the next claim would not be R_Ok and the
            // test would fail instead of looping on.
            while (List(list).Achievements is [{ Finished: true } first, ..])
                Assert.Equal(Achievement.Result.R_Ok, Claim(first.ID));
        }

        // This has to follow the claims, as they bring the points that fill the boxes.
        Assert.All(List(Achievement.MainType.MT_Daily).DailyRewards, box => Assert.Equal(SysError.E_Ok, Open(box.Point)));
        Assert.Equal(WhatCanDoType.WCDT_Unknown, me.Feature<Tasks>().CanDo);
    }

    private S2C_GetAchievements List(Achievement.MainType list) => Ask<S2C_GetAchievements>(() => client.getAchievements((int)list));

    private Achievement? Find(int id, Achievement.MainType list = Achievement.MainType.MT_Daily) => List(list).Achievements.Find(task => task.ID == id);

    private Achievement.DailyActiveReward Box(int points) => List(Achievement.MainType.MT_Daily).DailyRewards.Find(box => box.Point == points)!;

    private Achievement.Result Claim(int id) => Ask<S2C_GetAchievementReward>(() => client.getAchievementReward(id)).Result;

    private SysError Open(int points) => Ask<S2C_GetAchiDailyReward>(() => client.getAchiDailyReward(points)).Result;
}
