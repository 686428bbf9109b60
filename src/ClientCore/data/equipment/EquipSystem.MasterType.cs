/*
 * Numbers enchanting and refining from 0; MT_Count equals their number, 2.
 */
namespace ClientCore;

public static partial class EquipSystem
{
    public enum MasterType
    {
        MT_Enchant = 0,
        MT_Refining = 1,
        MT_Count = 2,
    }
}
