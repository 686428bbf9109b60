/*
 * Works out the damage once, when the state is set, and deals that same amount about every half
 * second until the state ends.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Hurts until the unit casts a skill.</summary>
public class curseOfTheSilent : StateBase
{
    private const float Interval = 0.5f;

    private PlacedActor mActor;
    private int mSkillID;
    private int mDamage;
    private float mCurTime;

    /// <param name="actor">The caster.</param>
    /// <param name="nAttackCount">The casts that it had made.</param>
    public void setEffect(ActorBase actor, Skill skill, SceneObject? effect, int nAttackCount)
    {
        if (!Admits(StateKind.Debuff))
            return;
        mActor = new PlacedActor(actor);
        mSkillID = skill.ID;
        mAttackCount = nAttackCount;
        mDamage = SkillManager.Instance.getSkillDamage(actor, skill, Actor!.Info);
        // The first wound comes an interval later, not at once; setting the state again restarts
        // that wait.
        mCurTime = Now;
        IsDebuffState = true;
        Begin(StateKind.Debuff, skill.EffectTime);
        // A renewed state would otherwise show a second effect beside the first.
        HideEffects();
        ShowEffect(effect, Actor.ActorHeight);
    }

    protected override void OnStateStep()
    {
        base.OnStateStep();
        // The base step may just have ended the state, and then no wound may follow.
        if (mbStart && IsDue(ref mCurTime, Interval))
            Actor!.onDotHit(mActor.Actor, mSkillID, mAttackCount, mDamage, false, false);
    }
}
