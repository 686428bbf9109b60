namespace ClientCore;

/// <summary>The training of a hero's attributes.</summary>
public static partial class TrainingSystem
{
    public static string getLockTypeString(LockType nType, int nValue) => nType switch
    {
        LockType.LT_Level => $"Reach Lv.{nValue}",
        LockType.LT_DungeonStarNum => $"Stage Star reaches {nValue}",
        LockType.LT_SSRNum => $"Get {nValue} SSR Hero",
        LockType.LT_5StarCardNum => $"Get {nValue} 5Star Hero",
        LockType.LT_CardNum => $"Get {nValue} Hero",
        LockType.LT_Dungeon => $"Passed Normal Stage {DungeonSet.Instance.getDungeon(nValue).Name}",
        LockType.LT_HeroDungeon => $"Passed Hero Stage {DungeonSet.Instance.getDungeon(nValue).Name}",
        _ => "",
    };

    /// <summary>The order by id.</summary>
    public static int SortGroup(TrainingGroup b, TrainingGroup a) => b.ID.CompareTo(a.ID);
}
