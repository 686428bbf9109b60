namespace Game;

/// <summary>Forbids steps.</summary>
public class forbiddenMoveState : StateBase
{
    public void setState(float stateTime)
    {
        if (!Admits(StateKind.Debuff) || !Reaches())
            return;
        Begin(StateKind.Debuff, stateTime);
        Actor!.setMove(false);
    }

    protected override void OnStateStep()
    {
        if (Now > mStateTime || Actor!.Info.Life < 1)
            onStateEnd();
        else
            Actor.CanMove = false;
    }

    protected override void Undo() => Actor!.setMove(true);
}
