using System.Numerics;
using Engine;

namespace Game;

/// <summary>A shot that hits a unit that does not get out of its way in time.</summary>
public sealed class bulletTrackMove : ThrownSkill
{
    /// <summary>Its states take hold less often of higher targets.</summary>
    public bool mIsCheckAttenuation;
    public int mAttenuationParm;
    public int mSkillLevel = 1;

    private PlacedActor mActor;
    private HitInfo hit;
    private SceneObject? mBruiseEffect;
    private bool mNeedCallback;
    private string mPath = "";

    public bulletTrackMove() => (speed, endSpeed, maxY) = (20, 20, 1.5f);

    /// <param name="targetPos">Where it flies without a target.</param>
    /// <param name="oBruiseEffect">Shown on the target.</param>
    /// <param name="szPath">The pool that the shot goes back to.</param>
    public void setEffect(
        ActorBase? actor, SceneObject? target, Vector3 targetPos, int nSkillID, int nDamage, SceneObject? oBruiseEffect,
        bool bSkillHit, bool bHitBack, float fHitBack, bool bFall, bool needcallback, string szPath)
    {
        mActor = new PlacedActor(actor);
        hit = new HitInfo
        {
            SkillID = nSkillID, IsSkillHit = bSkillHit, Damage = nDamage, HitsBack = bHitBack, HitBackDistance = fHitBack, Falls = bFall,
            DamagesTowers = true, Entry = HitEntry.DirectWithTowers,
        };
        (mBruiseEffect, mNeedCallback, mPath) = (oBruiseEffect, needcallback, szPath);
        endPoint = targetPos;
        Throw(target);
    }

    protected override void TurnTo(Vector3 place) => Object.LookAt(place);

    protected override void Arrive()
    {
        GameManager.Instance.recycleActorEffectDelay(mPath, Object, 0.1f);
        if (Target.Actor is { } target)
        {
            if (!mIsCheckAttenuation || ActorBase.isAttenuation(target.Info.Level, mSkillLevel, mAttenuationParm))
                createState(mActor.Actor, target.Object, true);
            target.onHit(hit with { Attacker = mActor.Actor });
            target.playOtherHitEffect(mPath + "b", mBruiseEffect, 1.5f);
            if (mNeedCallback)
                mActor.Actor?.bulletHitCallback(target.Object, hit.SkillID);
        }

        SkillEnd();
    }
}
