/*
 * Checks what the AI makes units do, first rule by rule and then over seconds of play. For the
 * rules, SetUp turns the words of a scene into units and states, AILogic runs once, and Outcome
 * names the first deed or the direction walked. The dungeon is a witness that answers from map,
 * which SetUp may change before the witness is made. The other tests load settings or keep the
 * AI's own rules, let the arena run and check where units end up. Global.OpenAI stays off until a
 * scene is complete, so that nobody acts too early.
 */
using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>What a unit does at once that has one rule only.</summary>
public sealed class AIActionTests : IDisposable
{
    /// <summary>
    /// A fixed roll makes choices by chance come out the same in every run.
    /// </summary>
    private readonly Arena arena = new(random: new Dice { Roll = 180 });
    private readonly List<SceneObject> leftRoad = [];
    /// <summary>
    /// What the dungeon answers, by member name. SetUp overwrites entries 0 and 2 by index, so the
    /// order in the constructor has to stay.
    /// </summary>
    private readonly List<(string, object?)> map = [];
    private readonly Fighter self;
    private AIOnCharacter ai = null!;

    public AIActionTests()
    {
        // Switched off before the first unit is placed; each test turns it on when its scene is
        // ready.
        Global.OpenAI = false;
        self = arena.Place<Fighter>("Axe", ActorType.AT_Friend, Vector3.Zero, null, new Skill(1, 1, 8, 6), new Skill(2, 1, 8, 0));
        map.AddRange([("GetSafePoint", Vector3.Zero), ("mLeftTower", leftRoad), ("GetRoadPoint", new List<Vector3>()), ("IsOnTowerRoad", false)]);
    }

    /// <summary>
    /// The rule, who else is there (x and z behind the names), and the outcome: a deed, a direction, or nothing.
    /// The first skill reaches 6, the second one has no limit; the unit reaches 1.5 and sees 12 far.
    /// </summary>
    public static TheoryData<string, string, string> Cases => new()
    {
        { "0 200 0 0 0", "enemy 2 0", "Axe attacks enemy" },
        { "0 200 0 0 0", "enemy 0 1.5", "west" },
        { "0 200 0 0 0", "enemy 0 1.5, sent", "west" },
        { "0 200 0 0 0", "enemy 0 1.5, narrow", "Axe attacks enemy" },
        { "0 200 0 0 0", "enemy 0 1.5, steered", "Axe attacks enemy" },
        { "0 200 0 0 0", "enemy 0 1.5, archer", "Axe attacks enemy" },
        { "0 200 0 0 0", "enemy 0 10", "north" },
        { "0 9 0 0 0", "enemy 0 10", "nothing" },
        { "0 200 0 0 0", "enemy 0 20", "nothing" },
        { "0 200 0 0 0", "enemy 0 20, steered", "north" },
        { "0 200 0 0 0", "enemy 0 20, fighting", "north" },
        { "0 200 0 0 0", "enemy 0 10, rooted", "nothing" },
        { "0 200 0 0 0", "enemy 0 10, taunter 5 0", "east" },
        { "0 200 0 0 0", "tower 0 4", "Axe attacks tower" },
        { "0 200 0 11 0", "enemy 0 2", "nothing" },
        { "0 200 3 2 0", "enemy 0 5", "Axe casts enemy skill2" },
        { "0 200 3 2 0", "enemy 0 6", "nothing" },
        { "0 200 3 2 0", "giant 0 7", "Axe casts giant skill2" },
        { "0 200 3 2 0", "giant 0 9", "nothing" },
        { "0 200 3 3 0", "enemy 0 30", "Axe casts enemy skill3" },
        { "0 200 3 10 0", "enemy 0 2", "nothing" },
        { "0 200 3 2 0", "tower 0 3, enemy 0 4", "nothing" },
        { "1 200 3 2 0", "friend 0 3", "Axe casts skill2" },
        { "1 200 1 0 0", "player 0 6", "north" },
        { "1 200 1 0 0", "player 2 0", "nothing" },
        { "0 200 2 0 0", "enemy 0 2", "south" },
        { "0 200 2 0 0", "enemy 0 2, safe -9 0", "west" },
        { "0 200 2 0 0", "enemy 0 2, safe -3.9 0", "nothing" },
        { "0 200 8 0 0", "enemy 0 2", "south" },
        { "0 200 8 0 0", "enemy 0 2, safe -3.9 0", "west" },
        { "2 0 6 0 0", "", "nothing" },
        { "2 0 6 0 0", "safe 9 0", "east" },
        { "2 0 7 0 0", "road 0 1 9 1", "east" },
        { "2 0 7 0 0", "road 0 1", "nothing" },
        { "2 0 11 0 0", "moved 0 8", "south" },
        { "0 200 5 0 0", "enemy 0 40", "north" },
        { "0 200 5 0 0", "soldier, enemy 0 4, tower 9 0 left", "east" },
        { "0 200 5 0 0", "enemy 0 4, tower 9 0 left", "north" },
        { "0 200 9 0 0", "defender 0 0.4, enemy 0 0.8, defender 0 1.2 last", "Axe attacks last" },
        { "0 200 9 0 0", "enemy 0 5", "nothing" },
        { "0 200 12 3 0", "enemy 0 30", "Axe casts enemy skill3" },
        { "0 200 4 0 0", "enemy 0 2", "nothing" }, { "0 200 10 0 0", "enemy 0 2", "nothing" },
        { "0 200 14 0 0", "enemy 0 2", "nothing" }, { "9 200 0 0 0", "enemy 0 2", "nothing" },
        { "0 200 0 0 1 6 50 0", "enemy 0 2", "nothing" },
        { "0 200 0 0 0", "enemy 0 2, entering", "nothing" }, { "0 200 0 0 0", "enemy 0 2, frozen", "nothing" },
        { "0 3 0 0 0", "enemy 0 5, guarding", "nothing" }, { "0 200 0 0 0", "enemy 0 13, guarding", "nothing" },
        { "0 200 0 0 0", "enemy 0 13, guarding, struck", "north" },
    };

