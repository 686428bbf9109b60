using Engine;

namespace Game;

/// <summary>The shields of one unit.</summary>
public sealed class DamageNegativeMgr : Component, IPassing
{
    /// <summary>
    /// By the time at which they end. They absorb in the order in which they came; a new one takes the place of the
    /// one that went last.
    /// </summary>
    public Dictionary<float, DamageNegativeBase> DamageNegativeDic { get; } = [];

    /// <summary>Adds a shield in place of one that ends at the same time.</summary>
    public void SetDamageNegative(
        ActorBase.eDamageNegativeType eExplodeType, ActorBase actor, string szPath, SceneObject? effect, int nDamage,
        float fTime, float fExplodeRange, int iExplodeDamage, int iExplodeSkillid, float fStunTime)
    {
        if (ShieldOf(eExplodeType) is not { } shield)
            return;
        shield.setDamageNegative(
            eExplodeType, actor, szPath, effect, nDamage, fTime, fExplodeRange, iExplodeDamage, iExplodeSkillid, fStunTime);
        if (DamageNegativeDic.Remove(shield.mDamageNegativeEffectTime, out var earlier))
        {
            earlier.LetGo();
            if (earlier.mExplodeType == ActorBase.eDamageNegativeType.ImmState && earlier.mExplodeType != eExplodeType)
                actor.mIsStateImmune = false;
        }

        DamageNegativeDic.Add(shield.mDamageNegativeEffectTime, shield);
    }

    /// <summary>Lets the shields absorb a hit.</summary>
    /// <returns>The damage that they leave.</returns>
    public int DoHit(int damage)
    {
        List<DamageNegativeBase>? broken = null;
        foreach (var shield in DamageNegativeDic.Values)
        {
            if (shield.mDamageNegativeNumber > damage)
            {
                shield.mDamageNegativeNumber -= damage;
                damage = 0;
                break;
            }

            damage -= shield.mDamageNegativeNumber;
            (broken ??= []).Add(shield);
        }

        if (broken is not null)
            Break(broken);
        return damage;
    }

    /// <summary>Takes away the first shield of a type without an explosion.</summary>
    public void DoRemoveOneSheild(ActorBase.eDamageNegativeType type)
    {
        foreach (var (end, shield) in DamageNegativeDic)
        {
            if (shield.mExplodeType != type)
                continue;
            DamageNegativeDic.Remove(end);
            shield.DestroyDamageNegative(false, false);
            return;
        }
    }

    /// <summary>Lets one shield run out; the next one goes in a later step.</summary>
    protected override void OnStep()
    {
        foreach (var (end, shield) in DamageNegativeDic)
        {
            if (end == DamageNegativeBase.NoEnd || end >= (float)Clock.Time)
                continue;
            DamageNegativeDic.Remove(end);
            shield.DestroyDamageNegative(true, false);
            return;
        }
    }

    protected override void OnDestroy()
    {
        foreach (var shield in DamageNegativeDic.Values)
            shield.LetGo();
        DamageNegativeDic.Clear();
    }

    // A shield that explodes may be answered with another hit, so all broken ones are gone before the first does.
    private void Break(List<DamageNegativeBase> broken)
    {
        foreach (var shield in broken)
            DamageNegativeDic.Remove(shield.mDamageNegativeEffectTime);
        foreach (var shield in broken)
        {
            if (shield.mExplodeType == ActorBase.eDamageNegativeType.ImmState)
                shield.mActor.mIsStateImmune = false;
            shield.DestroyDamageNegative(false, true);
        }
    }

    private static DamageNegativeBase? ShieldOf(ActorBase.eDamageNegativeType type) => type switch
    {
        ActorBase.eDamageNegativeType.Unkown or ActorBase.eDamageNegativeType.ImmState => new DamageNegativeDefene(),
        ActorBase.eDamageNegativeType.EndTimeExplode => new DamageNegativeEndTimeExplode(),
        ActorBase.eDamageNegativeType.BreakUpExplode => new DamageNegativeBreakExplode(),
        ActorBase.eDamageNegativeType.EndTimeBreakUpExplode => new DamageNegativeEndOrBreakExplode(),
        _ => null,
    };
}
