using System.Numerics;
using Engine;

namespace Game;

/// <summary>A wave that visits friends one after the other and heals each.</summary>
public sealed class shadowWave : SkillBase
{
    private readonly Queue<PlacedActor> mTargetList = [];
    private PlacedActor mActor;
    private int mDamage;
    private float mSpeed = 1;
    private SceneObject? mEffect;
    private string mPath = "";

    /// <param name="targetList">Whoever is gone when the wave comes is left out.</param>
    /// <param name="nDamage">What each gets back.</param>
    /// <param name="effect">Shown on everyone whom it heals.</param>
    /// <param name="szPath">The pool that the wave goes back to.</param>
    public void setEffect(ActorBase actor, List<SceneObject> targetList, int nDamage, float fSpeed, SceneObject? effect, string szPath)
    {
        (mActor, mDamage, mSpeed, mEffect, mPath) = (new PlacedActor(actor), nDamage, fSpeed, effect, szPath);
        mTargetList.Clear();
        foreach (var target in targetList)
            mTargetList.Enqueue(new PlacedActor(target.OrNone()?.Get<ActorBase>()));
        mbStart = true;
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        while (mTargetList.TryPeek(out var next) && next.Actor is not { mIsAlive: true })
            mTargetList.Dequeue();
        if (!mTargetList.TryPeek(out var first) || first.Actor is not { } friend)
        {
            mbStart = false;
            GameManager.Instance.recycleActorEffectDelay(mPath, Object, 0.2f);
            return;
        }

        if (!FlyTo(HitPointOf(friend.Object), mSpeed))
            return;
        mTargetList.Dequeue();
        PooledEffect.ShowFor(1, mPath + "b", mEffect, friend.Object, Vector3.UnitY * friend.ActorHeight / 2);
        friend.onHeal(mActor.Actor, mDamage, false, false, true);
    }
}
