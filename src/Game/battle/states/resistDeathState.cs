namespace Game;

/// <summary>Keeps the unit alive once.</summary>
public class resistDeathState : StateBase
{
    /// <summary>The share of the whole life that is left.</summary>
    public float mEffectNumber;
    public bool mTriggered;

    /// <param name="effectNum">The share of the whole life that is left, per 10,000.</param>
    public void setState(int effectNum)
    {
        mTriggered = false;
        mEffectNumber = effectNum / 10000f;
        Begin(StateKind.Buff, float.PositiveInfinity);
    }
}
