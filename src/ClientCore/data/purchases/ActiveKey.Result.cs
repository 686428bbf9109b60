/*
 * Tells how using a key ended; a value never set reads as R_Unknown.
 */
namespace ClientCore;

public static partial class ActiveKey
{
    public enum Result
    {
        R_Unknown = 0,
        R_Ok = 1,
        R_KeyInvalid = 2,
        R_KeyUsed = 3,
        R_AccountUsed = 4,
    }
}
