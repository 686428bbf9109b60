/*
 * Plays stages through the client and checks what the world books for them. A test prepares
 * me.State, gets a battle from Start, reports it through Win or finishDungeon, and compares the
 * settlement with the player's state afterwards. A stage opens through the stars of the one before
 * it, so tests that want a later stage write to State.Stars first. Stamina is checked at the start
 * but taken only when the victory is reported. Start asserts success, so the test of refusals
 * sends startDungeon itself.
 */
using ClientCore;

namespace World.Tests;

/// <summary>The way of every evening: in, to the map, through a battle and back.</summary>
public sealed class RoadTests : PlayerTests
{
    private const int FirstStage = 1001001;

    /// <summary>
    /// Asks the world anew whenever it is read, so it costs a round trip and follows changes to the
    /// team.
    /// </summary>
    private List<int> Team => [.. Ask<S2C_GetMainTeam>(client.getMainTeam).Infos.Take(3).Select(static slot => slot.CardIndex)];

    [Fact]
    public void AVictoryIsBookedOnceHoweverOftenItIsReported()
    {
        var battle = Start();
        Assert.Equal((2, 1, 3), (battle.MapID, battle.GroupID, battle.Team.Count));
        // Heroes enter with full life, and 10,000 is the neutral starting value that both damage
        // factors must have.
        Assert.All(battle.Team, card => Assert.Equal((card.Life, 10_000, 10_000), (card.CurLife, card.DamageAmplifyEx, card.DamageResistEx)));
        Assert.All(battle.Team.Concat(battle.Monsters.Values).SelectMany(card => card.Skills), id => Assert.Contains(id, battle.Skills.Keys));
        // Assert.All passes on an empty sequence, so without this line the next one would prove
        // nothing for a battle that has no monsters.
        Assert.NotEmpty(battle.Actions.OfType<Dungeon.DAMonster>().SelectMany(group => group.Monsters));
        Assert.All(battle.Actions.OfType<Dungeon.DAMonster>().SelectMany(group => group.Monsters), monster => Assert.NotNull(monster.Card));

        // Read after the start and before the first report: the six points of stamina are still
        // there at this moment.
        var gold = me.State.Player.Gold;
        var vitality = me.State.Player.Vitality;
        List<string> told = [];
        client.OnNotifyModified += (kind, _, _) => told.Add($"{kind}");
        List<Dungeon.Settlement> results = [];
        client.OnFinishDungeon += (ok, win, uuid, settlement) =>
        {
            Assert.Equal((true, true, battle.UUID), (ok, win, uuid));
            told.Add("result");
            results.Add(settlement!);
        };
        // The same battle is reported three times without waiting, with the first and third star
        // only.
        for (var i = 0; i < 3; i++)
            client.finishDungeon(true, 0b101, [], battle.UUID, null);
        run.Until(() => results.Count == 3);

        // Counts the first result and everything told after it. Three entries mean that changes
        // were told before the first result, and that the repeats brought a result but no further
        // change.
        Assert.Equal(3, told.SkipWhile(entry => entry != "result").Count());
        // Of the 1480 gold only 480 stands in the settlement. Three bookings would give 4440 and
        // take 18 stamina instead of 6.
        Assert.Equal(gold + 480 + 1000, me.State.Player.Gold);
        Assert.Equal(vitality - 6, me.State.Player.Vitality);
        // The repeats get the same settlement as the first report, with one experience entry for
        // each of the three heroes.
        Assert.All(results, result => Assert.Equal((480, 36, 31, 3), (result.Gold, result.Experience, result.CardExperience, result.CardExpInfo.Count)));
        Assert.Contains(results[0].Rewards, reward => reward is IReward { ItemID: 4001001 });
    }

    [Fact]
    public void StarsOpenTheRoadAndItsBoxes()
    {
        for (var stage = 0; stage < 2; stage++)
        {
            Win(Start(FirstStage + stage));
            var box = Open();
            // One victory gives three stars, too few for box 4, and two give six, which open it. A
            // refused box comes without rewards.
            Assert.Equal(stage == 1 ? (SysError.E_Ok, 3) : (SysError.E_NoEnoughStar, 0), (box.Result, box.Rewards.Count));
            var stages = Ask<S2C_GetDungeons>(() => client.getDungeonsByGroupID(1)).Dungeons;
            // One more stage can be challenged than is passed: 1 and 2 after the first round, 2
            // and 3 after the second.
            Assert.Equal((stage + 1, stage + 2), (stages.Count(static known => known.IsPassed), stages.Count(static known => known.CanChallenge)));
        }
        Assert.Equal(SysError.E_Already, Open().Result);

        S2C_GetDungeonStarReward Open() => Ask<S2C_GetDungeonStarReward>(() => client.getDungeonStarReward(Dungeon.Type.T_Normal, 1, 4));
    }

