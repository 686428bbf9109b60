/*
 * Words the conditions of training groups for display and orders the groups. SortGroup compares
 * its first argument with its second, so ids ascend despite the parameter names: 3 comes before 7.
 */
namespace ClientCore;

/// <summary>The training of a hero's attributes.</summary>
public static partial class TrainingSystem
{
    /// <summary>
    /// Only the two dungeon kinds look nValue up in DungeonSet. LT_Level with 30 gives "Reach
    /// Lv.30"; an unlisted kind gives an empty text.
    /// </summary>
    public static string getLockTypeString(LockType nType, int nValue) => nType switch
    {
        LockType.LT_Level => $"Reach Lv.{nValue}",
        LockType.LT_DungeonStarNum => $"Get {Texts.Count(nValue, "Stage Star")}",
        LockType.LT_SSRNum => $"Heroes of the grade S or above: {nValue}",
        LockType.LT_5StarCardNum => $"Heroes with 5 stars: {nValue}",
        LockType.LT_CardNum => $"Heroes: {nValue}",
        LockType.LT_Dungeon => $"Pass Normal Stage {DungeonSet.Instance.getDungeon(nValue).Name}",
        LockType.LT_HeroDungeon => $"Pass Hard Stage {DungeonSet.Instance.getDungeon(nValue).Name}",
        _ => "",
    };

    /// <summary>The order by id.</summary>
    public static int SortGroup(TrainingGroup b, TrainingGroup a) => b.ID.CompareTo(a.ID);
}
