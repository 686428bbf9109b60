/*
 * Syncs the state and contents of a dungeon's box and names the possible answers to opening it.
 */
namespace ClientCore;

public partial class Dungeon
{
    /// <summary>What a dungeon's box holds.</summary>
    public sealed class BoxReward : IRecord
    {
        public int DungeonID;
        public bool IsGot;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref DungeonID);
            // Goes through BoolNonZero here but through Bool in StarReward, so the two Sync
            // methods can't simply be shared.
            w.BoolNonZero(ref IsGot);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }

        public override string ToString() => DescribeRewards(DungeonID, Rewards, IsGot);

        /// <summary>The answer to opening the box.</summary>
        public enum Result
        {
            R_Failed = 0,
            R_Ok = 1,
            R_Already = 2,
        }
    }
}
