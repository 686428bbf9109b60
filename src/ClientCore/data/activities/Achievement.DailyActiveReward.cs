/*
 * Syncs one activity box in a fixed field order; the count of rewards goes directly before the
 * entries, which Reward.build reads or writes one by one.
 */
namespace ClientCore;

public sealed partial class Achievement
{
    /// <summary>A box that a day's activity opens.</summary>
    public sealed class DailyActiveReward : IRecord
    {
        public int Point;
        public int BoxIndex;
        public int Status;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Point);
            w.Int32(ref BoxIndex);
            w.Byte(ref Status);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }
    }
}
