/*
 * Numbers the kinds of goal a search task can have, from 0 up, with -1 set apart for unknown.
 */
namespace ClientCore;

public static partial class VesmarSearch
{
    public enum TaskType
    {
        TT_Unknown = -1,
        TT_PassDungeon = 0,
        TT_PassSpecifyDungeon = 1,
        TT_PassSpecifyDungeonWith3Star = 2,
        TT_ObtainBaseRewards = 3,
        TT_UseCardTypeOnlyPassDungeon = 4,
        TT_UseSpecialCardPassDungeon = 5,
        TT_CardLevel = 6,
        TT_CardStar = 7,
    }
}
