/*
 * Places units around a hero at the origin and checks which of them the selection methods of
 * ActorBase find, by side, reach, angle and visibility. The rest covers what selection builds on:
 * the preference for heroes, the tables of enemies and teams, taking up a target and sorting by
 * life. Tests place units by x and z and name them, so that results compare as plain lists of
 * names.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class SelectionTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void EachSelectionFindsItsOwnKindOfUnits()
    {
        // The hero looks along +z, so "behind" drops out at 180 degrees, while "guard" and
        // "wreck", exactly at its sides, still count. Lists come in the order of placing, not of
        // distance.
        var hero = Place("hero", ActorType.AT_Self, 0, 0);
        Place("friend", ActorType.AT_Friend, 0, -3);
        Place("near", ActorType.AT_Enemy, 0, 2).mIsHero = false;
        Place("far", ActorType.AT_Enemy, 0, 5);
        Place("behind", ActorType.AT_Enemy, 0, -4);
        Place("tower", ActorType.AT_EnemyTower, 3, 0);
        Place("hidden", ActorType.AT_Enemy, 1, 1).mIsInvisibleState = true;
        Place("untouchable", ActorType.AT_Enemy, 1, 2).mCanAttach = false;
        Place("guard", ActorType.AT_Guard, -2, 0);
        Place("wreck", ActorType.AT_Wreck, -3, 0);
        Place("remote", ActorType.AT_Enemy, 0, 9);
        // Seven units up is out of reach when distance is measured in space; the 2D selection
        // ignores height and finds it.
        Place("high", ActorType.AT_Enemy, 2, 3).Object.Position += Vector3.UnitY * 7;
        // The dead unit stands well within reach and must not turn up in any of the lists.
        Place("fallen", ActorType.AT_Enemy, 1, -1).onHit(null, -1, false, 9999, false, false, 1, false);
        var caster = hero.Object;
        // Two cases select from the view of "far". Turned to the hero, it has "remote" at its
        // back, which keeps that unit out of its half circle although it is just four away.
        Find("far").LookAt(Vector3.Zero);
        var ignored = new List<SceneObject> { Find("far") };

        (string Expected, List<SceneObject> Found)[] cases =
        [
            ("near far behind guard wreck", ActorBase.onSelectTarget(caster, 5, -1, true, 360, false, false)),
            ("near far behind tower hidden guard wreck", ActorBase.onSelectTarget(caster, 5, -1, true, 360, true, true)),
            ("near far guard wreck", ActorBase.onSelectTarget(caster, 5, -1, true, 180, false, false)),
            ("near far", ActorBase.onSelectTarget(caster, 4.8f, -1, true, 120, false, false)),
            ("near", ActorBase.onSelectTarget(caster, 4.6f, -1, true, 120, false, false)),
            ("near far guard wreck high", ActorBase.onSelectTarget2D(caster, 5, -1, true, 180, false, false)),
            ("hero friend guard", ActorBase.onSelectTarget(Find("far"), 9, -1, true, 360, true, true)),
            ("wreck", ActorBase.onSelectTargetByType(Find("wreck"), ActorType.AT_Friend, 0.1f, -1, true, 360, false, false, true)),
            ("guard", ActorBase.onSelectTargetByType(Find("wreck"), ActorType.AT_Friend, 2, -1, false, 360, false, false, true)),
            ("friend", ActorBase.onSelectFriend(caster, 5, -1, true, 360, false, false)),
            ("hero", ActorBase.onSelectFriend(caster, 5, -1, false, 360, true, false)),
            ("", ActorBase.onSelectFriend(Find("wreck"), 9, -1, true, 360, true, true)),
            ("near behind hidden untouchable", ActorBase.onSelectFriendByType(caster, ActorType.AT_Enemy, 4, -1, true, 360, false, false)),
            ("near behind wreck", ActorBase.onSelectTargetsByTypeAndIgnoreSomeTargets(caster, ActorType.AT_Enemy, ignored, 5, -1, true, 360, false, false)),
            ("hero near tower hidden untouchable guard", ActorBase.onSelectAll(Find("far"), 5.6f, -1, true, 180)),
            ("near", [ActorBase.onFindTarget(caster, 5, -1, true, false)!]),
            ("wreck", ActorBase.onSelectWreckObject(caster, 5, -1)),
        ];

        // Comparing the cases as one sequence runs each selection before the assertion. A reach of
        // 4.8 finds "far" at 5 and 4.6 does not, so a unit counts a little before its centre is
        // reached.
        Assert.Equal(cases.Select(static c => c.Expected), cases.Select(static c => string.Join(' ', c.Found.Select(static o => o.Name))));
    }

    [Fact]
    public void ANarrowConeFindsWhoseFeetStandDeeper()
    {
        var hero = Place("hero", ActorType.AT_Self, 0, 0);
        // Seen in space, feet 1.7 lower at a distance of 3 lie about 30 degrees off, outside the
        // 15 on each side of the cone. The unit must be found, so the angle ignores height.
        // "aside" is about 18 degrees off on the ground and drops out.
        Place("giant", ActorType.AT_Enemy, 0, 3).Object.Position -= Vector3.UnitY * 1.7f;
        Place("aside", ActorType.AT_Enemy, 1, 3);
        Assert.Equal("giant", Assert.Single(ActorBase.onSelectTarget(hero.Object, 6, -1, true, 30, false, false)).Name);
    }

    /// <summary>
    /// The order of placing matters. A nearer monster met first holds against a farther hero met
    /// later, but after a hero was met, even a nearer monster is passed over. Between two heroes
    /// the nearer wins, and at equal distance the first stays.
    /// </summary>
    [Theory]
    [InlineData(false, 2, true, 5, "first")]
    [InlineData(true, 5, false, 2, "first")]
    [InlineData(true, 5, true, 2, "second")]
    [InlineData(false, 3, false, 3, "first")]
    public void HeroesGoFirstOnceOneWasSeen(bool firstIsHero, float first, bool secondIsHero, float second, string expected)
    {
        var hero = Place("hero", ActorType.AT_Self, 0, 0);
        Place("first", ActorType.AT_Enemy, 0, first).mIsHero = firstIsHero;
        Place("second", ActorType.AT_Enemy, 0, second).mIsHero = secondIsHero;
        Assert.Equal(expected, ActorBase.onSelectTarget(hero.Object, 9, -1, false, 360, false, false).Single().Name);
    }

    /// <summary>
    /// The two questions are not opposites, and their order counts: Enemy and Wreck are both
    /// enemies and a team, Wreck and Enemy neither. Two guards are enemies of each other.
    /// </summary>
    [Theory]
    [InlineData(ActorType.AT_Self, ActorType.AT_Wreck, true, false)]
    [InlineData(ActorType.AT_Wreck, ActorType.AT_Friend, true, false)]
    [InlineData(ActorType.AT_Wreck, ActorType.AT_Enemy, false, false)]
    [InlineData(ActorType.AT_Enemy, ActorType.AT_Wreck, true, true)]
    [InlineData(ActorType.AT_EnemyTower, ActorType.AT_Enemy, false, true)]
    [InlineData(ActorType.AT_SelfTower, ActorType.AT_Friend, false, true)]
    [InlineData(ActorType.AT_Guard, ActorType.AT_Guard, true, false)]
    public void SidesKnowEnemiesAndTeams(ActorType one, ActorType other, bool areEnemies, bool areTeam)
    {
        Assert.Equal(areEnemies, ActorBase.isEnemy(one, other));
        Assert.Equal(areTeam, Place("one", one, 0, 0).IsSameTeam(Place("other", other, 1, 0)));
    }

    [Fact]
    public void OnlyIdleUnitsOfOthersTakeUpAFight()
    {
        var hero = Place("hero", ActorType.AT_Self, 0, 0);
        var monster = Place("monster", ActorType.AT_Enemy, 3, 0);
        hero.TrySetTarget(monster);
        monster.TrySetTarget(hero);
        monster.TrySetTarget(monster);
        // The player's own unit does not let itself be given a target. The monster takes the hero
        // and keeps it when offered itself.
        Assert.Equal((null, hero.Object), (hero.AttackTarget, monster.AttackTarget));
    }

    [Fact]
    public void TheWeakestComeFirst()
    {
        var units = new[] { 300, 100, 100, 200 }.Select((life, i) =>
            arena.Place<Healer>($"{i}", ActorType.AT_Friend, new Vector3(i, 0, 0), c => c.CurLife = life)).ToArray();
        units[1].mIsSkillImmune = true;
        // Units 1 and 2 both have 100 life. Without the immune one the list goes on to 200; with
        // it, the equal ones keep their order.
        Assert.Equal(["2", "3"], units[0].Weakest(units, 2, false));
        Assert.Equal(["1", "2"], units[0].Weakest(units, 2, true));
    }

    private ActorBase Place(string name, ActorType side, float x, float z) => arena.Dummy(name, side, new Vector3(x, 0, z));

    private static SceneObject Find(string name) => LiveUnits.Current.First<ActorBase>(u => u.Object.Name == name).Object;

    /// <summary>
    /// Derives from ActorBase so that the test can reach sortByLife from inside the class and get
    /// names back.
    /// </summary>
    private sealed class Healer : ActorBase
    {
        public IEnumerable<string> Weakest(IEnumerable<ActorBase> units, int count, bool withImmune) =>
            sortByLife([.. units.Select(static u => u.Object)], count, withImmune).Select(static o => o.Name);
    }
}
