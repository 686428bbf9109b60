namespace World;

/// <summary>What lasts on a unit, as clients number it. What is beyond <see cref="Unseen"/> they neither show nor hear of.</summary>
public enum StateKind
{
    Stun = 0,

    /// <summary>Skills do nothing to the unit.</summary>
    RefuseSkills = 2,

    /// <summary>The unit turns on nobody but whose skill it was.</summary>
    Taunt = 6,
    Silence = 10,

    /// <summary>Absorbs so much of what would hurt.</summary>
    Shield = 19,

    /// <summary>Hurts for a share of a blow every second.</summary>
    Poison = 29,
    BlowSpeed = 31,
    Pace = 32,
    Attack = 33,
    Defence = 34,

    /// <summary>Blows hurt more.</summary>
    NextBlow = 57,
    NextUltimate = 58,

    Unseen = 100,

    /// <summary>Blows do nothing to the unit.</summary>
    RefuseBlows,

    /// <summary>Gives life for each blow that does nothing to the unit: a share of what it would cost.</summary>
    Feast,

    /// <summary>One hit doesn't fell the unit, and leaves it that share of its life.</summary>
    Rescue,

    /// <summary>Gives back a share of the life every second.</summary>
    Mend,
    CriticalRate,
    CriticalDamage,
    HitRate,
    DodgeRate,
    Lifesteal,
    DamageBonus,
    Resistance,

    /// <summary>How much sooner skills are ready again.</summary>
    Rests,

    /// <summary>What heals do.</summary>
    Healing,

    /// <summary>So much of the defence of others as that share of the attack doesn't count.</summary>
    Pierce,

    /// <summary>The life that the unit can have; for the whole battle.</summary>
    Life
}
