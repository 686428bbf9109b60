namespace Game;

/// <summary>Raises the damage taken; heals only renew it.</summary>
public class BloodPoison : StateBase
{
    public ActorBase? mCaster;
    public int mSkillID;
    public float mEffectTime;

    /// <summary>The factor on damage taken.</summary>
    public float mEffectNum = 1;
    public int mRefreshDamage;

    public void setState(
        ActorBase? actor, ActorBase? caster, int nSkillID, float effectTime, float effectNum, int nRefreshDamage)
    {
    }
}
