namespace Game;

/// <summary>The kinds of real-time battles as the lobby offers them.</summary>
public enum PvPBattleGameType
{
    PvPBGT_None = 0,
    PvPBGT_PlayerVsElectron = 1,
    PvPBGT_SoloBattle = 2,
    PvPBGT_TeamVsTeam = 3,
    PvPBGT_TeamDestoryTower = 4,
    PvPBGT_DeathMatch = 5,
    PvPBGT_PlayerVsElectronSiege = 6,
    PvPBGT_TeamAttackBoss = 7,
    PvPBGT_Herocraft = 8,
    PvPBGT_SingleLine = 9,
    Count = 10,
}
