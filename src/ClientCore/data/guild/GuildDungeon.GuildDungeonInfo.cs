/*
 * Describes one guild dungeon: its attempts, hero bonus, pass conditions and bosses. Sync passes
 * the numbers, then three list counts, then the lists in the order of their counts.
 */
namespace ClientCore;

public static partial class GuildDungeon
{
    /// <summary>A dungeon in detail.</summary>
    public sealed class GuildDungeonInfo : IRecord
    {
        public int DungeonID;

        /// <summary>Attempts left.</summary>
        public int ChallengeNum;

        /// <summary>The bonus of the dungeon's own heroes, in 1/10000.</summary>
        public int AttributionUp;
        public List<int> MVPCardIDs = [];
        public List<Dungeon.StarCondition> PassCondition = [];
        public List<int> Bosses = [];

        public void Sync(Wire w)
        {
            w.Int32(ref DungeonID);
            w.Int32(ref ChallengeNum);
            // The bonus is an int field that goes as a 16-bit value; 1500, for example, means 15
            // percent.
            w.Int16(ref AttributionUp);
            var mvpCardIDs = w.Count8(MVPCardIDs);
            var passCondition = w.Count8(PassCondition);
            var bosses = w.Count8(Bosses);
            w.List(MVPCardIDs, mvpCardIDs);
            w.List(PassCondition, passCondition);
            w.List(Bosses, bosses);
        }
    }
}
