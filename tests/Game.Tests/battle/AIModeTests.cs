/*
 * Tests how a unit comes by its behaviour and its rules: how rule text is parsed, how a table of
 * heroes overrides the ordinary choice, how one mode replaces another, and which mode a hero gets
 * when it is handed over. Most tests attach a mode with arena.Free and let time pass before they
 * read the rules or measure how far a unit has walked. Unit supplies fighters with fixed numbers,
 * and Text turns a parsed rule into a string that can be compared.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static Game.AIDefine;

namespace Game.Tests;

/// <summary>Which rules a unit gets, and how the kinds of behaviour differ that are more than rules.</summary>
public sealed class AIModeTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// A line holds target, distance, action, skill and a count, then three values for each
    /// condition. Blanks, a plus sign and a carriage return do no harm, a count of -1 works like 0,
    /// and what follows the counted values is ignored. The line is dropped when a needed field is
    /// no number, when the count is missing or 4, or when values run short, as with a count of 1
    /// followed by just 1 and 50.
    /// </summary>
    [Theory]
    [InlineData("0\t200\t3\t2\t1\t1\t50\t0", "0 200 3 2: 1 50, 0 0, 0 0")]
    [InlineData(" 2\t+5 \t 0\t0\t2\t9\t1\t0\t16\t0\t0\r", "2 5 0 0: 9 1, 16 0, 0 0")]
    [InlineData("0\t8\t0\t0\t0\tthe rest\tdoes not count", "0 8 0 0: 0 0, 0 0, 0 0")]
    [InlineData("0\t8\t0\t0\t-1", "0 8 0 0: 0 0, 0 0, 0 0")]
    [InlineData("0\t8\t0\t0", null)]
    [InlineData("0\t8\t0\t0\t4\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0", null)]
    [InlineData("0\t8\t0\t0\t1\t1\t50", null)]
    [InlineData("who\t8\t0\t0\t0", null)]
    public void ABadLineCostsOneRule(string line, string? rule)
    {
        // The first line is taken as a heading although it would parse, and the blank one is
        // skipped, so neither adds to the count. The last line shows that reading goes on after a
        // bad one.
        var rules = AIConfigsSet.Instance.GetAIRecord($"0\t1\t0\t0\t0\n\r\n{line}\n0\t77\t0\t0\t0");
        Assert.Equal(rule is null ? 1 : 2, rules.Count);
        Assert.Equal(77, rules[^1].mDistance);
        if (rule is not null)
            Assert.Equal(rule, Text(rules[0]));
    }

    [Fact]
    public void WithoutAnyGoodLineTheOrdinaryRulesHold()
    {
        Assert.Equal(["0 200 3 3", "0 200 3 10", "0 200 0 0"], AIConfigsSet.Instance.GetAIRecord("who\nnobody").Select(static r => Text(r).Split(':')[0]));
        // A heading alone gives no rules at all, whereas a text whose further lines are all bad
        // falls back to the three ordinary ones.
        Assert.Empty(AIConfigsSet.Instance.GetAIRecord("0\t200\t0\t0\t0"));
    }

    [Fact]
    public void HeroesMayHaveWaysOfTheirOwn()
    {
        var factory = AIFactory.Instance;
        arena.Free(Unit("Nobody"), "AIHeroArena");
        // Axe's row ends after five fields and leads to CustomAI, with a rules file that depends
        // on the mode asked for. A sixth field names the mode itself, as for Sven; if it is
        // unknown, as for Lina, or empty, as for Mirana, the hero keeps the ordinary mode and
        // rules. The short first row leaves no trace in what Axe gets.
        factory.loadConfig("Axe\tx\nAxe\tsettings/ai/dungeon_monster.pack\t\tdungeon_monster\tarena_hero_dufault\nSven\tdungeon_monster\t\t\t\tAIEscapeBoss\nLina\tdungeon_monster\t\t\t\tNobody\nMirana\tdungeon_monster\t\t\t\t\n");
        Assert.Equal(("CustomAI", "dungeon_monster"), Given("Axe", "AIHeroDungeon"));
        Assert.Equal(("CustomAI", "arena_hero_dufault"), Given("Axe", "AIMonsterBattle"));
        Assert.Equal(("AIMonsterTowerDefense", "td_dufault_monster_ai"), Given("Axe", "AIMonsterTowerDefense"));
        Assert.Equal(("AIMonsterDungeon", "dungeon_monster"), Given("Axe", "AIMonsterDungeon"));
        Assert.Equal(("AIEscapeBoss", "dungeon_monster"), Given("Sven", "AIHeroDungeon"));
        Assert.Equal(("AIHeroDungeon", "dungeon_hero_dufault"), Given("Lina", "AIHeroDungeon"));
        Assert.Equal(("AIHeroDungeon", "dungeon_hero_dufault"), Given("Mirana", "AIHeroDungeon"));
        Assert.Equal(("AIHeroArena", "arena_hero_dufault"), Given("Nobody", "AIHeroArena"));
        Assert.False(factory.AddAIScript(Unit("Axe").Object, "Nobody"));

        (string, string) Given(string name, string mode)
        {
            var unit = Unit(name);
            var ai = arena.Free(unit, mode);
            arena.Runtime.Advance();
            return (ai.Mode.Name, Path.GetFileNameWithoutExtension(ai.LoadConfigPath));
        }
    }

    /// <summary>
    /// Asking for the mode a unit already has returns the same AI. Asking for another replaces the
    /// AI together with its move module, so that one module alone moves the unit, and this must
    /// also work right after the old AI was destroyed.
    /// </summary>
    [Fact]
    public void AnotherWayTakesThePlaceOfTheOld()
    {
        var unit = Unit("Axe");
        var old = arena.Free(unit, "AIHeroArena");
        Assert.Same(old, arena.Free(unit, "AIHeroArena"));
        arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 7.8f));
        arena.Advance(0.1);
        var next = arena.Free(unit, "AIHeroDungeon");
        arena.Advance(1);
        Assert.Single(unit.Object.GetAll<AIOnCharacter>());
        Assert.Same(next.mAIMoveModule, Assert.Single(unit.Object.GetAll<AIMoveModule>()));
        Assert.InRange(unit.Object.Position.Z, 3, 5);

        next.Destroy();
        arena.Free(unit, "AIHeroArena");
        arena.Advance(0.5);
        Assert.InRange(unit.Object.Position.Z, 5.2f, 7);
        unit.KillSelfWhenDungeonOver();
        arena.Advance(0.1);
        Assert.Empty(unit.Object.GetAll<AIMoveModule>());
    }

    [Fact]
    public void EveryModeFindsItsRules()
    {
        foreach (var mode in AIMode.All)
        {
            var rules = arena.Free(Unit("Axe"), mode.Name);
            arena.Runtime.Advance();
            Assert.Equal(mode.Name is "CustomAI" or "AIMonsterTDOnlyAttackTower" ? "default AI" : mode.Rules, rules.LoadConfigPath);
            Assert.NotEmpty(rules.mAIRecordList);
        }
    }

    /// <summary>
    /// Null lanes keep the arena's own dungeon, 0 gives plain DungeonRules and a higher number a
    /// DungeonTowerType, which leads to the Battle modes. Errands come as types because an
    /// attribute cannot hold an object.
    /// </summary>
    [Theory]
    [InlineData(ActorType.AT_Enemy, null, typeof(ArenaErrand), "AIHeroArena")]
    [InlineData(ActorType.AT_Enemy, null, typeof(StageErrand), "AIMonsterDungeon")]
    [InlineData(ActorType.AT_Self, null, typeof(SummitArenaErrand), "AIHeroArena")]
    [InlineData(ActorType.AT_Self, null, typeof(StageErrand), "AIHeroDungeon")]
    [InlineData(ActorType.AT_Enemy, 0, typeof(StageErrand), "AIMonsterDungeon")]
    [InlineData(ActorType.AT_Enemy, 2, typeof(StageErrand), "AIMonsterBattle")]
    [InlineData(ActorType.AT_Friend, 1, typeof(StageErrand), "AIHeroBattle")]
    public void AHeroThatIsHandedOverBehavesAsTheBattleAsks(ActorType side, int? lanes, Type errand, string mode)
    {
        arena.Battle.Errand = (Errand)Activator.CreateInstance(errand)!;
        if (lanes is { } number)
        {
            var run = new DungeonManager();
            arena.Battle.Dungeon = Witness.Of<IDungeonManager>([], ("Rules", number > 0 ? new DungeonTowerType(run, number) : new DungeonRules(run)));
        }

        Assert.Equal(mode, AISwitch.GetChangeAIName(side));
    }

    /// <summary>
    /// The tower lies ahead at 60 and the hero behind at -6, so the sign of the way tells whom a
    /// monster goes for. A hit by the tower changes nothing; one by the hero turns the neighbour as
    /// well, though it was not hit itself.
    /// </summary>
    [Fact]
    public void ADefenceMonsterFightsBackForAWhile()
    {
        var tower = arena.Place<DungeonTower>("tower", ActorType.AT_SelfTower, new Vector3(0, 0, 60));
        var hero = arena.Dummy("Axe", ActorType.AT_Friend, new Vector3(0, 0, -6));
        var (monster, neighbour) = (Unit("wolf", ActorType.AT_Enemy), Unit("boar", ActorType.AT_Enemy, new Vector3(4, 0, 0)));
        arena.Free(monster, "AIMonsterTowerDefense");
        arena.Free(neighbour, "AIMonsterTowerDefense");
        Assert.True(Way(monster) > 0 && Way(neighbour) > 0);

        monster.onHit(tower, -1, false, 1, false, false, 1, false);
        Assert.True(Way(monster) > 0);
        monster.onHit(hero, -1, false, 1, false, false, 1, false);
        Assert.True(Way(monster) < 0 && Way(neighbour) < 0);
        hero.KillSelfWhenDungeonOver();
        arena.Advance(3);
        Assert.True(Way(monster) > 0 && Way(neighbour) > 0);

        // Leaves 0.2 seconds for turning round, then returns the way along Z during the next 0.1.
        // Each call moves the whole battle on, not just this unit.
        float Way(ActorBase unit)
        {
            arena.Advance(0.2);
            var from = unit.Object.Position.Z;
            arena.Advance(0.1);
            return unit.Object.Position.Z - from;
        }
    }

    private ActorBase Unit(string name, ActorType side = ActorType.AT_Friend, Vector3 at = default)
    {
        var unit = arena.Dummy(name, side, at);
        unit.Info = new ActorInfo(0, name, ActorJob.AJ_Physics, 1000, 1, 0, 0, 4, 1.5f, 12);
        return unit;
    }

    /// <summary>
    /// Enums are written as numbers, and a condition's third value is left out. A rule carries
    /// three conditions even if its line names fewer, so the unused ones show up as 0 0.
    /// </summary>
    private static string Text(AIConditionRecord rule) =>
        $"{(int)rule.mTargetType} {rule.mDistance} {(int)rule.mActionElement} {rule.mSkillID}: " +
        string.Join(", ", rule.mAIConditionElement.Select(static c => $"{(int)c.mType} {c.mParam1}"));
}
