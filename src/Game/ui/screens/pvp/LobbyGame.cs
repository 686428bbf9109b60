using static Game.PvPBattleGameType;

namespace Game;

/// <summary>What the id of a real-time game says: its hundreds name the kind, the rest the difficulty.</summary>
public readonly record struct LobbyGame(int Id)
{
    private static readonly PvPBattleGameType[] kinds =
    [
        PvPBGT_TeamVsTeam, PvPBGT_TeamDestoryTower, PvPBGT_SoloBattle, PvPBGT_PlayerVsElectron, PvPBGT_DeathMatch,
        PvPBGT_PlayerVsElectronSiege, PvPBGT_TeamAttackBoss, PvPBGT_Herocraft, PvPBGT_SingleLine,
    ];

    public PvPBattleGameType Kind => Id / 100 is var kind && kind >= 0 && kind < kinds.Length ? kinds[kind] : PvPBGT_None;

    public int Difficulty => Id % 100;
}
