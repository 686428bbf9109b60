/*
 * Fights whole stages with teams of different strength and checks stars, outcome, the words after
 * a defeat and the ground that can be walked on. A test picks its heroes from Team or StageTeam,
 * begins a StageFight and mostly runs it with ToItsEnd, where a hand such as AnsweringHand.Act may
 * play along. Luck skips that many random numbers before the battle, so the same stage and team
 * can be fought in several ways. The bounds rest on the game's content, so a change of balance can
 * move them.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using ClientCore;
using Engine;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>Stages of all chapters, fought by the heroes that a player has by then. What it tells helps to balance stages.</summary>
public sealed class StageTests(ITestOutputHelper output)
{
    /// <summary>Chance decides too; for a closer look, raise it.</summary>
    private const int Fights = 3;
    private const int AllStars = 3;
    private const int LevelOfChapterTwo = 7;
    /// <summary>
    /// Stages with a smaller number are fought by two heroes: 1001004 by two, 1001005 by three.
    /// </summary>
    private const int FirstStageOfThree = 1001005;
    /// <summary>
    /// Added to a hero's Quality from LevelOfChapterTwo on.
    /// </summary>
    private const int Evolutions = 3;

    /// <summary>Whom a player has before the end of the first chapter brings the next one.</summary>
    private static readonly int[] newcomers = [100021, 100061, 100008];

    /// <summary>What the three gain by each other.</summary>
    private static readonly Strength firstWatch = new() { Shares = { [MagicAttribute.MA_Life] = 600 } };

    /// <param name="level">The heroes' level: that of a player who has fought every stage before this one once or, later, the one that the stage asks for.</param>
    /// <param name="least">The least stars that all fights together bring.</param>
    /// <param name="most">The most of them.</param>
    [Theory]
    [InlineData(1001001, 1, 7, 9)]
    [InlineData(1001002, 1, 6, 6)]
    [InlineData(1001003, 2, 7, 9)]
    [InlineData(1001004, 2, 7, 9)]
    [InlineData(1001005, 3, 3, 7)]
    [InlineData(1001006, 3, 4, 7)]
    [InlineData(1001007, 4, 4, 6)]
    [InlineData(1001009, 5, 5, 7)]
    [InlineData(1001010, 5, 5, 7)]
    [InlineData(1001011, 6, 4, 7)]
    public void HeroesWinByThemselvesButNotEveryStar(int stage, int level, int least, int most)
    {
        // The array keeps the results, as both assertions read them and a lazy query would fight
        // everything twice.
        var stars = Enumerable.Range(0, Fights).Select(luck => Fight(stage, level, luck)).ToArray();
        Assert.DoesNotContain(0, stars);
        // Three fights bring 9 stars at most, so bounds of 7 and 9 let two stars be missed in all.
        Assert.InRange(stars.Sum(), least, most);
    }

    /// <summary>Twice, newcomers see what training is good for: untrained heroes by themselves win little more than the victory, if that, and with trained ones it is enough to hold the attack key.</summary>
    [Theory]
    [InlineData(1001008, 4)]
    [InlineData(1001012, 6)]
    public void WhoeverHasTrainedHisFirstHeroesWinsTheCloseFights(int stage, int level)
    {
        // At most 4 stars in three fights: three bare victories and a single star more. Defeats
        // are allowed, too.
        Assert.InRange(Enumerable.Range(0, Fights).Sum(luck => Fight(stage, Team(level, newcomers), luck)), 0, Fights + 1);
        // Unlike the fights above, this one is steered, with the keys in use from the first second
        // to the last.
        using var trained = FightWithKeys(stage, StageTeam.Grown(level, newcomers), 0, StageFight.LongestBattle);
        Assert.True(trained.Run.mCurDungeonResult);
    }

    [Theory]
    [InlineData(1001002, 1)]
    [InlineData(1001005, 3)]
    [InlineData(1001007, 4)]
    [InlineData(1001008, 4)]
    [InlineData(1001009, 5)]
    [InlineData(1001010, 5)]
    [InlineData(1001011, 6)]
    [InlineData(1001012, 6)]
    public void WhoAnswersTheEnemiesGetsTheStars(int stage, int level)
    {
        var stars = Enumerable.Range(0, Fights).Select(luck => Fight(stage, level, luck, AnsweringHand.Act)).ToArray();
        // Of 9 possible stars, two may be missed, so 7 are enough.
        Assert.InRange(stars.Sum(), AllStars * Fights - 2, AllStars * Fights);
    }

    [Theory]
    [InlineData(1001001, 1)]
    [InlineData(1001002, 1)]
    [InlineData(1001003, 2)]
    [InlineData(1001004, 2)]
    public void WhoeverFindsTheKeysLateWinsTheFirstStages(int stage, int level)
    {
        // The steered hero does nothing for the first 30 s, and there are only two heroes to hold
        // out that long.
        using var fight = FightWithKeys(stage, [.. Team(level).Take(2)], 30, StageFight.LongestBattle);
        Assert.True(fight.Run.mCurDungeonResult);
        Assert.All(fight.Team, static hero => Assert.True(hero.mIsAlive));
    }

    /// <summary>The next enemies would see his friends, but not him.</summary>
    [Theory]
    [InlineData(1001005, 3, 10)]
    [InlineData(1001012, 6, 0)]
    public void NobodyFightsOnForSomebodyWhoStandsStill(int stage, int level, int end)
    {
        using var fight = FightWithKeys(stage, Team(level), 0, end);
        // There is no victory although all heroes live, so it isn't their death that ends the hope
        // of one. An end of 0 means that no key is pressed at all, one of 10 that he stops after
        // ten seconds.
        Assert.False(fight.Run.mCurDungeonResult);
        Assert.All(fight.Team, static hero => Assert.True(hero.mIsAlive));
    }

    /// <summary>The stages of the first two chapters from the first boss on, and one of each later one: what they ask is answered by hand.</summary>
    [Theory]
    [InlineData(1001005, 1)]
    [InlineData(1001006, 1)]
    [InlineData(1001007)]
    [InlineData(1001008)]
    [InlineData(1001009)]
    [InlineData(1001010, 1)]
    [InlineData(1001011, 1)]
    [InlineData(1001012)]
    [InlineData(1002001)]
    [InlineData(1002002)]
    [InlineData(1002003)]
    [InlineData(1002004)]
    [InlineData(1002005, 1)]
    [InlineData(1002006, 2)]
    [InlineData(1002007)]
    [InlineData(1002009)]
    [InlineData(1002010, 1)]
    [InlineData(1002011)]
    [InlineData(1002012)]
    [InlineData(1003009)]
    [InlineData(1004002)]
    [InlineData(1004003)]
    [InlineData(1005011)]
    [InlineData(1006010)]
    [InlineData(1007010)]
    [InlineData(1008009)]
    [InlineData(1009012)]
    [InlineData(1010011)]
    public void GrownHeroesNeedSomebodyWhoAnswersForTheThirdStar(int stage, int luck = 0)
    {
        // The heroes get the level that the stage asks for, and the monsters keep that of the
        // stage, as none is passed to StageFight.
        var level = TestTables.All.Of<DungeonSet>().getDungeon(stage).LevelLimitation;
        Assert.True(Stars(null) < AllStars);
        Assert.Equal(AllStars, Stars(AnsweringHand.Act));

        // Without a hand, the list of heroes stays empty, which StageTeam turns into its First
        // three. With one, the team is chosen to suit the stage's conditions, as some stars can't
        // be had by the usual heroes. Both fights share the same luck.
        int Stars(Action? hand)
        {
            using StageFight fight = new(stage, StageTeam.Grown(level, hand is null ? [] : StageTeam.SuitedTo(stage)), luck);
            fight.ToItsEnd(hand);
            return BitOperations.PopCount(fight.Stars);
        }
    }

    /// <summary>One stage of each chapter and mode from the third chapter on, and of the second one where it isn't plain; the benchmark "stages" looks at all.</summary>
    [Theory]
    [InlineData(1002012)]
    [InlineData(1003008)]
    [InlineData(2002004)]
    [InlineData(2003002)]
    [InlineData(3001005)]
    [InlineData(3002005)]
    [InlineData(3003005)]
    [InlineData(1004009)]
    [InlineData(2004004)]
    [InlineData(3004005)]
    [InlineData(1005012)]
    [InlineData(2005002)]
    [InlineData(3005005)]
    [InlineData(1006005)]
    [InlineData(2006001)]
    [InlineData(3006005)]
    [InlineData(1007012)]
    [InlineData(2007004)]
    [InlineData(3007005)]
    [InlineData(1008012)]
    [InlineData(2008004)]
    [InlineData(3008005)]
    [InlineData(1009012)]
    [InlineData(2009004)]
    [InlineData(3009005)]
    [InlineData(1010012)]
    [InlineData(2010004)]
    [InlineData(3010005)]
    public void HeroesWhoHaveGrownWinAndNeglectedOnesLose(int stage)
    {
        var level = TestTables.All.Of<DungeonSet>().getDungeon(stage).LevelLimitation;
        using StageFight grown = new(stage, StageTeam.Grown(level));
        grown.ToItsEnd();
        // Judged before the second fight is set up, which replaces Global.battleData and begins
        // DungeonManager anew.
        Assert.True(grown.Run.mCurDungeonResult);
        using StageFight neglected = new(stage, StageTeam.Neglected(level));
        // Same stage and same level, but gear no better than level 14, at most five evolutions and
        // supporters as old as the gear.
        neglected.ToItsEnd();
        Assert.False(neglected.Run.mCurDungeonResult);
    }

    [Theory]
    [InlineData(2001003, 9, true)]
    [InlineData(1003012, 24, true)]
    [InlineData(1003010, 23, false)]
    public void WhoeverHasLostToABossReadsWhatHelps(int stage, int level, bool isToldMore)
    {
        using StageFight fight = new(stage, StageTeam.Neglected(level));
        fight.ToItsEnd();
        var screen = UIManager.Instance.getUI<UGUI_FightUI>("FightUI")!;
        // The screen is told of the defeat directly, so the test needs no wait for it to appear by
        // itself.
        screen.FightEnd(false, new());
        Assert.Equal(isToldMore, screen.Object.GetInChildren<Engine.Image>().Any(static image => image.Object.Name == "lesson"));
        // Either somebody's remaining life or the number of the enemy group must be named. The
        // pattern takes 7%, 45% and 100%, but not 0%, which would be no enemy left to tell of.
        Assert.Contains(screen.Object.GetInChildren<Engine.Label>(), static label => Regex.IsMatch(label.Text, @"^Your heroes have fallen\. (.+ had [1-9]\d?0?% HP left|That was enemy group [1-3] of [23])\.$"));
    }

    /// <summary>A little more time would have been enough, or much more.</summary>
    [Fact]
    public void WhoeverWasTooSlowReadsHowNearItWas()
    {
        using StageFight fight = new(2001004, StageTeam.Grown(15));
        // Runs until a boss is among the monsters, and closes talks on the way, since they would
        // hold up the battle. ToItsEnd would not stop at that moment.
        for (; !fight.Run.mMonstersDict.Values.Any(static monster => monster.mIsBoss); fight.CloseTalk())
            fight.Runtime.Advance(0.2);
        // Takes away the time while the boss has only just come, so that the fight is lost by the
        // clock and not by the heroes' death.
        fight.Run.mCurDungeonTime = 0;
        fight.ToItsEnd();
        var screen = UIManager.Instance.getUI<UGUI_FightUI>("FightUI")!;
        screen.FightEnd(false, new());
        Assert.Contains(screen.Object.GetInChildren<Engine.Label>(), static label => Regex.IsMatch(label.Text, @"^Time ran out\. .+ had \d+% HP left\.$"));
    }

    [Theory]
    [InlineData(1001005, 1, "That was enemy group 1 of 2.")]
    [InlineData(1001009, 40, "That was wave 3 of 6.")]
    [InlineData(1002010, 20, "40 more seconds would have been enough.")]
    public void ADefeatSaysHowNearItWas(int stage, int seconds, string words)
    {
        using StageFight fight = new(stage, StageTeam.Grown(20));
        // Goes by the battle's own clock and not by a count of frames, as a talk can stop that
        // clock until CloseTalk clicks it away.
        while (fight.Run.mDungeonTimePassed < seconds)
        {
            fight.Runtime.Advance(0.2);
            fight.CloseTalk();
        }

        // Read while the battle still runs, at most a step or so after the given second.
        Assert.Equal(words, fight.Run.Rules.HowNear);
    }

    /// <summary>They lay behind the last enemies, so that the fight was over before anybody came there.</summary>
    [Theory]
    [InlineData(1002007)]
    [InlineData(1004006)]
    [InlineData(1004007)]
    [InlineData(1005007)]
    [InlineData(1007003)]
    [InlineData(1009006)]
    public void HeroesWhoFightByThemselvesComePastARune(int stage)
    {
        using StageFight fight = new(stage, StageTeam.Grown(TestTables.All.Of<DungeonSet>().getDungeon(stage).LevelLimitation));
        var before = RunesLeft();
        fight.ToItsEnd();
        // Exactly one rune must be gone: a second one picked up on the way would fail here as well
        // as none.
        Assert.Equal(before - 1, RunesLeft());

        // Counts afresh at each call, as the triggers of used runes are no longer found below
        // RunePoint.
        int RunesLeft() => fight.Runtime.Roots.Find("RunePoint")!.GetInChildren<RuneTrigger>().Count();
    }

    [Fact]
    public void WhoeverIsLeftAfterTheNightIsNotInThePictureOfTheVictory()
    {
        using StageFight fight = new(1002010, StageTeam.Grown(15));
        // Any enemy present at the start will do. It is kept to be looked at after the battle.
        var oak = LiveUnits.Current.First(static unit => !unit.IsPlayerSide);
        // Fills up the life of both sides about five times a second, so that the enemy is still
        // there when the stage is won.
        fight.ToItsEnd(static () =>
        {
            foreach (var unit in LiveUnits.Current)
                unit.Info.Life = unit.Info.MaxLife;
        });
        Assert.True(fight.Run.mCurDungeonResult && oak.Object.IsActive);
        // The enemy is still active at the moment of victory and must be gone 3.5 s later.
        fight.Runtime.Advance(3.5);
        Assert.False(oak.Object.IsActive);
    }

    [Fact]
    public void NobodyLosesLifeOrTimeToTheFilmOfAStage()
    {
        using StageFight fight = new(1001007, Team(4));
        // Must be in place before the battle goes on, so that the film finds a cinema to run in.
        var cinema = fight.Runtime.Provide<Engine.Movies>(new Cinema());
        Engine.Runtime? screen = null;
        List<(double, int)> cuts = [];
        fight.ToItsEnd(() =>
        {
            // The hand is called several times a second, but only a change of screen is of
            // interest: once when the film begins and once when it is over.
            if (cinema.Screen == screen)
                return;
            screen = cinema.Screen;
            cuts.Add((fight.Run.mDungeonTimePassed, fight.Team.Sum(static hero => hero.Info.Life)));
        });
        Assert.Equal(2, cuts.Count);
        // Battle clock and summed life must be exactly the same before and after the film.
        Assert.Equal(cuts[0], cuts[1]);
        Assert.True(fight.Run.mCurDungeonResult);
    }

    /// <summary>Whoever is pushed there would not get out again.</summary>
    [Theory]
    [InlineData(1001001, 16, -42, 46)]
    [InlineData(1001005, 16, -42, 46)]
    [InlineData(1001009, 37, -8, 13)]
    [InlineData(1001010, 16, -42, 46)]
    [InlineData(3002002, 16, -42, 46)]
    [InlineData(4001001, 42, -7, 10.5f)]
    public void NoPlaceBetweenTheWallsIsCutOff(int stage, float side, float south, float north)
    {
        using var fight = new StageFight(stage, Team(1));
        var paths = fight.Runtime.Single<Engine.Navigation>();
        var start = fight.Team[0].Object.Position;
        var corners = new List<Vector3>();
        // Tries the ground in a grid of 0.7. A side of 16 gives 46 columns, from -16 to about
        // 15.5.
        for (var x = -side; x <= side; x += 0.7f)
        {
            for (var z = south; z <= north; z += 0.7f)
            {
                // Where no walkable place lies within 0.1, there is a wall or something else in
                // the way, and nothing to check.
                if (!paths.NearestPlace(new(x, 0, z), 0.1f, out var place))
                    continue;
                // A path that is found may still stop short, so its last corner must lie within 1
                // of the heroes' start as well. FindPath fills the list, which is why it is asked
                // first.
                Assert.True(paths.FindPath(place, start, corners) && Vector3.Distance(corners[^1], start) < 1, $"Nobody gets away from {place}.");
            }
        }
    }

    /// <summary>Water and railing hold: from bank to bank there is no way but over the planks.</summary>
    [Theory]
    [InlineData(1001010)]
    [InlineData(3002002)]
    public void NobodyWadesPastABridge(int stage)
    {
        using var fight = new StageFight(stage, Team(1));
        var paths = fight.Runtime.Single<Engine.Navigation>();
        var corners = new List<Vector3>();
        // Four ways from z -36 to z -14, begun left and right of the bridge. The last corner must
        // lie beyond -16, on the other bank.
        foreach (var x in (float[])[-14, -7, 5, 13])
        {
            Assert.True(paths.FindPath(new(x, 0, -36), new(x, 0, -14), corners) && corners[^1].Z > -16);
            // A straight leg can cross the bridge without a corner on it, so each leg is cut into
            // 20 parts. One that is 22 long gets a point every 1.1, close enough not to jump over
            // the circle of 3.
            var way = corners.Zip(corners.Skip(1)).SelectMany(static leg => Enumerable.Range(0, 21).Select(step => Vector3.Lerp(leg.First, leg.Second, step / 20f)));
            Assert.Contains(way, static place => Vector3.Distance(place, new(-2.2f, 0, -25)) < 3);
        }
    }

    /// <summary>The enemies wait on the other bank, and don't come by themselves.</summary>
    [Fact]
    public void TheArrowLeadsToTheBridgeAndNotIntoTheRiver()
    {
        using var fight = new StageFight(1002006, Team(1));
        Global.OpenAI = false;
        var hero = fight.Team[0];
        hero.StorySetPosition(new(3, 0, -16));
        fight.Runtime.Advance(0.2);
        Assert.NotNull(fight.Run.Way);
        // While the battle is paused for something to be shown, the arrow must be hidden. Leaving
        // the block ends the pause.
        using (Battle.Current!.Pause(hero))
        {
            fight.Runtime.Advance(0.2);
            Assert.True(fight.Run.Way is null, "It lies in front of what is shown.");
        }

        // The arrow needs a moment after the pause before it is back, and the loop below would end
        // at once without it.
        fight.Runtime.Advance(0.2);
        // Follows the arrow in steps of 0.2 until it vanishes. The limit keeps a hero who is stuck
        // from walking forever: with a Way of length 1, 150 steps cover 30.
        for (var steps = 0; steps < 150 && fight.Run.Way is { } way; steps++)
        {
            hero.mController!.MoveBy(way * 0.2f);
            fight.Runtime.Advance();
        }

        Assert.True(fight.Run.Way is null, $"He stands at {hero.Object.Position}, and sees no enemy.");
    }

    /// <summary>Follows the arrow and holds the attack key between two moments, and does nothing else.</summary>
    private static StageFight FightWithKeys(int stage, IReadOnlyList<Card> team, int start, int end)
    {
        // In the order of the conditions in held below, as Zip pairs them by position.
        Key[] keys = [Key.W, Key.A, Key.S, Key.D, Key.J];
        var fight = new StageFight(stage, team);
        // The constructor has already begun a fight in which all heroes act by themselves. This
        // one takes its place, with a first hero who waits for orders.
        fight.Begin(stage, team, isSteered: true);
        var input = fight.Runtime.Single<Input>();
        fight.ToItsEnd(() =>
        {
            // The start belongs to the time of playing, the end doesn't, so equal values mean no
            // playing at all.
            var isPlaying = fight.Run.mDungeonTimePassed >= start && fight.Run.mDungeonTimePassed < end;
            var way = fight.Run.Way ?? Vector3.Zero;
            // A way of (0.7, 0.7) holds D and W together, one of (0.3, 0.95) only W. Without an
            // arrow, way is zero and the attack key is held instead.
            bool[] held = [way.Z > 0.4f, way.X < -0.4f, way.Z < -0.4f, way.X > 0.4f, way == Vector3.Zero];
            foreach (var (key, isHeld) in keys.Zip(held))
            {
                // Keys are released outside the time of playing, too, or he would go on with what
                // he held last.
                if (isPlaying && isHeld)
                    input.Press(key);
                else
                    input.Release(key);
            }
        });
        // The battle is over by now, but the caller still reads its result and has to dispose of
        // it.
        return fight;
    }

    /// <summary>Nobody comes to the second chapter without having evolved his heroes.</summary>
    private static IReadOnlyList<Card> Team(int level, IEnumerable<int>? heroes = null)
    {
        // The tables are borrowed until the method returns. The list is filled before that, while
        // a lazy query would make the heroes too late.
        using var tables = TestTables.All.Lend();
        return [.. (heroes ?? StageTeam.First).Select(Grown)];

        Card Grown(int id)
        {
            var hero = HeroBook.Make(id, level);
            hero.Quality += level < LevelOfChapterTwo ? 0 : Evolutions;
            HeroBook.Refresh(hero, firstWatch);
            return hero;
        }
    }

    private int Fight(int stage, int level, int luck, Action? hand = null) => Fight(stage, Team(level).Take(stage < FirstStageOfThree ? 2 : 3), luck, hand);

    private int Fight(int stage, IEnumerable<Card> team, int luck, Action? hand = null)
    {
        using var fight = new StageFight(stage, team, luck);
        fight.ToItsEnd(hand);
        // Life can lie below zero, which counts as 0%. Multiplying first keeps the whole-number
        // division from giving 0: 45 of 120 is 37%.
        var lives = fight.Team.Select(static hero => $"{Math.Max(0, hero.Info.Life) * 100 / hero.Info.MaxLife}%");
        // Stars is a set of bits, one for each condition met: binary 101 is two stars.
        var stars = BitOperations.PopCount(fight.Stars);
        output.WriteLine($"{stage}: {stars} stars, {fight.Seconds} s, life left {string.Join(' ', lives)}");
        return stars;
    }
}
