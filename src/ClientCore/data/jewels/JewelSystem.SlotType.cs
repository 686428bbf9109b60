/*
 * Names the three kinds of jewel slot; ST_Count is their number.
 */
namespace ClientCore;

public static partial class JewelSystem
{
    public enum SlotType
    {
        ST_Basic = 0,
        ST_Medium = 1,
        ST_Advanced = 2,
        ST_Count = 3,
    }
}
