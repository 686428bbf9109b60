namespace Game;

/// <summary>Sets one of the unit's immunities until its time is up. Whatever else had set it, the end clears it.</summary>
public abstract class ImmunityState : StateBase
{
    public override void subBuffByPercent(float percent) => Shorten(percent);

    protected abstract ref bool Flag(ActorBase actor);

    protected bool Protect(float seconds)
    {
        if (!Admits(StateKind.Buff))
            return false;
        Flag(Actor!) = true;
        Begin(StateKind.Buff, seconds);
        return true;
    }

    protected override void Undo() => Flag(Actor!) = false;
}
