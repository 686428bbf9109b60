/*
 * Numbers these shops from 0, with -1 for an unknown one.
 */
namespace ClientCore;

public static partial class DisposableShop
{
    public enum Type
    {
        T_Unknown = -1,
        T_Dungeon = 0,
        T_EndlessTower = 1,
        T_OstrevandCrusade = 2,
        T_Count = 3,
    }
}
