namespace World;

/// <summary>When a skill does something. Several names mean that all of them are true, as in "Hits, Blow, Critical".</summary>
[Flags]
public enum SkillMoment
{
    /// <summary>As long as the unit stands.</summary>
    Always = 1,

    /// <summary>The unit has hit somebody.</summary>
    Hits = 2,

    /// <summary>Somebody has hit the unit.</summary>
    Struck = 4,

    // What kind of hit either was.
    Blow = 8,
    Skill = 16,
    Critical = 32,

    /// <summary>A blow has missed the unit.</summary>
    Dodges = 64,

    /// <summary>A skill of the unit is done, whether or not it has hit.</summary>
    Casts = 128,

    // Which one it was.
    Ultimate = 256,
    Lesser = 512,

    /// <summary>It has hit somebody.</summary>
    Lands = 16384,

    /// <summary>The unit has felled somebody.</summary>
    Fells = 1024,
    Falls = 2048,

    /// <summary>A hit is about to fell the unit.</summary>
    Doomed = 4096,

    /// <summary>It hasn't.</summary>
    Saved = 8192
}
