/*
 * Names the phases of the guild battle, numbered from none to fighting.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    public enum PERIOD
    {
        ST_NONE = 0,
        ST_SIGNUP = 1,
        ST_MATCHING = 2,
        ST_PREPARE = 3,
        ST_FIGHTING = 4,
    }
}
