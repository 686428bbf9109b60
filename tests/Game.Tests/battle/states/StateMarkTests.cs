/*
 * Tests states that react to hits, casts, repeated marks or movement near their bearer. The
 * constructor places Axe, a Fighter with a skill, and Doom, an enemy one step away, in an Arena
 * with Dice for chance. Each test sets a state through its own setState or addState, triggers it
 * by calling the unit's handlers or advancing the clock, and reads life, damage or the Arena's
 * trace.
 */
using System.Numerics;
using ClientCore;

namespace Game.Tests;

/// <summary>States that wait for something to happen to their bearer.</summary>
public sealed class StateMarkTests : IDisposable
{
    private readonly Arena arena = new(random: new Dice());
    private readonly Fighter axe;
    private readonly ActorBase doom;

    public StateMarkTests()
    {
        axe = arena.Place<Fighter>("Axe", ActorType.AT_Self, Vector3.Zero, null, new Skill(1, 1, 8, 3));
        doom = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 1), static card => card.CurLife = card.Life = 9999);
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void TheNextSkillBitesBack()
    {
        // The cast that is under way when the state arrives doesn't set it off. Only the skill
        // attack after onCastEnd does, and it costs Axe the 90, a stun, the rest of skill 2 and
        // the state itself.
        axe.Add<skillReverseBiteState>().setState(doom, 7, 5, 90, 1);
        axe.cast(1);
        Assert.DoesNotContain("Doom hits Axe 90", arena.Trace);
        axe.onCastEnd();
        axe.onSkillAttack(2, doom.Object);
        Assert.Contains("Doom hits Axe 90", arena.Trace);
        Assert.Equal((true, true, null), (axe.IsStunsState, axe.isColddown(2), axe.Get<skillReverseBiteState>()));
        Assert.DoesNotContain(arena.Trace, static t => t.StartsWith("Axe casts"));
    }

    [Fact]
    public void EveryThirdKissBursts()
    {
        var skill = new Skill(TestTables.Kiss, 1, 0, 3) { EffectTime = 2, EffectNumber = 0.2f };
        // Each burst takes 200, a fifth of the 1000 at the start and not of the life that is left.
        // The kiss that bursts stays as the first of the next round, so the count falls to 1 and
        // not to 0.
        foreach (var (life, kisses) in new[] { (1000, 1), (1000, 2), (800, 1), (800, 2), (600, 1) })
        {
            axe.GetOrAdd<osvarKissState>().setState(doom, axe, skill, null);
            Assert.Equal(
                (life, kisses, kisses), (axe.Info.Life, axe.Get<osvarKissState>()!.mIncreaseDict.Count, axe.mShowDebuffList["kiss"].Count));
            arena.Advance(0.1);
        }

        arena.Advance(2);
        Assert.Null(axe.Get<osvarKissState>());
    }

    [Fact]
    public void HitsOnTheThornyComeBackOnce()
    {
        axe.Add<reboundDamageState>().setState(7, 1, 100);
        doom.Add<reboundDamageState>().setState(7, 1, 100);
        // Both bear the state, so a returned blow could bounce for ever. Axe loses just 10 + 11 =
        // 21, which shows that nothing comes back from Doom's own thorns.
        axe.onHit(doom, 1, true, 10, false, false, 1, true);
        axe.onHit(doom, 1, true, 11, false, false, 1, true);
        Assert.Equal((979, 9900), (axe.Info.Life, doom.Info.Life));
    }

    [Fact]
    public void TheMarkedExplodeOnlyWhereTheyCanBeReached()
    {
        var skill = new Skill(7, 1, 0, 3) { EffectTime = 1, EffectNumber = 20000, Param = 1 };
        axe.Add<hitAndExplodeState>().setState(doom, skill);
        axe.onHit(doom, 1, true, 1, false, false, 1, true);
        // The explosion takes 44 and the hit that sets it off takes its own 1.
        Assert.Equal(1000 - 44 - 1, axe.Info.Life);
        axe.mCanAttach = false;
        axe.GetOrAdd<hitAndExplodeState>().setState(doom, skill);
        Assert.Null(axe.Get<hitAndExplodeState>());
    }

    [Fact]
    public void ACounterStaysUntilItIsCleared()
    {
        var counter = axe.Add<JakiroState>();
        counter.addState(TestTables.Kiss, 1);
        counter.addState(TestTables.Kiss, 2);
        arena.Advance(60);
        Assert.Equal((3, 3), (counter.mCount, axe.mShowDebuffNoTimeDict["kiss"]));
        counter.clearState();
        Assert.Equal((0, 0), (counter.mCount, axe.mShowDebuffNoTimeDict.Count));
    }

    [Fact]
    public void AnAreaRaisesTheAttackOfFriendsInside()
    {
        var chen = arena.Dummy("Chen", ActorType.AT_Friend, new Vector3(10, 0, 0));
        var area = axe.Add<rangeAttack>();
        // Raises attack by 50 within a range of 4 for 3 seconds. Doom stands inside, too, but is
        // an enemy and stays at 100.
        area.setState(axe, ActorType.AT_Self, 50, 4, 3, null, "");
        Assert.Equal((150, 100, 100), Attacks());
        // The new number counts for those who enter later: Chen gets 170, while Axe keeps the 150
        // he has.
        area.ResetAttackNum(70);
        chen.Object.Position = new Vector3(2, 0, 0);
        arena.Advance(0.1);
        Assert.Equal((150, 170, 100), Attacks());
        chen.Object.Position = new Vector3(10, 0, 0);
        arena.Advance(0.1);
        Assert.Equal((150, 100, 100), Attacks());
        arena.Advance(3);
        Assert.Equal((100, 100, 100), Attacks());

        (int, int, int) Attacks() => (axe.Info.Damage, chen.Info.Damage, doom.Info.Damage);
    }

    [Fact]
    public void AurasChangeHowLongSkillsRest()
    {
        var aura = axe.Add<ArcaneAura>();
        aura.setState(axe, 1, 5, 2000, true);
        // The same giver renews his share, so the factor stays 0.8. A second giver multiplies it:
        // 0.8 * 0.8 = 0.64.
        aura.setState(axe, 1, 6, 2000, true);
        Assert.Equal(0.8f, aura.mPercent, 0.001f);
        aura.setState(doom, 1, 7, 2000, true);
        Assert.Equal(0.64f, aura.mPercent, 0.001f);
        axe.setColddownTime(2);
        Assert.Equal(8 * 0.64f, axe.SkillDict[2].CurColdDown - (float)arena.Runtime.Clock.Time, 0.01f);
        // Replaces Doom's share by a harmful one, which is added: 0.8 + 0.3 = 1.1.
        aura.setState(doom, 1, 6, -3000, true);
        Assert.Equal(1.1f, aura.mPercent, 0.001f);
    }
}
