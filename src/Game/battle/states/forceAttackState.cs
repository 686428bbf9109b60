using Engine;

namespace Game;

/// <summary>Makes the unit attack its taunter.</summary>
public class forceAttackState : StateBase
{
    public void setState(ActorBase actor, float effectTime, SceneObject target)
    {
    }
}
