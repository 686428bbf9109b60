using ClientCore;
using Engine;

namespace Game;

/// <summary>Hurts at once and then once a second, for each skill until its own time.</summary>
public class dotState : StateBase
{
    private PlacedActor mActor;
    private Skill? mSkill;
    private int mDamage;
    private float mCurTime;
    private float mNextDotTime = 1;

    /// <summary>Until when each skill hurts.</summary>
    public Dictionary<int, float> mSkillIDByTime { get; } = [];

    /// <summary>How much each skill hurts.</summary>
    public Dictionary<int, int> mSkillIDByDamage { get; } = [];

    /// <summary>Hurts as the skill would.</summary>
    /// <param name="actor">The caster.</param>
    /// <param name="bDamageTower">Without effect.</param>
    public void setEffect(ActorBase? actor, Skill? skill, bool bDamageTower)
    {
        if (Admits(StateKind.Debuff) && actor.Exists() && skill is not null)
            Hurt(actor, skill, SkillManager.Instance.getSkillDamage(actor, skill, Actor!.Info));
    }

    /// <summary>Hurts by a share of the caster's common attack.</summary>
    public void setStateByCommonDamage(ActorBase? actor, Skill? skill)
    {
        if (Admits(StateKind.Debuff) && actor.Exists() && skill is not null)
            Hurt(actor, skill, ActorBase.ShareOf(SkillManager.Instance.getDamage(actor, Actor!.Info), skill));
    }

    /// <summary>Renews the latest skill, which hurts as much as it did.</summary>
    public void refreshDotState()
    {
        if (Admits(StateKind.Debuff) && mActor.Actor is { mIsAlive: true } caster && mSkill is not null)
            Hurt(caster, mSkill, mDamage);
    }

    /// <summary>Sets how much time lies between two wounds until the next skill is added.</summary>
    public void SetNextTime(float fTime) => mNextDotTime = fTime;

    public void refrshTime(float fTime) => mStateTime = Now + fTime;

    public void ExtendTime(float fTime) => mStateTime += fTime;

    protected override void OnStateStep()
    {
        foreach (var (skill, end) in mSkillIDByTime)
        {
            if (end < Now && mSkillIDByTime.Remove(skill))
                mSkillIDByDamage.Remove(skill);
        }

        if (mSkillIDByTime.Count == 0)
            onStateEnd();
        else if (IsDue(ref mCurTime, mNextDotTime))
            HurtAgain();
    }

    private void Hurt(ActorBase caster, Skill skill, int damage)
    {
        mActor = new PlacedActor(caster);
        mSkill = skill;
        mDamage = damage;
        mCurTime = Now;
        mNextDotTime = 1;
        mSkillIDByDamage[skill.ID] = damage;
        mSkillIDByTime[skill.ID] = Now + skill.EffectTime;
        IsDebuffState = true;
        Begin(StateKind.Debuff, skill.EffectTime, skill.ID);
        Strike(damage);
    }

    /// <summary>A wound may end the state or add to it.</summary>
    private void HurtAgain()
    {
        Span<int> damages = stackalloc int[mSkillIDByDamage.Count];
        var count = 0;
        foreach (var (_, damage) in mSkillIDByDamage)
            damages[count++] = damage;
        foreach (var damage in damages)
        {
            if (mbStart && damage > 0)
                Strike(damage);
        }
    }

    private void Strike(int damage) =>
        Actor!.onDotHitEx(mActor.Actor, true, mSkill!.ID, damage, false, false, false, 1, true);
}
