using Engine;

namespace Game;

// Whether attacks land, how hard, and what heals do.
public partial class ActorBase
{
    /// <summary>Asked of the attacker.</summary>
    public bool getMiss(ActorBase target) => false;

    /// <summary>Asked of the attacker; sets the factor of a critical hit.</summary>
    public virtual bool getCritical(ref float critical, SceneObject? target) => false;

    public void onMiss(SceneObject target)
    {
    }

    /// <param name="actor">The healer, or none.</param>
    /// <param name="castFromHit">A hit steals the life.</param>
    /// <param name="checkHealCondition">Counts for the dungeon's condition about heals.</param>
    public void onHeal(ActorBase? actor, int nHeal, bool bCritical, bool castFromHit, bool checkHealCondition)
    {
    }

    /// <summary>Whether an effect takes hold of a target of that level.</summary>
    public static bool isAttenuation(int nTargetLevel, int nSelfLevel, float fParm) => true;
}
