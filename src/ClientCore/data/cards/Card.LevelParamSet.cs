namespace ClientCore;

public partial class Card
{
    /// <summary>One factor a level; the row at index L belongs to level L.</summary>
    public sealed class LevelParamSet() : TableSet<LevelParamSet, float>(
        (table, row) => table.getFloat(row, 0), streaming: true)
    {
        public float getParamByLevel(int level) => level > 0 && level < Rows.Count ? Rows[level] : 0;
    }
}
