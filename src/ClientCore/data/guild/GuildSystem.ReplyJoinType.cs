/*
 * Gives the two answers to a join request, numbered from 1.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    public enum ReplyJoinType
    {
        GRJT_Agree = 1,
        GRJT_Deny = 2,
    }
}
