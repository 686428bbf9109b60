namespace ClientCore;

public sealed class ArenaRankDisplaySet() : TableMap<ArenaRankDisplaySet, string, ArenaRankDisplay>(
    (table, row) => new ArenaRankDisplay(table, row), band => band.RankDesc)
{
    /// <summary>The bands in table order, by their text.</summary>
    public IReadOnlyDictionary<string, ArenaRankDisplay> GetArenaRankDisplay() => Map;
}
