/*
 * Tells whether a boss lives; the default value, 0, means died.
 */
namespace ClientCore;

public static partial class GuildDungeon
{
    public enum BossStatus
    {
        BS_Died = 0,
        BS_Live = 1,
    }
}
