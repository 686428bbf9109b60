namespace Game;

/// <summary>What the heroes of one side did and suffered in a battle, by card, for the result page.</summary>
public sealed class FightRecords
{
    public Dictionary<int, FightRecordStruct> Cards { get; } = [];

    public long TotalDamage { get; private set; }

    /// <summary>What shields absorbed counts as well.</summary>
    public long TotalOnHit { get; private set; }

    public long TotalHeal { get; private set; }

    public void Add(int nCardID, int nDamage, int nOnHit, int nHeal, int nShield)
    {
        TotalDamage += nDamage;
        TotalOnHit += nOnHit + nShield;
        TotalHeal += nHeal;
        var record = Cards.GetValueOrDefault(nCardID);
        record.nDamage += nDamage;
        record.nOnHit += nOnHit;
        record.nHeal += nHeal;
        record.nShield += nShield;
        Cards[nCardID] = record;
    }

    /// <summary>Begins the statistics of another battle.</summary>
    public void Clear()
    {
        Cards.Clear();
        TotalDamage = TotalOnHit = TotalHeal = 0;
    }
}
