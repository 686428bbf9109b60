/*
 * Numbers the ways to worship; WorshipInfo sends the number through Enum8.
 */
namespace ClientCore;

public static partial class StatueSystem
{
    public enum WorshipType
    {
        WT_Nomal = 0,
        WT_Flower = 1,
        WT_Gem = 2,
        WT_Count = 3,
    }
}
