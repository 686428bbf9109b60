using Engine;

namespace Game;

public partial class ActorBase
{
    /// <summary>Gives the unit a shield.</summary>
    /// <param name="szPath">Where the effect rests when it is not shown.</param>
    /// <param name="nDamage">What the shield absorbs.</param>
    /// <param name="fTime">-1 for a shield that lasts until it breaks.</param>
    public void setDamageNegative(
        string szPath, SceneObject? effect, int nDamage, float fTime, eDamageNegativeType eExplodeType,
        float fExplodeRange, int iExplodeDamage, int iExplodeSkillid, float fStunTime)
    {
        mDamageNegativeMgr = this.GetOrAdd<DamageNegativeMgr>();
        mDamageNegativeMgr.SetDamageNegative(
            eExplodeType, this, szPath, effect, nDamage, fTime, fExplodeRange, iExplodeDamage, iExplodeSkillid, fStunTime);
    }

    /// <summary>Takes away the first shield of that type without an explosion.</summary>
    public void DoRemoveOneSheild(eDamageNegativeType type) => mDamageNegativeMgr.OrNone()?.DoRemoveOneSheild(type);
}
