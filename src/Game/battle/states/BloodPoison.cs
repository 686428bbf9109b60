namespace Game;

/// <summary>Raises the damage taken; heals only renew it.</summary>
public class BloodPoison : StateBase
{
    private PlacedActor caster;

    public ActorBase? mCaster { get => caster.Actor; set => caster = new PlacedActor(value); }

    public int mSkillID { get; set; }

    public float mEffectTime { get; set; }

    /// <summary>The factor on damage taken.</summary>
    public float mEffectNum { get; set; } = 1;

    /// <summary>What it deals at once, also when it is renewed.</summary>
    public int mRefreshDamage { get; set; }

    /// <param name="actor">The bearer.</param>
    public void setState(
        ActorBase? actor, ActorBase? caster, int nSkillID, float effectTime, float effectNum, int nRefreshDamage)
    {
        mCaster = caster;
        (mSkillID, mEffectTime, mEffectNum, mRefreshDamage) = (nSkillID, effectTime, effectNum, nRefreshDamage);
        Begin(StateKind.Buff, effectTime, nSkillID, true);
        if (nRefreshDamage > 0 && mCaster is { mIsAlive: true } attacker)
            Actor?.onDotHitEx(attacker, true, nSkillID, nRefreshDamage, false, false, false, 1, true);
    }
}
