/*
 * Numbers the master kinds from 0, so that MT_Count equals their number.
 */
namespace ClientCore;

public static partial class HalidomSystem
{
    public enum MasterType
    {
        MT_Enchant = 0,
        MT_Refining = 1,
        MT_Count = 2,
    }
}
