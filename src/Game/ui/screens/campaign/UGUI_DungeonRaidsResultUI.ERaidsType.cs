/*
 * Decides which request a sweep repeats and what is refreshed afterwards.
 */
namespace Game;

public partial class UGUI_DungeonRaidsResultUI
{
    /// <summary>What is swept.</summary>
    public enum ERaidsType
    {
        ERT_DUNGEON = 0,
        ERT_MINE = 1,
        ERT_ARENA = 2,
    }
}
