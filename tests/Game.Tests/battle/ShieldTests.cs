/*
 * Checks the shields that setDamageNegative hangs on a unit: how they absorb hits, when they
 * explode, which place a new one takes and what becomes of their effects. Axe wears them and Doom
 * stands two units away, within reach of the explosions. The helper Shield fixes the arguments the
 * tests do not vary, and results are read from the units' life and from DamageNegativeDic.
 */
using System.Numerics;
using Engine;
using static Game.ActorBase.eDamageNegativeType;

namespace Game.Tests;

public sealed class ShieldTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase axe;
    private readonly ActorBase doom;

    public ShieldTests()
    {
        axe = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        doom = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(2, 0, 0));
    }

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// The older shield is used up first: 120 takes the whole 100 and 20 of the 50, leaving 30. A
    /// shield that reaches exactly 0 is removed, and what was absorbed is credited to the wearer's
    /// card as nShield.
    /// </summary>
    [Theory]
    [InlineData(120, 0, 30)]
    [InlineData(300, 150)]
    [InlineData(100, 0, 50)]
    [InlineData(99, 0, 1, 50)]
    public void ShieldsAbsorbOneAfterAnother(int damage, int passes, params int[] left)
    {
        Shield(100, 9);
        Shield(50, 8);
        axe.onHit(doom, -1, false, damage, false, false, 1, false);
        Assert.Equal(1000 - passes, axe.Info.Life);
        Assert.Equal(left, axe.mDamageNegativeMgr!.DamageNegativeDic.Values.Select(static s => s.mDamageNegativeNumber));
        Assert.Equal(damage - passes, GameManager.Instance.DungeonFight.Cards[axe.mCardID].nShield);
    }

    [Theory]
    [InlineData(Unkown, false, false)]
    [InlineData(EndTimeExplode, true, false)]
    [InlineData(BreakUpExplode, false, true)]
    [InlineData(EndTimeBreakUpExplode, true, true)]
    [InlineData(ImmState, false, false)]
    public void ShieldsExplodeByTheirType(ActorBase.eDamageNegativeType type, bool whenOver, bool whenBroken)
    {
        // Four ways to end or disturb a shield, in turn: its second runs out, a hit of its full
        // amount breaks it, it is removed, or another one is set.
        Assert.Equal((whenOver, whenBroken, false, false), (
            Explodes(() => arena.Advance(1.2)),
            Explodes(() => axe.onHit(null, -1, false, 10, false, false, 1, false)),
            Explodes(() => axe.DoRemoveOneSheild(type)),
            Explodes(() => Shield(20, 1))));

        bool Explodes(Action end)
        {
            Shield(10, 1, type);
            // Doom's life is filled up each time, so that the answer speaks of this ending alone.
            // The breaking hit has no attacker, which leaves the explosion as the cause of any
            // loss.
            doom.Info.Life = 1000;
            end();
            return doom.Info.Life < 1000;
        }
    }

    [Fact]
    public void AnExplosionThatIsAnsweredDoesNotExplodeAgain()
    {
        doom.Add<reboundDamageState>().setState(-1, 99, 1000);
        Shield(10, -1, BreakUpExplode);
        Shield(10, 5, BreakUpExplode);
        axe.onHit(doom, -1, false, 20, false, false, 1, false);
        // The hit of 20 breaks both shields, and each explosion costs Doom 30. Each is answered
        // with 100 to Axe while the shields are breaking; were one to explode again, Doom would
        // lose more than 60.
        Assert.Equal(1000 - 2 * 30, doom.Info.Life);
        Assert.Equal(1000 - 2 * 100, axe.Info.Life);
        Assert.Empty(axe.mDamageNegativeMgr!.DamageNegativeDic);
    }

    [Fact]
    public void ANewShieldTakesThePlaceOfTheLastOneThatWent()
    {
        Shield(1, 5);
        Shield(2, 6, BreakUpExplode);
        Shield(3, 7);
        axe.DoRemoveOneSheild(BreakUpExplode);
        Shield(4, 8);
        // The fourth shield fills the gap in the middle. Since hits use up shields in this order,
        // place decides and not age.
        Assert.Equal([1, 4, 3], axe.mDamageNegativeMgr!.DamageNegativeDic.Values.Select(static s => s.mDamageNegativeNumber));
    }

    [Fact]
    public void ImmunityToStatesBreaksWithItsShield()
    {
        axe.mIsStateImmune = true;
        Shield(10, -1, ImmState);
        axe.DoRemoveOneSheild(ImmState);
        // Removing the shield leaves the immunity in force; being broken by a hit ends it.
        Assert.True(axe.mIsStateImmune);
        Shield(10, -1, ImmState);
        axe.onHit(doom, -1, false, 10, false, false, 1, false);
        Assert.False(axe.mIsStateImmune);
    }

    [Fact]
    public void EffectsGoBackToWhereTheyCameFrom()
    {
        var effects = Enumerable.Range(0, 4).Select(static _ => new SceneObject("bubble")).ToArray();
        Shield(10, -1, effect: effects[0]);
        Assert.Same(axe.Object, effects[0].Parent);
        Shield(10, -1, effect: effects[1]);
        Shield(10, 1, effect: effects[2]);
        Shield(10, 5, effect: effects[3]);
        // A later shield hides the effect of the one before.
        Assert.False(effects[0].IsActive);
        axe.onHit(doom, -1, false, 10, false, false, 1, false);
        arena.Advance(1.1);
        // The effects come off in three ways: the hit breaks the first shield, time ends the
        // third, and recycling the unit clears the rest. Each way has to hand the effect back.
        axe.OnRecycle();
        Assert.All(effects, static e => Assert.Equal("DungeonRoot", e.Parent!.Name));
    }

    private void Shield(
        int amount, float seconds, ActorBase.eDamageNegativeType type = Unkown, SceneObject? effect = null) =>
        axe.setDamageNegative("bubble", effect, amount, seconds, type, 5, 30, 2, 0);
}
