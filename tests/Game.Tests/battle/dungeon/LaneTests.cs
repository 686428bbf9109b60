/*
 * Plays battles over one lane or two through a DungeonStage and checks what their rules make of
 * towers, footmen, fallen heroes, stars and runes. Apart from the growth of a LaneCamp, which
 * needs no battle, each test calls Begin, which starts the battle and waits for the fight. The
 * test then changes the world directly, by Break, Kill or a new position, and advances the runtime
 * before it looks at what follows. Rules and LiveUnits describe the running battle, so they are
 * read after Begin.
 */
using System.Numerics;
using ClientCore;
using Engine;
using World;
using static ClientCore.Dungeon;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

/// <summary>Battles over one lane or two, on the maps of the game.</summary>
public sealed class LaneTests : IDisposable
{
    /// <summary>
    /// Scripts name units by these IDs, and Begin enters the same IDs as keys of Monsters; an ID
    /// that a new script uses belongs in both places.
    /// </summary>
    private const int Base = 200115;
    private const int Tower = 200117;
    private const int Foe = 100068;
    private const int OneLane = 1003002;
    private const int TwoLanes = 1003003;

    private readonly DungeonStage stage = new(isOnGameMaps: true);

    /// <summary>
    /// Read anew at each use, since the manager holds the rules of the current battle. The cast
    /// fails in a dungeon with rules of another type.
    /// </summary>
    private static DungeonTowerType Rules => (DungeonTowerType)DungeonManager.Instance.Rules;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The keys in open can be attacked from the start, and way lists the towers to break in order.
    /// With "3 4" and 3, 1 the outer tower 3 falls, which opens 1, which opens the base, while 4
    /// and 2 still stand on the other lane.
    /// </summary>
    [Theory]
    [InlineData(OneLane, false, "1", 1)]
    [InlineData(OneLane, true, "1", 1)]
    [InlineData(TwoLanes, false, "3 4", 3, 1)]
    [InlineData(TwoLanes, true, "3 4", 4, 2)]
    public void TheWayToTheBaseLeadsPastTheTowersOfOneLane(int dungeon, bool isEnemys, string open, params int[] way)
    {
        Begin(dungeon);
        var towers = isEnemys ? Rules.mEnemyTowerDict : Rules.mSelfTowerDict;
        Assert.Equal(open, string.Join(' ', towers.Where(static tower => tower.Value.mCanAttach).Select(static tower => tower.Key)));
        // Key 0 is the base, so it comes last on every way.
        foreach (var tower in way.Append(0))
        {
            Assert.True(towers[tower].mCanAttach, $"{tower} is still guarded");
            Assert.False(Global.isDungeonOver);
            Break(towers[tower]);
            // The next tower is checked only after this pause, so it has to open up within 4.2
            // seconds.
            stage.Runtime.Advance(4.2);
        }

        Assert.Equal(isEnemys, stage.UntilResult().Win);
        Assert.Equal(isEnemys ? null : "Your base has fallen.", stage.Run.Defeat);
        // The star looks at the player's own towers: it stays while only enemy towers break and is
        // lost when his own do.
        Assert.Equal(isEnemys, Rules.IsMet(new StarCondition { Type = StarConditionType.SCT_NoTowerDestroy }));
    }

    [Fact]
    public void NobodyLosesByWaiting()
    {
        Begin(OneLane);
        // From 1, five seconds would be enough to run out a clock that ended the battle; it must
        // stay open and still be winnable.
        stage.Run.mCurDungeonTime = 1;
        stage.Runtime.Advance(5);
        Assert.False(Global.isDungeonOver);
        Break(Rules.mEnemyTowerDict[1]);
        Break(Rules.mEnemyTowerDict[0]);
        Assert.True(stage.UntilResult().Win);
    }

    [Fact]
    public void ABaseIsSeenThroughWhileAHeroIsBehindIt()
    {
        Begin(OneLane);
        var seen = Rules.mSelfTowerDict[0].Object;
        // The places are relative to the base: beside it, behind it, in front of it. The last one
        // also shows that the base becomes opaque again after it was half transparent.
        Assert.Equal(1, Stand(7, 0));
        Assert.Equal(0.5f, Stand(0, 3.4f));
        Assert.Equal(1, Stand(0, -3.4f));

        float Stand(float x, float z)
        {
            stage.Heroes[0].Object.Position = seen.Position + new Vector3(x, 0, z);
            stage.Runtime.Advance(1);
            return seen.Get<Renderer>()!.Look.Color.A;
        }
    }

