/*
 * Separates a boss that is inactive, active or already dead.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    public enum bossStatus
    {
        BS_Inactive = 0,
        BS_activate = 1,
        BS_Died = 2,
    }
}
