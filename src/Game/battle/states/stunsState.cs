namespace Game;

/// <summary>Takes every move from the unit.</summary>
public class stunsState : StateBase
{
    /// <returns>False when the unit is not stunned by it.</returns>
    public bool setState(int nSkillID, float stateTime, bool NeedEffect) => false;
}