    public void Dispose() => arena.Dispose();

    [Theory]
    [MemberData(nameof(Cases))]
    public void ARuleLeadsToItsAction(string rule, string scene, string outcome)
    {
        ai = arena.Free(self, "AIHeroArena");
        arena.Advance(0.1);
        // The settings are separated by tabs. The leading line break leaves the first line empty
        // and puts the rule on the second.
        ai.OnLoadAIConfig("test", "", "\n" + rule.Replace(' ', '\t'), "");
        // Words work from left to right, and their order matters: "sent" and "struck" look for an
        // enemy that an earlier word has placed.
        foreach (var words in scene.Split(", ", StringSplitOptions.RemoveEmptyEntries))
            SetUp(words.Split(' '));
        // The map is copied here, so it must come after SetUp; entries changed later wouldn't
        // reach the dungeon.
        arena.Battle.Dungeon = Witness.Of<IDungeonManager>([], [.. map]);
        // Outcome takes the first entry as the deed, so whatever the preparation traced has to go.
        arena.Trace.Clear();
        Global.OpenAI = true;
        ai.AILogic();
        // The flag must agree with what can be seen: set for a deed or a walk, unset for
        // "nothing".
        Assert.Equal(outcome != "nothing", ai.mDoActionOnThisTime);
        Assert.Equal(outcome, Outcome());
    }

    /// <summary>Heroes kept their best for two enemies or a strong one, and stood before a wounded boss with all of it ready.</summary>
    [Theory]
    [InlineData("dungeon_hero_dufault")]
    [InlineData("dungeon_hero_archer")]
    [InlineData("dungeon_hero_brawler")]
    public void ABossIsWorthEverySkill(string rules)
    {
        var hero = arena.Place<Fighter>("Sven", ActorType.AT_Self, Vector3.Zero, null, new Skill(2, 1, 30, 6), new Skill(3, 1, 30, 6), new Skill(10, 1, 30, 6));
        // A boss that is no hero, alone, with a fifth of its life left: 2000 of 10,000.
        var boss = arena.Dummy("boss", ActorType.AT_Enemy, new Vector3(0, 0, 2));
        (boss.mIsBoss, boss.mIsHero, boss.Info.MaxLife, boss.Info.Life) = (true, false, 10_000, 2000);
        arena.Free(hero, "AIHeroDungeon").OnLoadAIConfig("test", "", ContentFiles.Read($"settings/{rules}.tsv"), "");
        Global.OpenAI = true;
        arena.Advance(8);
        // Each skill is expected exactly once within the 8 seconds. Order sorts the names as text,
        // which puts skill10 before skill2.
        Assert.Equal(
            ["skill10", "skill2", "skill3"],
            arena.Trace.Where(static deed => deed.StartsWith("Sven casts boss", StringComparison.Ordinal)).Select(static deed => deed.Split(' ')[^1]).Order());
    }

