namespace Game;

/// <summary>Absorbs a share of the damage.</summary>
public class absorbDamageState : StateBase
{
    /// <summary>Per 10,000.</summary>
    public float EffectNumber { get; private set; }

    /// <param name="target">Without effect.</param>
    public void setState(ActorBase target, float stateTime, int effectNum)
    {
        EffectNumber = effectNum;
        Begin(StateKind.Buff, stateTime);
    }
}
