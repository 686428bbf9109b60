namespace Game;

/// <summary>By which operation a hit reached the unit.</summary>
public enum HitEntry
{
    /// <summary>The short form, which normal attacks and skills use.</summary>
    Direct,

    /// <summary>The short form that says whether towers take damage.</summary>
    DirectWithTowers,

    /// <summary>The form that passes every immunity.</summary>
    IgnoreImmune,

    /// <summary>Damage over time whose hit is not recorded.</summary>
    OverTime,

    /// <summary>Damage over time that counts its own ticks.</summary>
    CountedOverTime,

    /// <summary>The whole form.</summary>
    Full,
}
