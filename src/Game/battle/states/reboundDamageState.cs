namespace Game;

/// <summary>Deals damage back.</summary>
public class reboundDamageState : StateBase
{
    public int mSkillID;

    /// <summary>The share of the attacker's whole life, per 10,000.</summary>
    public float EffectNumber { get; protected set; }

    public void setState(int nSkillID, float fEffectTime, float fEffectNum)
    {
    }
}
