/*
 * Checks how units take over results that were reckoned elsewhere and arrive through the onPvP
 * methods: life, damage numbers, knock backs and dodges. The constructor turns PvP on, places Axe
 * and Doom and puts a witness in the place of the fight font UI, so a test reads from arena.Trace
 * which numbers would appear.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class ReplayTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase axe;
    private readonly ActorBase doom;

    public ReplayTests()
    {
        Global.isPvPBattle = true;
        axe = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        doom = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(2, 0, 0));
        GameManager.Instance.mFightFontUI = Witness.Of<IFightFontUI>(arena.Trace);
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void TheServersLifeCounts()
    {
        doom.setDamageNegative("", null, 50, -1, ActorBase.eDamageNegativeType.Unkown, 0, 0, 2, 0);
        // Reckoned here, the shield of 50 would leave 1000 - (80 - 50) = 970. The life and maximum
        // that were sent count instead, and the shield is used up nevertheless.
        doom.onPvPHit(axe, 80, 930, 1200, false);
        Assert.Equal((930, 1200, 0), (doom.Info.Life, doom.Info.MaxLife, doom.mDamageNegativeMgr!.DamageNegativeDic.Count));
        doom.onPvPHeal(null, 50, 980, 1200, false);
        Assert.Equal(980, doom.Info.Life);
        doom.onPvPHit(axe, 980, 0, 1200, false);
        // A sent life of 0 does not kill by itself; the unit stays alive.
        Assert.True(doom.mIsAlive);
        doom.onHit(axe, -1, false, 10, false, false, 1, false);
        doom.mSpecialActorIndex = SpecialActorIndex.SA_TreatProtectorRoot;
        // Neither call may bring the life back to 500.
        doom.onPvPHit(axe, 80, 500, 1200, false);
        doom.onPvPHeal(axe, 80, 500, 1200, false);
        Assert.Equal(0, doom.Info.Life);
    }

    /// <summary>
    /// What matters is the side of the player: a hit by Self or Friend shows setSelfHitDamage, a
    /// hit on them by an enemy setDamage, and a hit among enemies nothing.
    /// </summary>
    [Theory]
    [InlineData(ActorType.AT_Self, ActorType.AT_Enemy, "setSelfHitDamage")]
    [InlineData(ActorType.AT_Enemy, ActorType.AT_Self, "setDamage")]
    [InlineData(ActorType.AT_Enemy, ActorType.AT_Friend, "setDamage")]
    [InlineData(ActorType.AT_Friend, ActorType.AT_Enemy, "setSelfHitDamage")]
    [InlineData(ActorType.AT_Enemy, ActorType.AT_Enemy, null)]
    public void NumbersShowWhatConcernsThePlayer(ActorType target, ActorType attacker, string? number)
    {
        (axe.mType, doom.mType) = (attacker, target);
        arena.Trace.Clear();
        doom.onPvPHit(axe, 80, 920, 1000, false);
        Assert.Equal(number is null ? [] : [$"{number}(80, Doom, False)"], arena.Trace.Where(static l => l.StartsWith("set", StringComparison.Ordinal)));
    }

    [Fact]
    public void KnocksMoveHeroesAndFellMonsters()
    {
        Knock(axe);
        Assert.Equal((true, 5, 0, "stand"), (axe.mbHitBackState, axe.mHitBackTotalCount, axe.mHitBackCount, axe.mAnimator!.StateName));
        // The target's height of 9 is dropped for the unit's own, so a knock back stays level.
        Assert.Equal(new Vector3(7, axe.Object.Position.Y, 7), axe.mHitBackPos);
        doom.mIsHero = false;
        Knock(doom);
        Assert.Equal("fall", doom.mAnimator!.StateName);
        var frozen = arena.Dummy("Lich", ActorType.AT_Enemy, Vector3.Zero);
        // A unit in this state refuses the knock back altogether.
        frozen.Add<icecoffin>();
        Knock(frozen);
        Assert.False(frozen.mbHitBackState);

        static void Knock(ActorBase unit) => unit.onPvPHitBack(3, 2, 5, true, Vector3.Zero, new Vector3(7, 9, 7));
    }

    [Fact]
    public void OnlyADodgeIsShown()
    {
        arena.Trace.Clear();
        doom.setPvPDefenseStatus(1, axe);
        doom.setPvPDefenseStatus(0, axe);
        Assert.Equal(["setMiss(Doom)"], arena.Trace);
    }
}
