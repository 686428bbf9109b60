using ClientCore;
using Engine;

namespace Game;

/// <summary>Hurts the enemies around the unit again and again.</summary>
public class rangeDamage : StateBase
{
    /// <param name="actorType">The side whose enemies are hurt.</param>
    public void setState(
        ActorBase caster, Skill skill, float tickTime, ActorType actorType, SceneObject? effect, string szPath,
        bool checkPreAttack)
    {
    }
}
