/*
 * Carries the rewards of one search level and whether they can be, or have been, obtained.
 */
namespace ClientCore;

public static partial class VesmarSearch
{
    /// <summary>What a search level brings.</summary>
    public sealed class LevelReward : IRecord
    {
        public int Level;
        public bool CanObtain;
        public bool Obtained;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Level);
            w.Bool(ref CanObtain);
            w.Bool(ref Obtained);
            // The count goes right before the rewards, as Count32 here.
            w.List(Rewards, w.Count32(Rewards), Reward.build);
        }
    }
}
