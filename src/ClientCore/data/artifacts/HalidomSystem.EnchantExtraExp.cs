namespace ClientCore;

public static partial class HalidomSystem
{
    /// <summary>The artifacts that are always worth the same as food.</summary>
    public sealed class EnchantExtraExp() : TableSet<EnchantExtraExp, (int ID, int Worth)>(
        (table, row) => (table.getInteger(row, 1, -1), table.getInteger(row, 2)), streaming: true)
    {
        private IReadOnlyDictionary<int, (int ID, int Worth)> byItem = new Dictionary<int, (int, int)>();

        /// <summary>The worth, or -1 for all other artifacts.</summary>
        public int getParam(int id) => byItem.TryGetValue(id, out var row) ? row.Worth : -1;

        protected override void Index(IReadOnlyList<(int ID, int Worth)> rows) =>
            byItem = LastOfEach(rows.Where(row => row is { ID: > 0, Worth: > 0 }), row => row.ID);
    }
}
