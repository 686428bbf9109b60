namespace Game;

/// <summary>What one hero did and suffered in a battle.</summary>
public record struct FightRecordStruct
{
    public int nDamage;
    public int nTotalDamage;
    public int nOnHit;
    public int nTotalOnHit;
    public int nHeal;
    public int nTotalHeal;

    /// <summary>The damage that its shields absorbed.</summary>
    public int nShield;
}
