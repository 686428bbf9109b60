using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Something on a map that the player's hero can break: it takes a number of hits, however hard they are. The map calls
/// it such as WR_3.
/// </summary>
public class WreckObject : ActorBase
{
    private const float BarTime = 5;
    private const float Remains = 2;

    private int mCurHitCount;
    private double showLifeBarTime;

    /// <summary>What lies in it; none for nothing.</summary>
    public SceneObjReward? mReward { get; set; }

    /// <summary>The hits that it takes.</summary>
    public int HitCount { get; set => field = mCurHitCount = value; }

    /// <summary>Hides something to find.</summary>
    public bool ContainGatherInfo { get; set; }

    /// <summary>Only the player's own hero breaks anything.</summary>
    public override void onHit(in HitInfo hit)
    {
        if (!mIsAlive || hit.Attacker.OrNone() is not { mType: ActorType.AT_Self } hero)
            return;
        mCurHitCount--;
        if (mLifeBar is null)
            GameManager.Instance.mFightFontUI?.setLifeBar(Object, false, true, false, mCardCampType);
        mLifeBar?.Object.SetActive(true);
        mLifeBar?.setLifeBar(mCurHitCount, HitCount);
        showLifeBarTime = Clock.Time + BarTime;
        if (mCurHitCount < 1)
            destroyWreck(hero);
    }

    public override void skillUpdate()
    {
    }

    public void destroyWreck(ActorBase caster)
    {
        if (!mIsAlive)
            return;
        mIsAlive = false;
        mAnimator?.Play("destroy");
        Get<BoxCollider>()?.Destroy();
        Get<PathObstacle>()?.Destroy();
        Get<NavMeshObstacleBox>()?.Destroy();
        mLifeBar?.Object.Destroy();
        Object.DestroyAfter(Remains);
        playEffect(caster);
        if (DungeonManager.NumberOf(Object) is { } number)
            DungeonManager.Instance.onDestroyWreckObj(caster, this, number, mReward, ContainGatherInfo);
    }

    /// <summary>Lets what was in it fly to whoever broke it.</summary>
    public void playEffect(ActorBase caster)
    {
        if (ContainGatherInfo)
            caster.TakeDrop("Drop_GatherInfo", Object.Position, null);
        switch (mReward?.RewardType)
        {
            case SceneObjReward.Type.SORT_Buff:
                caster.TakeDrop("Drop_Blood", Object.Position, mReward);
                break;
            case SceneObjReward.Type.SORT_Gold:
                caster.TakeDrop("Drop_Gold", Object.Position, mReward);
                break;
            case SceneObjReward.Type.SORT_Gems:
                caster.TakeDrop("Drop_Gem", Object.Position, mReward);
                break;
            case SceneObjReward.Type.SORT_Item:
                caster.TakeDrop("Drop_Item", Object.Position, mReward);
                break;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        mType = ActorType.AT_Wreck;
        mIsHero = false;
        mIsStateImmune = mCanAttach = true;
        mActorInfo = new ActorInfo();
        mActorHeight = 0.8f;
    }

    protected override void OnStart()
    {
    }

    protected override void OnStep()
    {
        if (Clock.Time > showLifeBarTime)
            mLifeBar?.Object.SetActive(false);
        base.OnStep();
    }
}
