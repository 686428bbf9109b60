/*
 * Describes one donation box: its index, the contribution it needs and its rewards, with the count
 * passed straight before the list.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>A box that the day's donations open.</summary>
    public sealed class GuildDonationdRewardDetail : IRecord
    {
        public int Index;
        public int NeedContribution;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Byte(ref Index);
            w.Int32(ref NeedContribution);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }
    }
}
