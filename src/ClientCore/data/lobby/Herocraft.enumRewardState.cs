/*
 * State of a score reward, sent by number through Enum8.
 */
namespace ClientCore;

public static partial class Herocraft
{
    public enum enumRewardState
    {
        RS_UNGET = 0,
        RS_GET = 1,
        RS_GETTED = 2,
    }
}
