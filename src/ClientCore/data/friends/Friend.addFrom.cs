/*
 * Tells adding by application from adding by agreement; a default 0 matches neither.
 */
namespace ClientCore;

public static partial class Friend
{
    public enum addFrom
    {
        AF_ApplyAdd = 1,
        AF_AgreeAdd = 2,
    }
}
