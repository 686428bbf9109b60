/*
 * Names the outcome of one sweep run; Info sends it through Enum8 and lets a settlement follow
 * only for R_Ok.
 */
namespace ClientCore;

public static partial class DungeonRaids
{
    public enum Result
    {
        R_Unknown = 0,
        R_Ok = 1,
        R_Not3Star = 2,
        R_NoVitality = 3,
        R_Colddown = 4,
        R_NoChallengeNum = 5,
        R_NoItem = 6,
        R_NoGems = 7,
        R_MaxOstrevandCrusadeLevel = 8,
        R_OstrevandCrusadeFailed = 9,
        R_MaxOstrevandCrusadeRaidsLevel = 10,
    }
}
