namespace Game;

/// <summary>Which page of the battle lobby an accepted invitation leads to.</summary>
public enum ChatChainToPvPBattleTeam
{
    CCTPvP_None = 0,
    CCTPvP_PlayerVsElectronSiegeBattleTeam = 1,
    CCTPvP_TeamVsTeamBattleTeam = 2,
    CCTPvP_teamVsBoss = 3,
    CCTPvP_Count = 4,
}
