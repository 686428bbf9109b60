namespace Game;

/// <summary>Raises or lowers the attack by numbers.</summary>
public class damageIncreaseNumState : StackedState
{
    public ModifierList mIncreaseDict => Modifiers.Buffs;

    public ModifierList mIncreaseDebuffDict => Modifiers.Debuffs;

    /// <summary>What is added to the attack.</summary>
    public int number => (int)(Modifiers.Buffs.Sum + Modifiers.Debuffs.Sum);
}
