namespace World;

/// <summary>What a skill does on the battle server. How strong and how long, its row says.</summary>
[Flags]
public enum CastEffects
{
    /// <summary>Strikes whoever stands in front.</summary>
    None = 0,

    /// <summary>Reaches everybody around, not only in front.</summary>
    Around = 1,

    /// <summary>Strikes nobody.</summary>
    Spares = 2,

    // What enemies suffer.
    Stun = 4,
    Slow = 8,
    SlowBlows = 16,
    Silence = 32,
    Burn = 64,

    /// <summary>Lowers the defence.</summary>
    Weaken = 128,

    /// <summary>Lowers the attack.</summary>
    Enfeeble = 256,

    /// <summary>Throws them back.</summary>
    Throw = 16384,

    // What the caster gains.
    Heal = 512,
    Harden = 1024,
    Strengthen = 2048,
    Hasten = 4096,

    /// <summary>All friends nearby gain the same.</summary>
    Friends = 8192
}
