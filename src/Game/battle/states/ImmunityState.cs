namespace Game;

/// <summary>Gives the unit one of its immunities until the time is up.</summary>
public abstract class ImmunityState(Held immunity) : StateBase
{
    public override void subBuffByPercent(float percent) => Shorten(percent);

    protected bool Protect(float seconds)
    {
        if (!Admits(StateKind.Buff))
            return false;
        Hold(immunity);
        Begin(StateKind.Buff, seconds);
        return true;
    }
}
