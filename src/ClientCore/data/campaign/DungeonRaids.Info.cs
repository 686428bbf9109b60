namespace ClientCore;

public static partial class DungeonRaids
{
    /// <summary>One run of a sweep.</summary>
    public sealed class Info : IRecord
    {
        public Result Result;

        /// <summary>What the run brought, if it took place.</summary>
        public Dungeon.Settlement? Settlement;

        public void Sync(Wire w)
        {
            w.Enum8(ref Result);
            w.Record(ref Settlement, Result == Result.R_Ok);
        }
    }
}
