namespace Game;

/// <summary>Makes immune to all hits and debuffs. Nothing prolongs it or shortens it.</summary>
public class AllImmuneState : StateBase
{
    public void setState(float fTime)
    {
        if (Actor is not { mIsAllStateImmune: false } || !IsDecidedHere())
            return;
        Actor.mIsAllStateImmune = true;
        Begin(StateKind.Buff, fTime);
    }

    protected override void Undo() => Actor!.mIsAllStateImmune = false;
}
