/*
 * Lists the outcomes of friend operations, including requests, stamina gifts, signatures and guild
 * matters. Success is 1 and not 0, so a default value reads as unknown, and a test for zero does
 * not detect success.
 */
namespace ClientCore;

public static partial class Friend
{
    public enum Result
    {
        R_UnKnow = 0,
        R_Ok = 1,
        R_FriendMyIndexError = 2,
        R_FriendSomeOneIndexError = 3,
        R_FriendAlreadyExist = 4,
        R_FriendObjectNotExist = 5,
        R_FriendMoudleNotOpen = 6,
        R_FriendMyApplyFull = 7,
        R_FriendMyCapacityFull = 8,
        R_FriendSomeoneCapacityFull = 9,
        R_FriendSomeOneApplyFull = 10,
        R_FriendAlreadyApply = 11,
        R_ReceiveVatalityFailed = 12,
        R_SignHasDirtyWord = 13,
        R_SignSetupFailed = 14,
        R_MyLevelLack = 15,
        R_SomeoneLevelLack = 16,
        R_FriendsOffLine = 17,
        R_NoPrivilege = 18,
        R_NotFriends = 19,
        R_GiveVatalityLimited = 20,
        R_HaveBeenGaveSomeoneVatality = 21,
        R_FriendsHasGuild = 22,
        R_GuildMemberCapacityFull = 23,
        R_FriendLevelLack = 24,
    }
}
