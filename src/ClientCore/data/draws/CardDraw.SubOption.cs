/*
 * Numbers the draw variants 0 to 3, with SO_Count as their total.
 */
namespace ClientCore;

public static partial class CardDraw
{
    public enum SubOption
    {
        SO_Nomal = 0,
        SO_MonthHotSpot = 1,
        SO_DayHotSpot = 2,
        SO_ServerOpenTime = 3,
        SO_Count = 4,
    }
}
