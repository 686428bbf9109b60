namespace Game;

/// <summary>Turns heals into damage.</summary>
public class BloodPoisonHigh : StateBase
{
    /// <summary>The share of a heal that is taken as damage, per 10,000.</summary>
    public float mEffectNum;
}
