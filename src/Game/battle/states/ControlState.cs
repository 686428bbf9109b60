namespace Game;

/// <summary>Takes skills or common attacks from a unit, and locks their buttons for as long as any such state runs.</summary>
public abstract class ControlState : StateBase
{
    protected virtual bool LocksSkills => false;

    protected virtual bool LocksAttacks => false;

    protected override void Undo() => ShowLocks();

    /// <summary>The battle screen keeps the locks of every hero that the player can steer.</summary>
    protected void ShowLocks()
    {
        if (Actor is not { IsPlayerSide: true } || GameManager.Instance.mFightUI is not { } screen)
            return;
        var running = Object.GetAll<ControlState>().Where(static s => s.mbStart);
        if (LocksSkills)
            screen.setActorSkillLock(Object.Name, running.Any(static s => s.LocksSkills));
        if (LocksAttacks)
            screen.setActorCommonLock(Object.Name, running.Any(static s => s.LocksAttacks));
    }
}