    [Fact]
    public void FootmenSetOutOnEveryLaneAgainAndAgain()
    {
        Begin(TwoLanes, new DAFootman { Monsters = Units(Footman, Footman) }, new DAFootman { IsEnemy = true, Monsters = Units(Footman) });
        // Ten seconds would be long enough for the first footmen, who come within 5.5 seconds of
        // running time; the pause must not count towards them.
        using (Battle.Current!.Pause(Battle.Current!))
            stage.Runtime.Advance(10);
        Assert.Empty(Footmen());
        stage.Runtime.Advance(5.5);
        // The player's script sends two footmen and the enemy's one, on each of the two lanes:
        // groups 0 and 1 hold two each, 2 and 3 one each, six in all.
        Assert.Equal(["0 True x2", "1 False x2", "2 False x1", "3 True x1"], Footmen().GroupBy(static unit => (unit.dungeonGroup, unit.isOnLeftRoad))
            .OrderBy(static road => road.Key).Select(static road => $"{road.Key.dungeonGroup} {road.Key.isOnLeftRoad} x{road.Count()}"));

        // Every hit takes one life, however hard it is.
        var enemy = Footmen().First(static unit => unit.mType == ActorType.AT_Enemy);
        var life = enemy.Info.Life;
        enemy.onHit(stage.Heroes[0], -1, false, 100_000, false, false, 0, false);
        Assert.Equal(life - 1, enemy.Info.Life);

        foreach (var unit in Footmen())
            unit.KillSmallMonsterWhenFinish();
        // Counted from the start of the fight without the pause, nobody new has come after 5.5 +
        // 34 = 39.5 seconds, but the whole second wave of six is there after 46.5.
        stage.Runtime.Advance(34);
        Assert.Empty(Footmen());
        stage.Runtime.Advance(7);
        Assert.Equal(6, Footmen().Count());

        static IEnumerable<ActorBase> Footmen() => LiveUnits.Current.Where(static unit => unit is { mIsMobaMode: true, IsBuilding: false, mIsAlive: true });
    }

    [Fact]
    public void WhoFallsComesBackAndThePlayerGoesOnWithHim()
    {
        Begin(OneLane);
        var hero = stage.Heroes[0];
        Kill(hero);
        Assert.Null(stage.Run.mainCharacter);
        // The screen is told of a wait of ten seconds. So after nine only the friend is there, and
        // after 11.5 the hero is back.
        Assert.Contains(stage.Shown, static told => told.StartsWith("setActorRelife", StringComparison.Ordinal) && told.EndsWith("10)", StringComparison.Ordinal));
        stage.Runtime.Advance(9);
        Assert.Single(stage.Heroes);
        stage.Runtime.Advance(2.5);
        // The fallen hero left the list, so the friend moved to the front and the one who returns
        // stands behind him.
        var back = stage.Heroes[1];
        Assert.Equal((hero.mCardID, ActorType.AT_Self, back.Info.MaxLife), (back.mCardID, back.mType, back.Info.Life));
        // Without an AI of his own, he is again the one whom the player steers.
        Assert.Null(back.Get<AIOnCharacter>());

        // All of them may lie there at once, and the battle goes on.
        foreach (var fallen in stage.Heroes)
            Kill(fallen);
        Assert.False(Global.isDungeonOver);
        stage.Runtime.Advance(12);
        // EnemyKillCount counts the player's fallen heroes: one at first, then both together,
        // which makes three.
        Assert.Equal((2, 3), (stage.Heroes.Count, Rules.EnemyKillCount));
    }

    [Fact]
    public void HeroesWhoFallCountForStarsAndMakeTheOthersStronger()
    {
        Begin(OneLane, new DAEnemyHero { Monsters = Units(Foe) });
        stage.Runtime.Advance(2);
        var (hero, plain) = (stage.Heroes[0], stage.Heroes[0].Info.RealDamage);
        Assert.Equal((false, false, false), Stars());
        Kill(Enemy(), hero);
        Assert.Equal((false, false, true), Stars());
        // The growth is a share of RealDamage and not of the damage already raised: with 100, the
        // steps are 104 and 108.
        Assert.Equal(plain + plain * 4 / 100, hero.Info.Damage);
        Assert.Contains("setAttackNum(4)", stage.Shown);
        stage.Runtime.Advance(12);
        Kill(Enemy(), hero);
        stage.Runtime.Advance(12);
        Kill(Enemy());
        Assert.Equal((true, true, true), Stars());
        Assert.Equal((3, plain + plain * 8 / 100), (Rules.SelfKillCount, hero.Info.Damage));

        // Single throws unless exactly one enemy is alive, so the later calls also prove that
        // twelve seconds brought the fallen one back.
        static ActorBase Enemy() => DungeonManager.Instance.mMonstersDict.Values.Single(static unit => unit.mIsAlive);
        (bool, bool, bool) Stars() => (IsMet(StarConditionType.SCT_DoubleKill), IsMet(StarConditionType.SCT_TripleKill), IsMet(StarConditionType.SCT_Aced));
        bool IsMet(StarConditionType type) => stage.Run.isConditionFinished(new StarCondition { Type = type });
    }

