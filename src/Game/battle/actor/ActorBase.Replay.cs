using System.Numerics;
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
        if (!IsBuilding && Object.IsActive)
        {
            mAnimator.OrNone()?.Play("dead");
            Run(destroyLifeBar());
        }

        LeaveScene(2, 2);
    }

    private void TakeLife(int life, int maxLife)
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
