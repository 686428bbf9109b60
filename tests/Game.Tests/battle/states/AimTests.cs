/*
 * Checks how states change the chance to hit, the damage taken and the chance of a critical hit.
 * Two dummies, Axe and Doom, face each other in an arena whose random source is a Dice with a
 * settable Roll, so a test can probe the exact value at which the outcome flips. Rates count in
 * ten-thousandths. States last 1 s of game time here, so advancing by 1.1 s clears them.
 */
using System.Numerics;

namespace Game.Tests;

/// <summary>Whether blows land, and how much of them.</summary>
public sealed class AimTests : IDisposable
{
    private readonly Dice dice = new();
    private readonly Arena arena;
    private readonly ActorBase axe;
    private readonly ActorBase doom;

    public AimTests()
    {
        arena = new Arena(random: dice);
        axe = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        doom = arena.Dummy("Doom", ActorType.AT_Enemy, Vector3.UnitZ, static card => card.CurLife = card.Life = 9999);
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void BlowsLandBelowARollThatStatesMove()
    {
        (int Threshold, Action Begin)[] cases =
        [
            (10000, () => { }),
            (8000, () => axe.Add<missState>().setState(1, 2000, 1)),
            (9000, () => axe.Get<missState>()!.setState(1, 1000, 1)),
            (5500, () =>
            {
                doom.Info.DodgeRate = 1001;
                doom.Add<dodgeState>().setState(1, 3000, 1, true);
            }),
            (2000, () => axe.Add<hitRateState>().setState(1, -3500, 1)),
            (10000, () => axe.Add<mustHitState>().setState(1)),
        ];
        // The cases build on one another and must stay in this order. A second miss state replaces
        // the first (9000, not 7000). Doom's rate of 1001 takes off 500 and the dodge state 3000,
        // giving 5500; another 3500 leaves 2000. mustHitState overrides them all, so even a roll
        // of 10000 hits.
        foreach (var (threshold, begin) in cases)
        {
            begin();
            dice.Roll = threshold - 1;
            Assert.False(axe.getMiss(doom));
            dice.Roll = threshold;
            Assert.Equal(threshold < 10000, axe.getMiss(doom));
        }

        arena.Advance(1.1);
        // Only the 500 from the dodge rate is left, which makes 9500 the first roll to miss.
        dice.Roll = 9499;
        Assert.False(axe.getMiss(doom));
    }

    [Fact]
    public void OnlyAChangeOfADodgeMustBeAccepted()
    {
        (doom.mCanAddBuffState, doom.mStateImmuneCount) = (false, 1);
        // A first dodge is taken although mCanAddBuffState is false. The change that follows is
        // refused, which removes the state and leaves the immunity count at 0.
        doom.Add<dodgeState>().setState(1, 500, 1, true);
        Assert.Equal(500, doom.Get<dodgeState>()?.Effect);
        doom.Get<dodgeState>()!.setState(1, -500, 1, true);
        Assert.Equal((null, 0), (doom.Get<dodgeState>(), doom.mStateImmuneCount));
    }

    [Fact]
    public void DamageIsAbsorbedAndReducedBeforeItCounts()
    {
        doom.Add<absorbDamageState>().setState(doom, 1, 2500);
        Assert.True(doom.Add<reduceDamageState>().setState(1, 8000));
        // Absorbing takes a quarter, and 8000 is the share that remains: 1000 * 0.75 * 0.8 = 600.
        Assert.Equal(600, Strike());
        arena.Advance(1.1);
        Assert.Equal(1000, Strike());
        doom.GetOrAdd<reduceDamageState>().setState(1, 1);
        // A ten-thousandth of 1000 would be 0.1, but damage that is not wholly cancelled counts at
        // least 1. A share of 0 cancels it.
        Assert.Equal(1, Strike());
        doom.GetOrAdd<reduceDamageState>().setState(1, 0);
        Assert.Equal(0, Strike());
        arena.Advance(1.1);
        doom.mType = ActorType.AT_EnemyTower;
        Assert.False(doom.Add<reduceDamageState>().setState(1, 8000));

        int Strike()
        {
            var before = doom.Info.Life;
            doom.onHit(axe, 1, true, 1000, false, false, 1, true);
            return before - doom.Info.Life;
        }
    }

    [Fact]
    public void CriticalHitsAreRarerOnTheProtected()
    {
        axe.Info.CriticalRate = 3000;
        Assert.True(doom.Add<antiCriticalRate>().setState(1, 1, 1000));
        // 3000 less the protection of 1000 leaves 2000: 1999 is critical, 2000 is not.
        Assert.Equal((true, false), (Rolls(1999), Rolls(2000)));
        doom.mCanAddStunState = false;
        // resetState is accepted even while stun states are barred and lowers the protection to
        // 500. The setState below is refused and ends the protection, so the full 3000 applies and
        // 2999 is critical.
        Assert.True(doom.Get<antiCriticalRate>()!.resetState(1, 1, 500));
        Assert.True(Rolls(2499));
        Assert.False(doom.Get<antiCriticalRate>()!.setState(1, 1, 500));
        Assert.True(Rolls(2999));

        bool Rolls(int roll)
        {
            var factor = 1f;
            dice.Roll = roll;
            return axe.getCritical(ref factor, doom.Object);
        }
    }
}
