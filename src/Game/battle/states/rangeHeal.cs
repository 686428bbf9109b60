/*
 * Works out the heal once, when the state starts, and gives that amount at each pulse to the
 * friends within the skill's EffectRange of the object that bears the state.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Heals the friends around again and again.</summary>
public class rangeHeal : PulsingState
{
    private PlacedActor mActor;
    private Skill mSkill = new();
    private int mHeal;
    private bool mNeedDestroy;
    private Routine? pulse;

    /// <param name="actor">The healer; none means the bearer.</param>
    /// <param name="needDestroy">The whole object goes when the state ends.</param>
    public void setState(Skill skill, float tickTime, ActorBase? actor, bool needDestroy)
    {
        if ((actor ?? Actor) is not { } healer)
            return;
        (mActor, mSkill, mNeedDestroy) = (new PlacedActor(healer), skill, needDestroy);
        // Fixed until the next setState, so a healer who grows stronger meanwhile heals no more
        // than before.
        mHeal = SkillManager.Instance.getSkillHeal(healer, skill);
        Begin(StateKind.Buff, skill.EffectTime);
        // Without this, a second start would leave the old pulse running, and friends would be
        // healed by both.
        pulse?.Stop();
        pulse = Run(Pulse(tickTime));
    }

    protected override void OnPulse()
    {
        // A healer who can't be found any more costs only this pulse; the state itself runs on.
        if (mActor.Actor is not { } healer)
            return;
        foreach (var friend in ActorBase.onSelectFriendByType(
            Object, healer.mType, mSkill.EffectRange, -1, true, 360, true, false))
            friend.Get<ActorBase>()!.onHeal(healer, mHeal, false, false, true);
    }

    protected override void Undo()
    {
        if (mNeedDestroy)
            Object.Destroy();
    }
}
