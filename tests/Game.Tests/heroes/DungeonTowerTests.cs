/*
 * One tower with attack 100 and range 9 stands at the origin, and each test places dummies at
 * chosen distances around it. Struck forgets the recorded deeds, lets time run on and names the
 * first one the tower hits, so each call continues from the target that the tower already has. The
 * order of placing, reporting and striking is therefore what is tested. The test framework makes a
 * new instance for every test, so arena and tower start afresh.
 */
using System.Numerics;

namespace Game.Tests;

/// <summary>Whom a tower shoots at.</summary>
public sealed class DungeonTowerTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly DungeonTower tower;

    public DungeonTowerTests()
    {
        Global.OpenAI = true;
        tower = arena.Place<DungeonTower>("tower", ActorType.AT_EnemyTower, Vector3.Zero, static card => (card.Attack, card.AttackRange) = (100, 9));
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void ItPrefersWhoIsNoHeroAndStaysWithItsTarget()
    {
        var hero = arena.Dummy("Axe", ActorType.AT_Friend, new Vector3(3, 0, 0));
        var footman = arena.Dummy("footman", ActorType.AT_Friend, new Vector3(7, 0, 0));
        footman.mIsHero = false;
        tower.startAttack();
        Assert.Equal("footman", Struck());
        // At 2 it is nearer than the footman at 7 and no hero either, so only loyalty to the
        // present target can keep the shots on the footman.
        var nearer = arena.Dummy("late", ActorType.AT_Friend, new Vector3(2, 0, 0));
        nearer.mIsHero = false;
        Assert.Equal("footman", Struck());
        Assert.True(footman.IsBeAttackedByTower);

        // At any greater distance than it reaches it lets go.
        footman.Object.Position = new Vector3(9.5f, 0, 0);
        Assert.Equal("late", Struck());
        nearer.KillSelfWhenDungeonOver();
        Assert.Equal("Axe", Struck());
        // A recorded hit alone would not show that the shot took any life.
        Assert.False(hero.Info.Life == hero.Info.MaxLife);
    }

    [Fact]
    public void ItHelpsAHeroWhoIsAttackedBesideIt()
    {
        var near = arena.Dummy("Axe", ActorType.AT_Friend, new Vector3(2, 0, 0));
        var attacker = arena.Dummy("Doom", ActorType.AT_Friend, new Vector3(6, 0, 0));
        tower.onOurHeroBeAttack(attacker);
        // The second report must not replace the first: this one stands at 2, nearer than Doom at
        // 6, and would win by distance.
        tower.onOurHeroBeAttack(near);
        tower.startAttack();
        Assert.Equal("Doom", Struck());
    }

    [Fact]
    public void ItForgetsAnAttackerWhoWentAwayWhileItShotAtSomebodyElse()
    {
        var first = arena.Dummy("Axe", ActorType.AT_Friend, new Vector3(2, 0, 0));
        var gone = arena.Dummy("Doom", ActorType.AT_Friend, new Vector3(6, 0, 0));
        var next = arena.Dummy("Lion", ActorType.AT_Friend, new Vector3(6, 0, 0));
        // Nearer than Lion at 6, so after the first one's death only the report can explain a shot
        // at Lion.
        arena.Dummy("Sven", ActorType.AT_Friend, new Vector3(4, 0, 0));
        tower.startAttack();
        Assert.Equal("Axe", Struck());
        tower.onOurHeroBeAttack(gone);
        gone.Object.Position = new Vector3(20, 0, 0);
        Assert.Equal("Axe", Struck());
        tower.onOurHeroBeAttack(next);
        first.KillSelfWhenDungeonOver();
        Assert.Equal("Lion", Struck());
    }

    [Fact]
    public void OneWithoutAttackNeverShoots()
    {
        arena.Dummy("Axe", ActorType.AT_Friend, new Vector3(2, 0, 0));
        tower.Info.Damage = 0;
        tower.startAttack();
        Assert.Equal("", Struck());
    }

    /// <summary>Whom the next shot hits.</summary>
    private string Struck()
    {
        arena.Deeds.Clear();
        arena.Advance(0.82);
        // Gives an empty text when the tower hit nobody.
        return string.Join(' ', arena.Deeds.Where(deed => deed.Kind == DeedKind.Hits && deed.Actor == tower).Select(static deed => deed.Target!.Object.Name).Take(1));
    }
}
