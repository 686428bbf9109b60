/*
 * Gathers the day's guild donations: the contribution so far, the player's own choice, the ways to
 * donate and the reward boxes. Sync passes two numbers, three counts, then the three lists in the
 * order of their counts.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>The day's donations.</summary>
    public sealed class GuildDonationInfo : IRecord
    {
        public int TodayContribution;

        /// <summary>What the player donated today, counted from 1; 0 when nothing yet.</summary>
        public int UserDonationIndex;

        /// <summary>One for each box.</summary>
        public List<GuildRewardStatus> RewardStatus = [];
        public List<GuildDonationDetail> DonatinDetail = [];
        public List<GuildDonationdRewardDetail> DonationRewardDetail = [];

        public void Sync(Wire w)
        {
            w.Int32(ref TodayContribution);
            w.Byte(ref UserDonationIndex);
            var rewardStatus = w.Count8(RewardStatus);
            var donatinDetail = w.Count8(DonatinDetail);
            var donationRewardDetail = w.Count8(DonationRewardDetail);
            // The elements are enum values without a Sync of their own, so the list is told how to
            // pass one.
            w.List(RewardStatus, rewardStatus, static (w, ref value) => w.Enum8(ref value));
            w.List(DonatinDetail, donatinDetail);
            w.List(DonationRewardDetail, donationRewardDetail);
        }
    }
}
