/*
 * Stops the unit and holds it still until time runs out or its life falls below 1.
 */
namespace Game;

/// <summary>Forbids steps.</summary>
public class forbiddenMoveState : StateBase
{
    public void setState(float stateTime)
    {
        if (!Admits(StateKind.Debuff) || !Reaches())
            return;
        Begin(StateKind.Debuff, stateTime);
        Actor!.RunStop();
        Actor.StopAIMove();
        // A renewed state keeps the hold it has; Finish releases it.
        Hold(Held.Still);
    }

    protected override void OnStateStep()
    {
        if (Now > mStateTime || Actor!.Info.Life < 1)
            onStateEnd();
    }
}
