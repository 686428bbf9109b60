/*
 * Keeps the reward tables that the arena window shows, parsed from tab-separated text by three
 * load methods. The daily and highest rank tables share one row type and one reader, ReadBands,
 * while the defence rewards are flattened into a single list. Until a table is loaded its list is
 * empty, not null.
 */
namespace ClientCore;

/// <summary>What the summit arena's window shows about ranks and rewards.</summary>
public sealed class SummitArenaDisplaySet
{
    private IReadOnlyList<SummitArenaDailyRankDisplay> mSummitArenaDailyRankDisplays = [];
    private IReadOnlyList<SummitArenaDailyRankDisplay> mSummitArenaHighestRankDisplays = [];

    public static SummitArenaDisplaySet Instance => Tables.Current.Of<SummitArenaDisplaySet>();

    /// <summary>What a successful defence earns.</summary>
    public IReadOnlyList<Reward> mSummitArenaDefenseRewards { get; private set; } = [];

    /// <summary>
    /// Appends to the bands already there, so a table split over several texts can be loaded piece
    /// by piece, and loading the same text twice doubles its bands.
    /// </summary>
    public void loadDailyConfig(string txt) =>
        mSummitArenaDailyRankDisplays = [.. mSummitArenaDailyRankDisplays, .. ReadBands(txt)];

    public void loadHighestConfig(string txt) =>
        mSummitArenaHighestRankDisplays = [.. mSummitArenaHighestRankDisplays, .. ReadBands(txt)];

    public void loadDefenseConfig(string txt)
    {
        TabFile table = new(txt);
        // Joins the rewards in the first column of all rows into one list. Unlike the rank tables,
        // a second load replaces the first.
        mSummitArenaDefenseRewards =
            [.. Enumerable.Range(0, table.RowNum).SelectMany(row => Reward.ParseList(table.getString(row, 0)))];
    }

    /// <summary>What each rank earns a day.</summary>
    public IReadOnlyList<SummitArenaDailyRankDisplay> GetSummitArenaDailyRankDisplay() => mSummitArenaDailyRankDisplays;

    /// <summary>What reaching a rank for the first time earns.</summary>
    public IReadOnlyList<SummitArenaDailyRankDisplay> GetSummitArenaHighestRankDisplay() =>
        mSummitArenaHighestRankDisplays;

    private static IEnumerable<SummitArenaDailyRankDisplay> ReadBands(string txt)
    {
        TabFile table = new(txt);
        return Enumerable.Range(0, table.RowNum).Select(row => new SummitArenaDailyRankDisplay(table, row));
    }
}
