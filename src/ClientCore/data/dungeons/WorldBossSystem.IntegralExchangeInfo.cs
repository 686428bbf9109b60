/*
 * Carries one exchange offer: its index, the points needed, whether it was taken and its rewards.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    /// <summary>What a number of points is exchanged for.</summary>
    public sealed class IntegralExchangeInfo : IRecord
    {
        public int Index;
        public int NeedIntegral;
        public bool IsGot;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref NeedIntegral);
            // This flag goes through BoolNonZero, not the Bool that other records use.
            w.BoolNonZero(ref IsGot);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }
    }
}
