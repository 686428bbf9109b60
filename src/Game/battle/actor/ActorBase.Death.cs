using ClientCore;
using Engine;

namespace Game;

// Death, rebirth and the way back to the pool.
public partial class ActorBase
{
    /// <summary>The unit's own end; the body sinks and the figure plays its death.</summary>
    public virtual void onActorDeath()
    {
        mAnimator?.Play("dead");
        onFallDown();
        Object.Layer = 9;
    }

    public virtual void uKillActor(ActorBase deadman)
    {
    }

    public virtual bool checkReincarnation() => false;

    public virtual void onReincarnation()
    {
    }

    /// <summary>Clears up before the unit goes back to its pool.</summary>
    public virtual void OnRecycle() => EndPlacement();

    public virtual void removeAllState()
    {
        foreach (var state in Object.GetInChildren<StateBase>(withInactive: true))
            state.onStateEnd();
        foreach (var mark in Object.GetInChildren<deathDestroy>(withInactive: true))
            mark.Object.Destroy();
        setAnimatorSpeed(1);
    }

    public void onFallDown()
    {
        mFallDown = true;
        mfDeathTime = Now + 3;
        mDeathPos = Object.Position - System.Numerics.Vector3.UnitY * (mActorRadiusWidth + 2);
    }

    /// <summary>For the monsters that are left when a dungeon or a wave ends.</summary>
    public void KillSmallMonsterWhenFinish()
    {
    }

    public void KillSelfWhenDungeonOver()
    {
    }

    public void SetRebrithEffect(SceneObject? effectObj)
    {
    }

    /// <summary>What follows when the last life is gone.</summary>
    protected void Die(ActorBase? attacker)
    {
        Battle.Tell(this, DeedKind.Dies);
        StopFighting();
        ActorManager.Instance.TellFall(Object.Id);
        attacker?.uKillActor(this);
        Run(RecycleAfterTime(4));
        onActorDeath();
        ActorManager.Instance.OnActorDeath(Object.Id);
    }

    protected IEnumerator<Wait?> RecycleAfterTime(float sec)
    {
        yield return Wait.Seconds(sec);
        if (!Object.IsActive)
            yield break;
        Battle.Tell(this, DeedKind.Leaves);
        OnRecycle();
        GameObjectPoolMgr.Instance.Recycle(Object);
    }

    protected IEnumerator<Wait?> destroyLifeBar()
    {
        yield return Wait.EndOfFrame;
        mLifeBar?.Object.Destroy();
        mEffectRangeObject?.Destroy();
    }

    protected IEnumerator<Wait?> selfExplode(Skill skill)
    {
        yield break;
    }

    private void StopFighting()
    {
        mCanAttach = mCanMove = mCanAttack = mIsAlive = false;
        onCastEnd();
        disableEffect();
        removeAllState();
    }

    private void EndVision()
    {
        onActorDeath();
        StopFighting();
        if (mLifeBar is not null)
            Run(destroyLifeBar());
        Run(RecycleAfterTime(0.5f));
        mIsVision = false;
    }
}
