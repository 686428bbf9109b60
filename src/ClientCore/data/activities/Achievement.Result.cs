/*
 * Numbers the outcomes so that success is 1 and a default value reads as R_Unknown.
 */
namespace ClientCore;

public sealed partial class Achievement
{
    public enum Result
    {
        R_Unknown = 0,
        R_Ok = 1,
        R_NotFinished = 2,
        R_AlreadyGet = 3,
        R_LevelLimitation = 4,
    }
}
