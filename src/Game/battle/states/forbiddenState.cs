/*
 * Starts a timed debuff for one skill, provided that it is admitted and reaches the unit, and then
 * shows the locks, which cover skills here.
 */
namespace Game;

/// <summary>Forbids skills.</summary>
public class forbiddenState : ControlState
{
    protected override bool LocksSkills => true;

    /// <param name="needIcon">Without effect.</param>
    public void setState(int nSkillID, float fStateTime, bool needIcon)
    {
        if (!Admits(StateKind.Debuff) || !Reaches())
            return;
        Begin(StateKind.Debuff, fStateTime, nSkillID);
        ShowLocks();
    }
}
