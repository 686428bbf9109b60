namespace ClientCore;

/// <summary>The explanations that a screen asks for by name; others are known by their number alone.</summary>
public enum SystemExplainType
{
    EP_WayOfTower = 0,
    EP_PVPDeath = 1,
    EP_PVPTeam = 2,
    EP_MineExplo = 3,
    EP_Rob = 4,
    EP_GuidDungeon = 5,
    EP_EquipResolve = 6,
    EP_EquipReset = 7,
    EP_HalidomRest = 8,
    EP_HeroFragRecyle = 9,
    EP_PVPCoreAdd = 10,
    EP_PVPTeamBoss = 11,
    EP_PVPVictoryConditionNormal = 12,
    EP_PVPVictoryConditionDeathMatch = 13,
    EP_PVPVictoryConditionSiege = 14,
    EP_PVPVictoryConditionBoss = 15,
    EP_WayOfTowerVictoryConditionOne = 16,
    EP_WayOfTowerVictoryConditionTwo = 17,
    EP_HeroReset = 24,
    EP_PVPSingleLine = 28,
    EP_PVPSingleLineCondition = 29,
    EP_PVPMainUIRule = 35,
    EP_Guild = 37,
}
