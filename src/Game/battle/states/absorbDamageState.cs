namespace Game;

/// <summary>Absorbs a share of the damage.</summary>
public class absorbDamageState : StateBase
{
    /// <summary>Per 10,000.</summary>
    public float EffectNumber { get; protected set; }
}
