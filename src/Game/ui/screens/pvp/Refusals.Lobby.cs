using ClientCore;

namespace Game;

public static partial class Refusals
{
    /// <summary>What the player is told of the server's answers in the lobby of real-time battles.</summary>
    public static readonly Refusals<SysError> Lobby = new()
    {
        [SysError.E_NoEnoughPvPPoint] = "Not enough times.",
        [SysError.E_NoEnoughLevel] = "This difficulty level is locked.",
        [SysError.E_MaxNum] = "This room is full.",
        [SysError.E_NotOpen] = "Locked",
        [SysError.E_CannotKickSelf] = "Cannot kick out yourself.",
        [SysError.E_InvalidTeam] = "Invalid team data! Please form a team again.",
        [SysError.E_InvalidGame] = "System error",
        [SysError.E_Unknown] = "System error",
        [SysError.E_InvalidCard] = "hero info error",
        [SysError.E_InvalidIndex] = "Location error",
        [SysError.E_InvalidTeamMember] = "Wrong team member.",
        [SysError.E_NotMaster] = "Not the leader.",
        [SysError.E_AlreadyJoinedTeam] = "Already on the team.",
        [SysError.E_AlreadyJoinedGame] = "The game has already started.",
        [SysError.E_AlreadyInQueue] = "This team is already in the queue.",
        [SysError.E_StartQueuingFailed] = "Failed to start matching.",
        [SysError.E_StopQueuingFailed] = "Failed to end matching.",
        [SysError.E_NotAllReady] = "A member is selecting battle heroes now.",
        [SysError.E_NoEnoughPvPSeasonPoint] = "Not enough Season Points.",
        [SysError.E_HerocraftUnstart] = "The match hasn't started or is over.",
    };
}
