using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Common attacks and skills, from the request to the end of the movement.
public partial class ActorBase
{
    public virtual void onCommonAttack()
    {
    }

    public virtual void onCommonAttack(SceneObject? target, float disLength)
    {
    }

    public virtual bool handleCommonAttack(
        SceneObject target, Quaternion quat, bool bHitBack, float fHitBack, bool bFall) =>
        handleCommonAttack(target, quat, null, "", 1, bHitBack, fHitBack, bFall);

    public virtual bool handleCommonAttack(
        SceneObject target, Quaternion quat, SceneObject? hitEffect, string szPath, bool bHitBack, float fHitBack,
        bool bFall) => handleCommonAttack(target, quat, hitEffect, szPath, 1, bHitBack, fHitBack, bFall);

    /// <returns>False when the attack misses.</returns>
    public virtual bool handleCommonAttack(
        SceneObject target, Quaternion quat, SceneObject? hitEffect, string szPath, float fDamageReduce, bool bHitBack,
        float fHitBack, bool bFall) => false;

    /// <summary>Asks for a skill. A kit asks the base first and, when it agrees, aims and casts.</summary>
    public virtual bool onSkillAttack(int nSkillID, SceneObject? target) => false;

    /// <summary>Finds the skill's target and casts.</summary>
    public virtual void onRealSkillAttack(int nSkillID, SceneObject? target, bool needTarget)
    {
    }

    public virtual void cast(int nSkillID)
    {
    }

    public void Cast(int nSkillID) => cast(nSkillID);

    public virtual void onCastEnd()
    {
    }

    public virtual void CommonAttackEnd()
    {
    }

    public virtual bool IsNoAttackAction() => true;

    /// <summary>Leads the figure back to rest when a movement has run out.</summary>
    public virtual void skillUpdate()
    {
    }

    public virtual bool onHeroPassiveSkill() => mSkillDict.ContainsKey(4);

    public virtual void setCharge(bool isCharge) => mIsCharge = isCharge;

    public virtual void OnChargeEnd(int nSkillID, bool isBreak)
    {
    }

    public bool CanMoveOnCurrentCast() => mAnimator?.Loops ?? false;

    public void showCastProcess(int nID, float fCastTime)
    {
    }

    public void hideCastProcess()
    {
    }

    public void playBossVoice()
    {
    }

    protected IEnumerator<Wait?> prepareCast(Skill skill)
    {
        yield break;
    }
}
