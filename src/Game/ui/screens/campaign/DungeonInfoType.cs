namespace Game;

/// <summary>What kind of stage the stage window shows.</summary>
public enum DungeonInfoType
{
    T_NormalInfoType = 0,
    T_ActivityInfoType = 1,
    T_Tower = 2,
    T_CavernsOfTime = 3,
    T_WorldBoss = 4,
    T_VesmarSearch = 5,
    T_ChallengeDungeon = 6,
}
