/*
 * Gives a donation box's state: invalid, claimable or already claimed.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    public enum GuildRewardStatus
    {
        GAS_INVALID = 0,
        GAS_CANCLAIM = 1,
        GAS_CLAIMED = 2,
    }
}
