/*
 * Tells an ending by the boss's death from the other ending.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    public enum gameOverType
    {
        GOT_BossDead = 0,
        GOT_GameOver = 1,
    }
}
