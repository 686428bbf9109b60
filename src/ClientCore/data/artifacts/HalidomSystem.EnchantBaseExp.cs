namespace ClientCore;

public static partial class HalidomSystem
{
    /// <summary>What an artifact of a quality is worth as food before it has been enchanted.</summary>
    public sealed class EnchantBaseExp() : TableSet<EnchantBaseExp, (int Quality, int Worth)>(
        (table, row) => (table.getInteger(row, 0, -1), table.getInteger(row, 1)), streaming: true)
    {
        private IReadOnlyDictionary<int, (int Quality, int Worth)> byQuality = new Dictionary<int, (int, int)>();

        /// <summary>The worth, or -1 where the table has none.</summary>
        public int getParam(int quality) => byQuality.TryGetValue(quality, out var row) ? row.Worth : -1;

        protected override void Index(IReadOnlyList<(int Quality, int Worth)> rows) =>
            byQuality = LastOfEach(rows.Where(row => row is { Quality: > 0, Worth: > 0 }), row => row.Quality);
    }
}
