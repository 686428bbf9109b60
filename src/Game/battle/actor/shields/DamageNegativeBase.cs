using Engine;

namespace Game;

/// <summary>One shield of a unit. The classes differ in when they explode.</summary>
public abstract class DamageNegativeBase
{
    /// <summary>The end time of a shield that lasts until it breaks.</summary>
    public const float NoEnd = -1;

    public ActorBase mActor = null!;

    /// <summary>What the shield can still absorb.</summary>
    public int mDamageNegativeNumber;
    public SceneObject? mDamageNegativeEffect;
    public string mDamageNegativeEffectString = "";

    /// <summary>When the shield runs out.</summary>
    public float mDamageNegativeEffectTime;
    public float mNegativeExplodeRange;
    public int mNegativeExplodeDamage;
    public int mNegativeExplodeSkillID = 2;
    public float mNegativeExplodeStunTime;
    public ActorBase.eDamageNegativeType mExplodeType;
    private IDisposable? immunity;

    /// <param name="fTime">In seconds from now, or <see cref="NoEnd"/>.</param>
    public void setDamageNegative(
        ActorBase.eDamageNegativeType eExplodeType, ActorBase actor, string szPath, SceneObject? effect, int nDamage,
        float fTime, float fExplodeRange, int iExplodeDamage, int iExplodeSkillid, float fStunTime)
    {
        mExplodeType = eExplodeType;
        mActor = actor;
        if (eExplodeType == ActorBase.eDamageNegativeType.ImmState)
            immunity = actor.Hold(Held.StateImmune);
        effect?.HangBelow(actor.Object);
        mDamageNegativeEffect = effect;
        mDamageNegativeEffectString = szPath;
        mDamageNegativeNumber = nDamage;
        mDamageNegativeEffectTime = fTime == NoEnd ? NoEnd : (float)actor.Clock.Time + fTime;
        mNegativeExplodeRange = fExplodeRange;
        mNegativeExplodeDamage = iExplodeDamage;
        mNegativeExplodeSkillID = iExplodeSkillid;
        mNegativeExplodeStunTime = fStunTime;
    }

    /// <summary>Hurts and stuns the enemies around the unit.</summary>
    public void DoExplode()
    {
        foreach (var near in ActorBase.onSelectTarget(mActor.Object, mNegativeExplodeRange, -1, true, 360, false, true))
        {
            if (near.Get<ActorBase>() is not { } unit)
                continue;
            unit.onDotHitEx(
                mActor, true, mNegativeExplodeSkillID, mNegativeExplodeDamage, false, false, false, 1, true);
            if (mNegativeExplodeStunTime > 0)
                unit.GetOrAdd<stunsState>().setState(mNegativeExplodeSkillID, mNegativeExplodeStunTime, true);
        }
    }

    /// <summary>Ends the shield, which is out of the unit's list by then.</summary>
    public void DestroyDamageNegative(bool timeEnd, bool isBreak)
    {
        if (Explodes(timeEnd, isBreak))
            DoExplode();
        LetGo();
    }

    /// <summary>Takes back all that the shield gave.</summary>
    internal void LetGo()
    {
        immunity?.Dispose();
        GameManager.Instance.recycleActorEffect(mDamageNegativeEffectString, mDamageNegativeEffect);
        mDamageNegativeEffect = null;
    }

    /// <param name="timeEnd">It has run out.</param>
    /// <param name="isBreak">A hit has broken it.</param>
    protected virtual bool Explodes(bool timeEnd, bool isBreak) => false;
}
