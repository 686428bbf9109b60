using System.Numerics;
using Engine;

namespace Game;

/// <summary>A shot that flies to a point and hurts nobody by itself.</summary>
public sealed class bulletMoveForward : SkillBase
{
    private Vector3 mTargetPos;
    private PlacedActor mActor;
    private SceneObject? mEffect;
    private float mSpeed = 1;
    private float mDestroyDelay;
    private bool mCallback;
    private string mPath = "";

    /// <param name="effect">Shown where it arrives.</param>
    /// <param name="szPath">The pool that the shot goes back to.</param>
    public void setTarget(ActorBase? actor, Vector3 targetPos, float fSpeed, float destroyDelay, SceneObject? effect, string szPath)
    {
        mActor = new PlacedActor(actor);
        (mTargetPos, mSpeed, mDestroyDelay, mEffect, mPath) = (targetPos, fSpeed, destroyDelay, effect, szPath);
        mCallback = false;
        mbStart = true;
    }

    /// <summary>Lets the shooter know when this shot arrives.</summary>
    public void needCallback() => mCallback = true;

    protected override void OnStep()
    {
        if (!mbStart || !FlyTo(mTargetPos, mSpeed))
            return;
        mbStart = false;
        if (mCallback)
            mActor.Actor?.bulletMoveForwardCallback(mTargetPos);
        GameManager.Instance.recycleActorEffectDelay(mPath, Object, mDestroyDelay);
        PooledEffect.ShowFor(1.6f, mPath + "b", mEffect, Battle.Root!, Object.Position + Vector3.UnitY * 0.2f);
    }
}
