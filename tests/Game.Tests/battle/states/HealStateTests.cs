/*
 * Checks states that heal over time, states that change or forbid heals, and the stealing of life
 * by hits. Axe receives the heals and Chen, one unit away, gives most of the outside ones. Amounts
 * are read from Axe's life and numbers of heals from the arena's trace, after the clock has been
 * moved past the state's end.
 */
using System.Numerics;
using ClientCore;

namespace Game.Tests;

public sealed class HealStateTests : IDisposable
{
    private readonly Arena arena = new(random: new Dice());
    private readonly ActorBase axe;
    private readonly ActorBase chen;

    public HealStateTests()
    {
        axe = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero, static card => card.Life = 10000);
        chen = arena.Dummy("Chen", ActorType.AT_Friend, Vector3.UnitX, static card => card.CurLife = 10);
    }

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// The first heal falls at once, so 5 s give heals at 0, 1, 2, 3 and 4 s, and half a second
    /// still gives one. Two reliefs begun together both run, for 10, and a hit at 1.5 s leaves the
    /// two already given. The fountain instead keeps one run: renewed at 2 and 4 s, the last time
    /// for 2 s, it ends at 6 s with 6 heals.
    /// </summary>
    [Fact]
    public void HealsComeAtOnceAndOnceASecond()
    {
        (string Case, int Heals, Action Begin)[] cases =
        [
            ("a skill", 5, () => Relive(5)),
            ("a rune", 1, () => Relive(1)),
            ("a short one", 1, () => Relive(0.5f)),
            ("both", 10, () => { Relive(5); Relive(5); }),
            ("a hit", 2, () =>
            {
                Relive(5);
                arena.Advance(1.5);
                axe.onHit(null, 1, true, 1, false, false, 1, true);
            }),
            ("a fountain", 4, () => axe.GetOrAdd<SpringHealState>().setState(chen, 4)),
            ("a fountain that stays", 6, () =>
            {
                for (var i = 0; i < 2; i++)
                {
                    axe.GetOrAdd<SpringHealState>().setState(chen, 4);
                    arena.Advance(2);
                }

                axe.Get<SpringHealState>()!.setState(chen, 2);
            }),
            ("an area", 3, () => chen.Add<rangeHeal>().setState(
                new Skill(1, 1, 0, 3) { EffectTime = 3, EffectRange = 4, Param = 1 }, 1, null, false)),
        ];
        foreach (var (name, heals, begin) in cases)
        {
            // Far below the full 10000, so that no heal is cut short by a full life.
            axe.Info.Life = 100;
            arena.Trace.Clear();
            begin();
            // Longer than any case still has to run, so nothing spills into the next row.
            arena.Advance(7);
            Assert.Equal((name, heals), (name, arena.Trace.Count(static t => t.StartsWith("Chen heals Axe") || t.StartsWith("Axe heals"))));
        }

        void Relive(float seconds) => axe.GetOrAdd<relifeSkillState>().setState(seconds, 10);
    }

    /// <summary>
    /// The strength is in ten-thousandths: 4000 takes 40 percent off a heal of 1000 and leaves 600,
    /// while -2000 adds a fifth and gives 1200.
    /// </summary>
    [Fact]
    public void HealsAreWeakenedStrengthenedAndForbidden()
    {
        (int Gain, Action Begin)[] cases =
        [
            (600, () => axe.GetOrAdd<reduceHeal>().setState(4000, 1)),
            (1200, () => axe.GetOrAdd<reduceHeal>().setState(-2000, 1)),
            (0, () => axe.GetOrAdd<forbiddenHealState>().setState(1)),
            (0, () => axe.GetOrAdd<preventHealState>().SetState(axe, 1, 0, null, "")),
        ];
        foreach (var (gain, begin) in cases)
        {
            begin();
            Assert.Equal(gain, Heal(1000));
            arena.Advance(1.1);
            Assert.Equal(1000, Heal(1000));
        }

        // Life is set to 100 first, so what lies above that afterwards is the gain.
        int Heal(int amount)
        {
            axe.Info.Life = 100;
            axe.onHeal(chen, amount, false, false, true);
            return axe.Info.Life - 100;
        }
    }

    [Fact]
    public void HitsStealTheSumOfWhatAllSkillsGive()
    {
        var doom = arena.Dummy("Doom", ActorType.AT_Enemy, Vector3.UnitZ, static card => card.CurLife = card.Life = 9999);
        (axe.Info.StealLife, axe.Info.Life) = (1000, 100);
        axe.Add<stealLife>().setState(1, 9000, 5, true, false);
        // The same skill 1 again, so 300 takes the place of 9000. Skill 2 below adds its own entry
        // beside it.
        axe.Get<stealLife>()!.setState(1, 300, 1, true, false);
        axe.Get<stealLife>()!.setState(2, 200, 2, true, false);
        // Each hit deals 2000. Axe's own 1000 with 300 and 200 makes 1500, or 15 percent, which is
        // 300 life. After 1.1 s the 300 has run out and 1200 gives 240; after 2.2 s only the own
        // 1000 is left, for 200.
        foreach (var gain in new[] { 300, 240, 200 })
        {
            var before = axe.Info.Life;
            doom.onHit(axe, 1, true, 2000, false, false, 1, true);
            Assert.Equal(gain, axe.Info.Life - before);
            arena.Advance(1.1);
        }
    }
}
