namespace ClientCore;

public static partial class GuildDungeon
{
    /// <summary>A reward for clearing a group.</summary>
    public sealed class GroupPassRewardDetail
    {
        public int ID;
        public bool IsCanCliam;

        /// <summary>Told only once the group is cleared.</summary>
        public Reward? RewardInfo;

        /// <summary>One detail; what the group's state is, the message says ahead of all details.</summary>
        public void Sync(Wire w, bool isPass)
        {
            w.Int32(ref ID);
            w.BoolNonZero(ref IsCanCliam);
            Reward.build(w, ref RewardInfo, isPass);
        }
    }
}
