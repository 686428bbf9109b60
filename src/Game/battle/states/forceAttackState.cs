using Engine;

namespace Game;

/// <summary>Makes the unit attack its taunter.</summary>
public class forceAttackState : StateBase
{
    /// <param name="actor">The bearer.</param>
    /// <param name="target">The taunter.</param>
    public void setState(ActorBase actor, float effectTime, SceneObject target)
    {
        if (!IsDecidedHere())
            return;
        if (!checkCanAddState() || !chectCanAddStun())
        {
            onStateEnd();
            return;
        }

        Actor!.ForceAttackTarget = target;
        Begin(StateKind.Stun, effectTime);
    }

    protected override void Undo() => Actor!.ForceAttackTarget = null;
}