    [Fact]
    public void AUnitStepsBackOnceInAWhile()
    {
        arena.Dummy("enemy", ActorType.AT_Enemy, new Vector3(0, 0, 3));
        ai = arena.Free(self, "AIHeroArena");
        ai.OnLoadAIConfig("test", "", "\n0\t200\t2\t0\t0", "");
        Global.OpenAI = true;
        // The first step back takes the unit from 0 to about -4, where it waits. The next one
        // starts within the following second and may bring it to about -8; without the pause it
        // would be past -4.2 already.
        arena.Advance(1.9);
        Assert.InRange(self.Object.Position.Z, -4.2f, -3.8f);
        arena.Advance(1);
        Assert.InRange(self.Object.Position.Z, -8.2f, -5);
    }

    [Fact]
    public void WhoNeverWalksDoesNotRunOnTheSpot()
    {
        var giant = arena.Place("heroes/Axe", "giant", ActorType.AT_Enemy, new Vector3(0, 0, 9), static card => card.MoveSpeed = 0);
        arena.Free(giant, "AIHeroArena");
        Global.OpenAI = true;
        // Looks at every frame, as a run that starts and stops again between two longer steps
        // would go unseen.
        for (var i = 0; i < 60; i++)
        {
            arena.Runtime.Advance();
            Assert.False(giant.IsRun());
        }
    }

    /// <param name="isNarrow">There is no room beside the hero.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFriendRestsOnceItHasCaughtUp(bool isNarrow)
    {
        if (isNarrow)
            Narrow();
        var hero = arena.Dummy("player", ActorType.AT_Self, new Vector3(0, 0, 9));
        arena.Battle.mainCharacter = hero.Object;
        arena.Free(self, "AIHeroDungeon");
        Global.OpenAI = true;
        arena.Advance(4);
        var place = self.Object.Position;
        // Starting 9 away, the friend has to come near without standing in the hero.
        Assert.InRange(Vector3.Distance(place, hero.Object.Position), 1, 2.2f);
        arena.Advance(3);
        // Compared exactly: once it has arrived, the friend must not shift even a little in three
        // seconds.
        Assert.Equal(place, self.Object.Position);
    }

    /// <summary>Between him and the view, which looks north, they hid him: on their way, where they stopped, and when he came up behind them.</summary>
    [Theory]
    [InlineData(0, 9)]
    [InlineData(-9, 0)]
    [InlineData(0, 1.5f)]
    public void FriendsComeToBothSidesOfAHero(float x, float z)
    {
        var hero = arena.Dummy("player", ActorType.AT_Self, new Vector3(x, 0, z));
        var other = arena.Place<Fighter>("Sven", ActorType.AT_Friend, new Vector3(0.3f, 0, -1));
        arena.Battle.mainCharacter = hero.Object;
        arena.Free(self, "AIHeroDungeon");
        arena.Free(other, "AIHeroDungeon");
        Global.OpenAI = true;
        arena.Advance(4);
        // The view looks north, so X tells the side. Divided by 1.6 and rounded, a friend between
        // roughly 0.8 and 2.4 metres beside the hero counts as -1 or 1. Sorting leaves open which
        // of them takes which side.
        Assert.Equal([-1, 1], new[] { self, other }.Select(friend => MathF.Round((friend.Object.Position.X - hero.Object.Position.X) / 1.6f)).Order());
    }

