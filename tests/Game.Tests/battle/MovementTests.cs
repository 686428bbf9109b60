/*
 * Places units in an Arena and checks how they move: by a single Run, towards a point, in a story
 * move, when knocked back and while taunted. A test sets the state it needs, gives the order, lets
 * time or single frames pass, and then reads position, run state and animator. xUnit builds a new
 * instance for each case, so a case starts with its own arena.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class MovementTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// Run's answer and the movement are separate results: a unit that attacks answers true and
    /// still stays where it is. At speed 4 one Run covers 4 / 30, about 0.133, the way of a
    /// thirtieth of a second.
    /// </summary>
    [Theory]
    [InlineData("idle", true, true)]
    [InlineData("stopped world", false, false)]
    [InlineData("rooted", false, false)]
    [InlineData("dead figure", false, false)]
    [InlineData("attacking", true, false)]
    [InlineData("attacking on the move", true, true)]
    public void AUnitRunsOnlyWhenItIsFreeTo(string situation, bool answer, bool moves)
    {
        var unit = Place("Axe", Vector3.Zero);
        Global.stopAllMove = situation == "stopped world";
        unit.CanMove = situation != "rooted";
        unit.isSkillStateCanMove = situation == "attacking on the move";
        // The animator alone is told of the death; the unit's own life stays, so this case depends
        // on what Run reads from the animator.
        if (situation == "dead figure")
            unit.mAnimator!.SetInt("nLife", 0);
        if (situation.StartsWith("attacking"))
            unit.cast(1);
        Assert.Equal((answer, moves), (unit.Run(Vector3.UnitX), unit.IsRun()));
        Assert.Equal(moves ? 4 / 30f : 0, unit.Object.Position.X, 0.001f);
    }

    [Fact]
    public void WaysEndAtTheirGoalOrWhenSomebodyStopsThem()
    {
        var unit = Place("Axe", Vector3.Zero);
        unit.RunToPoint(new Vector3(3, 0, 0));
        arena.Advance(0.5);
        Assert.InRange(unit.Object.Position.X, 1.8f, 2.2f);
        unit.StopRunToPoint();
        arena.Advance(0.5);
        Assert.InRange(unit.Object.Position.X, 1.8f, 2.2f);

        arena.Battle.Dungeon = Witness.Of<IDungeonManager>(arena.Trace);
        // From about x = 2 the way is some 4.1 long, so speed 10 needs less than half a second.
        // The unit lands exactly on the goal, height included, and keeps the new speed.
        unit.StoryAnimMoveTo(new Vector3(3, 0.05f, 4), 10);
        Assert.True(unit.IsRun());
        arena.Advance(1);
        Assert.Equal((new Vector3(3, 0.05f, 4), false, 10), (unit.Object.Position, unit.IsRun(), unit.Info.MoveSpeed));
        Assert.Contains("onStoryMoveEnd()", arena.Trace);
    }

    [Fact]
    public void AStoryGoesOnWhenItsWayMeetsAWall()
    {
        var unit = Place("Axe", Vector3.Zero);
        new SceneObject("wall") { Position = new Vector3(0, 1, 3) }.Add(new BoxCollider { Size = new Vector3(9, 4, 1) });
        arena.Battle.Dungeon = Witness.Of<IDungeonManager>(arena.Trace);
        // The wall's near face is at z = 2.5. In two seconds at speed 4 the unit could reach at
        // most 8 of the 9, so the end that is reported comes from the wall, not from arriving.
        unit.StoryAnimMoveTo(new Vector3(0, 0, 9), 4);
        arena.Advance(2);
        Assert.Equal(("onStoryMoveEnd()", false), (arena.Trace[^1], unit.IsRun()));
        Assert.InRange(unit.Object.Position.Z, 2, 2.5f);
    }

    /// <summary>
    /// The free rows fit steps of 1.5 a frame and one last frame that finds the goal within half a
    /// unit: 4.5 is three steps, hence four frames. Behind the wall the goal stays out of reach,
    /// and the sixth frame ends the state.
    /// </summary>
    [Theory]
    [InlineData(0.4f, false, 0, 1)]
    [InlineData(2, false, 1.5f, 2)]
    [InlineData(5, false, 4.5f, 4)]
    [InlineData(2, true, 0.2f, 6)]
    public void KnockBacksEndNearTheirGoalOrWhenTheirStepsAreSpent(float distance, bool isBlocked, float moved, int frames)
    {
        var unit = Place("Axe", Vector3.Zero);
        var attacker = Place("Doom", new Vector3(0, 0, -1));
        if (isBlocked)
            new SceneObject("wall") { Position = new Vector3(0, 1, 1) }.Add(new BoxCollider { Size = new Vector3(9, 4, 1) });
        unit.hitBack(attacker, distance, true);
        var passed = 0;
        for (; unit.isHitBackState; passed++)
            arena.Runtime.Advance();
        Assert.Equal((moved, frames), (MathF.Round(unit.Object.Position.Z, 2), passed));
    }

    [Fact]
    public void OnlyMonstersFallAndOnlyWhenTheyAreNotAtRest()
    {
        var hero = Place("Axe", Vector3.Zero);
        var monster = Place("Doom", Vector3.UnitX);
        monster.mIsHero = false;
        monster.hitBack(hero, 2, true);
        Assert.Equal("stand", monster.mAnimator!.StateName);
        foreach (var unit in new[] { hero, monster })
            unit.cast(1);
        monster.hitBack(hero, 2, true);
        hero.hitBack(monster, 2, true);
        Assert.Equal(("fall", "attack1"), (monster.mAnimator.StateName, hero.mAnimator!.StateName));
        arena.Advance(4);
        Assert.Equal("stand", monster.mAnimator.StateName);

        hero.Add<stunsState>();
        hero.hitBack(monster, 2, true);
        Assert.False(hero.isHitBackState);
    }

    [Fact]
    public void ATauntedHeroDoesNotFollowTheStick()
    {
        var hero = Place("Axe", Vector3.Zero);
        var taunter = Place("Doom", Vector3.UnitX);
        // While the taunter lives, RunTo changes nothing, not even the skill that waits. Once it
        // is dead, the same call runs and resets mNextSkillID to -1.
        hero.Add<forceAttackState>();
        hero.ForceAttackTarget = taunter.Object;
        hero.mNextSkillID = 3;
        hero.RunTo(Vector3.UnitZ);
        Assert.Equal((false, 3), (hero.IsRun(), hero.mNextSkillID));
        taunter.mIsAlive = false;
        hero.RunTo(Vector3.UnitZ);
        Assert.Equal((true, -1), (hero.IsRun(), hero.mNextSkillID));

        Global.isPvPBattle = true;
        hero.RunStop();
        hero.RunTo(Vector3.UnitZ);
        Assert.True(hero.IsRun());
    }

    private ActorBase Place(string name, Vector3 at) => arena.Dummy(name, ActorType.AT_Self, at);
}
