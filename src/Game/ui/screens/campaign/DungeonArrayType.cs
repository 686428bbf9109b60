/*
 * Tells apart the battles for which a team is set up; the numbers are written out, so adding or
 * moving a name does not shift the others.
 */
namespace Game;

/// <summary>The battles that need a team.</summary>
public enum DungeonArrayType
{
    DAT_Normal = 0,
    DAT_GuildDungeon = 1,
    DAT_PvPBattle = 2,
    DAT_PVPSingleLine = 3,
    DAT_PvPBattleDeathMatch = 4,
    DAT_ArenaDefence = 5,
    DAT_ArenaAttack = 6,
    DAT_EndlessTower = 7,
    DAT_EndlessTower_Continue = 8,
    DAT_MineExploit = 9,
    DAt_MineRobDefense = 10,
    DAT_MineRobFight = 11,
    DAT_FriendFight = 12,
    DAT_HolloksExpulsion = 13,
    DAT_GuildBattleTeamOne = 14,
    DAT_GuildBattleTeamTwo = 15,
    DAT_GuildBattleFightTeam = 16,
    DAT_HeroCraft_PVAI = 17,
}
