/*
 * Numbers the outcomes of contest requests, from level limits to bets that came too late or twice.
 */
namespace ClientCore;

public static partial class Herocraft
{
    public enum enumHerocraftErr
    {
        Err_Unknow = 0,
        /// <summary>
        /// Success is 1, not 0, so compare with this name; a variable left at its default reads as
        /// Err_Unknow instead.
        /// </summary>
        Err_OK = 1,
        Err_LevelLimit = 2,
        Err_RushTimeNotEnought = 3,
        Err_HostileUUIDErr = 4,
        Err_FightingNumNotEnouth = 5,
        Err_AlreadyFighting = 6,
        Err_CardNotExist = 7,
        Err_CardNotInTeam = 8,
        Err_ScoreRewardNotExist = 9,
        Err_ScoreNotEnough = 10,
        Err_AlreadGetted = 11,
        Err_GroupIDErr = 12,
        Err_GroupIDNotOpen = 13,
        Err_GuessingTypeErr = 14,
        Err_AlreadyBet = 15,
        Err_BetPlayerIsNotExist = 16,
        Err_BetPeriodErr = 17,
        Err_KnockoutMatchPlayerNotBet = 18,
        Err_BetRewardNotEnough = 19,
        Err_NotEnouthActorInEmbattle = 20,
        Err_BigBossNoPlayer = 21,
        Err_KnockoutMatchNotOpen = 22,
    }
}
