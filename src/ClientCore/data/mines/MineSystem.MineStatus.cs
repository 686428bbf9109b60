/*
 * Stage of a mine's work, which MineInfo sends through Enum8.
 */
namespace ClientCore;

public static partial class MineSystem
{
    public enum MineStatus
    {
        MS_Idle = 0,
        MS_Mining = 1,
        MS_Finished = 2,
    }
}
