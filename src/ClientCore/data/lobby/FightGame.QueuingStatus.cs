/*
 * Numbers the states of queuing; QS_Start is zero, hence the default.
 */
namespace ClientCore;

public static partial class FightGame
{
    public enum QueuingStatus
    {
        QS_Start = 0,
        QS_Finished = 1,
        QS_Failed = 2,
    }
}
