namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>What a score earns.</summary>
    public sealed class MsgHerocraftRewardInfo : IRecord
    {
        /// <summary>Names the reward when it is claimed.</summary>
        public int Para;
        public enumRewardState State;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Para);
            w.Enum8(ref State);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }
    }
}
