/*
 * Numbers the rankings from 0 without gaps. RT_Count is no ranking but their number, 12 for the
 * values 0 to 11, so it must stay last and grow with them.
 */
namespace ClientCore;

public static partial class RankSystem
{
    public enum RankType
    {
        RT_Level = 0,
        RT_VipLevel = 1,
        RT_BattlePoint = 2,
        RT_ArenaRank = 3,
        RT_EndlessTower = 4,
        RT_DungeonStar = 5,
        RT_GuildLevel = 6,
        RT_PvPSeasonPoint = 7,
        RT_GuildBattleLevel = 8,
        RT_HeroesCraft_PVAI = 9,
        RT_OstrevandCrusadeStar = 10,
        RT_HallOfFame = 11,
        RT_Count = 12,
    }
}
