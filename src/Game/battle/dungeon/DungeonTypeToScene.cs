namespace Game;

/// <summary>Which screen the city shows after a battle.</summary>
public enum DungeonTypeToScene
{
    DT_None = 0,
    DT_Tower = 1,
    DT_Normal = 2,
    DT_Hero = 3,
    DT_EndlessTower = 4,
    DT_Activity = 5,
    DT_CavernsOfTime = 6,
    DT_HolloksExpulsion = 7,
    DT_VesmarSearch = 8,
}
