namespace World;

/// <summary>When a passive skill acts. Several moments name one at which all of them are true, such as a critical blow.</summary>
[Flags]
public enum PassiveMoment
{
    /// <summary>As long as the unit stands.</summary>
    Always = 1,

    // The unit has hit somebody.
    Hits = 2,
    Blow = 4,
    Skill = 8,
    Critical = 16,

    /// <summary>Somebody has hit the unit; <see cref="Blow"/> and its like tell how.</summary>
    Struck = 32,

    /// <summary>A blow has missed the unit.</summary>
    Dodges = 64,

    /// <summary>A skill of the unit has landed, whether or not it has hit; <see cref="Ultimate"/> and <see cref="Lesser"/> tell which.</summary>
    Casts = 128,
    Ultimate = 256,
    Lesser = 8192,

    /// <summary>The unit has felled somebody.</summary>
    Fells = 512,
    Falls = 1024,

    /// <summary>A hit is about to fell the unit.</summary>
    Doomed = 2048,
    Saved = 4096
}
