namespace ClientCore;

public static partial class HalidomSystem
{
    /// <summary>Which share of the experience fed to an artifact of a quality it keeps as its own worth.</summary>
    public sealed class EnchantExpParams() : TableSet<EnchantExpParams, (int Quality, float Share)>(
        (table, row) => (table.getInteger(row, 0), table.getFloat(row, 1)), streaming: true)
    {
        private IReadOnlyDictionary<int, (int Quality, float Share)> byQuality = new Dictionary<int, (int, float)>();

        /// <summary>The share, or 0 where the table has none.</summary>
        public float getParam(int quality) => byQuality.TryGetValue(quality, out var row) ? row.Share : 0;

        protected override void Index(IReadOnlyList<(int Quality, float Share)> rows) =>
            byQuality = LastOfEach(rows, row => row.Quality);
    }
}
