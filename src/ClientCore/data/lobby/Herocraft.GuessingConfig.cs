/*
 * Pairs a kind of bet with its rewards; the count of rewards goes just before the list, because
 * Count8 is evaluated as an argument of List.
 */
namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>A way to bet.</summary>
    public sealed class GuessingConfig : IRecord
    {
        public int Type;
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Type);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
        }
    }
}
