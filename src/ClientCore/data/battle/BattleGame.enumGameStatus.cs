/*
 * Numbers a game's stages, which GameInfo.Sync sends as one byte.
 */
namespace ClientCore;

public static partial class BattleGame
{
    public enum enumGameStatus
    {
        S_Init = 0,
        S_Play = 1,
        S_Over = 2,
        S_Finished = 3,
    }
}
