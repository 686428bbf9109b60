using System.Numerics;
using ClientCore;
using Engine;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>The dungeons of the daily events and the challenge dungeons, each fought by heroes of its level whom it admits. What it tells helps to balance them.</summary>
public sealed class DailyEventFightTests(ITestOutputHelper output)
{
    private static readonly WorldContent content = TestWorld.Content;

    private static readonly int[] anybody = [100021, 100061, 100024];
    private static readonly int[] supporters = [100023, 100002, 100011];
    private static readonly int[] shields = [100021, 100024, 100003];
    private static readonly int[] attackers = [100061, 100025, 100022];

    /// <summary>Another way to fight for each event: who knows it wins where heroes by themselves don't, or keeps more.</summary>
    [Theory]
    [InlineData(5002003)]
    [InlineData(5002004)]
    [InlineData(5003001)]
    [InlineData(5003002)]
    [InlineData(5003003)]
    [InlineData(5003004)]
    [InlineData(5004001)]
    [InlineData(5004002)]
    [InlineData(5004003)]
    [InlineData(5004004)]
    [InlineData(5005002)]
    [InlineData(5005003)]
    [InlineData(5005004)]
    public void WhoKnowsWhatAnEventAsksForDoesBetter(int id)
    {
        var alone = Luck.Sum(luck => Fight(id, luck).Kept);
        var answered = Luck.Sum(luck => Fight(id, luck, HandOf(id)).Kept);
        Assert.True(answered > alone + 20, $"{answered} with the answer, {alone} without");
    }

    /// <summary>
    /// What lies in the barrels is worth more than what guards are paid. Who steers has the time for all of them, as his friends leave him
    /// the last guard.
    /// </summary>
    [Theory]
    [InlineData(5001001)]
    [InlineData(5001002)]
    [InlineData(5001003)]
    [InlineData(5001004)]
    public void BarrelsBringMoreThanGuards(int id)
    {
        var barrels = content.Get<DungeonScript>($"dungeons/{id}").Script.OfType<Dungeon.DASceneObj>().Single().Points;
        Assert.All(Luck, luck =>
        {
            var (alone, steered) = (Fight(id, luck), Fight(id, luck, () => Break(2), isSteered: true));
            Assert.Equal((true, true, barrels.Count), (alone.IsWon, steered.IsWon, steered.Broken));
            Assert.NotEqual(0, alone.Broken);
            Assert.True((steered.Broken - alone.Broken) * barrels.Values.First()!.Num > DungeonSet.Instance.getDungeon(id).Gold);
        });
    }

    /// <summary>However strong they are, and also when they are left alone only before the last guard.</summary>
    [Theory]
    [InlineData(5001001, 18, false, 4)]
    [InlineData(5001001, 60, false, 4)]
    [InlineData(5001001, 60, true, 4)]
    [InlineData(5001004, 80, false, 6)]
    [InlineData(5001004, 80, true, 6)]
    public void HeroesByThemselvesBreakHalfOfTheBarrels(int id, int level, bool isLate, int half)
    {
        var team = StageTeam.Grown(level, anybody);
        using var fight = new StageFight(id, team, errand: ErrandOf(id));
        if (isLate)
            fight.Begin(id, team, ErrandOf(id), isSteered: true);
        fight.ToItsEnd(() =>
        {
            if (!Global.isAutoFight && fight.Run.mDungeonTimePassed == 20)
                UIManager.Instance.getUI<UGUI_FightUI>("FightUI")!.realSwitchAutoFight();
        });
        Assert.Equal((true, half), (fight.Run.mCurDungeonResult, fight.Run.mDestroyWreckObjectCount));
    }

    [Fact]
    public void FriendsEndTheFightBeforeTheDoorsShut()
    {
        var (isWon, broken, _) = Fight(5001001, 0, static () => Break(30), isSteered: true);
        Assert.Equal((true, 1), (isWon, broken));
    }

    /// <summary>The last guard waits for whoever does nothing but hold the button.</summary>
    [Fact]
    public void WhoeverHoldsTheAttackButtonBreaksMostBarrels()
    {
        const int vault = 5001003;
        using var fight = new StageFight(vault, Team(vault), errand: ErrandOf(vault));
        fight.Begin(vault, Team(vault), ErrandOf(vault), isSteered: true);
        fight.Runtime.Single<Input>().Press(Key.J);
        fight.ToItsEnd();
        Assert.True(fight.Run.mCurDungeonResult);
        Assert.InRange(fight.Run.mDestroyWreckObjectCount, 11, 12);
    }

    /// <summary>The button that strikes guards strikes barrels too.</summary>
    [Fact]
    public void WhoStrikesBesideABarrelBreaksIt()
    {
        const int barrel = 3;
        using var fight = new StageFight(5001001, Team(5001001), errand: new CavernsErrand());
        Global.OpenAI = false;
        var (hero, wreck) = (fight.Team[0], fight.Run.mDungeonWreckObject[barrel]);
        hero.Object.Position = wreck.Position * 0.88f;
        hero.LookAtTarget(wreck.Position);
        for (var strikes = 0; strikes < 6 && fight.Run.mDestroyWreckObjectCount == 0; strikes++)
        {
            hero.onCommonAttack();
            fight.Runtime.Advance(0.8);
        }

        Assert.Equal([barrel], fight.Run.mDestroyedSceneObject);
    }

