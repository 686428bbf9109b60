namespace World;

/// <summary>How a skill strikes on the battle server. What it does besides, a <see cref="SkillEffect"/> says.</summary>
[Flags]
public enum StrikeKind
{
    /// <summary>Strikes whoever stands in front.</summary>
    None = 0,

    /// <summary>Reaches everybody around, not only in front.</summary>
    Around = 1,

    /// <summary>Strikes nobody.</summary>
    Spares = 2,

    /// <summary>Throws back whoever it hits.</summary>
    Throw = 4,

    /// <summary>Strikes only whom it is for.</summary>
    One = 8,

    /// <summary>Of a hero of two, only the first one reaches everybody around.</summary>
    FirstAround = 16,
    SecondAround = 32,

    /// <summary>Strikes as it carries its hero off, and nobody where he ends.</summary>
    Parting = 64
}
