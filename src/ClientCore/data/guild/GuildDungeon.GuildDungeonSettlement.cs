namespace ClientCore;

public static partial class GuildDungeon
{
    /// <summary>What a fight achieved.</summary>
    public sealed class GuildDungeonSettlement : IRecord
    {
        public int TotalKilledHP;

        /// <summary>The share of life that this fight took, from 0 to 1.</summary>
        public float BossHurtRatio;

        /// <summary>The share of life that the boss has left, from 0 to 1.</summary>
        public float BossHPRatio;
        public int RewardContribution;
        public List<Reward> Rewards = [];

        /// <summary>The heroes who fought.</summary>
        public List<Card.MetaData> CardSimpleInfo = [];

        public void Sync(Wire w)
        {
            w.Int32(ref TotalKilledHP);
            w.Float(ref BossHurtRatio);
            w.Float(ref BossHPRatio);
            w.Int32(ref RewardContribution);
            var rewards = w.Count8(Rewards);
            var cardSimpleInfo = w.Count32(CardSimpleInfo);
            w.List(Rewards, rewards, Reward.build);
            w.List(CardSimpleInfo, cardSimpleInfo);
        }
    }
}
