/*
 * Checks three things beside the way: a light that heals, floor tiles that bite after a warning,
 * and a cart that moves only in company. The light is tried with dummies in an Arena, the other
 * two in real stages started by Begin, where the test alone moves the heroes. Each test places
 * units, advances the time and compares life or positions.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>What lies on the way of single stages and asks something of whoever passes.</summary>
public sealed class RoadsideTests
{
    private const int LooseFloor = 1008004;
    private const int ShyOx = 1010009;

    [Fact]
    public void LightWarmsBothSidesUntilItsBarrelBreaks()
    {
        using var arena = new Arena();
        var barrel = arena.Dummy("barrel", ActorType.AT_Wreck, Vector3.Zero);
        barrel.Object.Add(new WarmLight());
        ActorBase[] units =
        [
            arena.Dummy("hero", ActorType.AT_Self, new(4, 0, 0)), arena.Dummy("enemy", ActorType.AT_Enemy, new(-4, 0, 0)), arena.Dummy("far", ActorType.AT_Friend, new(0, 0, 6)),
        ];
        foreach (var unit in units)
            unit.Info.Life = 500;
        arena.Advance(1.1);
        // One turn of warmth gives 30 life to the hero and the enemy, both 4 away; the friend at 6
        // is out of reach.
        Assert.Equal([530, 530, 500], units.Select(static unit => unit.Info.Life));
        barrel.mIsAlive = false;
        arena.Advance(3);
        Assert.Equal([530, 530, 500], units.Select(static unit => unit.Info.Life));
    }

    [Fact]
    public void ATileShowsWhereItBites()
    {
        using var fight = Begin(LooseFloor);
        var floor = fight.Runtime.Roots.Find("TrapPoint")!.Get<LooseTiles>()!;
        var (stays, leaves) = (fight.Team[0], fight.Team[1]);
        var tile = Marked(0).Position;
        stays.Object.Position = leaves.Object.Position = tile;
        // Both stand on the marked tile at first. One leaves before the warning is over, so being
        // there when it began must not hurt him.
        fight.Runtime.Advance(0.5);
        leaves.Object.Position = tile + new Vector3(0, 0, 9);
        fight.Runtime.Advance(floor.Warning);
        // The quotient is 1 only at full life, so the one who left must not have lost a single
        // point.
        Assert.Equal((true, 1), (stays.Info.Life < stays.Info.MaxLife, leaves.Info.Life / leaves.Info.MaxLife));
        Assert.NotEqual(tile, Marked(1).Position);

        // Advances until the marks of that turn light up, for 300 steps at most, and takes their
        // first tile.
        SceneObject Marked(int turn)
        {
            for (var steps = 0; !floor.mMarks[turn].IsActive && steps < 300; steps++)
                fight.Runtime.Advance();
            return floor.mMarks[turn].Children.First();
        }
    }

    [Fact]
    public void AShyOxGoesOnlyBesideAHero()
    {
        using var fight = Begin(ShyOx);
        fight.Runtime.Advance(2);
        var cart = DungeonGuardType.Instance!.Charge!;
        foreach (var hero in fight.Team)
            hero.Object.Position = cart.Position + new Vector3(0, 0, 9);
        // The cart gets a second to come to a halt before its resting place is noted.
        fight.Runtime.Advance(1);
        var alone = cart.Position;
        fight.Runtime.Advance(3);
        Assert.Equal(0, Vector3.Distance(alone, cart.Position), 0.1f);
        // At 3 away a hero counts as company, at 9 he didn't.
        fight.Team[0].Object.Position = cart.Position + new Vector3(-3, 0, 0);
        fight.Runtime.Advance(2);
        Assert.True(Vector3.Distance(alone, cart.Position) > 2);
    }

    /// <summary>Nobody does anything there by himself but the cart.</summary>
    private static StageFight Begin(int stage)
    {
        var fight = new StageFight(stage, StageTeam.Grown(60));
        foreach (var unit in LiveUnits.Current.Where(static unit => !unit.mIsGuardNpc))
            unit.Get<AIOnCharacter>()?.Destroy();
        return fight;
    }
}
