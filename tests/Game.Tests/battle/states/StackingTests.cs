/*
 * Checks how repeated raises and cuts of damage, speed, defence and other values combine, when
 * their entries end and what a refusal does. Short helpers begin a state with the arguments that
 * matter here, and others read the resulting value. They use GetOrAdd, so repeated calls work on
 * the same component and add entries to it. Strengths are in ten-thousandths, 2000 being a fifth,
 * and a negative one turns a raise into a cut or a slow into a haste.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class StackingTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase unit;
    private readonly ActorBase caster;

    public StackingTests()
    {
        // Defence, resistance and critical rate start above zero, as the table below expects sums
        // and shares that build on them.
        unit = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero, static card =>
            (card.PhysicsDefense, card.DamageResist, card.Critical) = (1000, 5000, 2000));
        caster = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 3));
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void EntriesAddUp()
    {
        (string Case, float Expected, Func<float> Read, Action[] Steps)[] cases =
        [
            ("raises multiply", 1.56f, Attack, [() => Strengthen(1, 2000), () => Strengthen(2, 3000)]),
            ("cuts too", 0.78f, Attack, [() => Strengthen(1, 2000), () => Strengthen(2, 3000), () => Strengthen(3, -5000)]),
            ("the same again renews", 1.2f, Attack, [() => Strengthen(1, 2000), () => Strengthen(1, 2000)]),
            ("another strength stacks", 1.56f, Attack, [() => Strengthen(1, 2000), () => Strengthen(1, 3000)]),
            ("16 times at most", MathF.Pow(1.1f, 16), Attack,
                [.. Enumerable.Range(1, 20).Select(i => (Action)(() => Strengthen(i, 1000)))]),
            ("slows multiply", 0.56f, Speed, [() => Slow(3000), () => Slow(2000)]),
            ("not without end", 0.2f, Speed, [.. Enumerable.Repeat(() => Slow(5000), 5)]),
            ("nor do hastes", 3, Speed, [() => Slow(-30000)]),
            ("the later of one moment", 0.8f, Speed, [() => { Slow(3000); Slow(2000); }]),
            ("one slow of steps a strength", 0.8f, Steps, [() => SlowSteps(2000), () => SlowSteps(2000)]),
            ("hastes and slows of steps", 1.2f, Steps, [() => SlowSteps(-5000), () => SlowSteps(3000)]),
            ("defence", 900, Defence, [() => Protect(1, 2000), () => Protect(1, -3000)]),
            ("defence never ends", 1, Defence, [() => Protect(1, -20000)]),
            ("the same defence stacks", 1440, Defence, [() => Protect(1, 2000), () => Protect(1, 2000)]),
            ("unless it renews", 1200, Defence, [() => Protect(1, 2000), () => Protect(1, 2000, renews: true)]),
            ("resistance", 0.75f, Resistance, [() => Resist(10000)]),
            ("numbers", 350, Number, [() => { Add(1, 300); Add(2, 200); }, () => Add(3, -150)]),
            ("one number a skill", 650, Number, [() => Keep(-1, 800), () => Keep(-1, 600), () => Keep(5, 50)]),
            ("three cheers", 2.184f, Cheers, [.. new[] { 1000, 2000, 3000, 4000 }.Select(p => (Action)(() => Cheer(p)))]),
            ("critical rates", 4500, Rate, [() => BeCritical(1500), () => BeCritical(1000)]),
            ("critical rates anew", 3000, Rate, [() => BeCritical(1500), () => BeCritical(1000, renews: true)]),
        ];
        foreach (var (name, expected, read, steps) in cases)
        {
            foreach (var step in steps)
            {
                step();
                // Time passes between steps, so they count as separate moments. The row with two
                // slows in a single step relies on this: only the later 2000 holds there, for 0.8.
                arena.Advance(0.1);
            }

            // Both sides are rounded to three places, since products of floats rarely match
            // exactly.
            Assert.Equal((name, MathF.Round(expected, 3)), (name, MathF.Round(read(), 3)));
            // The rows share one unit, so its entries must be gone before the next row begins.
            unit.removeAllState();
            arena.Advance(0.1);
        }
    }

    [Fact]
    public void EachEntryHasItsOwnTimeAndADispelShortensRaises()
    {
        Strengthen(1, 1000, 1);
        Strengthen(2, 2000, 4);
        Strengthen(3, -5000, 4);
        arena.Advance(1.1);
        // The raise of 1000 ended at 1 s, which leaves 1.2 times 0.5.
        Assert.Equal(0.6f, Attack(), 0.001f);
        // At 1.1 s the raise of 2000 has 2.9 s left, and half of that ends it at 2.55 s. It
        // therefore still counts at 2.5 s and no longer at 2.6 s, while the cut keeps its time
        // until 4 s.
        unit.Get<damageIncreaseState>()!.subBuffByPercent(5000);
        arena.Advance(1.4);
        Assert.Equal(0.6f, Attack(), 0.001f);
        arena.Advance(0.1);
        Assert.Equal(0.5f, Attack(), 0.001f);
        arena.Advance(1.5);
        Assert.Null(unit.Get<damageIncreaseState>());

        Protect(1, 2000, 0.3f);
        Protect(1, -1000);
        // For defence even a share of 1 ends the raise at once, leaving 1000 less the cut of 100.
        unit.Get<defenseState>()!.subBuffByPercent(1);
        Assert.Equal(900, unit.Info.PhysicsDefend);
        unit.removeAllDebuffState();
        arena.Advance(0.1);
        Assert.Equal((1000, null), (unit.Info.PhysicsDefend, unit.Get<defenseState>()));
    }

    [Fact]
    public void ABonusForSomeBlowsIsUsedUpByThem()
    {
        unit.Add<damageIncreaseNumCountState>().setState(100, 2);
        // Reading the damage twice gives the same 200, so a look does not use up the bonus. Only
        // getDamage below counts as a blow.
        Assert.Equal((200, 200), (unit.getCurDamage(), unit.getCurDamage()));
        for (var blow = 0; blow < 2; blow++)
        {
            Assert.InRange(SkillManager.Instance.getDamage(unit, caster.Info), 70, 75);
            arena.Advance(0.1);
        }

        Assert.Equal((100, null), (unit.getCurDamage(), unit.Get<damageIncreaseNumCountState>()));
    }

    [Fact]
    public void ARefusedCutEndsAllWhileARefusedRaiseChangesNothing()
    {
        Slow(-5000);
        unit.mCanAddBuffState = false;
        // Were this haste accepted, the speed would rise above 1.5.
        Slow(-5000);
        Assert.Equal(1.5f, Speed());
        unit.mStateImmuneCount = 1;
        Slow(3000);
        // The refused slow uses up the count and takes the earlier haste with it, so the movements
        // are back at their usual speed.
        Assert.Equal((0, null, 1f), (unit.mStateImmuneCount, unit.Get<slowdownState>(), unit.mAnimator!.Speed));
    }

    [Fact]
    public void SlowsShowInStepsAndMovements()
    {
        Slow(5000, 1);
        // Half speed makes 2 units in a second, so the usual pace is 4, and the haste below
        // doubles it to 8. The slow lasts just the second that is walked here.
        Assert.Equal((0.5f, 2f), (unit.mAnimator!.Speed, StepsIn(1)));
        SlowSteps(-10000, 9);
        Assert.Equal((2f, 8f), (unit.mAnimator.Speed, StepsIn(1)));
        unit.RunStop();
        arena.Advance(0.1);
        // The haste runs for 9 s, but it shows in the movements only while the unit runs.
        Assert.Equal(1, unit.mAnimator.Speed);

        float StepsIn(double seconds)
        {
            var from = unit.Object.Position.X;
            var end = arena.Runtime.Clock.Time + seconds;
            // The small margin keeps rounding in the clock from adding a step. Run has to be
            // ordered again for each step.
            while (arena.Runtime.Clock.Time < end - 0.001)
            {
                unit.Run(Vector3.UnitX);
                arena.Runtime.Advance();
            }

            return MathF.Round(unit.Object.Position.X - from);
        }
    }

    /// <summary>
    /// Raises multiply, 1.2 times 1.3 being 1.56, and a cut of 5000 halves that to 0.78. Of twenty
    /// raises only 16 count.
    /// </summary>
    private float Attack() => unit.Get<damageIncreaseState>()!.increasePer;

    /// <summary>
    /// Slows multiply too, 0.7 times 0.8 being 0.56, but the result stays between 0.2 and 3: five
    /// halvings would give 0.03, and a haste of 30000 would give 4.
    /// </summary>
    private float Speed() => unit.Get<slowdownState>()!.ShowdownPercent;

    /// <summary>
    /// Here the entries are added, so a haste of 5000 and a slow of 3000 give 1.2. The same slow
    /// given twice counts once.
    /// </summary>
    private float Steps() => unit.Get<OffsetMoveSpeedPerState>()!.offsetPercent;

    /// <summary>
    /// Raises build on each other, from 1000 to 1200 to 1440, while a cut of 3000 takes 300 from
    /// the 1200 and leaves 900. It never falls below 1.
    /// </summary>
    private float Defence() => unit.Info.PhysicsDefend;

    private float Resistance() => unit.Info.DamageResist;

    private float Number() => unit.Get<damageIncreaseNumState>()!.number;

    /// <summary>
    /// Only three cheers count: of the four given, 2000, 3000 and 4000 make 1.2 times 1.3 times
    /// 1.4, or 2.184.
    /// </summary>
    private float Cheers() => unit.Get<vaeloDorvelIncreaseState>()!.increasePer;

    private float Rate() => unit.Info.CriticalRate;

    private void Strengthen(int skill, float percent, float seconds = 5) =>
        unit.GetOrAdd<damageIncreaseState>().setState(skill, seconds, percent, false, true, false);

    private void Slow(float percent, float seconds = 5) =>
        unit.GetOrAdd<slowdownState>().setState(0, -1, percent, seconds, false, null, 0, "", false);

    private void SlowSteps(float percent, float seconds = 5) =>
        unit.GetOrAdd<OffsetMoveSpeedPerState>().setState(percent, seconds, true, false, null, 0, "");

    private void Protect(int skill, float percent, float seconds = 5, bool renews = false) =>
        unit.GetOrAdd<defenseState>().setState(caster, skill, percent, seconds, false, true, renews);

    private void Resist(float percent) => unit.GetOrAdd<offSetDamageResistState>().setState(percent, 5, null, 0, "");

    private void Add(int skill, int amount) => unit.GetOrAdd<damageIncreaseNumState>().setState(skill, 5, amount, true);

    /// <summary>
    /// Keeps one number for each skill: 600 replaces the 800 of skill -1, and the 50 of skill 5
    /// makes 650.
    /// </summary>
    private void Keep(int skill, int amount) =>
        unit.GetOrAdd<damageIncreaseNumState>().SetRefreshDebuffState(skill, 5, amount, true);

    private void Cheer(float percent) =>
        unit.GetOrAdd<vaeloDorvelIncreaseState>().setState(1, 5, percent, false, true, false);

    /// <summary>
    /// setState adds to what is there, 2000 and 1500 and 1000 making 4500. resetState drops the
    /// earlier 1500 first, which leaves 3000.
    /// </summary>
    private void BeCritical(int amount, bool renews = false)
    {
        var state = unit.GetOrAdd<criticalRateState>();
        if (renews)
            state.resetState(unit, amount, 5, 1, false);
        else
            state.setState(unit, amount, 5, 1, false);
    }
}
