/*
 * Clears both hiding flags of the stored unit in each step, so hiding that begins meanwhile is
 * revealed too. Undo lets the hiding states that are still there take effect again.
 */
namespace Game;

/// <summary>Lets everyone find a unit that hides. How it looks stays.</summary>
public class OpposingHermitState : StateBase
{
    private PlacedActor mActor;

    public void SetState(float fTime, ActorBase targetActor)
    {
        if (!IsDecidedHere())
            return;
        if (!checkCanAddState())
        {
            onStateEnd();
            return;
        }

        mActor = new PlacedActor(targetActor);
        Begin(StateKind.Debuff, fTime);
    }

    /// <summary>Lets the unit hide again if it still would.</summary>
    public void ResetInvisible()
    {
        if (mActor.Actor is not { } actor)
            return;
        Get<invisibleState>()?.Hide();
        if (Get<ActorGhostState>() is not null)
            actor.mGhostState = true;
    }

    protected override void OnStateStep()
    {
        if (mActor.Actor is { } actor && (actor.mIsInvisibleState || actor.mGhostState))
        {
            Get<invisibleState>()?.Reveal();
            (actor.mIsInvisibleState, actor.mGhostState) = (false, false);
        }

        // Comes after the flags are cleared, because it may end the state, and Undo then has to
        // have the last word on them.
        base.OnStateStep();
    }

    protected override void Undo() => ResetInvisible();
}
