/*
 * Checks skills that fly: shots, arcs, chains, casks, waves and volleys. A test takes an effect
 * object from the stage, adds the flying component, gives it a target and advances the arena until
 * it should have arrived, then reads stage.Hits and the states of the units. Effect objects are
 * pooled: a finished shot is deactivated and handed out again, so components are mostly fetched
 * with GetOrAdd and must start clean. Two tests switch on Global.isPvPBattle, where targets come
 * from outside the skill.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class ShotTests : IDisposable
{
    private readonly SkillStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(50, "hits near 50")]
    [InlineData(-50, "heals near 50")]
    [InlineData(0, "")]
    public void AShotFollowsItsTargetAndRestsAfterwards(int damage, string expected)
    {
        var near = stage.Enemy("near", 0, 6);
        var shot = stage.Effect();
        var flight = shot.GetOrAdd<bulletMove>();
        flight.setTarget(stage.Caster, true, near.Object, damage, null, 7, 0, false, false, 0, true, false, "shot");
        // Has to come after setTarget, which drops any state given earlier. The stun must arrive
        // even with a damage of 0, when no hit is recorded.
        flight.setState(1, StateEffetType.SET_Stuns, 0, 0, 2, 7, null, stage.Caster, stage.Skill);
        stage.Arena.Advance(0.1);
        // The target steps aside in mid-flight, so a shot aimed at its old place would miss.
        near.Object.Position += new Vector3(3, 0, 0);
        stage.Arena.Advance(0.5);
        Assert.Equal(expected, string.Join(", ", stage.Hits));
        Assert.NotNull(near.Get<stunsState>());
        Assert.False(shot.IsActive);
        // The next effect asked for is the same object, which shows that the shot went back to the
        // pool.
        Assert.Same(shot, stage.Effect());
    }

    [Fact]
    public void AShotCarriesNothingOfTheOneBefore()
    {
        var near = stage.Enemy("near", 0, 6);
        var flight = stage.Effect().GetOrAdd<bulletMove>();
        Begin();
        flight.setState(1, StateEffetType.SET_Stuns, 0, 0, 2, 7, null, stage.Caster, stage.Skill);
        // Starting again before the first flight ends must forget both that flight and its stun:
        // one hit, not two, and no stun.
        Begin();
        stage.Arena.Advance(1);
        Assert.Equal((1, false), (stage.Hits.Count(), near.IsStunsState));

        void Begin() => flight.setTarget(stage.Caster, false, near.Object, 50, null, 7, 0, false, false, 0, true, false, "shot");
    }

    [Fact]
    public void AShotIsLostWhenItsTargetFightsAnew()
    {
        var near = stage.Enemy("near", 0, 6);
        stage.Effect().GetOrAdd<bulletMove>().setTarget(
            stage.Caster, false, near.Object, 50, null, 0.1f, 0, false, false, 0, true, false, "shot");
        near.onHitIgnoreImmune(null, -1, false, 1_000_000, false, false, 1, false);
        stage.Arena.Advance(4.2);
        // The dead unit's object is used again for "another", so the shot's reference now points
        // to a living unit. The shot has to tell the new fight from the old and must not deal its
        // 50 there.
        Assert.Same(near, stage.Enemy("another", 0, 1));
        stage.Arena.Advance(1);
        // Only the end of the text is compared, because the trace may also hold the blow that
        // killed the unit.
        Assert.DoesNotContain(stage.Hits, static hit => hit.EndsWith("another 50"));
    }

    [Fact]
    public void AnArcGoesUpAndHitsWhoStayed()
    {
        var near = stage.Enemy("near", 0, 6);
        var shot = stage.Effect();
        var flight = shot.GetOrAdd<bulletTrackMove>();
        (flight.speed, flight.endSpeed) = (10, 10);
        flight.setEffect(stage.Caster, near.Object, default, 7, 50, null, true, false, 0, true, true, "shot");
        stage.Arena.Advance(0.3);
        // At a speed of 10 the 6 units take about 0.6 s, so 0.3 s is the top of the arc.
        Assert.InRange(shot.Position.Y, 1.8f, 2.1f);
        stage.Arena.Advance(0.4);
        Assert.Equal(["hits near 50"], stage.Hits);

        shot = stage.Effect();
        shot.GetOrAdd<bulletTrackMove>().setEffect(stage.Caster, near.Object, default, 7, 50, null, true, false, 0, true, true, "shot");
        // The target runs one unit further with every step. The shot must end by itself rather
        // than chase it for good.
        for (var i = 0; i < 60; i++)
        {
            near.Object.Position += new Vector3(0, 0, 1);
            stage.Arena.Runtime.Advance();
        }

        Assert.False(shot.IsActive);
    }

    [Fact]
    public void AChainGoesFromOneToTheNextAndStunsWhomItMeetsAgain()
    {
        stage.Enemy("first", 0, 2);
        stage.Enemy("second", 1, 3);
        // Below the full 100,000, so that there is room for the 200 healed when the chain passes
        // through the caster.
        stage.Caster.Info.Life = 90_000;
        stage.Effect().GetOrAdd<chainFrost>().setEffect(stage.Caster, stage.Skill, 5, null, "shot");
        stage.Arena.Advance(3);
        Assert.Equal(["hits first 100", "hits second 100", "heals 200", "hits first 100", "hits second 100"], stage.Hits);
        // The first meeting only hurts. Each enemy is met twice, so there are two stuns in all.
        Assert.Equal(2, stage.Arena.Trace.Count(static t => t.Contains("suffers stunsState")));
    }

    [Fact]
    public void AShackleTiesOthersWithItsTarget()
    {
        var all = new[] { stage.Enemy("near", 0, 3), stage.Enemy("second", 1, 3), stage.Enemy("third", 2, 3) };
        // One more besides the target itself: "second" is tied, and "third", later in the list,
        // stays free.
        stage.Skill.TargetNumber = 1;
        stage.Effect().GetOrAdd<ShackleShot>().setTarget(
            stage.Caster, stage.Skill, all[0].Object, [all[1].Object, all[2].Object], GameManager.Instance.getEffect("hit"), 10, 0, "shot");
        stage.Arena.Advance(0.5);
        Assert.Equal([true, true, false], all.Select(static u => u.IsStunsState));
    }

    [Theory]
    [InlineData(1, "hits first 100")]
    [InlineData(3, "hits first 100, hits second 100, hits first 100")]
    public void ACaskBouncesBetweenEnemiesAndStunsThem(int bounces, string hits)
    {
        // The stun is stretched to 5 s so that it still holds at the last check, 1.62 s in. The
        // number of bounces counts the first hit too: 3 gives first, second, first.
        var (first, _) = (stage.Enemy("first", 0, 4), stage.Enemy("second", 1, 5));
        (stage.Skill.TargetNumber, stage.Skill.EffectTime) = (bounces, 5);
        var cask = stage.Effect();
        cask.Add<paralyzingCask>().setSkill(stage.Caster, stage.Skill, first);
        stage.Arena.Advance(0.12);
        // A cask that flew straight would stay near its starting height of 1.
        Assert.InRange(cask.Position.Y, 1.5f, 2.3f);
        stage.Arena.Advance(1.5);
        Assert.Equal(hits, string.Join(", ", stage.Hits));
        Assert.Equal((true, false), (first.IsStunsState, cask.IsActive));
    }

    [Fact]
    public void ACaskWithoutAnotherEnemyEndsWhereItIs()
    {
        var cask = stage.Effect();
        // The stage allows five targets, but with nobody else to go to the cask must stop after
        // one hit.
        cask.Add<paralyzingCask>().setSkill(stage.Caster, stage.Skill, stage.Enemy("first", 0, 4));
        stage.Arena.Advance(1);
        Assert.Equal((1, false), (stage.Hits.Count(), cask.IsActive));
    }

    [Fact]
    public void WhereTheServerDecidesACaskFliesToWhomItIsToldAndHurtsNobody()
    {
        var (first, second, third) = (stage.Enemy("first", 0, 4), stage.Enemy("second", 4, 4), stage.Enemy("third", 4, 0));
        // Set before setSkill. In this mode the cask picks no targets itself but flies to those
        // given by addNextTarget.
        Global.isPvPBattle = true;
        var cask = stage.Effect().Add<paralyzingCask>();
        cask.setSkill(stage.Caster, stage.Skill, first);
        // Given while the cask is still on its way to "first", so it has to be kept until that
        // flight is over.
        cask.addNextTarget(second);
        stage.Arena.Advance(1.5);
        Assert.InRange(Vector3.Distance(cask.Object.Position, second.Object.Position), 0, 1.5f);
        cask.addNextTarget(third);
        stage.Arena.Advance(1);
        Assert.InRange(Vector3.Distance(cask.Object.Position, third.Object.Position), 0, 1.5f);
        // Without a new target the cask waits: it is still there 1.5 s later and gives up within
        // the next second.
        stage.Arena.Advance(1.5);
        Assert.True(cask.Object.IsActive);
        stage.Arena.Advance(1);
        Assert.False(cask.Object.IsActive);
        Assert.Empty(stage.Hits);
    }

    [Fact]
    public void ALightThatWaitsCanBeSentOnInAMoment()
    {
        Global.isPvPBattle = true;
        stage.Skill.TargetNumber = 2;
        var light = stage.Effect().Add<EbbrinCrandelHeal>();
        light.setSkill(stage.Caster, stage.Skill);
        stage.Arena.Advance(1);
        // The light has been waiting; the delayed step must not act at once, so it is still active
        // after 0.06 s.
        light.Run(light.DoNextOneDelay());
        stage.Arena.Advance(0.06);
        Assert.True(light.Object.IsActive);

        // Its second arrival is the last one.
        stage.Arena.Advance(0.2);
        Assert.False(light.Object.IsActive);
    }

    [Fact]
    public void ABombSetsEverybodyOnFireWhereItFalls()
    {
        var (near, beside, far) = (stage.Enemy("near", 0, 5), stage.Enemy("beside", 1, 5), stage.Enemy("far", 6, 5));
        var bomb = stage.Effect();
        // The fire reaches 2 units around the place of impact: "beside" is 1 away and burns, "far"
        // is 6 away and does not.
        bomb.Add<ignite>().setEffect(stage.Caster, near.Object, stage.Skill, GameManager.Instance.getEffect("hit"), GameManager.Instance.getEffect("hit"));
        stage.Arena.Advance(0.7);
        Assert.True(bomb.IsDestroyed);
        Assert.Equal([true, true, false], new[] { near, beside, far }.Select(static u => u.Get<dotState>() is not null));
    }

    [Theory]
    [InlineData(5, 1)]
    [InlineData(6, 3)]
    public void IceIsAsLargeAsWhomItHolds(float height, float size)
    {
        var (near, ice) = (stage.Enemy("near", 0, 6), stage.Effect());
        (near.mActorHeight, ice.Name) = (height, "ice");
        var arrow = stage.Effect().Add<iceArrowExplosion>();
        // Hands over the ice as a template. The stun is then triggered directly, without waiting
        // for the flight, and a copy is hung below the target, named "ice(Clone)" after the name
        // set above. A height of 5 keeps the scale at 1, a height of 6 gives 3.
        arrow.setTarget(stage.Caster, near.Object, stage.Skill, null, 4, false, "shot", ice);
        arrow.SetEnemyStuns(near.Object);
        Assert.Equal(size, near.Object.Find("ice(Clone)")!.LocalScale.X);
        Assert.NotNull(near.Get<stunsState>());
    }

    [Fact]
    public void AWaveHealsFriendsInTurnAndLeavesOutTheFallen()
    {
        var (fallen, first, second) = (Friend("fallen", 1), Friend("first", 2), Friend("second", 3));
        fallen.onHitIgnoreImmune(null, -1, false, 1_000_000, false, false, 1, false);
        var wave = stage.Effect();
        // The wave keeps to the order of this list, not to distance: "second" at x = 3 is healed
        // before "first" at x = 2, and the dead one at the head is passed over.
        wave.Add<shadowWave>().setEffect(stage.Caster, [fallen.Object, second.Object, first.Object], 70, 5, null, "shot");
        stage.Arena.Advance(0.6);
        // Skips the one entry that comes before the two heals.
        Assert.Equal(["heals second 70", "heals first 70"], stage.Hits.Skip(1));
        Assert.False(wave.IsActive);

        ActorBase Friend(string name, float x) => stage.Unit(name, ActorType.AT_Friend, x, 3);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(4, 4)]
    public void AVolleyGoesToAHeroWhoeverElseIsThere(float arrows, int hits)
    {
        var (footman, hero) = (stage.Enemy("footman", 0, 4), stage.Enemy("hero", 1, 4));
        footman.mIsHero = false;
        // 0 still sends one arrow, 4 sends four.
        stage.Skill.EffectNumber = arrows;
        // The footman comes first in the list, yet every hit must go to the hero.
        stage.Caster.Add<focusFire>().setSkill(stage.Caster, stage.Skill, GameManager.Instance.getEffect("hit"), null, [footman.Object, hero.Object], "arrow");
        stage.Arena.Advance(0.2);
        Assert.Empty(stage.Hits);
        stage.Arena.Advance(1);
        Assert.Equal(Enumerable.Repeat("hits hero 100", hits), stage.Hits);
    }
}