    /// <summary>In the first evenings, whoever wins a stage need not wait long for the next one: a few sweeps at most. Later, the benchmark "calendar" tells.</summary>
    [Fact]
    public void EveryVictoryLeadsOn()
    {
        // Item 30010 is the ticket that a sweep asks for. These ten have to last for the whole
        // road.
        me.AddItem(Item.Type.T_Material, 30010, 10);
        (me.State.Player.Level, me.State.Player.MaxExperience) = (1, run.World.Levels.PlayerExperience(1));
        var last = FirstStage;
        var road = DungeonSet.Instance.Dungeons.Values.Where(static stage => stage is { DungeonType: Dungeon.Type.T_Normal, LevelLimitation: <= 13 });
        // Sorted by level and then by ID, so that a stage comes after those which open it and the
        // level needed never falls.
        foreach (var stage in road.OrderBy(static stage => (stage.LevelLimitation, stage.ID)))
        {
            me.State.Player.Vitality = 100;
            // Sweeps the last stage won until the level suffices, three times at most. Their
            // results aren't checked: if they weren't enough, Start fails below because the stage
            // is refused.
            for (var sweeps = 0; sweeps < 3 && me.State.Player.Level < stage.LevelLimitation; sweeps++)
                Ask<S2C_RaidsDungeon>(() => client.raidsDungeon(last));
            // The assignment runs before Start is called. Win reports three stars, which the
            // sweeps of the next round need.
            Win(Start(last = stage.ID));
        }
    }

    /// <summary>
    /// A stage whose forerunner has no stars and a stage that doesn't exist get the same answer.
    /// Rows without team members use the main team.
    /// </summary>
    [Theory]
    [InlineData(FirstStage + 1, Dungeon.StartResult.SR_NotOpen)]
    [InlineData(42, Dungeon.StartResult.SR_NotOpen)]
    [InlineData(FirstStage, Dungeon.StartResult.SR_NoEnoughVitality)]
    [InlineData(FirstStage, Dungeon.StartResult.SR_MemberError, 99)]
    [InlineData(FirstStage, Dungeon.StartResult.SR_MemberError, 1, 2, 3, 4, 5, 6, 7)]
    public void ABattleThatCannotStartSaysWhy(int stage, Dungeon.StartResult reason, params int[] team)
    {
        // With more heroes at hand, the row of seven is refused for its size and not because the
        // player has too few.
        foreach (var hero in HeroBook.Heroes.Take(10))
            me.AddCard(hero.ID);
        if (reason == Dungeon.StartResult.SR_NoEnoughVitality)
            me.Change(AttributeType.AT_Vitality, -1000);
        Assert.Equal(reason, Ask<S2C_StartDungeon>(() => client.startDungeon(stage, team.Length > 0 ? [.. team] : Team, "")).Result);
    }

    [Fact]
    public void WhoeverBeginsSeveralBattlesWinsThoseThatHeHasStaminaFor()
    {
        // Each start sees all 17 points, so three battles can begin. The two victories paid for
        // take 6 each, which leaves 5, too few for the third: its settlement still comes, but
        // without gold.
        me.State.Player.Vitality = 17;
        (me.State.Stars[1001001], me.State.Stars[1001002]) = (7, 7);
        BattleData[] begun = [Start(1001001), Start(1001002), Start(1001003)];
        Assert.Equal([true, true, false], begun.Select(battle => Win(battle).Gold > 0));
        Assert.Equal(5, me.State.Player.Vitality);
    }

