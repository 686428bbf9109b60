/*
 * Carries the rewards for a span of ranks; Sync handles both bounds first, then the reward count
 * and the rewards built through Reward.build.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    /// <summary>What the places from one to another get.</summary>
    public sealed class WorldbossHurtRankRewardsInfo : IRecord
    {
        public int BeginRank;
        public int EndRank;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref BeginRank);
            w.Int32(ref EndRank);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }
    }
}
