namespace Game;

/// <summary>Numbers of the game.</summary>
public static partial class Global
{
    /// <summary>The item id of the blood stone.</summary>
    public const int bloodStoneID = 103064;

    public const int GameDefaultPlayerHeadIconID = 100021;
    public const int GameDefaultGuildHeadIconID = 100021;
    public const int DefaultQualityWithoutItem = 3;
    /// <summary>How many hours a player who left a guild waits before joining another.</summary>
    public const int LimitJoinGuildTime = 24;

    public const int mGuildNameLenght = 12;

    private sealed partial class PlayerValues
    {
        /// <summary>How many skill points come back by themselves.</summary>
        public int MaxSkillPoint = 10;

        /// <summary>How many come back at once.</summary>
        public int SkillPointPerTime = 1;
    }
}
