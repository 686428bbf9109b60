/*
 * Numbers the shops whose pages Shop.Info carries; an unset value is T_Normal, not T_Unknown.
 */
namespace ClientCore;

public static partial class Shop
{
    public enum Type
    {
        T_Unknown = -1,
        T_Normal = 0,
        T_Arena = 1,
        T_Endless = 2,
        T_Guild = 3,
        T_OstrevandCrusade = 4,
        T_SeasonPoint = 5,
        T_VesmarSearch = 6,
        T_SummitArena = 7,
    }
}
