namespace ClientCore;

public sealed class MonsterGuideSet() : TableMap<MonsterGuideSet, int, MonsterGuide>(
    (table, row) => new MonsterGuide(table, row), guide => guide.DungeonID, streaming: true)
{
    private static readonly MonsterGuide mNull = new();

    public IReadOnlyDictionary<int, MonsterGuide> MonsterGuides => Map;

    /// <summary>The dungeon's guide, or an empty one of nothing but -1.</summary>
    public MonsterGuide getMonsterGuide(int dungeonID) => Find(dungeonID) ?? mNull;
}
