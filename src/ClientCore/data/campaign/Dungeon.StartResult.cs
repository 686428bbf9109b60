/*
 * Lists the answers to an attempt to start a dungeon; success is 1, while 0, the default value,
 * means unknown.
 */
namespace ClientCore;

public partial class Dungeon
{
    public enum StartResult
    {
        SR_Unknown = 0,
        SR_Ok = 1,
        SR_NoEnoughChallgenNum = 2,
        SR_NoEnoughVitality = 3,
        SR_LevelLimitation = 4,
        SR_NotOpen = 5,
        SR_MemberError = 6,
        SR_ExtraMemberError = 7,
        SR_Colddown = 8,
        SR_CardTypeError = 9,
        SR_NotInTeam = 10,
        SR_MaxOstrevandCrusadeLevel = 11,
        SR_OstrevandCrusadeFailed = 12,
    }
}
