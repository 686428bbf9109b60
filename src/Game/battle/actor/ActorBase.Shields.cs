using Engine;

namespace Game;

public partial class ActorBase
{
    /// <param name="fTime">-1 for a shield that lasts until it breaks.</param>
    public void setDamageNegative(
        string szPath, SceneObject? effect, int nDamage, float fTime, eDamageNegativeType eExplodeType,
        float fExplodeRange, int iExplodeDamage, int iExplodeSkillid, float fStunTime)
    {
    }

    public void DoRemoveOneSheild(eDamageNegativeType type)
    {
    }
}
