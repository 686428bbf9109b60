namespace Game;

/// <summary>Lets only a share of the damage through.</summary>
public class reduceDamageState : StateBase
{
    /// <summary>The share that is left, per 10,000.</summary>
    public float EffectNumber { get; protected set; } = 10000;

    /// <returns>False on a tower.</returns>
    public bool setState(float stateTime, float effectNum) => false;
}
