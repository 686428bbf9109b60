namespace Game;

/// <summary>Keeps the unit alive once.</summary>
public class resistDeathState : StateBase
{
    /// <summary>The share of the whole life that is left.</summary>
    public float mEffectNumber;
    public bool mTriggered;
}
