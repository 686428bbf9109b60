/*
 * Checks the states that hinder a unit, such as stuns, silence, roots, taunts, forced moves, a
 * curse and blindness, on one hero who faces one enemy. The constructor builds an arena around
 * dice whose roll a test can set, and puts a witness in place of the fight screen that writes its
 * calls as text into a list. The tests begin a state, move the arena's clock with Advance, then
 * read flags, life, the trace or those texts. xUnit makes a new instance for each test, so no
 * state outlives the test that began it.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class ControlTests : IDisposable
{
    private readonly Dice dice = new();
    private readonly Arena arena;
    private readonly Fighter hero;
    private readonly ActorBase doom;
    private readonly List<string> screen = [];

    public ControlTests()
    {
        arena = new Arena(random: dice);
        hero = arena.Place<Fighter>(
            "Axe", ActorType.AT_Self, Vector3.Zero, static card => card.CurLife = card.Life = 9999, new Skill(1, 1, 0, 3));
        doom = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 1), static card => card.CurLife = card.Life = 9999);
        GameManager.Instance.mFightUI = Witness.Of<IFightUI>(screen);
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void EachStateForbidsItsOwn()
    {
        // Only the player would be told why, and there is no screen for it.
        hero.mType = ActorType.AT_Friend;
        (string State, bool Moves, bool Attacks, bool Casts, Action Begin)[] cases =
        [
            ("nothing", true, true, true, () => { }),
            ("stun", false, false, false, () => hero.GetOrAdd<stunsState>().setState(1, 1, true)),
            ("silence", true, true, false, () => hero.GetOrAdd<forbiddenState>().setState(1, 1, true)),
            ("root", false, true, true, () => hero.GetOrAdd<forbiddenMoveState>().setState(1)),
            ("disarm", true, false, true, () => hero.GetOrAdd<disarmState>().setState(1, 1, true)),
            ("forced move", false, false, false,
                () => hero.GetOrAdd<forceMoveState>().setState(new Vector3(0, 0, -9), 1, 0)),
        ];
        // Each row runs twice: 0.1 s after its beginning the state must forbid, and in the second
        // round, 1.1 s after being begun again, it must have let go. GetOrAdd makes that second
        // beginning renew the component still on the hero instead of adding another.
        foreach (var (state, moves, attacks, casts, begin) in cases)
        {
            foreach (var isOver in new[] { false, true })
            {
                begin();
                arena.Advance(isOver ? 1.1 : 0.1);
                // Run and the forced move shift the hero, so he returns to the origin, one unit
                // from Doom, before his attacks are tried.
                hero.StorySetPosition(Vector3.Zero);
                Assert.Equal((state, moves || isOver), (state, hero.Run(Vector3.UnitX)));
                Assert.Equal((state, attacks || isOver), (state, Does(() => hero.onCommonAttack(doom.Object, 0))));
                Assert.Equal((state, casts || isOver), (state, Does(() => hero.onSkillAttack(2, doom.Object))));
            }
        }

        // Tells whether an order took effect by the line it leaves in the trace. A cast still
        // under way could block the order, so casts are ended before it, and again after it for
        // the sake of the next check.
        bool Does(Action act)
        {
            arena.Trace.Clear();
            hero.onCastEnd();
            act();
            hero.onCastEnd();
            return arena.Trace.Any(static t => t.StartsWith("Axe attacks") || t.StartsWith("Axe casts"));
        }
    }

    [Fact]
    public void StunsOnlyGrowLongerAndBreakWhatTheUnitDoes()
    {
        var stun = hero.Add<stunsState>();
        // A cast must be under way before the stun, or the return to "stand" would prove nothing.
        hero.onSkillAttack(2, doom.Object);
        Assert.True(stun.setState(1, 2, true));
        Assert.Equal("stand", hero.mAnimator!.StateName);
        arena.Advance(0.5);
        // The first stun runs until 2 s. One second from now would end at 1.5 s, so it is refused,
        // and the hero is still stunned at 1.9 s.
        Assert.False(stun.setState(1, 1, true));
        arena.Advance(1.4);
        Assert.True(hero.IsStunsState);
        Assert.True(stun.setState(1, 3, true));
        hero.Add<forbiddenMoveState>().setState(0.1f);
        arena.Advance(2.9);
        // The stun renewed at 1.9 s runs until 4.9 s, and it is now 4.8 s. The root of 0.1 s ended
        // long ago without giving back movement, and two accepted stuns still show one effect.
        Assert.Equal((true, false, 1), (hero.IsStunsState, hero.CanMove, hero.Object.Children.Count(static c => c.Name.StartsWith("stuns"))));
        // Unlike setState, resetState accepts a time shorter than what is left.
        Assert.True(stun.resetState(1, 0.05f, false));
        arena.Advance(0.1);
        Assert.Equal((false, true), (hero.IsStunsState, hero.CanMove));
    }

    [Fact]
    public void SomeCannotBeReached()
    {
        // The type and flag are set back before each action, so only one of the two reasons to
        // spare the hero holds at a time.
        foreach (var spare in new Action[] { () => hero.mCanAttach = false, () => hero.mType = ActorType.AT_SelfTower })
        {
            (hero.mCanAttach, hero.mType) = (true, ActorType.AT_Self);
            spare();
            Assert.False(hero.Add<stunsState>().setState(1, 1, true));
            Assert.False(hero.Add<BlingdingState>().setState(1, 1, 1));
            hero.Add<forbiddenState>().setState(1, 1, true);
            hero.Add<disarmState>().setState(1, 1, true);
            hero.Add<forbiddenMoveState>().setState(1);
            // A refused state must also take its component off the unit at once, as no time passes
            // here. For the three whose result is not read, this is the only check.
            Assert.Empty(hero.Object.GetAll<StateBase>());
        }
    }

    [Fact]
    public void ACountedImmunityRefusesSoMany()
    {
        // Each refusal uses up one: the stun takes the count to 1, the silence to 0, and the
        // second stun gets through.
        hero.mStateImmuneCount = 2;
        Assert.False(hero.GetOrAdd<stunsState>().setState(1, 1, true));
        hero.GetOrAdd<forbiddenState>().setState(1, 1, true);
        Assert.Null(hero.Get<forbiddenState>());
        Assert.True(hero.GetOrAdd<stunsState>().setState(1, 1, true));
    }

    [Fact]
    public void ButtonsAreLockedWhileAnyStateForbidsThem()
    {
        hero.Add<forbiddenState>().setState(1, 2, true);
        hero.Add<stunsState>().setState(1, 1, true);
        Assert.Equal("True True", Locks());
        arena.Advance(1.1);
        // The silence lasts 2 s and the stun 1 s. The stun locked both buttons, but its end may
        // free only the attack, since the silence still forbids skills.
        Assert.Equal("True False", Locks());
        // The player steers another hero meanwhile.
        hero.mType = ActorType.AT_Friend;
        // The silence ends at 2 s, now on a unit of another type, and the unlocking must reach the
        // screen all the same.
        arena.Advance(1);
        Assert.Equal("False False", Locks());

        // Takes the last call of each kind about Axe and cuts out its second argument, so
        // "setActorSkillLock(Axe, True)" gives "True". A call that never came gives an empty text.
        string Locks() => string.Join(' ', new[] { "setActorSkillLock", "setActorCommonLock" }.Select(call =>
            screen.FindLast(n => n.StartsWith($"{call}(Axe"))?.Split(", ")[1].TrimEnd(')')));
    }

    [Fact]
    public void ATauntedUnitAttacksItsTaunter()
    {
        var lich = arena.Dummy("Lich", ActorType.AT_Enemy, new Vector3(0, 0, -1));
        hero.Add<forceAttackState>().setState(hero, 1, lich.Object);
        // The order names Doom, but the taunt turns it to Lich until its second is over.
        hero.onCommonAttack(doom.Object, 0);
        Assert.Equal(lich.Object, hero.AttackTarget);
        arena.Advance(1.1);
        hero.onCommonAttack(doom.Object, 0);
        Assert.Equal(doom.Object, hero.AttackTarget);
    }

    [Fact]
    public void AForcedMoveGoesToItsPointInItsOwnTime()
    {
        var ai = arena.Free(hero, "AIHeroArena");
        ai.AIMove(new Vector3(0, 0, -20));
        hero.Add<forceMoveState>().setState(new Vector3(8, 0, 0), 5, 0);
        arena.Advance(1.2);
        // The AI was sent to z -20, so staying at z 0 shows that the forced move overrules its
        // order.
        Assert.Equal(0, hero.Object.Position.Z, 0.05f);
        // With the AI gone, only the forced move can keep the hero running, which the later check
        // of IsRun relies on.
        ai.Destroy();
        Assert.True(hero.IsRun());
        Assert.InRange(hero.Object.Position.X, 4.5f, 5);
        arena.Advance(0.2);
        Assert.Equal((null, true, false), (hero.Get<forceMoveState>(), hero.CanMove, hero.IsRun()));
        // With 1 as the last argument the move takes one second: it is there after 0.9 s and gone
        // after 1.1 s.
        hero.Add<forceMoveState>().setState(new Vector3(7, 0, 0), 5, 1);
        arena.Advance(0.9);
        Assert.NotNull(hero.Get<forceMoveState>());
        arena.Advance(0.2);
        Assert.Null(hero.Get<forceMoveState>());
    }

    [Fact]
    public void TheCurseHurtsUntilItsBearerCasts()
    {
        hero.Add<curseOfTheSilent>().setEffect(doom, new Skill(7, 1, 0, 0) { EffectTime = 9, Param = 1 }, null, 3);
        arena.Advance(1.6);
        Assert.Equal(3, arena.Trace.Count(static t => t == "Doom hits Axe 22"));
        hero.onSkillAttack(2, doom.Object);
        // Cleared after the cast, so that only hurts that come later count. The curse was given 9
        // s, so its silence now is due to the cast.
        arena.Trace.Clear();
        arena.Advance(1);
        Assert.DoesNotContain("Doom hits Axe 22", arena.Trace);
    }

    [Fact]
    public void TheBlindMiss()
    {
        // Just below the 6000 given to the blindness, so the hero's blow misses.
        dice.Roll = 5999;
        Assert.True(hero.Add<BlingdingState>().setState(1, 6000, 2));
        // One second is less than the two that are left, so this is refused in spite of its higher
        // 9000.
        Assert.False(hero.Get<BlingdingState>()!.setState(1, 9000, 1));
        doom.onHit(hero, 1, true, 10, false, false, 1, true);
        Assert.Equal(9999, doom.Info.Life);
        arena.Advance(2.1);
        doom.onHit(hero, 1, true, 10, false, false, 1, true);
        Assert.Equal(9989, doom.Info.Life);
    }
}
