/*
 * Carries a dungeon's first-victory rewards and folds its two claim flags into one status byte.
 */
namespace ClientCore;

public static partial class ChallengeDungeon
{
    /// <summary>What a dungeon's first victory earns.</summary>
    public sealed class PassReward : IRecord
    {
        public bool CanClaim;
        public bool Claimed;
        public int DungeonID;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            // 1 means claimable, 2 claimed and 0 neither. CanClaim is tested first, so if both
            // flags were set, Claimed would come back false.
            var status = CanClaim ? 1 : Claimed ? 2 : 0;
            w.Byte(ref status);
            (CanClaim, Claimed) = (status == 1, status == 2);
            w.Int32(ref DungeonID);
            w.List(Rewards, w.Count32(Rewards), Reward.build);
        }
    }
}
