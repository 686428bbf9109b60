namespace Game;

/// <summary>What the stage map shows first when an achievement led there.</summary>
public enum AchieveGuildToDungeon
{
    AGTD_None = 0,
    AGTD_NormalDungeon = 1,
    AGTD_NormalDungeonGroup = 2,
    AGTD_HeroDungeon = 3,
    AGTD_HeroDungeonGroup = 4,
}