    [Fact]
    public void ABossComesToTheLanesBehindAnEffectOfHisOwn()
    {
        Begin(OneLane, new DAEnemyHero { Monsters = Units(Boss, Foe) });
        stage.Until(static () => Effects().Any());
        // The effects come in the order of the script: the boss lights only effectBoss, the other
        // hero only effectNormal.
        Assert.Equal([(true, false), (false, true)], Effects());

        static IEnumerable<(bool OfBoss, bool OfOthers)> Effects() => Battle.Root!.Children.Where(static effect => effect.Name.StartsWith("EnemyCreate", StringComparison.Ordinal))
            .Select(static effect => effect.Get<ActorCreate>()!).Select(static effect => (effect.effectBoss!.IsActive, effect.effectNormal!.IsActive));
    }

    [Fact]
    public void WhoeverHasWipedThemOutOnceKeepsTheStar()
    {
        Begin(OneLane, new DAEnemyHero { Monsters = Units(Foe, Foe) });
        stage.Runtime.Advance(2);
        foreach (var enemy in Enemies())
            Kill(enemy);
        Assert.True(stage.Run.isConditionFinished(new StarCondition { Type = StarConditionType.SCT_Aced }));
        stage.Runtime.Advance(12);
        Assert.Equal(2, Enemies().Length);
        // Now one of the two still lives, so the star can't come from the present state; it must
        // have been kept from the moment when both lay there.
        Kill(Enemies()[0]);
        Assert.True(stage.Run.isConditionFinished(new StarCondition { Type = StarConditionType.SCT_Aced }));

        // An array is taken, so that the loop which kills them doesn't walk the live dictionary.
        static ActorBase[] Enemies() => [.. DungeonManager.Instance.mMonstersDict.Values.Where(static unit => unit.mIsAlive)];
    }

    /// <summary>
    /// A level takes 30 points, and 25 is the highest: 749 / 30 gives 24, while 9000 stays at 25.
    /// Growth is in percent: 4 a level up to level 10, then 8 up to level 20, so 600 points give 40
    /// + 80 = 120, hence damage 220 and life 2200. The last level alone lifts it from 200 to 300.
    /// </summary>
    [Theory]
    [InlineData(29, 0, 0)]
    [InlineData(30, 1, 4)]
    [InlineData(300, 10, 40)]
    [InlineData(600, 20, 120)]
    [InlineData(749, 24, 200)]
    [InlineData(750, 25, 300)]
    [InlineData(9000, 25, 300)]
    public void ASideGrowsByWhatItHasEarned(int experience, int level, int growth)
    {
        var camp = new LaneCamp([]);
        var hero = new ActorInfo { RealDamage = 100, Damage = 100, RealMaxLife = 1000 };
        camp.Add(hero);
        foreach (var _ in Enumerable.Range(0, experience))
            camp.Gain(1);
        // Adding the same hero again must not apply the growth twice. Restore then fills his life
        // up to the grown maximum.
        camp.Add(hero);
        camp.Restore(hero);
        Assert.Equal((level, growth, 100 + growth, 1000 + 10 * growth), (camp.Level, camp.Growth, hero.Damage, hero.Life));
    }

