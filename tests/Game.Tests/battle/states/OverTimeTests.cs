/*
 * Checks states that hurt repeatedly: burns, poisons, damaging areas, linked units and an
 * infection. Doom deals the harm, Axe bears it, and the arena's trace keeps a line for each hit.
 * Wounds turns those lines into a row of numbers and empties the trace, so each call reports only
 * what came since the last one, and the order of calls matters.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>States that hurt again and again, one by one or all around.</summary>
public sealed class OverTimeTests : IDisposable
{
    private readonly Arena arena = new(random: new Dice());
    private readonly ActorBase axe;
    private readonly ActorBase doom;

    public OverTimeTests()
    {
        axe = arena.Dummy("Axe", ActorType.AT_Friend, Vector3.Zero, static card => card.CurLife = card.Life = 10000);
        doom = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 3));
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void ASkillHurtsAtOnceAndThenOnceASecond()
    {
        var burn = axe.Add<dotState>();
        burn.setEffect(doom, Skill(5), false);
        Assert.Equal("22", Wounds());
        // One hurt was already read, so four more make five for 5 s, at 0, 1, 2, 3 and 4 s.
        arena.Advance(6);
        Assert.Equal(("22 22 22 22", null), (Wounds(), axe.Get<dotState>()));

        burn = axe.Add<dotState>();
        burn.setEffect(doom, Skill(5), false);
        arena.Advance(0.9);
        // The number is in ten-thousandths: 20000 doubles the usual 22 to 44. This second wound
        // hurts at once and runs beside the first.
        burn.setStateByCommonDamage(doom, Skill(1.5f, id: 8, number: 20000));
        arena.Advance(0.5);
        Assert.Equal("22 44", Wounds());
        // Quickens the beat: both wounds now fall twice within 0.7 s.
        burn.SetNextTime(0.5f);
        arena.Advance(0.7);
        Assert.Equal("22 44 22 44", Wounds());
        burn.refreshDotState();
        // No time has passed since the refresh, so it hurts by itself, and only with the later
        // wound.
        Assert.Equal("44", Wounds());
        axe.removeAllDebuffState();
        arena.Advance(2);
        Assert.Equal("", Wounds());
    }

    [Fact]
    public void ARenewedWoundHurtsAsMuchAsBefore()
    {
        var burn = axe.Add<dotState>();
        burn.setEffect(doom, Skill(1.5f), false);
        arena.Advance(1.2);
        // At 1.2 s two hurts have fallen, and the wound would end at 1.5 s without another. The
        // refresh brings two more, still of 22 each.
        burn.refreshDotState();
        arena.Advance(3);
        Assert.Equal("22 22 22 22", Wounds());
    }

    [Fact]
    public void PoisonsRunSideBySide()
    {
        // Add puts two separate poisons on the unit, where GetOrAdd would renew one.
        for (var i = 0; i < 2; i++)
            axe.Add<poison>().setState(doom, 7, 0, 30, 4000, 2.5f);
        // Both slow by 4000, yet the unit keeps 0.6 of its speed and not 0.36, as slows set in the
        // same moment do not multiply.
        Assert.Equal(0.6f, axe.Get<slowdownState>()!.ShowdownPercent);
        arena.Advance(0.1);
        Assert.Equal(new Color(0, 1, 0), axe.Get<ModelRenderer>()!.DrawnLook.OutlineColor);
        arena.Advance(3);
        // Three hurts from each poison, as 2.5 s hold the moments 0, 1 and 2.
        Assert.Equal("30 30 30 30 30 30", Wounds());
    }

    [Fact]
    public void HealsTurnAgainstThePoisoned()
    {
        // Below the full 10000, so that there is room for a heal.
        axe.Info.Life = 5000;
        axe.Add<BloodPoison>().setState(axe, doom, 7, 1, 2, 10);
        arena.Advance(0.8);
        axe.onHeal(axe, 500, false, false, true);
        arena.Advance(0.8);
        Assert.Equal(("20 20", true), (Wounds(), axe.Get<BloodPoison>() is not null));
        arena.Advance(0.3);
        axe.Add<BloodPoisonHigh>().setState(axe, 7, 1, 5000);
        axe.onHeal(axe, 400, false, false, true);
        // 5000 turns half of the heal of 400 into a hit, which is told as Axe's own since he is
        // the healer.
        Assert.Equal("Axe hits 200", arena.Trace[^1]);
    }

    [Fact]
    public void SeveralAreasHurtNoMoreOftenThanOne()
    {
        // Both enemies stand 3 away from Axe, within the range of 4 that Skill sets.
        var lina = arena.Dummy("Lina", ActorType.AT_Enemy, new Vector3(0, 0, -3));
        foreach (var enemy in new[] { doom, lina })
            enemy.Add<rangeDamage>().setState(enemy, Skill(3, number: 100), 1, ActorType.AT_Enemy, null, "", true);
        arena.Advance(4);
        Assert.Equal(3, arena.Trace.Count(static t => t.EndsWith("hits Axe 100")));
        arena.Trace.Clear();
        // With the last argument false the areas no longer share one beat, so 3 s bring three
        // hurts from each of the two.
        foreach (var enemy in new[] { doom, lina })
            enemy.Add<rangeDamage>().setState(enemy, Skill(3, number: 100), 1, ActorType.AT_Enemy, null, "", false);
        arena.Advance(4);
        Assert.Equal(6, arena.Trace.Count(static t => t.EndsWith("hits Axe 100")));
    }

    [Fact]
    public void TheLinkedShareWhatTheySuffer()
    {
        var units = new[] { axe, Friend("Lich", 4), Friend("Lina", 6), Friend("Chen", 8) };
        foreach (var unit in units)
        {
            // The flag is set by hand before the state is begun, and each state gets the whole
            // group, including units whose own state is still to come.
            unit.mIsLinkState = true;
            unit.Add<LinkState>().SetState(
                doom, ActorType.AT_Self, 2, 5000, [.. units.Select(static u => u.Object)], 0, null, null);
        }

        units[3].Get<LinkState>()!.onStateEnd();
        axe.onHit(doom, 1, true, 800, false, false, 1, true);
        // Axe bears the full 800 and the others half of it, 400 of their 1000. Chen, whose link
        // was ended, loses nothing.
        Assert.Equal([9200, 600, 600, 1000], units.Select(static u => u.Info.Life));
        arena.Advance(2.1);
        axe.onHit(doom, 1, true, 800, false, false, 1, true);
        Assert.Equal([8400, 600, 600, 1000], units.Select(static u => u.Info.Life));

        ActorBase Friend(string name, float x) => arena.Dummy(name, ActorType.AT_Friend, new Vector3(x, 0, 0));
    }

    [Fact]
    public void AnInfectionGrowsAndShortensOtherStates()
    {
        var immunity = axe.Add<skiImmuneCountState>();
        immunity.setState(4, 1, null);
        var infection = axe.Add<InfectionState>();
        infection.SetState(doom, 1, 3, 2, Skill(0, number: 5000), null);
        // StateTime is the moment of the end on the arena's clock, so the clock is taken off to
        // get what is left. The infection's 5000 has halved the 4 s.
        Assert.Equal(2, immunity.StateTime - (float)arena.Runtime.Clock.Time, 0.01f);
        // Ended early so that its one refusal cannot swallow a hurt counted below.
        immunity.onStateEnd();
        arena.Advance(1.5);
        infection.refreshLevel();
        infection.refreshLevel();
        arena.Advance(4);
        // One hurt of 22 falls before the level is raised at 1.5 s, and four of 44 after it.
        Assert.Equal(("22 44 44 44 44", null), (Wounds(), axe.Get<InfectionState>()));
    }

    private static Skill Skill(float seconds, int id = 7, float number = 0) =>
        new(id, 1, 0, 3) { EffectTime = seconds, EffectNumber = number, EffectRange = 4, Param = 1 };

    /// <summary>What Doom has dealt to Axe since it was asked last.</summary>
    private string Wounds()
    {
        // In "Doom hits Axe 22" the fourth word is the amount.
        var wounds = string.Join(' ', arena.Trace.Where(static t => t.StartsWith("Doom hits Axe")).Select(static t => t.Split(' ')[3]));
        arena.Trace.Clear();
        return wounds;
    }
}
