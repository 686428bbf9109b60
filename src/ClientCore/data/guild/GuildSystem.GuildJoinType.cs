/*
 * Tells how a guild takes new members; 0 is not a named value.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    public enum GuildJoinType
    {
        GT_Nomal = 1,
        GT_Apply = 2,
    }
}
