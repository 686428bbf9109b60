namespace Game;

/// <summary>Makes hits miss.</summary>
public class BlingdingState : StateBase
{
    /// <summary>How often, per 10,000.</summary>
    public int mBlingdingNumber;

    /// <summary>Blinds the unit, unless it is blinded for longer already.</summary>
    /// <returns>False when the unit is not blinded by it.</returns>
    public bool setState(int nSkillID, int effectNumber, float stateTime)
    {
        if (!Admits(StateKind.Stun) || mStateTime > Now + stateTime || !Reaches())
            return false;
        mBlingdingNumber = effectNumber;
        IsDebuffState = true;
        Begin(StateKind.Stun, stateTime, nSkillID);
        return true;
    }
}
