/*
 * Checks a skill that has to be charged: for two seconds the unit stands still, shows its warning
 * and resists stuns, then it casts or is freed. Gatherer is a kit with one such skill, which
 * counts its casts. The arena's clock moves in Advance and also in IsStunned, so the checks
 * themselves add to the elapsed time.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class ChargeTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly Gatherer unit;

    public ChargeTests() => unit = arena.Place<Gatherer>("unit", ActorType.AT_Enemy, Vector3.Zero, null, new Skill(102, 1, 5, 1) { ChargeTime = 2 });

    public void Dispose() => arena.Dispose();

    [Fact]
    public void AUnitGathersBeforeItsSkillAndNothingHoldsItUntilTheEnd()
    {
        unit.onSkillAttack(2, null);
        arena.Advance(1);
        unit.onSkillAttack(2, null);
        Assert.Equal((true, false, false, false), (unit.Warning.IsActive, unit.mCanMove, unit.mCanAttack, IsStunned()));
        Assert.DoesNotContain("unit casts skill2", arena.Trace);

        arena.Advance(1.1);
        // About 2.12 seconds in, 0.02 of them spent by IsStunned above, the cast is out, yet the
        // unit still resists the stun.
        Assert.Equal((false, true, true, false), (unit.Warning.IsActive, unit.mCanMove, unit.mCanAttack, IsStunned()));
        Assert.Contains("unit casts skill2", arena.Trace);

        arena.Advance(3);
        Assert.Equal(1, unit.Casts);
        Assert.True(IsStunned());
    }

    [Fact]
    public void AUnitThatCannotCastAfterAllIsFreeAgain()
    {
        unit.onSkillAttack(2, null);
        arena.Advance(1.9);
        // Falling when the two seconds end, at 1.9 + 0.2, prevents the cast; warning and locks
        // must go all the same.
        unit.mAnimator!.Play("fall");
        arena.Advance(0.2);
        Assert.Equal((0, false, true, true, false), (unit.Casts, unit.Warning.IsActive, unit.mCanMove, unit.mCanAttack, unit.mIsStateImmune));
    }

    [Fact]
    public void WhatProtectsAUnitBeforehandEndsInItsTime()
    {
        unit.GetOrAdd<stateImmuneState>().setState(1);
        unit.onSkillAttack(2, null);
        arena.Advance(5);
        Assert.True(IsStunned());
    }

    private bool IsStunned()
    {
        // Not a mere query: it applies a short stun and lets 0.02 seconds pass to see whether it
        // takes.
        unit.GetOrAdd<stunsState>().setState(1, 0.1f, false);
        arena.Advance(0.02);
        return unit.IsStunsState;
    }

    private sealed class Gatherer : HeroKit
    {
        public Gatherer() => Skills = [new(2, () => Casts++) { Warning = () => Warning }];

        public SceneObject Warning => Object.Child("shade")!;

        public int Casts { get; private set; }
    }
}
