namespace ClientCore;

// What the battle server decides by, and clients show.
public static partial class BattleGame
{
    /// <summary>The seconds that a common attack takes at the usual pace.</summary>
    public const double AttackTime = 1;

    /// <summary>The seconds that a skill takes.</summary>
    public const double SkillTime = 1.1;

    /// <summary>The seconds from the announcement of a heavy blow until it lands.</summary>
    public const double WarningTime = 2;

    /// <summary>How far the body of whoever walks reaches from his middle, for blows.</summary>
    public const float BodyRadius = 0.5f;
}
