namespace ClientCore;

/// <summary>What a band of summit arena ranks earns.</summary>
public sealed class SummitArenaDailyRankDisplay(TabFile table, int row)
{
    /// <summary>The band, as it is shown.</summary>
    public string RankDesc { get; } = table.getString(row, 0);
    public IReadOnlyList<Reward> Rewards { get; } = Reward.ParseList(table.getString(row, 1));
}
