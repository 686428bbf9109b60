namespace ClientCore;

public static partial class MineSystem
{
    /// <summary>How much more a mine holds for the battle power of those who work it.</summary>
    public sealed class BattlePointToExtraCapacity()
        : TableSet<BattlePointToExtraCapacity, (int BattlePoint, int ExtraCapacity)>(
            (table, row) => (table.getInteger(row, 0), table.getInteger(row, 1)), streaming: true)
    {
        private SortedList<int, int> mBattlePoints = [];

        /// <param name="battlePoint">The battle power.</param>
        /// <param name="nextLevelBattlePoint">The power at which the capacity grows again; -1 when it never does.</param>
        public int getExtraCapacity(int battlePoint, out int nextLevelBattlePoint)
        {
            var steps = mBattlePoints;
            var reached = steps.Keys.Count(step => step <= battlePoint);
            nextLevelBattlePoint = reached < steps.Count ? steps.GetKeyAtIndex(reached) : -1;
            return reached > 0 ? steps.GetValueAtIndex(reached - 1) : 0;
        }

        protected override void Index(IReadOnlyList<(int BattlePoint, int ExtraCapacity)> rows)
        {
            SortedList<int, int> steps = [];
            foreach ((var battlePoint, var extraCapacity) in rows)
                steps[battlePoint] = extraCapacity;
            mBattlePoints = steps;
        }
    }
}
