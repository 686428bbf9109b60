/*
 * Puts a timed debuff that locks attacks on units that admit it and can be reached.
 */
namespace Game;

/// <summary>Forbids common attacks.</summary>
public class disarmState : ControlState
{
    protected override bool LocksAttacks => true;

    /// <param name="needIcon">Shows an effect over the unit.</param>
    public void setState(int nSkillID, float fStateTime, bool needIcon)
    {
        if (!Admits(StateKind.Debuff) || !Reaches())
            return;
        IsDebuffState = true;
        Begin(StateKind.Debuff, fStateTime, nSkillID);
        ShowLocks();
        // Has its own end time, so a later call without the icon does not prolong it.
        if (needIcon)
            ShowEffect("disarm", GameManager.Instance.getEffect("disarm"), Actor!.ActorHeight + 0.75f, fStateTime);
    }
}
