namespace ClientCore;

public static partial class HalidomSystem
{
    /// <summary>What each enchant level of an artifact takes, and what the artifact is then worth as food.</summary>
    public sealed class EnchantExp() : TableSet<EnchantExp, (int Quality, int Experience)>(
        (table, row) => (table.getInteger(row, 0, -1), table.getInteger(row, 1)), streaming: true)
    {
        private Dictionary<int, int[]> mExperience = [];
        private Dictionary<int, int[]> mWorthExperience = [];

        /// <summary>The experience that this level takes, the first being 1, or -1 where the table has none.</summary>
        public int getExperience(int quality, int level) => At(mExperience, quality, level);

        /// <summary>What an artifact is worth at this level, the first being 1, or -1 where nothing is known.</summary>
        public int getWorthExperience(int quality, int level) => At(mWorthExperience, quality, level);

        /// <summary>Works out the worths. Call it once all four tables of this family are loaded.</summary>
        public void buildWorthExp() =>
            mWorthExperience = mExperience.ToDictionary(steps => steps.Key, steps => Worths(steps.Key, steps.Value));

        protected override void Index(IReadOnlyList<(int Quality, int Experience)> rows) => mExperience = rows
            .Where(row => row is { Quality: > 0, Experience: > 0 })
            .GroupBy(row => row.Quality, row => row.Experience)
            .ToDictionary(steps => steps.Key, steps => steps.ToArray());

        private static int[] Worths(int quality, int[] steps)
        {
            var share = EnchantExpParams.Instance.getParam(quality);
            var worths = new int[steps.Length + 1];
            worths[0] = EnchantBaseExp.Instance.getParam(quality);
            for (var i = 0; i < steps.Length; i++)
                worths[i + 1] = worths[i] + (int)(share * steps[i]);
            return worths;
        }

        private static int At(Dictionary<int, int[]> values, int quality, int level) =>
            values.TryGetValue(quality, out var levels) && level >= 1 && level <= levels.Length
                ? levels[level - 1]
                : -1;
    }
}
