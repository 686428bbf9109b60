namespace ClientCore;

/// <summary>What a band of arena ranks earns.</summary>
public sealed class ArenaRankDisplay(TabFile table, int row)
{
    /// <summary>The band, as it is shown.</summary>
    public string RankDesc { get; } = table.getString(row, 0);
    public int ArenaPoint { get; } = table.getInteger(row, 1);
    public int Gold { get; } = table.getInteger(row, 2);
    public int Diamond { get; } = table.getInteger(row, 3);
}
