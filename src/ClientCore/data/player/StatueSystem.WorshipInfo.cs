/*
 * Carries one way to worship over the wire; the one Sync method both reads and writes it, so the
 * order of its calls is the format.
 */
namespace ClientCore;

public static partial class StatueSystem
{
    /// <summary>One way to worship.</summary>
    public sealed class WorshipInfo : IRecord
    {
        public WorshipType Type;
        public List<Reward> Costs = [];
        public List<Reward> Rewards = [];

        public void Sync(Wire w)
        {
            w.Enum8(ref Type);
            // Both counts come before the entries of either list, so they are kept until the lists
            // need them.
            var costs = w.Count32(Costs);
            var rewards = w.Count32(Rewards);
            w.List(Costs, costs, Reward.build);
            w.List(Rewards, rewards, Reward.build);
        }
    }
}
