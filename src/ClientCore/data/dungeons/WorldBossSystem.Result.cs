/*
 * Numbers the outcomes of world boss actions: 0 is success, each positive value names a separate
 * reason for refusal, and -1 stands for unknown.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    public enum Result
    {
        R_Unknown = -1,
        R_Ok = 0,
        R_NoEnoughGolds = 1,
        R_NoEnoughGems = 2,
        R_NoEnoughChallengeNum = 3,
        R_ColdDown = 4,
        R_BossDied = 5,
        R_ActivityFinish = 6,
        R_ActivityInactive = 7,
        R_RewardGot = 8,
        R_NoEnoughWBIntegral = 9,
        R_NotInRankList = 10,
        R_InspireMax = 11,
        R_MemberError = 12,
        R_NotInCD = 13,
    }
}
