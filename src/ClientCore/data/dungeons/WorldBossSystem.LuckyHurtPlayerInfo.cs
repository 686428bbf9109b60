namespace ClientCore;

public static partial class WorldBossSystem
{
    /// <summary>A player whose hit fell on a lucky mark of the boss's life.</summary>
    public sealed class LuckyHurtPlayerInfo : IRecord
    {
        public int LuckyBossHP;
        public string Name = "";
        public List<Reward> RewardSet = [];

        public void Sync(Wire w)
        {
            w.Int32(ref LuckyBossHP);
            var name = w.Length8(Name);
            var rewardSet = w.Count8(RewardSet);
            w.Text(ref Name, name);
            w.List(RewardSet, rewardSet, Reward.build);
        }
    }
}
