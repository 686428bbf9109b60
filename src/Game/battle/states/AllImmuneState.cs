namespace Game;

/// <summary>Makes immune to all hits and debuffs. Nothing prolongs it or shortens it.</summary>
public class AllImmuneState : StateBase
{
    public void setState(float fTime)
    {
        if (Actor is null || mbStart || !IsDecidedHere())
            return;
        Hold(Held.AllImmune);
        Begin(StateKind.Buff, fTime);
    }
}
