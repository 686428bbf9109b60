/*
 * Begins without asking Admits, so the unit's immunities do not refuse it.
 */
namespace Game;

/// <summary>Forbids heals.</summary>
public class forbiddenHealState : StateBase
{
    public void setState(float fTime) => Begin(StateKind.Debuff, fTime);
}
