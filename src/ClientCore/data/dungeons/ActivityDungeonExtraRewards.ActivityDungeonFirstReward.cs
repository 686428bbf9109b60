/*
 * Carries the claim status and rewards of an event dungeon's first victory.
 */
namespace ClientCore;

public static partial class ActivityDungeonExtraRewards
{
    /// <summary>What an event dungeon's first victory earns.</summary>
    public sealed class ActivityDungeonFirstReward : IRecord
    {
        public int DungeonID;
        public ActivityDungeonFristRewardStatus Status;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref DungeonID);
            w.Enum8(ref Status);
            // The count is an argument, so it crosses the wire before the first reward;
            // Reward.build supplies the elements.
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }
    }
}
