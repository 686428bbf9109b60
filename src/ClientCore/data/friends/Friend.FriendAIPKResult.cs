/*
 * Separates success, plain failure and three specific refusals: either side's level, or no
 * friendship.
 */
namespace ClientCore;

public static partial class Friend
{
    public enum FriendAIPKResult
    {
        FAIPK_Failed = 0,
        FAIPK_Ok = 1,
        FAIPK_FriendsMyLevelLack = 2,
        FAIPK_FriendsOpponentLevelLack = 3,
        FAIPK_NotFriends = 4,
    }
}
