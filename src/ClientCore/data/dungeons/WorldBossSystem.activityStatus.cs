/*
 * Tells whether the activity around the boss is inactive or active.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    public enum activityStatus
    {
        AS_Inactive = 0,
        AS_activate = 1,
    }
}
