namespace ClientCore;

public static partial class WorldBossSystem
{
    /// <summary>What a fight achieved.</summary>
    public sealed class WorldBossSettlement : IRecord
    {
        public int TotalKilledHP;
        public float BossHurtRatio;

        /// <summary>The share of life that the boss has left.</summary>
        public float BossHPRatio;
        public int RewardIntegral;

        public void Sync(Wire w)
        {
            w.Int32(ref TotalKilledHP);
            w.Float(ref BossHurtRatio);
            w.Float(ref BossHPRatio);
            w.Int32(ref RewardIntegral);
        }
    }
}
