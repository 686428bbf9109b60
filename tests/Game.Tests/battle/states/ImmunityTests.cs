/*
 * Checks which harm each kind of immunity keeps off, how long it does so and how its time can be
 * moved. Passing tries a blow, a skill and a stun on the hero and names those that got through, so
 * most tests compare one short text. Trying has effects of its own: hits that pass cost life, and
 * a skill that is refused uses up a counted immunity.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class ImmunityTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase hero;
    private readonly ActorBase doom;

    public ImmunityTests()
    {
        hero = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        doom = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 2));
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void EachStateRefusesItsOwnForItsTime()
    {
        (string State, string Passes, Action Begin)[] cases =
        [
            ("skills", "blows", () => hero.GetOrAdd<skiImmuneState>().setState(1, GameManager.Instance.getEffect("hit"))),
            ("states", "blows skills", () => hero.GetOrAdd<stateImmuneState>().setState(1)),
            ("blows", "skills states", () => hero.GetOrAdd<phyImmuneState>().setState(1)),
            ("all", "", () => hero.GetOrAdd<AllImmuneState>().setState(1)),
            ("counted skills", "blows states", () => hero.GetOrAdd<skiImmuneCountState>().setState(1, 1, null)),
        ];
        // The name of the state is compared along with the result, so that a failure tells its
        // row. After 1.1 s the second has run out and everything must get through again.
        foreach (var (state, passes, begin) in cases)
        {
            begin();
            Assert.Equal((state, passes), (state, Passing()));
            arena.Advance(1.1);
            Assert.Equal((state, "blows skills states"), (state, Passing()));
        }
    }

    [Fact]
    public void ACountIsUsedUpBySkills()
    {
        // The time of 9 s is far off, so the state can only have ended by its count. Each call of
        // Passing strikes with one skill, and two calls use up both.
        hero.Add<skiImmuneCountState>().setState(9, 2, null);
        Assert.Equal("blows states", Passing());
        Assert.Equal("blows states", Passing());
        arena.Advance(0.1);
        Assert.Equal((null, "blows skills states"), (hero.Get<skiImmuneCountState>(), Passing()));
    }

    [Fact]
    public void TimesCanBeMoved()
    {
        var skills = hero.Add<skiImmuneState>();
        skills.setState(4);
        // Halves the 4 s to 2; one more and half a second less make 2.5 s.
        skills.subBuffByPercent(5000);
        skills.ExtendStateTime(1);
        skills.SubStateTime(0.5f);
        var sign = hero.Add<BKBState>();
        sign.SetState(hero, 1, 2, GameManager.Instance.getEffect("hit"));
        var all = hero.Add<AllImmuneState>();
        all.setState(2.5f);
        arena.Advance(1);
        // Due at 2 s, the sign must now last beyond 2.6 s and be gone by 3.6 s. Two seconds afresh
        // from here, one more and half a second less give 3.5 s.
        sign.refreshTime();
        sign.refreshTime(1);
        sign.SubTimeByNum(0.5f);
        // Does not prolong what is running: the immunity still ends 2.5 s after its first start,
        // not at 3.5 s.
        all.setState(2.5f);
        arena.Advance(1.4);
        Assert.Equal((true, true, true), (hero.mIsSkillImmune, hero.mIsAllStateImmune, hero.Get<BKBState>() is not null));
        arena.Advance(0.2);
        Assert.Equal((false, false, true), (hero.mIsSkillImmune, hero.mIsAllStateImmune, hero.Get<BKBState>() is not null));
        arena.Advance(1);
        Assert.Null(hero.Get<BKBState>());
    }

    [Fact]
    public void DeathIsResistedOnce()
    {
        // A share of 3000 leaves 300 life, and a share of 0 still leaves 1. The state is spent by
        // the blow it resists, so each round begins it anew and the last strike kills.
        foreach (var (share, left) in new[] { (3000, 300), (0, 1) })
        {
            hero.GetOrAdd<resistDeathState>().setState(share);
            Strike(5000, true);
            Assert.Equal(left, hero.Info.Life);
        }

        Strike(5000, true);
        Assert.False(hero.mIsAlive);
    }

    private string Passing()
    {
        var passing = new List<string>();
        if (Strike(1, false))
            passing.Add("blows");
        if (Strike(1, true))
            passing.Add("skills");
        if (hero.GetOrAdd<stunsState>().setState(-1, 0.01f, false))
            passing.Add("states");
        // The stun is ended at once so that it cannot affect the next trial. A refused one may
        // already be gone.
        hero.Get<stunsState>()?.onStateEnd();
        return string.Join(' ', passing);
    }

    /// <summary>
    /// Judges by lost life alone, so the hero must have life left to lose.
    /// </summary>
    private bool Strike(int damage, bool isSkill)
    {
        var before = hero.Info.Life;
        hero.onHit(doom, 1, isSkill, damage, false, false, 1, true);
        return hero.Info.Life < before;
    }
}
