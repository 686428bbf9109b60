using Engine;

namespace Game;

/// <summary>A shot that follows a unit and hits or heals it.</summary>
public sealed class bulletMove : SkillBase
{
    /// <summary>Its states take hold less often of higher targets.</summary>
    public bool isAttenuation;
    public float mAttenuationParm;
    public int mSkillLevel = 1;

    private PlacedActor mTarget;
    private PlacedActor mActor;
    private PlacedActor mCallBackActor;
    private HitInfo hit;
    private SceneObject? mBruiseEffect;
    private float mSpeed = 1;
    private float mDestroyDelay;
    private bool mIsShake = true;
    private bool mNeedShake = true;
    private int mSkillID = -1;
    private string mPath = "";

    /// <summary>Begins to fly.</summary>
    /// <param name="nDamage">A negative number heals; 0 is a miss.</param>
    /// <param name="oBruiseEffect">Shown on the target.</param>
    /// <param name="szPath">The pool that the shot goes back to.</param>
    public void setTarget(
        ActorBase? actor, bool isSkillHit, SceneObject? gTarget, int nDamage, SceneObject? oBruiseEffect, float fSpeed,
        float destroyDelay, bool bCritical, bool bHitBack, float fHitBack, bool bFall, bool bDamTower, string szPath)
    {
        // The pool may give back a shot that was taken away in its flight.
        SkillEnd();
        mPath = szPath;
        mCallBackActor = default;
        (mSkillID, mNeedShake) = (-1, true);
        if (gTarget.OrNone()?.Get<ActorBase>() is not { } target)
        {
            Finish(0);
            return;
        }

        mTarget = new PlacedActor(target);
        mActor = new PlacedActor(actor);
        hit = new HitInfo
        {
            IsSkillHit = isSkillHit, Damage = nDamage, IsCritical = bCritical, HitsBack = bHitBack, HitBackDistance = fHitBack,
            Falls = bFall, DamagesTowers = bDamTower, IsOverTime = true, Entry = HitEntry.OverTime,
        };
        (mBruiseEffect, mSpeed, mDestroyDelay) = (oBruiseEffect, fSpeed, destroyDelay);
        mbStart = true;
    }

    /// <summary>Lets the shooter know when this shot arrives.</summary>
    public void needCallback() => mCallBackActor = mActor;

    /// <inheritdoc cref="needCallback()"/>
    public void needCallback(ActorBase actor) => mCallBackActor = new PlacedActor(actor);

    public void setSkillID(int nID) => mSkillID = nID;

    /// <summary>This shot shakes no view; the next one does.</summary>
    public void donotShake() => mNeedShake = false;

    public void setCarmerShake(bool bShake) => mIsShake = bShake;

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        if (mTarget.Actor is not { } target)
            Finish(0);
        else if (target.mSpecialActorIndex == SpecialActorIndex.SA_Unkonw && FlyTo(AimOf(target), mSpeed))
            Arrive(target);
    }

    private void Arrive(ActorBase target)
    {
        if (!isAttenuation || ActorBase.isAttenuation(target.Info.Level, mSkillLevel, mAttenuationParm))
            createState(mActor.Actor, target.Object, true);
        if (hit.Damage > 0)
        {
            if (mIsShake && mNeedShake && mActor.Actor is { mType: ActorType.AT_Self })
                CameraManager.Instance.ShakeCamera(0.15f, 0.15f, 1, false);
            if (!Global.isPvPBattle)
                target.onHit(hit with { Attacker = mActor.Actor, SkillID = mSkillID });
        }
        else if (hit.Damage < 0)
        {
            target.onHeal(mActor.Actor, -hit.Damage, false, false, true);
        }

        mbStart = false;
        mCallBackActor.Actor?.bulletHitCallback(target.Object, mSkillID);
        if (mBruiseEffect is not null)
            target.playOtherHitEffect(mPath + "b", mBruiseEffect, 1.5f);
        Finish(mDestroyDelay);
    }

    private void Finish(float delay)
    {
        mbStart = false;
        SkillEnd();
        if (delay > 0)
            GameManager.Instance.recycleActorEffectDelay(mPath, Object, delay);
        else
            GameManager.Instance.recycleActorEffect(mPath, Object);
    }
}
