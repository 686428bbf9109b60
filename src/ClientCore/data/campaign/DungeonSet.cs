namespace ClientCore;

/// <summary>The dungeon table.</summary>
public sealed class DungeonSet() : TableMap<DungeonSet, int, Dungeon>(
    (table, row) => new Dungeon(table, row), dungeon => dungeon.ID, streaming: true)
{
    private static readonly Dungeon mNull = new();

    private Dictionary<Dungeon.Type, List<int>> mDungeonGroupByType = [];

    public IReadOnlyDictionary<int, Dungeon> Dungeons => Map;

    /// <summary>The dungeon's row, or an empty one with the id -1.</summary>
    public Dungeon getDungeon(int dungeonID) => Find(dungeonID) ?? mNull;

    /// <summary>The chapters of all dungeons of this kind, each as often as it has dungeons; null when there are none.</summary>
    public IReadOnlyList<int>? getDungeonGroupByType(Dungeon.Type type) => mDungeonGroupByType.GetValueOrDefault(type);

    /// <summary>The number of chapters that have hero dungeons.</summary>
    public int GetNormalDungeonGroupNum() => getDungeonGroupByType(Dungeon.Type.T_Hero)?.Distinct().Count() ?? 0;

    protected override void Index(IReadOnlyList<Dungeon> rows)
    {
        base.Index(rows);
        mDungeonGroupByType = rows.GroupBy(row => row.DungeonType, row => row.GroupID)
            .ToDictionary(kind => kind.Key, kind => kind.ToList());
    }
}
