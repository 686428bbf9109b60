using ClientCore;

namespace Game;

public static partial class Refusals
{
    /// <summary>What the player is told of the server's answers about guilds.</summary>
    public static readonly Refusals<GuildSystem.Result> Guild = new()
    {
        [GuildSystem.Result.R_Failed] = "Operation failed!",
        [GuildSystem.Result.R_Ok] = "Done!",
        [GuildSystem.Result.R_LevelLack] = "Level is too low",
        [GuildSystem.Result.R_ContrubutionLack] = "Not enough contribution points.",
        [GuildSystem.Result.R_NameRepeat] = "The organization name has been taken.",
        [GuildSystem.Result.R_NoQuota] = "The organization quota has been reached.",
        [GuildSystem.Result.R_UserHasGuild] = "Has organization.",
        [GuildSystem.Result.R_UserInGuild] = "The player is already in an organization.",
        [GuildSystem.Result.R_UserCantFindReq] = "The player is not in list.",
        [GuildSystem.Result.R_NoPrivilege] = "No permission.",
        [GuildSystem.Result.R_UserHaveNotGuild] = "This player does not have an organization.",
        [GuildSystem.Result.R_GuildNotHasMember] = "There is no such member in this organization.",
        [GuildSystem.Result.R_GuildPresidentCantLeave] = "Leader cannot quit",
        [GuildSystem.Result.R_GuildDismissHasMember] = "There are members in the organization; cannot dismiss.",
        [GuildSystem.Result.R_GuildsHaveNotGuild] = "No such organization.",
        [GuildSystem.Result.R_GuildIsFull] = "The organization is full.",
        [GuildSystem.Result.R_GuildDonationCompleted] = "Contribute once per day.",
        [GuildSystem.Result.R_UserReqGuildFull] = "The application limit has been reached.",
        [GuildSystem.Result.R_UserInGuildReqList] = "Applied before.",
        [GuildSystem.Result.R_GuildDoantionRewardInvalid] = "Rewards cannot be claimed.",
        [GuildSystem.Result.R_GuildDonationRewardClaimed] = "Rewards have been claimed.",
        [GuildSystem.Result.R_NoApplyThisGuild] = "Not applied",
        [GuildSystem.Result.R_GuildNameInvalid] = "The organization name does not meet the requirement.",
        [GuildSystem.Result.R_NoticeHasDirtyWord] = "Notice content does not meet the requirement.",
        [GuildSystem.Result.R_GuildLevelLack] = "Organization Level Limit",
        [GuildSystem.Result.R_GuildGroupNotOpen] = "Not open yet.",
        [GuildSystem.Result.R_GuildDungeonInvalid] = "The dungeon selected is invalid.",
        [GuildSystem.Result.R_BossKilled] = "It is already killed.",
        [GuildSystem.Result.R_NoChallengeTimes] = "Not enough challenge attempts!",
        [GuildSystem.Result.R_MemberError] = "Team data error",
        [GuildSystem.Result.R_NotPassAll] = "Not cleared",
        [GuildSystem.Result.R_NoPassBoxTimes] = "Not enough open attempts.",
        [GuildSystem.Result.R_PassBoxError] = "System error.",
        [GuildSystem.Result.R_PassBoxClaimed] = "The chest has been claimed.",
        [GuildSystem.Result.R_PassGuildDungeonTimeOut] = "Timeout.",
        [GuildSystem.Result.R_PlayerInDungeon] = "Operation failed! The player is fighting in a dungeon.",
        [GuildSystem.Result.R_JoinTimeLimit] = "Time constrained!",
        [GuildSystem.Result.R_ForbidenDismissGuild] = "Organizations cannot be dismissed while organizations are at war.",
    };
}
