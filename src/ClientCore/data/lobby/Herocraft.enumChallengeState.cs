/*
 * State of a rival or bet, sent by number through Enum8.
 */
namespace ClientCore;

public static partial class Herocraft
{
    public enum enumChallengeState
    {
        CS_Lose = 0,
        CS_Win = 1,
        CS_Un = 2,
    }
}
