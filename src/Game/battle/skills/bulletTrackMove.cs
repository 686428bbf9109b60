using System.Numerics;
using Engine;

namespace Game;

/// <summary>A shot that flies in an arc, upwards and to the side, and hits a unit that does not get out of its way in time.</summary>
public sealed class bulletTrackMove : SkillBase
{
    /// <summary>Where it ends; a living target takes it along.</summary>
    public Vector3 endPoint;

    /// <summary>Units a second at the start.</summary>
    public float speed = 20;

    /// <summary>Units a second at the end.</summary>
    public float endSpeed = 20;

    /// <summary>How high the arc is.</summary>
    public float maxY = 1.5f;

    /// <summary>How far the arc bends to the side.</summary>
    public float maxXZ;

    /// <summary>Its states take hold less often of higher targets.</summary>
    public bool mIsCheckAttenuation;
    public int mAttenuationParm;
    public int mSkillLevel = 1;

    private PlacedActor mActor;
    private PlacedActor mTarget;
    private HitInfo hit;
    private SceneObject? mBruiseEffect;
    private bool mNeedCallback;
    private string mPath = "";
    private Arc? arc;

    /// <param name="targetPos">Where it flies without a target.</param>
    /// <param name="oBruiseEffect">Shown on the target.</param>
    /// <param name="szPath">The pool that the shot goes back to.</param>
    public void setEffect(
        ActorBase? actor, SceneObject? target, Vector3 targetPos, int nSkillID, int nDamage, SceneObject? oBruiseEffect,
        bool bSkillHit, bool bHitBack, float fHitBack, bool bFall, bool needcallback, string szPath)
    {
        mActor = new PlacedActor(actor);
        mTarget = new PlacedActor(target.OrNone()?.Get<ActorBase>());
        hit = new HitInfo
        {
            SkillID = nSkillID, IsSkillHit = bSkillHit, Damage = nDamage, HitsBack = bHitBack, HitBackDistance = fHitBack, Falls = bFall,
            DamagesTowers = true, Entry = HitEntry.DirectWithTowers,
        };
        (mBruiseEffect, mNeedCallback, mPath) = (oBruiseEffect, needcallback, szPath);
        endPoint = target.OrNone()?.Position ?? targetPos;
        arc = new Arc(Object.Position, endPoint, speed, endSpeed, maxY, maxXZ);
        mbStart = true;
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        if (mTarget.Actor is { mIsAlive: true } target)
            endPoint = target.Object.Position;
        if (arc?.Next(endPoint, Clock.Delta) is not { } place)
        {
            Arrive();
            return;
        }

        Object.LookAt(place);
        Object.Position = place;
    }

    private void Arrive()
    {
        mbStart = false;
        GameManager.Instance.recycleActorEffectDelay(mPath, Object, 0.1f);
        if (mTarget.Actor is { } target)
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
