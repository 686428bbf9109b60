namespace ClientCore;

public static partial class GuildDungeon
{
    /// <summary>A dungeon of the chosen group.</summary>
    public sealed class GuildDungeonPreviewInfo : IRecord
    {
        public int DungeonID;

        /// <summary>The share of life that the boss has left, from 0 to 1.</summary>
        public float BossHPRedio;
        public bool IsKilled;

        public void Sync(Wire w)
        {
            w.Int32(ref DungeonID);
            w.Float(ref BossHPRedio);
            w.BoolNonZero(ref IsKilled);
        }
    }
}
