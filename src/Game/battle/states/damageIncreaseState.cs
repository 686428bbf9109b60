namespace Game;

/// <summary>Raises or lowers the attack by a share.</summary>
public class damageIncreaseState : StackedState
{
    private const int MostEndTimes = 16;

    public ModifierList mIncreasePerDict => Modifiers.Buffs;

    public ModifierList mIncreasePerDebuffDict => Modifiers.Debuffs;

    /// <summary>The factor on the attack.</summary>
    public float increasePer => Modifiers.Buffs.Product * Modifiers.Debuffs.Product;

    /// <param name="fPercent">What is added, per 10,000; a negative number lowers.</param>
    /// <param name="needShowBuff">Without effect.</param>
    public void setState(int nSkillID, float fStateTime, float fPercent, bool isHalo, bool needShowBuff, bool bOverLap)
    {
        bHalo = isHalo;
        if (!Admits(fPercent < 0 ? StateKind.Debuff : StateKind.Buff) || mIncreasePerDict.EndTimeCount >= MostEndTimes)
            return;
        var end = Now + fStateTime;
        Modifiers.Renew(new ModifierKey(0, nSkillID, fPercent), end);
        (fPercent > 0 ? mIncreasePerDict : mIncreasePerDebuffDict).Add(end, 1 + fPercent / 10000);
        Begin(fPercent > 0 ? StateKind.Buff : StateKind.Debuff, fStateTime, nSkillID, bOverLap);
    }

    /// <summary>Shows that the raise comes from an aura.</summary>
    public void playEffect()
    {
        if (mbStart)
            ShowEffectOnce("PassiveDamageIncreaseHalo_Target", GameManager.Instance.getEffect("Buff_GuWuguanghuan02"), 0.1f);
    }
}
