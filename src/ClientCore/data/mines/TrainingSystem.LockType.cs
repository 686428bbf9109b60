/*
 * Selects how the number beside a condition is read: the last two take a dungeon's id, the others
 * a level or an amount.
 */
namespace ClientCore;

public static partial class TrainingSystem
{
    /// <summary>What unlocks a training group.</summary>
    public enum LockType
    {
        LT_Level = 0,
        LT_DungeonStarNum = 1,
        LT_SSRNum = 2,
        LT_5StarCardNum = 3,
        LT_CardNum = 4,
        LT_Dungeon = 5,
        LT_HeroDungeon = 6,
    }
}
