/*
 * Numbers the two payments for inspiring; IT_Count equals their number, 2.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    public enum inspireType
    {
        IT_Gold = 0,
        IT_Gem = 1,
        IT_Count = 2,
    }
}
