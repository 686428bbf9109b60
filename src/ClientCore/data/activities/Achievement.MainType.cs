/*
 * Sorts achievements into three groups, with a default value meaning MT_Normal.
 */
namespace ClientCore;

public sealed partial class Achievement
{
    public enum MainType
    {
        MT_Normal = 0,
        MT_Daily = 1,
        MT_Main = 2,
    }
}