    /// <summary>Heroes went for places in the water around a monster, and stood at the edge of the quay.</summary>
    [Fact]
    public void WhoeverStrikesAcrossAnEdgeStandsWhereHeReaches()
    {
        // The water is 20 deep around z = 12 and so begins at z = 2. The monster at 3.5 stands 1.5
        // metres inside it, where nobody can walk.
        new SceneObject("water") { Position = new Vector3(0, 0, 12) }.Add(new PathObstacle { Size = new Vector3(60, 3, 20) });
        arena.Dummy("monster", ActorType.AT_Enemy, new Vector3(0, 0, 3.5f));
        // Axe and Doom already hold the near places at the edge, and neither gets an AI here, so
        // Sven has to find room beside them from which his range of 2 suffices.
        self.Object.Position = new Vector3(-0.6f, 0, 1.3f);
        arena.Dummy("Doom", ActorType.AT_Friend, new Vector3(0.6f, 0, 1.3f));
        var late = arena.Place<Fighter>("Sven", ActorType.AT_Friend, new Vector3(8, 0, 0.5f), static card => card.AttackRange = 2);
        arena.Free(late, "AIHeroArena");
        Global.OpenAI = true;
        arena.Advance(5);
        Assert.Contains("Sven attacks monster", arena.Trace);
    }

    [Fact]
    public void TheRoadIsWalkedToItsEnd()
    {
        List<Vector3> road = [new(3, 0, 0), new(3, 0, 4), new(0, 0, 6)];
        arena.Battle.Dungeon = Witness.Of<IDungeonManager>([], ("GetRoadPoint", road), ("IsOpenTwoRoad", false));
        ai = arena.Free(self, "AIHeroMoveAlongTheRoadDungeon");
        Global.OpenAI = true;
        var passed = 0;
        for (var i = 0; i < 200 && passed < 3; i++)
        {
            arena.Runtime.Advance();
            // Points count in their order, at most one per frame, when the unit comes within 2
            // metres. The loop ends at 3, so the index never runs past the road.
            passed += Vector3.Distance(self.Object.Position, road[passed]) < 2 ? 1 : 0;
        }

        Assert.Equal(3, passed);
        // One second lets the unit finish its last steps; in the next it has to stand still.
        arena.Advance(1);
        var end = self.Object.Position;
        arena.Advance(1);
        Assert.Equal(end, self.Object.Position);
    }

    /// <summary>Leaves a road to the north that is two metres wide.</summary>
    private static void Narrow()
    {
        // Each wall is 10 wide around x = -6 or 6, so the inner faces are at -1 and 1.
        foreach (var side in (int[])[-1, 1])
            new SceneObject("wall") { Position = new Vector3(side * 6, 0, 0) }.Add(new PathObstacle { Size = new Vector3(10, 3, 40) });
    }

