/*
 * Numbers the states of a search base, which SearchBase carries through Enum8.
 */
namespace ClientCore;

public static partial class VesmarSearch
{
    public enum SearchBaseStatus
    {
        SBS_Idel = 0,
        SBS_Searching = 1,
        SBS_Finished = 2,
    }
}
