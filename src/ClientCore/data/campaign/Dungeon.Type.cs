/*
 * Numbers the kinds of dungeon, cast from the table's column 1; inside Dungeon, Type means this
 * enum, not System.Type.
 */
namespace ClientCore;

public partial class Dungeon
{
    public enum Type
    {
        T_Unknown = -1,
        T_Normal = 0,
        T_Hero = 1,
        T_Activity = 2,
        T_ActivityTower = 3,
        T_Guild = 4,
        T_Purgatory = 5,
        T_OstrevandCrusade = 6,
        T_HolloksExpulsion = 7,
        T_VesmarSearch = 8,
    }
}
