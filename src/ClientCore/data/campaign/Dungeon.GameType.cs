/*
 * Numbers the battle rules; the dungeon table's column 2 is cast straight to these values.
 */
namespace ClientCore;

public partial class Dungeon
{
    /// <summary>The rules that a battle follows.</summary>
    public enum GameType
    {
        GT_Unknown = -1,
        GT_Normal = 0,
        GT_Tower = 1,
        GT_Defense = 2,
        GT_Attack = 3,
        GT_TwoTowers = 4,
        GT_Guard = 5,
        GT_Siege = 6,
        GT_Survive = 7,
    }
}
