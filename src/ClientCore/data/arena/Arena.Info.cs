namespace ClientCore;

public static partial class Arena
{
    /// <summary>The arena as it stands for the player, with the rivals on offer.</summary>
    public sealed class Info : IRecord
    {
        public bool Opened;
        public int ArenaPoint;

        /// <summary>Counted from 0.</summary>
        public int Rank;

        /// <summary>The best rank so far, counted from 0.</summary>
        public int MaxRank;

        /// <summary>Seconds before the next fight.</summary>
        public int Colddown;
        public int ClearColddownPrice;
        public int WinCount;
        public List<Team> Teams = [];
        public List<RecordInfo> Records = [];

        /// <summary>By rank.</summary>
        public OrderedDictionary<int, List<Reward>> Rewards = [];

        /// <inheritdoc cref="Rewards"/>
        public OrderedDictionary<int, List<Reward>> BigRewards = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Opened);
            w.Int32(ref ArenaPoint);
            w.Int32(ref Rank);
            w.Int32(ref MaxRank);
            w.Int32(ref Colddown);
            w.Int32(ref ClearColddownPrice);
            w.Int32(ref WinCount);
            var teams = w.Count8(Teams);
            var rewards = w.Count8(Rewards);
            var records = w.Count8(Records);
            w.List(Teams, teams);
            w.List(Records, records);
            w.Pairs(Rewards, BigRewards, rewards,
                static (w, ref rank) => w.Int32(ref rank), Reward.buildList, Reward.buildList);
        }
    }
}
