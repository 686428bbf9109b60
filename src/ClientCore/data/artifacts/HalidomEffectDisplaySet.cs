namespace ClientCore;

public sealed class HalidomEffectDisplaySet() : TableMap<HalidomEffectDisplaySet, int, HalidomEffectDisplay>(
    (table, row) => new HalidomEffectDisplay(table, row), effect => effect.ID)
{
    private Dictionary<int, List<HalidomEffectDisplay>> mHalidomEffectByQuality = [];

    public HalidomEffectDisplay? GetHalidomEffect(int id) => Find(id);

    /// <summary>The effects of artifacts of this quality in table order, or null when there are none.</summary>
    public IReadOnlyList<HalidomEffectDisplay>? GetHalidomEffectByQuality(int quality) =>
        mHalidomEffectByQuality.GetValueOrDefault(quality);

    protected override void Index(IReadOnlyList<HalidomEffectDisplay> rows)
    {
        base.Index(rows);
        mHalidomEffectByQuality = rows.GroupBy(row => row.Quality).ToDictionary(of => of.Key, of => of.ToList());
    }
}
