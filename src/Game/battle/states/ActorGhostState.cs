namespace Game;

/// <summary>Only those find the unit who look for the invisible.</summary>
public class ActorGhostState : VeilState
{
    public override void onInvisible()
    {
        base.onInvisible();
        if (Actor is { } actor && Get<OpposingHermitState>() is null)
            actor.mGhostState = true;
    }

    protected override void Undo()
    {
        base.Undo();
        if (Actor is { } actor)
            actor.mGhostState = false;
    }
}
