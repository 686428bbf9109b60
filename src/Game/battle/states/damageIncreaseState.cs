namespace Game;

/// <summary>Raises or lowers the attack by a share.</summary>
public class damageIncreaseState : StackedState
{
    public ModifierList mIncreasePerDict => Modifiers.Buffs;

    public ModifierList mIncreasePerDebuffDict => Modifiers.Debuffs;

    /// <summary>The factor on the attack.</summary>
    public float increasePer => Modifiers.Buffs.Product * Modifiers.Debuffs.Product;

    public void setState(int nSkillID, float fStateTime, float fPercent, bool isHalo, bool needShowBuff, bool bOverLap)
    {
    }

    public void playEffect()
    {
    }
}