    [Fact]
    public void RunesComeInTurnsAndThePlayerChoosesTheirMoment()
    {
        Begin(OneLane);
        var (hero, friend) = (stage.Heroes[0], stage.Heroes[1]);
        // Without his AI the friend neither walks to runes nor uses one by himself.
        friend.Get<AIOnCharacter>()!.Destroy();
        Assert.Empty(Rules.GetActiveRunes());
        UntilSecond(31);
        Assert.All(Kinds(), static kind => Assert.Contains(kind, new[] { RuneType.RT_Attack, RuneType.RT_Defence }));
        Take(hero, RuneType.RT_Attack);
        Assert.Equal((RuneType.RT_Attack, null), (hero.mHaveRuneType, hero.Get<damageIncreaseState>()));
        Rules.UseRune(hero);
        Assert.Equal((RuneType.RT_None, 1.3f), (hero.mHaveRuneType, hero.Get<damageIncreaseState>()!.increasePer));

        // Whoever forgets it doesn't lose it, and whoever thinks for himself doesn't wait.
        Take(hero, RuneType.RT_Speed);
        UntilSecond(60);
        Assert.Equal(RuneType.RT_Speed, hero.mHaveRuneType);
        Assert.All(Kinds(), static kind => Assert.Contains(kind, new[] { RuneType.RT_Recover, RuneType.RT_Speed, RuneType.RT_StateImmune }));
        // The rune taken soon after second 31 is still held at 60 and has been used by itself at
        // 65. Its effect shows as a slowdownState.
        UntilSecond(65);
        Assert.Equal((RuneType.RT_None, true), (hero.mHaveRuneType, hero.Get<slowdownState>() is not null));
        AIFactory.Instance.AddAIScript(friend.Object, "AIHeroBattle", friend);
        Take(friend, RuneType.RT_Defence);
        Assert.True(friend.mIsAllStateImmune);

        // The later it is, the more they do.
        UntilSecond(180);
        Take(hero, RuneType.RT_Attack);
        Rules.UseRune(hero);
        Assert.Equal(1.35f, hero.Get<damageIncreaseState>()!.increasePer);

        Take(hero, RuneType.RT_Rebirth);
        // This rune needs no UseRune: the deadly hit itself spends it, fills his life and isn't
        // counted as a fall. The second one finds no rune and kills him.
        Kill(hero);
        Assert.Equal((true, hero.Info.MaxLife, 0), (hero.mIsAlive, hero.Info.Life, Rules.EnemyKillCount));
        Assert.Equal("ShowRebirthIcon(False)", stage.Shown.FindLast(static told => told.StartsWith("ShowRebirthIcon", StringComparison.Ordinal)));
        Kill(hero);
        Assert.False(hero.mIsAlive);

        static IEnumerable<RuneType> Kinds() => Rules.GetActiveRunes().Select(static rune => rune.Get<RuneTrigger>()!.mRuneType);

        // Lays a rune of the given kind at the unit's feet and gives the trigger a moment. No
        // active child is left once the rune has been taken.
        void Take(ActorBase unit, RuneType kind)
        {
            var rune = RuneTrigger.Put(Battle.Root!)!;
            rune.Position = unit.Object.Position;
            RuneTrigger.Show(rune, kind);
            stage.Runtime.Advance(0.1);
            Assert.DoesNotContain(rune.Children, static one => one.IsActive);
        }
    }

    /// <summary>
    /// Compares for equality, so the seconds of successive calls must rise; one that has passed
    /// doesn't come again.
    /// </summary>
    private void UntilSecond(int second) => stage.Until(() => Rules.mGameTime == second);

    /// <summary>
    /// A hit takes one life however hard it is, so a tower with three lives needs three hits. The
    /// count is fixed before the first.
    /// </summary>
    private static void Break(ActorBase tower)
    {
        for (var life = tower.Info.Life; life > 0; life--)
            tower.onHit(null, -1, false, 1, false, false, 0, false, true);
    }

    /// <summary>
    /// The script is appended to the bases and towers of both sides, which every battle needs. The
    /// team has two heroes, of whom the player steers the first.
    /// </summary>
    private void Begin(int dungeon, params ClientCore.Dungeon.Action[] script)
    {
        stage.Start(new BattleData
        {
            UUID = "lanes", MapID = dungeon == OneLane ? 8 : 9, Team = [HeroBook.Make(Hero, 1), HeroBook.Make(OtherHero, 1)],
            Actions =
            [
                new DABase { Towers = Units(Base) }, new DATower { Towers = Units(Tower) },
                new DABase { IsEnemy = true, Towers = Units(Base) }, new DATower { IsEnemy = true, Towers = Units(Tower) }, .. script,
            ],
            Monsters = new(new[] { Footman, Foe, Boss, Base, Tower }.Select(static id => KeyValuePair.Create(id, HeroBook.Make(id, 1)))),
        }, dungeon);
        stage.UntilFight();
    }
}
