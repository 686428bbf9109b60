namespace Game;

public static partial class AIDefine
{
    /// <summary>Whom a rule looks at.</summary>
    public enum AIConditionTeamFlag
    {
        AICTF_ENEMY = 0,

        /// <summary>The unit itself is among them.</summary>
        AICTF_FRIEND = 1,
        AICTF_SELF = 2,
        AICTF_ALL = 3,
    }
}
