namespace World;

/// <summary>What a skill does once. What lasts is a <see cref="StateKind"/>.</summary>
public enum SkillDeed
{
    // What becomes of the hit that sets it off.

    /// <summary>The hit hurts more.</summary>
    Harder,

    /// <summary>The hit is critical.</summary>
    Critically,

    /// <summary>The hit does nothing.</summary>
    Refuse,

    /// <summary>The hit doesn't fell the unit.</summary>
    Survive,

    // What else happens.

    /// <summary>Gives back a share of the life that the target can have.</summary>
    Heal,

    /// <summary>Costs a share of the life that the unit itself can have.</summary>
    Bite,

    /// <summary>Hits for a share of what a blow does.</summary>
    Strike,

    /// <summary>Takes so many seconds off the rests of skills.</summary>
    Ready,

    /// <summary>Ends what harms the target.</summary>
    Cleanse,

    /// <summary>Ends what helps the target.</summary>
    Dispel
}
