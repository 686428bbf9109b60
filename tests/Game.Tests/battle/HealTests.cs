/*
 * Heals a hurt unit through onHeal and compares the life it gains with what its condition allows.
 * xUnit builds a new instance for each test, so each begins with its own arena and an Axe at 500
 * life, and Dispose ends that arena afterwards.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class HealTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase axe;
    private readonly ActorBase chen;

    public HealTests()
    {
        axe = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        chen = arena.Dummy("Chen", ActorType.AT_Friend, new Vector3(1, 0, 0));
        axe.Info.Life = 500;
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void HealsReachWhoMayHaveThem()
    {
        (string Reason, int Gain, Action Begin, Action End)[] cases =
        [
            ("all is well", 100, () => { }, () => { }),
            ("a spirit", 0, () => axe.mIsSpirite = true, () => axe.mIsSpirite = false),
            ("prevented", 0, () => axe.mPreventHeal = true, () => axe.mPreventHeal = false),
            ("over", 0, static () => Battle.Current!.Ending.Decide(isWon: true), static () => Battle.Current!.Ending = new Ending()),
            ("a creep", 0, () => (axe.mIsMobaMode, axe.mIsHero) = (true, false), () => (axe.mIsMobaMode, axe.mIsHero) = (false, true)),
            ("full", 30, () => axe.Info.Life = 970, () => { }),
            ("poison", 0, () => axe.Add<BloodPoison>(), () => axe.Get<BloodPoison>()!.Destroy()),
            ("strong poison", -50, () => axe.Add<BloodPoisonHigh>().mEffectNum = 5000, () => axe.Get<BloodPoisonHigh>()!.Destroy()),
            ("forbidden", 0, () => axe.Add<forbiddenHealState>(), () => axe.Get<forbiddenHealState>()!.Destroy()),
            ("dead", 0, () => axe.mIsAlive = false, () => axe.mIsAlive = true),
        ];
        foreach (var (reason, gain, begin, end) in cases)
        {
            // Each case starts at 500 again, and its End undoes what its Begin set, as all cases
            // share one Axe.
            axe.Info.Life = 500;
            begin();
            // Read after Begin, because the case "full" sets the life itself: 970 and a heal of
            // 100 stop at 1000, a gain of 30.
            var before = axe.Info.Life;
            axe.onHeal(chen, 100, false, false, true);
            // The reason stands on both sides only so that a failure names its case.
            Assert.Equal((reason, gain), (reason, axe.Info.Life - before));
            end();
        }
    }

    [Fact]
    public void StolenLifeNeverHurts()
    {
        // The poison that turns a heal of 100 into a loss of 50 in the table above; with the
        // fourth argument true the life stays at 500.
        axe.Add<BloodPoisonHigh>().mEffectNum = 5000;
        axe.onHeal(axe, 100, false, true, true);
        Assert.Equal(500, axe.Info.Life);
    }

    [Fact]
    public void TheWholeHealCountsForTheHealer()
    {
        // Only 10 of the 100 points fit, yet the healer's card is credited with 100.
        axe.Info.Life = 990;
        axe.onHeal(chen, 100, false, false, true);
        Assert.Equal(100, GameManager.Instance.DungeonFight.Cards[chen.mCardID].nHeal);
    }
}
