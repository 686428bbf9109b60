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
    private Vector3 start;
    private Vector3 mDirection;
    private Vector3 mVerticalDirection;
    private float mNeedTime;
    private float flown;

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
        start = Object.Position;
        mDirection = (endPoint - start).Unit();
        mVerticalDirection = new Vector3(-mDirection.Z, 0, mDirection.X).Unit();
        mNeedTime = MathF.Max(0.01f, 2 * Vector3.Distance(start, endPoint) / MathF.Max(0.01f, speed + endSpeed));
        flown = 0;
        mbStart = true;
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        if (mTarget.Actor is { mIsAlive: true } target)
            endPoint = target.Object.Position;
        flown += Clock.Delta;
        var next = At(flown);
        var left = endPoint - next;
        // One that is never reached must come down some time.
        if (left.X * mDirection.X <= 0 && left.Z * mDirection.Z <= 0 || flown > 2 * mNeedTime)
        {
            Arrive();
            return;
        }

        Object.LookAt(next);
        Object.Position = next;
    }

    /// <summary>The speed falls evenly; height and bend grow and shrink within the planned time.</summary>
    private Vector3 At(float time)
    {
        var share = time / mNeedTime;
        var way = speed * time - (speed - endSpeed) * time * time / (2 * mNeedTime);
        var arc = MathF.Max(0, 4 * share * (1 - share));
        return start + mDirection * way + Vector3.UnitY * maxY * arc + mVerticalDirection * maxXZ * arc;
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
