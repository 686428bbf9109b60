/*
 * Drives the animator of a Fighter through its graph and checks the state, the pose and the calls
 * its clips make. A test gives orders through parameters or Play, advances the runtime by a
 * stretch of time, and then looks at the state name or at the list in which the kit writes down
 * its calls. The expected numbers come from the graph and timelines in Fighter and from the clip
 * lengths and marks in Figure, so a change there moves them.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in order, so the runtime exists before the fighter is built, although
    /// Fighter is not handed it.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly Fighter fighter = new();

    private Animator Animator => fighter.Animator;

    private List<string> Calls => fighter.Kit.Calls;

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void ParametersLeadFromStateToState()
    {
        Animator.SetBool("isRun", true);
        runtime.Advance();
        Assert.Equal("run", Animator.StateName);

        Animator.Play("attack1");
        // The parameter starts at -1, which is the condition for leaving attack1. Without this
        // line the attack would give way to "stand" at the next frame.
        Animator.SetInt("commonAttack", 1);
        // Play takes effect at once: state and time are read before any frame has passed.
        Assert.Equal(("attack", 0f, false), (Animator.Tag, Animator.NormalizedTime, Animator.Loops));
        runtime.Advance(0.5);
        Assert.Equal("attack1", Animator.StateName);

        // Still running: the way from the attack back to the run leads through "stand" in one frame.
        Animator.SetInt("commonAttack", -1);
        runtime.Advance();
        Assert.Equal("run", Animator.StateName);
    }

    [Fact]
    public void TriggersAreTakenBackByTheirTransition()
    {
        Animator.SetTrigger("cheer");
        runtime.Advance();
        Assert.Equal("cheer", Animator.StateName);
        runtime.Advance(1.1);
        // Had the trigger stayed set, "stand" would have led straight back to "cheer".
        Assert.Equal("stand", Animator.StateName);
    }

    [Fact]
    public void AFallenUnitGetsUpByItself()
    {
        // With isFall set, the first way out of "fall" is shut, and only the end of the clip is
        // left.
        Animator.SetBool("isFall", true);
        Animator.Play("fall");
        runtime.Advance(0.7);
        // The fall lasts 0.6, so at 0.7 it is over. As nLife is 1, the second transition is taken,
        // and that one also sets isFall back.
        Assert.Equal(("standup", false), (Animator.Tag, Animator.GetBool("isFall")));
        runtime.Advance(0.6);
        Assert.Equal("stand", Animator.Tag);
    }

    [Fact]
    public void ADeadUnitLiesAndItsTimeGrowsBeyondTheEnd()
    {
        Animator.Play("dead");
        runtime.Advance(3);
        Assert.Equal("dead", Animator.StateName);
        // The clip is 1 long and "dead" has no way out, so three seconds make a normalized time of
        // 3 instead of stopping at 1.
        Assert.Equal(3, Animator.NormalizedTime, 0.05f);
    }

    [Fact]
    public void ActivationBeginsAnewAndAnInactiveAnimatorTakesNoOrders()
    {
        Animator.SetInt("commonAttack", 3);
        Animator.Play("dead");
        fighter.Object.SetActive(false);
        Assert.False(Animator.Play("hurt"));
        Animator.SetInt("commonAttack", 5);
        // The 5 was refused while the object was inactive, so the 3 from before is still there.
        // Only activation puts back the -1 of the graph.
        Assert.Equal(3, Animator.GetInt("commonAttack"));

        fighter.Object.SetActive(true);
        Assert.Equal(("stand", -1), (Animator.StateName, Animator.GetInt("commonAttack")));
    }

    [Fact]
    public void AnOrderDuringActivationIsNotLostWhenTheAnimatorIsEnabledLater()
    {
        var unit = new SceneObject("unit");
        // The unit is inactive while it is put together, so both components are enabled by the one
        // SetActive below. The one that gives the order is added before the animator that must
        // keep it.
        unit.SetActive(false);
        unit.Add<PlaysHurtWhenEnabled>();
        unit.Add(new Animator { Graph = Animator.Graph });
        unit.SetActive(true);
        Assert.Equal("hurt", unit.Get<Animator>()!.StateName);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(100)]
    public void AClipCallsItsOperationsInOrderHoweverLongTheFrame(double timeScale)
    {
        runtime.Clock.TimeScale = timeScale;
        Animator.SetInt("commonAttack", 1);
        Animator.Play("attack1");
        runtime.Advance(1.1);
        // The order is that of the times: 0.25 and 0.3 from the Axe timeline, the strike at 0.4
        // and the end at 1. The clip has a second strike mark at 0.6, but "at strike" calls for
        // the first alone.
        Assert.Equal(["effect 2", "lean 1.5", "onCastSkill", "CommonAttackEnd"], Calls);
        Assert.Equal("stand", Animator.StateName);
    }

    [Fact]
    public void ALoopCallsInEveryRound()
    {
        Animator.SetBool("isRun", true);
        runtime.Advance(0.7);
        // The run is 0.5 long with steps at 0 and 0.25, and breathes at 50%, which is also 0.25.
        // Within 0.7 come both steps, the breath and the first step of the second round; the next
        // step would be at 0.75.
        Assert.Equal(["step 1", "step 1", "breathe", "step 1"], Calls);
    }

    [Fact]
    public void TheOldClipCallsNoMoreOnceAHandlerHasChangedTheState()
    {
        runtime.Clock.TimeScale = 100;
        Animator.SetInt("commonAttack", 1);
        // The handler ends the attack at 0.4, in the midst of a frame. At this time scale 0.1
        // covers ten seconds of clip, yet CommonAttackEnd must not follow.
        fighter.Kit.Cast = () => Animator.SetInt("commonAttack", -1);
        Animator.Play("attack1");
        runtime.Advance(0.1);
        Assert.Equal(["effect 2", "lean 1.5", "onCastSkill"], Calls);
    }

    [Fact]
    public void AStunnedUnitDoesNotStrikeAnymore()
    {
        Animator.SetInt("commonAttack", 1);
        Animator.Play("attack1");
        // 11/30 is about 0.367, shortly before the strike at 0.4.
        runtime.Advance(11 / 30.0);
        Animator.SetInt("commonAttack", -1);
        runtime.Advance(1);
        Assert.DoesNotContain("onCastSkill", Calls);
    }

    [Fact]
    public void AtSpeedZeroNothingHappens()
    {
        Animator.SetInt("commonAttack", 1);
        Animator.Play("attack1");
        // At 0.2 the first call, at 0.25, is still to come, so the list is empty.
        runtime.Advance(0.2);
        var time = Animator.NormalizedTime;
        Animator.Speed = 0;
        runtime.Advance(1);
        Assert.Equal((time, 0), (Animator.NormalizedTime, Calls.Count));

        Animator.Speed = 2;
        // 0.4 at double speed adds 0.8 to the 0.2 already played, which just reaches the end of
        // the clip.
        runtime.Advance(0.4);
        Assert.Equal("CommonAttackEnd", Calls[^1]);
    }

    [Fact]
    public void ABlowThatStopsItsAnimatorLandsOnce()
    {
        // The clip stops on the very moment of its call, at 0.4. Going on from there must not make
        // that call again, nor may the second strike mark at 0.6 add one.
        fighter.Kit.Cast = () => Animator.Speed = 0;
        Animator.SetInt("commonAttack", 1);
        Animator.Play("attack1");
        runtime.Advance(1);
        Assert.Single(Calls, "onCastSkill");

        Animator.Speed = 1;
        runtime.Advance(0.5);
        Assert.Single(Calls, "onCastSkill");
    }

    [Fact]
    public void TheArmFollowsTheClipAtEveryMomentThatIsDrawn()
    {
        runtime.Advance(1);
        Animator.SetInt("commonAttack", 1);
        Animator.Play("attack1");
        var start = runtime.Clock.Time;
        runtime.Advance(0.5);

        var hand = Animator.BonePose("hand", start + 0.5).Position;
        // Halfway through the clip the arm stands at 45 degrees. The hand is 1 away from the hip,
        // which is at height 1, so both its parts are the root of one half.
        Near(new Vector3(MathF.Sqrt(0.5f), 1 + MathF.Sqrt(0.5f), 0), hand);
        // Bone 2 is the hand, which rests at (1, 1, 0); its skin matrix must carry that point to
        // where the pose has the hand.
        Near(hand, Vector3.Transform(new Vector3(1, 1, 0), Animator.Skin(start + 0.5)[2]));
        var between = Turn.ToDegrees(Animator.BonePose("arm", start + 0.5 - 1 / 60.0).Rotation).Z;
        // A sixtieth of a second before 0.5 the arm has turned 90 * 0.4833, or 43.5 degrees.
        Assert.Equal(43.5f, between, 0.3f);
    }

    [Fact]
    public void ThePoseGlidesIntoTheNextState()
    {
        Animator.SetInt("commonAttack", 1);
        Animator.Play("attack1");
        runtime.Advance(1);
        Animator.Play("dead");
        var start = runtime.Clock.Time;
        runtime.Advance(0.2);
        float ArmAt(double moment) => Turn.ToDegrees(Animator.BonePose("arm", moment).Rotation).Z;
        // The graph fades for 0.1. Only attack1 moves the arm, so it sinks from 90 degrees to
        // level in that time and is about halfway at 0.05.
        Assert.Equal(90, ArmAt(start), 1f);
        Assert.InRange(ArmAt(start + 0.05), 30, 60);
        Assert.Equal(0, ArmAt(start + 0.1), 0.1f);
    }

    [Fact]
    public void WhatIsHeldFollowsTheHand()
    {
        fighter.Object.Add(new ModelRenderer { Model = Animator.Model });
        var sword = new SceneObject("sword", fighter.Object);
        sword.Add(new BoneAnchor { Bone = "hand" });
        fighter.Object.Position = new Vector3(10, 0, 0);
        runtime.Advance();
        // The hand is 1 to the right of the fighter at x 10, and at the height of the hip.
        Near(new Vector3(11, 1, 0), sword.Position);
    }

    /// <summary>
    /// The number in brackets is the line of the faulty node, counted from 1 at the graph itself.
    /// </summary>
    [Theory]
    [InlineData("graph g\n  state a\n    to b", "g(3): error: there is no state \"b\"")]
    [InlineData("graph g\n  state a\n    to a speed=1", "g(3): error: there is no parameter \"speed\"")]
    [InlineData("graph g\n  bool a maybe", "g(2): error: \"maybe\" is no value of a parameter")]
    [InlineData("graph g start=b\n  state a", "g(1): error: there is no state \"b\"")]
    public void AWrongGraphIsToldWithItsPlace(string text, string message) =>
        Assert.Equal(message, Assert.Throws<ContentException>(() => AnimatorGraph.Read(NodeReader.Read(text, "g")[0])).Message);

    private static void Near(Vector3 expected, Vector3 actual) => Assert.Equal(0, Vector3.Distance(expected, actual), 0.01f);

    private sealed class PlaysHurtWhenEnabled : Component
    {
        protected override void OnEnable() => Get<Animator>()?.Play("hurt");
    }
}
