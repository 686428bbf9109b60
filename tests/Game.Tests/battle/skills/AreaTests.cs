/*
 * Checks skills that strike an area: whom they reach, how often, and when they end. The tests
 * place units and an effect on a SkillStage, start the skill's component, let game time run with
 * Arena.Advance and then read stage.Hits or the states on a unit. Hits is a lazy view of the
 * arena's whole trace, so its counts add up through a test. xUnit makes a new instance, and so a
 * new stage, for each test case and disposes it afterwards.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class AreaTests : IDisposable
{
    private readonly SkillStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AreasHitWhoStandsInThemAsOftenAsTheySay()
    {
        // The effect sits at z = 3 with a range of 2, so "near" is at its centre and "far" is 6
        // units away. A single hit on "far" would break the closing Assert.All.
        stage.Enemy("near", 0, 3);
        stage.Enemy("far", 0, 9);
        var around = stage.Effect(0, 3);
        around.Add<blizzard>().startCast(stage.Caster.Object, stage.Skill);
        stage.Arena.Advance(2.2);
        Assert.Equal(5, stage.Hits.Count());
        // No time passes between this call and the next count, so the sixth hit has to come from
        // within setTarget itself.
        around.Add<frostNova>().setTarget(stage.Caster, stage.Skill, 2, 3000, 1);
        Assert.Equal(6, stage.Hits.Count());
        // With the number lowered from 5 to 3, the slam must bring the count from 6 to 9 and then
        // remove itself from the caster.
        stage.Skill.TargetNumber = 3;
        stage.Caster.Add<echoSlam>().setSkill(stage.Caster.Object, stage.Skill, null, "", 1);
        stage.Arena.Advance(1);
        Assert.Equal(9, stage.Hits.Count());
        Assert.All(stage.Hits, static hit => Assert.Equal("hits near 100", hit));
        Assert.Null(stage.Caster.Get<echoSlam>());
    }

    [Fact]
    public void MeteorsFallOneAfterTheOtherOnThePlayersSide()
    {
        // The caster is on the enemy side here, so "hero" is the one to be hit, while "friend",
        // half a unit beside him, shares the caster's side and must not appear. This stage is
        // disposed when the method ends, before the one in the field.
        using var enemies = new SkillStage(ActorType.AT_Enemy);
        enemies.Unit("hero", ActorType.AT_Self, 0, 3);
        enemies.Enemy("friend", 0.5f, 3);
        var storm = enemies.Effect().Add<MeteorStorm>();
        storm.setSkill(enemies.Caster, enemies.Skill, GameManager.Instance.getEffect("hit"), null, null, "meteor");
        storm.SetEffect([enemies.Effect(0, 3), enemies.Effect(0, 3), enemies.Effect(0, 20)]);
        // The first meteor has to land between 1.4 and 1.55 s, the second by 1.85 s. The third
        // effect lies at z = 20, 17 units from the hero.
        enemies.Arena.Advance(1.4);
        Assert.Empty(enemies.Hits);
        enemies.Arena.Advance(0.15);
        Assert.Equal(["hits hero 100"], enemies.Hits);
        enemies.Arena.Advance(0.3);
        Assert.Equal(2, enemies.Hits.Count());
    }

    [Fact]
    public void AZoneSlowsThoseWhoStandInIt()
    {
        var near = stage.Enemy("near", 0, 3);
        var zone = stage.Effect(0, 3).Add<rangSlowdown>();
        zone.SetEffect(zone.Object, stage.Caster.Object, 2, 3000, 2, 10, stage.Skill, null);
        stage.Arena.Advance(0.1);
        // The 3000 counts in ten-thousandths: 1 - 3000 / 10000 = 0.7.
        Assert.Equal(0.7f, near.Get<slowdownState>()!.ShowdownPercent, 0.001f);
        // Four units sideways is outside the zone's 2. The state changes only as time runs, so a
        // short advance follows each move.
        near.Object.Position += new Vector3(4, 0, 0);
        stage.Arena.Advance(0.1);
        Assert.Null(near.Get<slowdownState>());
        near.Object.Position -= new Vector3(4, 0, 0);
        stage.Arena.Advance(0.1);
        Assert.NotNull(near.Get<slowdownState>());
        // By now 2.3 s have passed, so the zone's 2 s are over and the state must go although
        // "near" still stands inside.
        stage.Arena.Advance(2);
        Assert.Null(near.Get<slowdownState>());
    }

    [Fact]
    public void AVortexFreezesWhoIsStillThereInTime()
    {
        var (near, far) = (stage.Enemy("near", 0, 3), stage.Enemy("far", 0, 9));
        var vortex = stage.Effect(0, 3).Add<IceVortexForst>();
        vortex.SetIceVortex(stage.Skill, 1, 7, GameManager.Instance.getEffect("hit"));
        // The first argument is a moment on the runtime's clock, not a duration, which is why the
        // current time is added. "far" is also handed over as a target, but is 6 units away when
        // the moment comes and stays free.
        vortex.SetTarget((float)stage.Arena.Runtime.Clock.Time + 0.5f, far.Object);
        vortex.SetTarget((float)stage.Arena.Runtime.Clock.Time + 0.5f, near.Object);
        stage.Arena.Advance(0.4);
        Assert.False(near.IsStunsState);
        stage.Arena.Advance(0.2);
        Assert.Equal((true, false), (near.IsStunsState, far.IsStunsState));
        stage.Arena.Advance(1.6);
        Assert.True(vortex.IsDestroyed);
    }

    [Fact]
    public void ASweepHitsEachOnceAndThrowsThemUp()
    {
        var near = stage.Enemy("near", 0, 3);
        stage.Enemy("far", 0, 12);
        var holder = new SceneObject("holder", stage.Caster.Object);
        var sweep = new SceneObject("sweep", holder).Add<MoveForwardSkill>();
        sweep.setEffect(stage.Caster.Object, new Vector3(0, 0, 6), null, 5, stage.Skill, false, 1, true);
        sweep.NeedUuAndDown();
        stage.Arena.Advance(0.3);
        Assert.Equal(["hits near 100"], stage.Hits);
        // The throw is seen in the air at 0.3 s; by 1.3 s "near" must be down again, within 0.11
        // of a height of 0.1.
        Assert.InRange(near.Object.Position.Y, 1, 2.2f);
        stage.Arena.Advance(1);
        // The sweep's parent must go too, not just the sweep, or empty holders would pile up below
        // the caster.
        Assert.True(holder.IsDestroyed);
        Assert.Equal(0.1f, near.Object.Position.Y, 0.11f);
    }

    [Fact]
    public void ASweepThatStaysHitsWhoeverComes()
    {
        var sweep = new SceneObject("sweep", new SceneObject("holder", stage.Caster.Object)).Add<MoveForwardSkill>();
        // Set before setEffect, so that the sweep outlives its movement. The enemy is placed only
        // after a full second and must still be hit.
        sweep.mNeedDestroy = false;
        sweep.setEffect(stage.Caster.Object, new Vector3(0, 0, 6), null, 5, stage.Skill, false, 1, true);
        stage.Arena.Advance(1);
        stage.Enemy("late", 0, 7);
        stage.Arena.Advance(0.5);
        Assert.Equal(["hits late 100"], stage.Hits);
    }

    [Fact]
    public void AWoundLeapsToTheNearestWhenItsBearerDies()
    {
        var (near, next) = (stage.Enemy("near", 0, 3), stage.Enemy("next", 0, 4));
        // Both are wounded from the start. The second wound would end by itself after 1 s, so
        // finding it at 1.5 s proves that the leap renewed it.
        foreach (var bearer in new[] { near, next })
            bearer.GetOrAdd<Rupture>().setSkill(stage.Caster, ActorType.AT_Self, stage.Skill, stage.Effect(), "shot", 1);
        // A million is far above the 99,000 life of a stage unit, so this blow kills whatever else
        // applies.
        near.onHitIgnoreImmune(null, -1, false, 1_000_000, false, false, 1, false);
        Assert.Null(near.Get<Rupture>());
        stage.Arena.Advance(0.7);
        // The wound lasts a second from the leap on, and the effect of the one before is gone.
        Assert.Single(next.Object.Children, static c => c.IsActive && c.Get<ParticleEffect>() is not null);
        stage.Arena.Advance(0.8);
        Assert.NotNull(next.Get<Rupture>());
        stage.Arena.Advance(0.3);
        Assert.Null(next.Get<Rupture>());
        Assert.DoesNotContain(next.Object.Children, static c => c.IsActive && c.Get<ParticleEffect>() is not null);
    }

    [Fact]
    public void AChasingZoneHurtsTwiceASecond()
    {
        var near = stage.Enemy("near", 0, 3);
        var zone = stage.Effect();
        zone.Add<followPlayerEx>().setEffect(stage.Caster, stage.Skill);
        // Raised after setEffect but before time runs: "near" is 3 units away, outside the stage's
        // usual range of 2 and inside 4.
        stage.Skill.EffectRange = 4;
        stage.Arena.Advance(0.3);
        Assert.NotNull(near.Get<OffsetAttackSpeedPerState>());
        stage.Arena.Advance(0.9);
        // At two hits a second, 1.2 s has room for three hits.
        Assert.Equal(3, stage.Hits.Count());
        Assert.InRange(zone.Position.Z, 0.3f, 1);
        // Hiding the zone must strip the component within one step of the runtime.
        zone.SetActive(false);
        stage.Arena.Runtime.Advance();
        Assert.Null(zone.Get<followPlayerEx>());
    }
}
