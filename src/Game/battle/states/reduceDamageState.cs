namespace Game;

/// <summary>Lets only a share of the damage through.</summary>
public class reduceDamageState : StateBase
{
    /// <summary>The share that is left, per 10,000.</summary>
    public float EffectNumber { get; private set; } = 10000;

    /// <returns>False on a tower.</returns>
    public bool setState(float stateTime, float effectNum)
    {
        if (!IsDecidedHere())
            return false;
        if (Actor is { IsBuilding: true })
        {
            onStateEnd();
            return false;
        }

        EffectNumber = effectNum;
        Begin(StateKind.Buff, stateTime);
        ShowEffectOnce("PassiveReduceDamageHalo", GameManager.Instance.getEffect("Moba_quntijianshang"), 0.1f);
        return true;
    }
}
