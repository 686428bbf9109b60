/*
 * Numbers the five tiers of collections from 0, with -1 for unknown.
 */
namespace ClientCore;

public static partial class HallOfFame
{
    public enum HandbookType
    {
        HBT_Unknown = -1,
        HBT_Junior = 0,
        HBT_Middle = 1,
        HBT_Senior = 2,
        HBT_Epic = 3,
        HBT_Legend = 4,
        HBT_Count = 5,
    }
}
