/*
 * Syncs one star reward of a chapter, with the stars it takes and whether it was claimed.
 */
namespace ClientCore;

public partial class Dungeon
{
    /// <summary>What a number of stars in a chapter earns.</summary>
    public sealed class StarReward : IRecord
    {
        public int Star;
        public bool IsGot;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Star);
            // The count precedes IsGot and the rewards follow it, so it waits in a local.
            var rewards = w.Count32(Rewards);
            w.Bool(ref IsGot);
            w.List(Rewards, rewards, Reward.build);
        }

        public override string ToString() => DescribeRewards(Star, Rewards, IsGot);
    }
}