    /// <summary>The stage's page promises all of it, and the bar on the page of the result ends where the player then is.</summary>
    [Fact]
    public void ExperienceForAFirstVictoryIsPartOfItsResult()
    {
        const int stage = 1002001;
        // A single star is enough to open the next stage.
        me.State.Stars[DungeonSet.Instance.getDungeon(stage).PreDungeonID] = 1;
        me.State.Player.Level = 14;
        me.State.Player.MaxExperience = run.World.Levels.PlayerExperience(14);
        // Leaves the player one point short after the stage's ordinary experience. If that is 100,
        // 101 are missing, so only the extra for a first victory can bring level 15.
        me.State.Player.Experience = me.State.Player.MaxExperience - DungeonSet.Instance.getDungeon(stage).Experience - 1;
        var missing = me.State.Player.MaxExperience - me.State.Player.Experience;
        // One point below the next level: the first point of the battle lifts the hero, and
        // CardExperience - 1 remains.
        var hero = me.Team[0];
        (hero.Level, hero.Experience) = (14, hero.MaxExperience - 1);
        // Asked before the battle, while the victory is still the first.
        var promised = Ask<S2C_GetDungeonInfo>(() => client.getDungeonInfo(stage)).Detail.ExtraReward;
        var won = Win(Start(stage));
        Assert.Equal(won.Experience, Reward.AmountOf(AttributeType.AT_Experience, promised));
        Assert.Equal((15, won.CardExperience - 1, 1), (hero.Level, hero.Experience, won.CardExpInfo[0].LevelUpNum));
        // What was missing plus what now stands on the new level must be the whole gain, so
        // nothing is lost at the rise.
        Assert.Equal(missing + me.State.Player.Experience, won.Experience);
        Assert.Equal((15, 1), (me.State.Player.Level, won.PlayerLevelUpNum));
        Assert.Equal((float)me.State.Player.Experience / me.State.Player.MaxExperience, won.PlayerEndExpPercent);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHeroJoinsAfterABattleUnlessTheyAreThere(bool isThere)
    {
        const int stage = 1002007;
        const int newcomer = 100063;
        me.State.Stars[DungeonSet.Instance.getDungeon(stage).PreDungeonID] = 1;
        me.State.Player.Level = 14;
        // A hero who is there already turns the reward from a card into fragments, never both.
        if (isThere)
            me.AddCard(newcomer);
        var rewards = Win(Start(stage)).Rewards;
        Assert.Equal(
            (!isThere, isThere),
            (rewards.Exists(static reward => reward.Type == AttributeType.AT_Card), rewards.Exists(static reward => reward is IReward { ItemType: Item.Type.T_Fragment })));
    }

    [Fact]
    public void ASweepNeedsThreeStarsAndATicket()
    {
        // Neither stars nor ticket are there yet, so this also fixes the order of the checks:
        // stars come first.
        Assert.Equal(DungeonRaids.Result.R_Not3Star, Sweep());
        me.State.Stars[FirstStage] = 0b111;
        Assert.Equal(DungeonRaids.Result.R_NoItem, Sweep());
        me.AddItem(Item.Type.T_Material, 30010, 1);
        Assert.Equal(DungeonRaids.Result.R_Ok, Sweep());

        DungeonRaids.Result Sweep() => Ask<S2C_RaidsDungeon>(() => client.raidsDungeon(FirstStage)).Info.Result;
    }

    [Fact]
    public void AttemptsAreSoldOnlyOnceADay()
    {
        var stage = DungeonSet.Instance.Dungeons.Values.First(static dungeon => dungeon.ChallengeNum > 0);
        // The attempts are used up again before each request, so the second refusal comes from the
        // daily limit on sales and not from attempts left over. The lambda runs while Assert.Equal
        // reads the sequence, hence before the gems are compared.
        Assert.Equal([Dungeon.RefreshResult.RR_Ok, Dungeon.RefreshResult.RR_NoEnoughNum], Enumerable.Range(0, 2).Select(_ =>
        {
            me.CountToday($"attempts {stage.ID}", stage.ChallengeNum);
            return Ask<S2C_RefreshDungeon>(() => client.refreshDungeon(stage.ID)).Result;
        }));
        // One sale took 50 of the 500 gems, and the refused one took nothing.
        Assert.Equal(450, me.State.Player.Gems);
    }

    [Fact]
    public void TheShardsOfASwordLeadToIt() => Assert.Contains(
        Ask<S2C_AtlasLoot>(() => client.atlasLoot((int)Item.Type.T_MainWeapon, 1001001)).Loot.LootDungeons, static dungeon => dungeon.DungeonID == FirstStage);

    /// <summary>
    /// Begins a battle with the main team and fails the test unless the stage opens with its three
    /// star conditions and a time limit.
    /// </summary>
    private BattleData Start(int stage = FirstStage)
    {
        var begun = Ask<S2C_StartDungeon>(() => client.startDungeon(stage, Team, ""));
        Assert.Equal((Dungeon.StartResult.SR_Ok, stage, 3), (begun.Result, begun.DungeonID, begun.Conditions.Count));
        Assert.True(begun.TimeLimitation > 0);
        return begun.BattleData!;
    }

    /// <summary>
    /// Reports all three stars. The settlement is taken as present, which holds also for a victory
    /// that the player lacks the stamina for.
    /// </summary>
    private Dungeon.Settlement Win(BattleData battle) => Ask<S2C_FinishDungeon>(() => client.finishDungeon(true, 0b111, [], battle.UUID, null)).Settlement!;
}
