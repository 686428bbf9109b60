/*
 * Numbers the claim states of a first reward, carried through Enum8.
 */
namespace ClientCore;

public static partial class ActivityDungeonExtraRewards
{
    public enum ActivityDungeonFristRewardStatus
    {
        ADFRS_CanNotGet = 0,
        ADFRS_CanGet = 1,
        ADFRS_Got = 2,
    }
}