    /// <summary>The first steps, and what grown heroes find in the challenge dungeons.</summary>
    [Theory]
    [InlineData(5002001)]
    [InlineData(5002002)]
    [InlineData(5005001)]
    [InlineData(6001001)]
    [InlineData(6001002)]
    [InlineData(6001003)]
    [InlineData(6002001)]
    [InlineData(6002002)]
    [InlineData(6003001)]
    [InlineData(6003002)]
    public void OthersCanBeWon(int id) => Assert.Contains(Luck, luck => Fight(id, luck, AnsweringHand.Act).IsWon);

    private static int[] Luck => [0, 1, 2];

    private static Action HandOf(int dungeon) => (dungeon / 1000) switch { 5003 => KeepMoving, 5004 => HoldGate, _ => AnsweringHand.Act };

    /// <summary>Leads everybody around the middle, away from whoever is slow.</summary>
    private static void KeepMoving()
    {
        if (Steering.Current is not var (hero, ai))
            return;
        var here = hero.Object.Position with { Y = 0 };
        var angle = MathF.Atan2(here.X, here.Z) + 0.6f;
        ai.AIMove(new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * 11);
        ai.SetAIActionCD(0.4f);
        PlayerAIControlInterface.Instance.StartFollowMode(1);
    }

    /// <summary>Goes from one barrel to the next while the others fight, and to the guards in the end.</summary>
    /// <param name="pause">Seconds from one blow to the next.</param>
    private static void Break(int pause)
    {
        var run = DungeonManager.Instance;
        if (run.mDungeonTimePassed % pause > 0 || run.mainCharacter?.Get<ActorBase>() is not { mIsAlive: true } hero)
            return;
        var next = run.mDungeonWreckObject.Values.Select(static barrel => barrel.OrNone()?.Get<WreckObject>()).FirstOrDefault(static barrel => barrel is { mIsAlive: true, Object.IsActive: true })
            ?? run.mMonstersDict.Values.FirstOrDefault();
        if (next is null)
            return;
        hero.Object.Position = next.Object.Position * 0.88f;
        hero.LookAtTarget(next.Object.Position);
        hero.onCommonAttack();
    }

    /// <summary>Sends everybody at whoever is nearest to the gate.</summary>
    private static void HoldGate()
    {
        if (Steering.Current is not { } steering || DungeonDefenseType.Instance?.mSelfTowerDict.GetValueOrDefault(0) is not { } gate)
            return;
        var wounded = LiveUnits.Current.Where(static unit => unit is { IsPlayerSide: true, IsHero: true } && unit.Info.Life < unit.Info.MaxLife / 2)
            .Where(Steering.CanHeal).MinBy(static hero => hero.Info.Life);
        var nearest = DungeonManager.Instance.mMonstersDict.Values.Where(static enemy => enemy.mIsAlive)
            .OrderBy(enemy => Vector3.Distance(enemy.Object.Position, gate.Object.Position)).FirstOrDefault();
        if (wounded is not null)
            Steering.Heal(wounded);
        else if (nearest is not null)
            steering.Strike(nearest);
    }

    private static Errand ErrandOf(int dungeon) =>
        dungeon / 1_000_000 == 5 ? new CavernsErrand { Event = new ActivityDungeon.Info { ID = dungeon / 1000 % 10 } } : new ChallengeErrand();

    private static int[] HeroesOf(int dungeon) => (dungeon / 1000 % 10) switch { 3 => supporters, 4 => shields, 5 => attackers, _ => anybody };

    private static List<Card> Team(int dungeon)
    {
        using var tables = TestTables.All.Lend();
        var level = DungeonSet.Instance.getDungeon(dungeon).LevelLimitation;
        return StageTeam.Supported([.. HeroesOf(dungeon).Select(Grown)], level);

        Card Grown(int id)
        {
            var hero = HeroBook.Make(id, level);
            hero.Quality += content.Get<GrowthTable>("growth").Evolutions.Count(step => step.Level <= level - 2);
            HeroBook.Refresh(hero);
            return hero;
        }
    }

    /// <returns>Whether it was won, the barrels broken, and how much life the heroes, or the gate that they hold, have kept, in percent; none for a defeat.</returns>
    private (bool IsWon, int Broken, long Kept) Fight(int id, int luck, Action? hand = null, bool isSteered = false)
    {
        using var fight = new StageFight(id, Team(id), luck, ErrandOf(id));
        if (isSteered)
            fight.Begin(id, Team(id), ErrandOf(id), isSteered: true);
        fight.ToItsEnd(hand);
        var isWon = fight.Run.mCurDungeonResult;
        IEnumerable<ActorBase> watched = DungeonDefenseType.Instance is { } defence ? defence.mSelfTowerDict.Values.Take(1) : fight.Team;
        var lives = watched.Select(static unit => Math.Max(0, (long)unit.Info.Life) * 100 / unit.Info.MaxLife).ToList();
        output.WriteLine($"{id} {(hand is null ? "auto" : "hand")}: {(isWon ? "won" : "LOST")}, {fight.Seconds} s, broke {fight.Run.mDestroyWreckObjectCount}, life left {string.Join("% ", lives)}%");
        return (isWon, fight.Run.mDestroyWreckObjectCount, isWon ? lives.Sum() : 0);
    }
}
