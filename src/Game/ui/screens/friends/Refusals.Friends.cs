using ClientCore;

namespace Game;

public static partial class Refusals
{
    /// <summary>What the player is told of the server's answers about friends.</summary>
    public static readonly Refusals<Friend.Result> Friends = new("System error")
    {
        [Friend.Result.R_UnKnow] = "Operation failed!",
        [Friend.Result.R_Ok] = "Done!",
        [Friend.Result.R_FriendMyIndexError] = "Player index error.",
        [Friend.Result.R_FriendSomeOneIndexError] = "Player index error",
        [Friend.Result.R_FriendAlreadyExist] = "You two are already friends.",
        [Friend.Result.R_FriendObjectNotExist] = "The entered user's name is not valid",
        [Friend.Result.R_FriendMoudleNotOpen] = "The player has not unlocked the friend function yet.",
        [Friend.Result.R_FriendMyApplyFull] = "Your friend requests have reached the limit.",
        [Friend.Result.R_FriendMyCapacityFull] = "Your friend limit has been reached.",
        [Friend.Result.R_FriendSomeoneCapacityFull] = "This player's friend limit has been reached.",
        [Friend.Result.R_FriendSomeOneApplyFull] = "This player's friend requests have reached the limit.",
        [Friend.Result.R_FriendAlreadyApply] = "You have applied before. Please wait patiently.",
        [Friend.Result.R_ReceiveVatalityFailed] = "Failed to claim Stamina!",
        [Friend.Result.R_SignHasDirtyWord] = "Signature contains illegal characters.",
        [Friend.Result.R_SignSetupFailed] = "Failed to set the signature.",
        [Friend.Result.R_MyLevelLack] = "Your level is too low.",
        [Friend.Result.R_SomeoneLevelLack] = "This player has not unlocked the friend function.",
        [Friend.Result.R_FriendsOffLine] = "Your friend is offline now; cannot invite.",
        [Friend.Result.R_NoPrivilege] = "You do not have permission to do so.",
        [Friend.Result.R_NotFriends] = "You two are not friends.",
        [Friend.Result.R_GiveVatalityLimited] = "Today's Stamina Gift attempts have been used up.",
        [Friend.Result.R_HaveBeenGaveSomeoneVatality] = "You have gifted today. Please come back tomorrow.",
        [Friend.Result.R_FriendsHasGuild] = "The player has already joined an organization; cannot invite.",
        [Friend.Result.R_GuildMemberCapacityFull] = "The organization's member limit has been reached.",
        [Friend.Result.R_FriendLevelLack] = "Target's level is too low.",
    };
}
