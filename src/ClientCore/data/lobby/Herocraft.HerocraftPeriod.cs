/*
 * Orders the knockout phases: every round has an odd number to prepare and the next even one to
 * fight, as 3 and 4 for EightToFour.
 */
namespace ClientCore;

public static partial class Herocraft
{
    public enum HerocraftPeriod
    {
        Unknow = 0,
        SixteenToEightPrepare = 1,
        SixteenToEigthCombat = 2,
        EightToFourPrepare = 3,
        EightToFourCombat = 4,
        FourToTwoPrepare = 5,
        FourToTwoCombat = 6,
        TwoToOnePrepare = 7,
        TwoToOneCombat = 8,
    }
}
