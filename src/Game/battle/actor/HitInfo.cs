namespace Game;

/// <summary>One hit on its way to a unit, with everything that was decided about it so far.</summary>
public readonly record struct HitInfo
{
    public HitInfo()
    {
    }

    /// <summary>None for a hit from the scene, such as a trap's.</summary>
    public ActorBase? Attacker { get; init; }

    /// <summary>-1 for normal attacks and hits from the scene.</summary>
    public int SkillID { get; init; } = -1;

    /// <summary>A skill's hit rather than a normal attack.</summary>
    public bool IsSkillHit { get; init; }

    /// <summary>What the attacker would deal, before the unit's own reductions.</summary>
    public int Damage { get; init; }

    public bool IsCritical { get; init; }

    /// <summary>Knocks the unit back when it survives.</summary>
    public bool HitsBack { get; init; }

    public float HitBackDistance { get; init; } = 1;

    /// <summary>The knock-back makes the unit fall.</summary>
    public bool Falls { get; init; }

    public bool DamagesTowers { get; init; }

    /// <summary>Dealt back by a unit that was hit; it is not dealt back again.</summary>
    public bool IsReflected { get; init; }

    /// <summary>Damage over time, or a hit that is recorded already.</summary>
    public bool IsOverTime { get; init; }

    /// <summary>Taken over from another unit; it is not handed on again.</summary>
    public bool IsRedirected { get; init; }

    public bool IgnoresImmunity { get; init; }

    /// <summary>The attack value that the damage was made of; none lets the record ask the attacker.</summary>
    public int? BaseDamage { get; init; }

    public HitEntry Entry { get; init; } = HitEntry.Full;
}
