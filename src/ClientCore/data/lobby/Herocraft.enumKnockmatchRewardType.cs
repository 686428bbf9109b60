/*
 * Ranks knockout rewards by stage reached: the higher the number, the fewer players remain.
 */
namespace ClientCore;

public static partial class Herocraft
{
    public enum enumKnockmatchRewardType
    {
        KRT_Unknow = 0,
        KRT_Sixteen = 1,
        KRT_Eight = 2,
        KRT_Four = 3,
        KRT_Two = 4,
        KRT_One = 5,
    }
}
