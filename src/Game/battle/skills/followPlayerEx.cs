/*
 * Once setEffect has named the caster, each step looks for a target within 20 if there is none,
 * else hurts the enemies around when half a second is over and drifts on. Without its caster it
 * does nothing, and being disabled destroys it.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Drifts after an enemy and hurts everybody around it twice a second.</summary>
public sealed class followPlayerEx : Component
{
    public SceneObject? mTarget;

    private ActorBase? mCaster;
    private Skill mSkill = new();
    private ActorType mType;
    private double mTime;

    public void setEffect(ActorBase caster, Skill skill) =>
        (mCaster, mSkill, mType, mTime) = (caster, skill, caster.mType, Clock.Time);

    protected override void OnStep()
    {
        if (mCaster.OrNone() is not { } caster)
            return;
        // The step that searches ends here, so nobody is hurt while there is no target.
        if (!mTarget.Exists())
        {
            mTarget = Find(20).FirstOrDefault();
            return;
        }

        if (Clock.Time > mTime)
        {
            mTime = Clock.Time + 0.5;
            foreach (var near in Find(mSkill.EffectRange))
                Hurt(caster, near.Get<ActorBase>()!);
        }

        // Each step covers a share of the remaining way, 0.4% at a Delta of 0.02, so it slows down
        // as it gets near and rests within 0.5.
        if (mTarget.Exists() && Vector3.Distance(mTarget.Position, Object.Position) > 0.5f)
            Object.Position = Vector3.Lerp(Object.Position, mTarget.Position, Clock.Delta * 0.2f);
    }

    protected override void OnDisable()
    {
        mTarget = null;
        Destroy();
    }

    private List<SceneObject> Find(float radius) =>
        ActorBase.onSelectTargetByType(Object, mType, radius, -1, true, 360, true, false, true);

    private void Hurt(ActorBase caster, ActorBase target)
    {
        target.onHit(caster, mSkill.ID, true, SkillManager.Instance.getSkillDamage(caster, mSkill, target.Info), false, false, 1, true);
        // A state that still runs is left alone, neither renewed nor stacked.
        if (mSkill.EffectTime > 0 && target.Get<OffsetAttackSpeedPerState>() is null)
            target.Add<OffsetAttackSpeedPerState>().setState(mSkill.EffectNumber, mSkill.EffectTime, false, true, null, 0, "");
    }
}
