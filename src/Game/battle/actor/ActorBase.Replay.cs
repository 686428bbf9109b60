using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// What a battle server decided about the unit.
public partial class ActorBase
{
    public void onPvPHit(ActorBase? actor, int nDamage, int nCurLife, int nMaxLife, bool bCritical)
    {
        if (mSpecialActorIndex != SpecialActorIndex.SA_Unkonw)
            return;
        // The server has taken off already what shields absorb; here they only break.
        mDamageNegativeMgr.OrNone()?.DoHit(nDamage);
        Battle.Tell(actor, DeedKind.Hits, this, nDamage);
        TakeLife(nCurLife, nMaxLife);
        ShowReplayedNumber(actor, nDamage, bCritical);
        ShowTowerLife(actor);
    }

    public void onPvPHeal(ActorBase? actor, int nHeal, int nCurLife, int nMaxLife, bool bCritical)
    {
        if (mSpecialActorIndex != SpecialActorIndex.SA_Unkonw)
            return;
        Battle.Tell(actor, DeedKind.Heals, this, nHeal);
        TakeLife(nCurLife, nMaxLife);
        if (actor is { mType: ActorType.AT_Self })
            GameManager.Instance.mFightFontUI?.setHeal(nHeal, Object, bCritical);
    }

    public void onPvPHitBack(
        float hitBackDistance, float hitBackSpeed, int hitBackFram, bool hitbackFall, Vector3 fromPoint, Vector3 toPoint)
    {
        if (Object.FirstInChildren<icecoffin>() is not null)
            return;
        mbHitBackState = true;
        mHitBackSpeed = hitBackSpeed;
        mHitBackPos = toPoint with { Y = Object.Position.Y };
        mHitBackCount = 0;
        mHitBackTotalCount = hitBackFram;
        if (!hitbackFall || mIsHero || mIsSummon || !mAnimator.Exists())
            return;
        mAnimator.SetInt(_paramHashCommonAtk, -1);
        if (mAnimator.Tag == "fall")
            return;
        mAnimator.Play("fall");
        StopAIMove();
    }

    /// <param name="nStatus">0 for a hit that was dodged.</param>
    public void setPvPDefenseStatus(int nStatus, ActorBase? caster)
    {
        if (nStatus == 0)
            GameManager.Instance.mFightFontUI?.setMiss(Object);
    }

    /// <summary>The server tells what the explosion does to others.</summary>
    public IEnumerator<Wait?> pvpselfExplode(float effectTime)
    {
        Swell(effectTime);
        yield return Wait.Seconds(effectTime);
        ShowBlast();
        EndSwelling();
    }

    public void onPvPDestroy()
    {
        Visibility.ShowWhenHidden();
        if (!IsBuilding && Object.IsActive)
        {
            mAnimator.OrNone()?.Play("dead");
            Run(destroyLifeBar());
        }

        LeaveScene(2, 2);
    }

    /// <summary>Goes without falling: the server sends it anew.</summary>
    internal void TakeAway()
    {
        if (!IsBuilding && Object.IsActive)
            Run(destroyLifeBar());
        LeaveScene(0, 0);
    }

    /// <summary>Plays an attack or a skill, which hurts nobody by itself, in the time for which the server lets the unit do nothing else.</summary>
    /// <param name="stage">Which of its movements a common attack plays, from 0 on.</param>
    /// <param name="pace">How fast the unit attacks.</param>
    public void ReplayCast(int key, int stage, SceneObject? target, float pace = 1)
    {
        AttackTarget = SkillTarget = null;
        mCurSkillID = key;
        if (processPvPSkills(key, target))
            return;
        AimReplay(key, target);
        if (key > 1)
        {
            setAnimatorSpeed(1);
            PlaySkillClip(key);
            mAnimator?.LetLast((float)BattleGame.SkillTime);
            return;
        }

        mCurRandomAttack = Math.Clamp(stage + 1, 1, attackStates.Length);
        mAnimator?.SetInt(_paramHashrandomAtk, mCurRandomAttack);
        PlayAttack();
        PaceAttack(pace);
    }

    /// <summary>Lets the attack that plays take as long as it takes the server.</summary>
    internal void PaceAttack(float pace)
    {
        if (ActingKey == 1)
            mAnimator?.LetLast((float)BattleGame.AttackTime / pace);
    }

    /// <summary>Says whom an attack or a skill is for that plays already.</summary>
    internal void AimReplay(int key, SceneObject? target)
    {
        if (key > 1)
            SkillTarget = target;
        else
            AttackTarget = target;
    }

    /// <summary>The server has refused what was begun.</summary>
    internal void BreakReplay()
    {
        onCastEnd();
        Stand();
    }

    internal void TakeLife(int life, int maxLife)
    {
        (Info.Life, Info.MaxLife) = (life, maxLife);
        ShowLife();
    }

    private void ShowReplayedNumber(ActorBase? attacker, int damage, bool isCritical)
    {
        if (GameManager.Instance.mFightFontUI is not { } numbers)
            return;
        if (mType is ActorType.AT_Self or ActorType.AT_Friend)
            numbers.setSelfHitDamage(damage, Object, isCritical);
        if (mType != ActorType.AT_Self && attacker is { mType: ActorType.AT_Self } ||
            mType == ActorType.AT_Enemy && attacker is { mType: ActorType.AT_Friend })
            numbers.setDamage(damage, Object, isCritical);
    }
}