    /// <summary>
    /// Carries out one entry of a scene: its first word chooses the case, and the numbers behind it
    /// are x and z.
    /// </summary>
    private void SetUp(string[] words)
    {
        // Reads numbers up to the first word that doesn't end in a digit: "tower 9 0 left" gives 9
        // and 0. With fewer than two, the place is the origin.
        var numbers = words.Skip(1).TakeWhile(static w => char.IsDigit(w[^1])).Select(static w => float.Parse(w, CultureInfo.InvariantCulture)).ToList();
        var at = numbers.Count > 1 ? new Vector3(numbers[0], 0, numbers[1]) : default;
        switch (words[0])
        {
            case "enemy":
                arena.Dummy("enemy", ActorType.AT_Enemy, at);
                break;
            case "giant":
                // Reach is measured to the edge of a unit: at 7 the giant is 5 away and the skill
                // that reaches 6 hits, at 9 he is 7 away and it doesn't.
                arena.Dummy("giant", ActorType.AT_Enemy, at).mController!.Radius = 2;
                break;
            case "friend":
                arena.Dummy("friend", ActorType.AT_Friend, at);
                break;
            case "defender":
                // A fourth word names the defender, so that the outcome can tell two of them
                // apart.
                arena.Dummy(words.Length > 3 ? words[3] : "defender", ActorType.AT_Enemy, at).mCardSubType = Card.SubType.ST_Defense;
                break;
            case "tower":
                var tower = arena.Place<DungeonTower>("tower", ActorType.AT_EnemyTower, at);
                // The half width counts towards reach: a tower at 4 begins 1 metre away, within
                // the unit's 1.5.
                tower.mBuildHalfWidth = 3;
                // Answers by the object asked about, so that this tower alone is on the road. The
                // entry follows the constructor's false for the same name, and the case that ends
                // in "east" relies on the later one.
                if (words[^1] == "left")
                    map.AddRange([("IsOpenTwoRoad", true), ("IsOnTowerRoad", (Func<object?[], object?>)(asked => asked[0] == tower.Object))]);
                break;
            case "taunter":
                // The forced target wins over the enemy: with that one at 0 10 and the taunter at
                // 5 0, the unit goes east.
                self.ForceAttackTarget = arena.Dummy("taunter", ActorType.AT_Enemy, at).Object;
                break;
            case "player":
                arena.Battle.mainCharacter = arena.Dummy("player", ActorType.AT_Self, at).Object;
                break;
            case "safe":
                map[0] = ("GetSafePoint", at);
                break;
            case "road":
                // Takes the numbers in pairs: "road 0 1 9 1" becomes the points (0, 1) and (9, 1).
                map[2] = ("GetRoadPoint", numbers.Chunk(2).Select(static p => new Vector3(p[0], 0, p[1])).ToList());
                break;
            case "moved":
                self.Object.Position = at;
                break;
            case "steered":
                self.mType = ActorType.AT_Self;
                break;
            case "sent":
                ai.LockedAttackTarget = LiveUnits.Current.First(static u => u.mType == ActorType.AT_Enemy);
                // With every skill cooling down, none can be cast in place of the expected move.
                foreach (var skill in self.SkillDict.Values)
                    skill.CurColdDown = 99;
                break;
            case "archer":
                self.Info.AttackRange = 7;
                break;
            case "narrow":
                // Without room at the sides, "enemy 0 1.5" leads to an attack where the unit would
                // otherwise step west.
                Narrow();
                break;
            case "soldier":
                // Changes which target counts: with the same enemy and tower, a hero goes north to
                // the enemy and a soldier east to the tower.
                self.mIsHero = false;
                break;
            case "fighting":
                // The old enemy at 40 is far out of sight, but having a target makes the unit go
                // for the new one at 20, beyond the 12 it sees.
                self.TrySetTarget(arena.Dummy("old enemy", ActorType.AT_Enemy, new Vector3(0, 0, 40)));
                break;
            case "rooted":
                self.CanMove = false;
                break;
            case "entering":
                // The animation alone marks the unit as still entering; no other state is set.
                self.mAnimator!.Play("Start");
                break;
            case "frozen":
                self.mAnimator!.Speed = 0;
                break;
            case "guarding":
                self.mIsGuardNpc = true;
                break;
            case "struck":
                // A guard leaves an enemy at 13 alone until that enemy has struck it, so both the
                // striker and the target are set.
                self.hitFromActor = LiveUnits.Current.First(static u => u.mType == ActorType.AT_Enemy);
                self.TrySetTarget(self.hitFromActor);
                break;
        }
    }

    /// <summary>
    /// A traced deed goes before any movement. Without one, the arena runs on for 0.1 seconds and
    /// the way covered gives the direction, so the call moves the scene along. Less than 0.1 metres
    /// counts as "nothing"; otherwise the longer axis decides, with x towards east and z towards
    /// north: (0.1, 0, 0.3) is "north".
    /// </summary>
    private string Outcome()
    {
        if (arena.Trace is [var deed, ..])
            return deed;
        var from = self.Object.Position;
        arena.Advance(0.1);
        var way = self.Object.Position - from;
        return way.Length() < 0.1f ? "nothing"
            : MathF.Abs(way.X) > MathF.Abs(way.Z) ? way.X > 0 ? "east" : "west"
            : way.Z > 0 ? "north" : "south";
    }
}
