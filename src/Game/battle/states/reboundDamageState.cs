namespace Game;

/// <summary>Deals damage back.</summary>
public class reboundDamageState : StateBase
{
    public int mSkillID;

    /// <summary>The share of the attacker's whole life, per 10,000.</summary>
    public float EffectNumber { get; private set; }

    public void setState(int nSkillID, float fEffectTime, float fEffectNum)
    {
        if (!IsDecidedHere())
            return;
        (mSkillID, EffectNumber) = (nSkillID, fEffectNum);
        Begin(StateKind.Buff, fEffectTime);
        ShowEffectOnce("PassiveReboundHalo", GameManager.Instance.getEffect("Moba_fanshang"), 0.1f);
    }
}
