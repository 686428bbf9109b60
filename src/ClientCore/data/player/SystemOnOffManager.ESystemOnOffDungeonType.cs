/*
 * Numbers the functions that SDungeonOpenInfo ties to a dungeon. The numbers go over the wire
 * through Enum32, so changing one changes its meaning there.
 */
namespace ClientCore;

public static partial class SystemOnOffManager
{
    /// <summary>Functions that a cleared dungeon opens.</summary>
    public enum ESystemOnOffDungeonType
    {
        SOFDP_AuToFight = 0,
        SOFDP_DungeonSweep = 1,
        SOFDP_PillageSweep = 2,
        SOFDP_BATIntensify = 3,
        SOFDP_HardDungeon = 4,
        SOFDP_Purgatory = 5,
        SOFDP_Count = 6,
    }
}
