/*
 * Lets two timed holds overlap on one unit and reads the result back from its flags. Each holder
 * pairs the flags it is expected to set with an action that starts it for some seconds; the test
 * starts two of them, advances the clock past the shorter and then past the longer, and compares
 * HeldOf after each step. A second test mixes a timed hold with flags written by hand.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>Two who hold a unit at once, or protect it: neither ends what is the other's.</summary>
public sealed class HoldTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase unit;

    public HoldTests() => unit = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);

    public void Dispose() => arena.Dispose();

    [Fact]
    public void TheShorterHoldEndsAlone()
    {
        (Held What, Action<float> Begin)[] holders =
        [
            (Held.Helpless, seconds => unit.GetOrAdd<stunsState>().setState(-1, seconds, false)),
            (Held.Helpless, seconds => unit.GetOrAdd<forceMoveState>().setState(Vector3.UnitX * 90, seconds, seconds)),
            (Held.Still, seconds => unit.GetOrAdd<forbiddenMoveState>().setState(seconds)),
            (Held.StateImmune, seconds => unit.GetOrAdd<stateImmuneState>().setState(seconds)),
            (Held.StateImmune, seconds => unit.setDamageNegative("", null, 10, seconds, ActorBase.eDamageNegativeType.ImmState, 0, 0, 2, 0)),
            (Held.OutOfReach, seconds => unit.GetOrAdd<invisibleState>().setState(seconds)),
            (Held.Helpless | Held.OutOfReach, Trap),
        ];
        // Each ordered pair of different holders, so each is once the longer and once the shorter
        // against each other one: 7 times 6 pairs.
        foreach (var (longer, shorter) in holders.SelectMany(one => holders.Where(other => other != one).Select(other => (one, other))))
        {
            // Whoever can't be reached or refuses states is held first.
            var (first, second) = shorter.What < longer.What ? (shorter, longer) : (longer, shorter);
            // The holds last 1 and 0.3 seconds whichever begins first. After 0.5 only the longer
            // is left, and after 1.2 neither.
            first.Begin(first == longer ? 1 : 0.3f);
            second.Begin(second == longer ? 1 : 0.3f);
            Assert.Equal(longer.What | shorter.What, HeldOf(unit));
            arena.Advance(0.5);
            Assert.Equal(longer.What, HeldOf(unit));
            arena.Advance(0.7);
            Assert.Equal(Held.None, HeldOf(unit));
        }

        void Trap(float seconds)
        {
            // The flag has no time limit of its own, so a routine run by the battle takes it back
            // after the given seconds.
            unit.mTraped = true;
            Battle.Current!.Run(Free());

            IEnumerator<Wait?> Free()
            {
                yield return Wait.Seconds(seconds);
                unit.mTraped = false;
            }
        }
    }

    [Fact]
    public void WhoeverWritesTheFlagsFreesOnlyWhatTheyHeld()
    {
        unit.mCanMove = unit.mCanAttack = false;
        unit.GetOrAdd<stunsState>().setState(-1, 0.3f, false);
        // Takes back only the flag's own hold; the stun still keeps the unit from moving.
        unit.mCanMove = true;
        Assert.Equal((false, false), (unit.mCanMove, unit.mCanAttack));
        arena.Advance(0.5);
        // With the stun over the unit can move, but mCanAttack was also written by hand and never
        // given back.
        Assert.Equal((true, false), (unit.mCanMove, unit.mCanAttack));
    }

    /// <summary>
    /// Turns the unit's flags into one Held value, so that overlapping holds compare as a union of
    /// bits.
    /// </summary>
    private static Held HeldOf(ActorBase unit) =>
        (unit.mCanMove ? 0 : Held.Still) | (unit.mCanAttack ? 0 : Held.Peaceful) | (unit.mCanAttach ? 0 : Held.OutOfReach) |
        (unit.mIsStateImmune ? Held.StateImmune : 0);
}
