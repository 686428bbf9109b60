/*
 * Numbers the outcomes of an arena attack; success is 1, and a default value reads as failed.
 */
namespace ClientCore;

public static partial class Arena
{
    public enum AttackResult
    {
        AR_Failed = 0,
        AR_Ok = 1,
        AR_NoPoint = 2,
        AR_NotChallenger = 3,
        AR_Challenged = 4,
        AR_AttackColddown = 5,
        AR_DefenseColddown = 6,
        AAR_MemberError = 7,
        AAR_NotInTeam = 8,
    }
}
