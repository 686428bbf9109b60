/*
 * Numbers the reward states, not by progress: taken is 1, collectable 2.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    public enum hurtRewardStatus
    {
        HRS_Cannot = 0,
        HRS_Got = 1,
        HRS_CanGet = 2,
    }
}
