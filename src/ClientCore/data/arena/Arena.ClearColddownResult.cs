/*
 * Numbers the outcomes of clearing a cooldown; a default value reads as failed.
 */
namespace ClientCore;

public static partial class Arena
{
    public enum ClearColddownResult
    {
        CCR_Failed = 0,
        CCR_Ok = 1,
        CCR_NoEnoughGems = 2,
        CCR_NotColddown = 3,
    }
}
