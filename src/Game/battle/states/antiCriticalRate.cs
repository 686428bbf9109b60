namespace Game;

/// <summary>Makes it harder to hit the unit critically.</summary>
public class antiCriticalRate : StateBase
{
    /// <summary>What attackers lose of their rate, per 10,000.</summary>
    public int mAntiNumber;

    /// <returns>False when the unit refuses it.</returns>
    public bool setState(int nSkillID, float stateTime, int antiNum) => Set(StateKind.Stun, nSkillID, stateTime, antiNum);

    /// <summary>The same, also on those who refuse stuns.</summary>
    /// <inheritdoc cref="setState"/>
    public bool resetState(int nSkillID, float stateTime, int antiNum) =>
        Set(StateKind.Debuff, nSkillID, stateTime, antiNum);

    private bool Set(StateKind kind, int skillID, float seconds, int amount)
    {
        if (!Admits(kind))
            return false;
        mAntiNumber = amount;
        Begin(kind, seconds, skillID);
        return true;
    }
}
