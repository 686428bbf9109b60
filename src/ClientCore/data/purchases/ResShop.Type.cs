/*
 * Numbers what ResShop.Info can offer; its Sync sends the number through Enum8, so a changed
 * number would mean another resource to the other end.
 */
namespace ClientCore;

public static partial class ResShop
{
    public enum Type
    {
        T_Gold = 0,
        T_Vitality = 1,
        T_SkillPoint = 2,
        T_ArenaPoint = 3,
        T_PillagePoint = 4,
        T_ActivityDungeon_1 = 5,
        T_ActivityDungeon_2 = 6,
        T_ActivityDungeon_3 = 7,
        T_ActivityDungeon_4 = 8,
        T_ActivityDungeon_5 = 9,
        T_PVPNormal = 10,
        T_PvPSiegeNum = 11,
        T_PvPDeathMatchNum = 12,
        T_PvPBossNum = 13,
        T_ShiKongZhiLvSingle = 14,
        T_ShiKongZhiLvDouble = 15,
        T_GuildBattleNum = 16,
        T_HerocraftNum = 17,
        T_HerocraftRushNum = 18,
        T_SingleTower = 19,
        /// <summary>
        /// One past the last resource, 20 for the values 0 to 19.
        /// </summary>
        T_Count = 20,
    }
}
